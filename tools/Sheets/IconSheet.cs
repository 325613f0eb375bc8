/*
 * Shows icons in a grid, with their sizes side by side in each cell and the name below. The names
 * ending in "/large" decide which icons appear; the other sizes are found by adding their endings
 * to the bare name.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws all icons in all their sizes. An icon that can't be recognised at the smallest size has to be redrawn.</summary>
internal static class IconSheet
{
    /// <summary>
    /// Rows are rounded up: 23 icons need (23 + 9) / 10 = 3.
    /// </summary>
    private const int Columns = 10;
    private const float Wide = 150,
        High = 100;

    public static void Save(string file, float scale, string start)
    {
        Artwork[] icons = [.. WindowParts.All.Where(part => part.Name.StartsWith(start, StringComparison.Ordinal))];
        // An icon listed here must also exist under its bare name and as "/small", because the
        // board fails on a name it doesn't know.
        string[] names =
        [
            .. icons
                .Select(icon => icon.Name)
                .Where(name => name.EndsWith("/large", StringComparison.Ordinal))
                .Select(name => name[..^"/large".Length]),
        ];
        using Atlas atlas = Baker.Bake("icons", icons, scale);
        using PictureBoard board = new(Columns * Wide, (names.Length + Columns - 1) / Columns * High, scale, "#F3E3C3");
        board.Add(atlas);
        for (int i = 0; i < names.Length; i++)
        {
            (float x, float y) = (i % Columns * Wide + 4, i / Columns * High + 4);
            // Not every icon has a huge size. The large one takes its place, moved inwards to sit
            // nearer the middle of that space.
            if (atlas.Find(names[i] + "/huge") is not null)
                board.Place(names[i] + "/huge", x, y);
            else
                board.Place(names[i] + "/large", x + 16, y + 12);
            board.Place(names[i], x + 80, y);
            board.Place(names[i] + "/small", x + 118, y + 6);
            board.Place(names[i] + "/large", x + 84, y + 36);
            // Leaves out the beginning that was asked for: with "icon/", the icon "icon/sword" is
            // labelled "sword".
            board.Write(names[i][start.Length..], x, y + 78, 11);
        }
        board.Save(file);
    }
}

/*
 * Arranges the window parts in rows like words in a text, then draws them with their names. The
 * places are worked out first, because the height of the board is only known once the last row is
 * full.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws every part of the window kit with its name. Parts that can be stretched are shown stretched.</summary>
internal static class PartsSheet
{
    private const float Width = 1500,
        Gap = 26,
        Caption = 15;

    public static void Save(string file, float scale)
    {
        BoxDrawing[] parts =
        [
            .. WindowParts.All.OfType<BoxDrawing>().Where(part => !part.Name.StartsWith("icon/", StringComparison.Ordinal)),
        ];
        List<(string Name, float X, float Y, float Wide, float High)> places = [];
        float x = Gap,
            y = Gap,
            row = 0;
        // Edges show that a part can be stretched that way. With a left edge, a width of 60
        // becomes 130 and one of 100 becomes 140; without one, the width stays.
        foreach (BoxDrawing part in parts)
        {
            (float wide, float high) = (
                part.Edges.Left > 0 ? MathF.Max(part.Width + 40, 130) : part.Width,
                part.Edges.Top > 0 ? MathF.Max(part.Height, 48) : part.Height
            );
            // A long name may need more room than its part. At about 6.4 units a letter, 20
            // letters take 128.
            float room = MathF.Max(wide, part.Name.Length * 6.4f);
            // Begins a new row below the highest part of the last one: after a row 48 high, y
            // grows by 48 + 26 + 15 = 89.
            if (x + room > Width - Gap)
                (x, y, row) = (Gap, y + row + Gap + Caption, 0);
            places.Add((part.Name, x, y, wide, high));
            x += room + Gap;
            row = MathF.Max(row, high);
        }
        using Atlas atlas = Baker.Bake("windows", parts, scale);
        using PictureBoard board = new(Width, y + row + Gap + Caption, scale, "#C2AA85");
        board.Add(atlas);
        foreach ((string name, float left, float top, float wide, float high) in places)
        {
            board.Place(name, left, top, wide, high);
            board.Write(name, left, top + high + 6, 11);
        }
        board.Save(file);
    }
}

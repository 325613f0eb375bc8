/*
 * Bakes the fighters' large and small heads into one atlas and the window parts into another, adds
 * both to one board, and lays out a place for each fighter, seven to a row. In each place one
 * large and three small heads are drawn, each by Place, which puts down the frame first and then
 * the head at the same spot and size.
 */
using Viruzurive.Art.Baking;
using Viruzurive.Art.Figures;
using Viruzurive.Art.Windows;
using Viruzurive.Common.Pictures;

namespace Viruzurive.Tools.Sheets;

/// <summary>Draws every fighter's head in the frames in which a battle shows it.</summary>
internal static class PortraitSheet
{
    private const int Columns = 7;
    private const float Wide = 215,
        High = 140;

    public static void Save(string file, IReadOnlyList<FighterDesign> fighters)
    {
        using Atlas heads = Baker.Bake("portraits", [.. fighters.Select(Portraits.LargeOf), .. fighters.Select(Portraits.SmallOf)], 1),
            frames = Baker.Bake("windows", WindowParts.All, 1);
        using PictureBoard board = new(Columns * Wide, (fighters.Count + Columns - 1) / Columns * High, 1, "#7EA866");
        board.Add(heads);
        board.Add(frames);
        for (int i = 0; i < fighters.Count; i++)
        {
            float x = i % Columns * Wide + 8,
                y = i / Columns * High + 28;
            string name = fighters[i].Name;
            // The offsets keep inside the place of 215 by 140: the rightmost frame ends at 8 + 158
            // + 44 = 210, the lowest at 28 + 104 = 132.
            Place("portrait/ours/big", name, x, y, 104);
            Place("portrait/ours", name + "_mini", x + 110, y, 64);
            Place("portrait/theirs", name + "_mini", x + 110, y + 56, 44);
            Place("portrait/ours/small", name + "_mini", x + 158, y + 56, 44);
        }
        board.Save(file);

        void Place(string frame, string head, float x, float y, float size)
        {
            board.Place(frame, x, y, size, size);
            board.Place(head, x, y, size, size);
        }
    }
}

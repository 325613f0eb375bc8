/*
 * Draws the sign of a fighter's side at any place and size, first all outlines and then all fills.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures;

internal static class EmblemPen
{
    /// <summary>
    /// The number of an Emblem picks its row, so the rows must keep the order of the enum. The sun
    /// turns one ray by 0 to 315 degrees in steps of 45.
    /// </summary>
    private static readonly Shape[][] emblems =
    [
        ["-20,6! -24,-18! -11,-6! 0,-26! 11,-6! 24,-18! 20,6!", "-20,11! 20,11! 20,17! -20,17!"],
        ["0,-30! 15,-12 14,8 0,20! -14,8 -15,-12", "-3,16! 3,16! 5,32! -1,32!"],
        [.. Enumerable.Range(0, 8).Select(i => ((Shape)"-6,-17! 0,-30! 6,-17!").Turned(i * 45)), Shapes.Oval(0, 0, 13)],
        ["6,-26! -16,-20 -24,0 -16,20 8,24! -4,14 -8,0 -4,-14", Shapes.Oval(12, 0, 6)],
        [Shapes.Star(0, 0, 5, 28, 12)],
        ["-18,-24! -8,-10 -10,10 -20,26! -14,4 -16,-10", "0,-28! 8,-10 6,12 -4,30! 0,6 -2,-12", "18,-24! 24,-8 22,10 12,26! 16,4 14,-10"],
    ];

    public static void Emblem(this Pen pen, Emblem emblem, float x, float y, float size, SKColor colour)
    {
        // A separate pass, lest one part's ink cross another's colour.
        foreach (Shape part in emblems[(int)emblem])
        {
            Shape placed = part.Scaled(size).Moved(x, y);
            pen.Line(placed, 4.6f, Palette.Ink, closed: true);
        }
        foreach (Shape part in emblems[(int)emblem])
            pen.Fill(part.Scaled(size).Moved(x, y), colour);
    }
}

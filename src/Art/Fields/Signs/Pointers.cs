/*
 * Offers small marks as named drawings, each painted around 0,0. Most of their outlines come from
 * laying a wide shape in ink under a narrower one in colour, so the order of the calls matters.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Signs;

/// <summary>Marks that join cells to a way, and those that hang over fighters' heads.</summary>
internal static class Pointers
{
    private static readonly SKColor cream = SKColor.Parse("#FFF6D2");

    public static readonly (string Name, Action<Pen> Draw)[] All =
    [
        ("step/column", pen => Dashes(pen, 0)),
        ("step/row", pen => Dashes(pen, 90)),
        ("turn", TurnArrow),
        ("pointer", pen => Arrow(pen, SKColors.White, SKColor.Parse("#C8C8D4"))),
        ("swords", Swords),
        ("speech", Speech),
    ];

    /// <summary>Two dashes between neighbouring cells, never under a token.</summary>
    private static void Dashes(Pen pen, float degrees) =>
        pen.Flat(() =>
        {
            // The dashes leave 14 free between them and end 18 from the middle; turned by 90
            // degrees, the same pair serves the other direction.
            foreach (Shape dash in (Shape[])["-18,0! -7,0!", "7,0! 18,0!"])
            {
                pen.Line(dash.Turned(degrees), 12, Palette.Ink);
                pen.Line(dash.Turned(degrees), 7, cream);
            }
        });

    private static void TurnArrow(Pen pen) => Arrow(pen, SKColor.Parse("#FFE08A"), SKColor.Parse("#E0A030"));

    /// <summary>
    /// Points down, with its tip at 0,12 and a notch in its upper edge. Only the two colours differ
    /// between its callers.
    /// </summary>
    private static void Arrow(Pen pen, SKColor colour, SKColor shadow) =>
        pen.Inked(ink =>
            ink.Surface("-13,-15! 0,-9! 13,-15! 13,-3! 0,12! -13,-3!", new Tone(colour, shadow, SKColors.White, Palette.Ink), 3, 2, 0)
        );

    private static void Swords(Pen pen)
    {
        // The tip at 28 looks out from under the disc, which is drawn over the rest and ends near
        // 21.
        pen.Fill("-7,18! 0,28! 7,18!", Palette.Ink);
        pen.Dot(.6f, 1.2f, 20, Palette.Ink);
        pen.Dot(0, 0, 17, Palette.Theirs);
        pen.Dot(-1.5f, -2, 14, SKColor.Parse("#F2604F"));
        // Part mirrors x by side, so one set of numbers gives both swords; the second lies over
        // the first.
        foreach (int side in (int[])[1, -1])
        {
            Shape Part(float x, float y, float u, float v) => Shapes.Angular(new(x * side, y), new(u * side, v));
            pen.Line(Part(-8.5f, 8.5f, 8.5f, -8.5f), 6.4f, Palette.Ink);
            pen.Line(Part(-3, 3, 8.5f, -8.5f), 3.2f, cream);
            pen.Line(Part(-8.5f, 8.5f, -6, 6), 3.2f, SKColor.Parse("#F2C98A"));
            // The guard crosses the sword around -4.9,4.9 and so covers the gap left between the
            // grip, which ends at -6,6, and the blade, which starts at -3,3.
            pen.Line(Part(-7.6f, 2.2f, -2.2f, 7.6f), 2.8f, cream);
        }
    }

    private static void Speech(Pen pen)
    {
        // Only the bubble is drawn through Inked; the dots follow outside it, on top.
        pen.Inked(ink => ink.Surface("-22,-18 0,-24 22,-18 24,-4 12,7 2,8! -4,18! -8,7! -20,4 -25,-6", "#FCF3DD", 4, line: 0));
        foreach (float x in (float[])[-11, 0, 11])
            pen.Dot(x, -7, 3.2f, Palette.Ink);
    }
}

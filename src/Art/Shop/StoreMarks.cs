/*
 * Draws the small marks: a present that looks painted by hand, and a courier in two poses. Both
 * poses come from one painter and differ only in the stride it is given, so that they can be
 * swapped without head or parcel moving. The present is drawn at its full size and shrunk by its
 * entry in All, which leaves the painter free for use at other sizes.
 */
using SkiaSharp;
using Viruzurive.Art.Baking;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Shop;

/// <summary>Small signs that stand beside presents, or prices in real money.</summary>
internal static class StoreMarks
{
    public static readonly Artwork[] All =
    [
        new BoxDrawing("mark/present", 42, 34, 1, static (pen, _) => pen.Placed(1, 0, () => DrawPresent(pen), .66f)),
        new BoxDrawing("mark/courier/stands", 44, 38, 2, static (pen, _) => DrawCourier(pen, stride: 0)),
        new BoxDrawing("mark/courier/walks", 44, 38, 2, static (pen, _) => DrawCourier(pen, stride: 5)),
    ];

    /// <summary>A present painted flat on a wall, 62 by 50: crooked lines, a bow that is too large, and paint that drips.</summary>
    public static void DrawPresent(Pen pen)
    {
        SKColor paint = SKColor.Parse("#8A6A9E");
        pen.Fill("4,17! 58,16! 58,26! 54,27! 53,46! 9,47! 8,28! 4,27!", paint.Faded(.24f));
        // Both loops of the bow start and end at 31,16, where the knot is. The last line is a drip
        // that runs 4 below the box.
        foreach (
            (string line, float wide) in ((string, float)[])
                [
                    ("4,17! 58,16! 58,26! 4,27! 4,16!", 2.6f),
                    ("8,28! 9,47! 53,46! 54,26!", 2.8f),
                    ("27,18! 28,46!", 2),
                    ("35,17! 35,46!", 2),
                    ("31,16 20,3 10,5 14,14 31,16", 2.4f),
                    ("31,16 41,2 52,4 48,13 31,16", 2.4f),
                    ("52,46! 52,50!", 3),
                ]
        )
            pen.Line(line, wide, paint);
    }

    /// <summary>A boy who carries a parcel twice his width on his head.</summary>
    private static void DrawCourier(Pen pen, float stride)
    {
        const float Middle = 22,
            Ground = 36;
        Tone skin = SKColor.Parse("#F0BE90"),
            shirt = SKColor.Parse("#4C8FD6"),
            paper = SKColor.Parse("#C89A62");
        foreach (int side in (int[])[-1, 1])
        {
            // The hips stay 2.4 from the middle and the stride moves only the feet: to x 19.6 and
            // 24.4 when he stands, 14.6 and 29.4 when he walks. The shirt drawn later covers the
            // hips.
            Shape leg = Shapes.Angular(new(Middle + side * 2.4f, 29), new(Middle + side * (2.4f + stride), Ground - 1.6f));
            pen.Line(leg, 5, Palette.Ink);
            pen.Line(leg, 2.4f, SKColor.Parse("#8A5636"));
        }
        pen.Inked(
            ink =>
            {
                ink.Surface("17.6,23! 26.4,23! 27.4,31! 16.6,31!", shirt, 2, 1, 0);
                ink.Surface(Shapes.Oval(Middle, 20, 5, 4.8f), skin, 2, 1, 0);
                // The hands end at y 14, behind the parcel drawn next, whose lower edge is at
                // about 15, so he seems to hold it.
                foreach (int side in (int[])[-1, 1])
                    ink.Line(
                        Shapes.Angular(new(Middle + side * 4.4f, 25), new(Middle + side * 8.6f, 20), new(Middle + side * 9, 14)),
                        2.6f,
                        skin.Colour
                    );
                ink.Surface("6,3! 38,2! 38.6,15! 5.6,15.4!", paper, 3, 2, 0, inside: () =>
                {
                    ink.Line(Shapes.Angular(new(0, 8.6f), new(44, 8.2f)), 1.5f, SKColor.Parse("#F0DDB4"));
                    ink.Line(Shapes.Angular(new(Middle, 0), new(Middle, 18)), 1.5f, SKColor.Parse("#F0DDB4"));
                });
            },
            2
        );
        // Both eyes lie right of the middle at 22, so he looks to the right.
        foreach (float x in (float[])[23, 26])
            pen.Dot(x, 20, .9f, Palette.Ink);
    }
}

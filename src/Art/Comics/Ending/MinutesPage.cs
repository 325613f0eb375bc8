/*
 * Paints an open book on a wooden desk, seen from above, with a quill across it and an inkwell
 * beside it. Desk and grain come first, then the book, whose cover, pages and writing share one
 * placement and tilt together by -2. Quill and inkwell are placed on their own afterwards, so they
 * lie on top and don't follow the book when it moves. Daylight goes over the whole page at the
 * end.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the minutes, in Osbert's hand. Half of the page stays empty, for the first time in nine years.</summary>
internal static class MinutesPage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        Tone oak = new("#B88052", "#7A4E50", "#F2C68C", "#66424A"),
            leather = "#7A4444";
        pen.Gradient(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), new(0, 0), new(1400, 600), oak.Light, oak.Colour, oak.Shadow);
        // Each line of grain has its own spacing at the left, middle and right, 108, 110 and 106,
        // so the curves change slightly from line to line. The first passes through 46, 30 and 58,
        // the last through 586, 580 and 588.
        for (int i = 0; i < 6; i++)
            pen.Strokes(4.6f, oak.Fold.Faded(.5f), $"-20,{46 + i * 108} 600,{30 + i * 110} 1420,{58 + i * 106}");
        pen.Placed(
            700,
            320,
            () =>
            {
                pen.Soft("-470,-230! 490,-240! 520,260! -450,270!", Palette.Violet, .5f, 18);
                pen.Inked(ink => ink.Surface("-478,-246! 478,-246! 486,254! -486,254!", leather, 10, 5, 0), 4.6f);
                // Both pages are one outline with its spine at x 0, and the right one is the
                // mirror image. Any change to the outline therefore changes both; just the shading
                // differs.
                foreach (bool right in (bool[])[false, true])
                    pen.Placed(
                        0,
                        0,
                        () =>
                            pen.Surface(
                                "0,-222 -120,-246 -300,-240 -456,-228! -464,232! -300,222 -120,220 0,240!",
                                SKColor.Parse("#FBF1DA"),
                                right ? 0 : 10,
                                3,
                                3.4f,
                                inside: () =>
                                    pen.Gradient(
                                        "-80,-260! 4,-260! 4,260! -80,260!",
                                        new(-80, 0),
                                        new(0, 0),
                                        SKColor.Parse("#C8A890").Faded(0),
                                        SKColor.Parse("#B08E86").Faded(.6f)
                                    )
                            ),
                        1,
                        0,
                        right
                    );
                Random chance = new(9);
                // All five lines start at -412 and the longest ends near -122, short of the spine
                // at 0, so the right page stays blank. The line at -176 alone passes the test for
                // the larger size and serves as the heading, with the red stroke beneath it.
                foreach ((float y, float length) in ((float, float)[])[(-176, 250), (-112, 170), (-64, 290), (0, 210), (48, 190)])
                    pen.Handwriting(chance, -412, y, length, y < -150 ? 14 : 11, SKColor.Parse("#4A3458"));
                pen.Brush("-412,-150 -280,-154 -150,-149", 3, SKColor.Parse("#B0323C"), .3f, .1f);
            },
            1,
            -2
        );
        Quill(pen);
        // The dark oval covers the top of the glass and makes the opening, and the crescent inside
        // it gives the rim a gleam.
        pen.Placed(1220, 180, () =>
        {
            pen.Soft(Shapes.Oval(24, 18, 92, 70), Palette.Violet, .5f, 10);
            pen.Inked(ink => ink.Surface("-66,-26! -54,44 0,58 54,44 66,-26! 0,-44", "#4E6A86", 16, 6, 0), 4);
            pen.Surface(Shapes.Oval(0, -26, 62, 19), "#2A2440", 0, 0, 3);
            pen.Crescent(Shapes.Oval(0, -26, 50, 13), 4, 4, SKColor.Parse("#6A6A9A"));
        });
        pen.Daylight(1.1f, .6f);
    }

    /// <summary>
    /// Lies over the blank right page, with its point near 730,400. The shadow is drawn first and
    /// the shaft and barbs inside the outline, so they can't run past the feather's edge.
    /// </summary>
    private static void Quill(Pen pen) => pen.Placed(880, 330, () =>
        {
            Tone feather = new("#FBF3E2", "#C0AEBE", "#FFFFFF", "#A48EA8");
            pen.Soft("-130,60 0,10 200,-110 250,-120 120,10 -60,70", Palette.Violet, .36f, 8);
            pen.Inked(
                ink =>
                {
                    ink.Surface(
                        "-150,70! -60,24 20,-30 110,-106 220,-150! 214,-96 160,-40 90,6 0,40 -70,50!",
                        feather,
                        12,
                        5,
                        0,
                        inside: () =>
                        {
                            ink.Brush("-140,66 40,-14 200,-136", 5, feather.Fold, .9f, .1f);
                            ink.Strokes(2.6f, feather.Fold, "20,-20 50,-6 74,8", "70,-56 106,-40 126,-22", "120,-92 156,-76 180,-60");
                        }
                    );
                },
                3.6f
            );
        });
}

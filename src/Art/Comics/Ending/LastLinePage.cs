/*
 * Paints a dark page with a single lit strip of paper, tilted by -1.6, and one line of handwriting
 * on it. The light lies inside the paper's outline, so it ends at the paper's edge, while two dark
 * glows in opposite corners are laid over everything afterwards and stay untilted.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: the last line in the light of the lantern, and nothing else.</summary>
internal static class LastLinePage
{
    public static void Draw(Pen pen, FighterBook cast)
    {
        pen.Fill(Shapes.Box(0, 0, StoryPages.Width, StoryPages.Height), SKColor.Parse("#0E0B20"));
        pen.Placed(
            700,
            300,
            () =>
            {
                pen.Surface(
                    "-560,-360! 560,-360! 548,60 556,150 540,168 260,162 0,176 -300,164 -540,174 -556,150",
                    SKColor.Parse("#4A4048"),
                    0,
                    0,
                    4,
                    inside: () =>
                    {
                        pen.Glow(0, -8, 620, 250, SKColor.Parse("#F2DDB0"), 1, .3f);
                        pen.Glow(-40, -14, 420, 150, SKColor.Parse("#FFF3CE"), .8f, .2f);
                        SKColor ink = SKColor.Parse("#3A2438");
                        // The fixed seed 21 keeps the handwriting the same each time the page is
                        // drawn. Another seed gives other strokes.
                        pen.Handwriting(new(21), -360, 16, 680, 25, ink);
                        pen.Brush("-360,54 0,44 370,52", 4, ink.Faded(.5f), .1f, .1f);
                    }
                );
            },
            1,
            -1.6f
        );
        pen.Glow(0, 620, 620, 420, SKColor.Parse("#0A0818"), .8f);
        pen.Glow(1400, 0, 620, 420, SKColor.Parse("#0A0818"), .8f);
    }
}

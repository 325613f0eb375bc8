/*
 * Paints a hayrick, a lunch laid out on a low rick and a landing stage. Each method works alone
 * and paints from back to front, so the order of its calls decides what covers what. Nothing is
 * rolled at random: the shapes are fixed points about 0,0, with y growing downwards, and the only
 * shared state is the three tones for straw, planks and wicker.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Effects;
using Viruzurive.Art.Icons;

namespace Viruzurive.Art.Fields.Things;

/// <summary>Things that a single battlefield of the green land has, and the prizes there that both sides want.</summary>
internal static class PlainPrizes
{
    private static readonly Tone straw = new("#E0B557", "#B07E45", "#FBE29A", "#8C5F3A");
    private static readonly Tone plank = new("#BE8E60", "#8A6248", "#E2BE8E", "#5E4238");
    private static readonly Tone wicker = new("#B97F45", "#85563A", "#E0B070", "#5A3A30");

    /// <summary>A hayrick, no higher than lets one see what lies behind it.</summary>
    public static void Rick(Pen pen, LandPalette land)
    {
        Shape heap = "-52,14 -55,-8 -46,-34 -26,-56 0,-66 24,-58 44,-36 54,-8 52,14 28,31 -2,36 -30,31";
        pen.Inked(ink =>
        {
            // The pole comes before the heap, which reaches up to -66 and so hides the pole's foot
            // at -58.
            ink.Surface("-4,-58! -3,-82! 4,-82! 5,-58!", plank, 2, 1, 1.6f);
            ink.Surface(heap, straw, 13, 5, 2, inside: () =>
            {
                foreach (
                    Shape stalk in (Shape[])
                        [
                            "-8,-58 -26,-36 -38,-8",
                            "-4,-54 -14,-26 -18,8",
                            "2,-58 6,-28 4,10",
                            "8,-56 24,-32 30,-4",
                            "-40,-2 -44,10 -42,20",
                            "16,-12 22,6 20,24",
                            "40,-20 44,-4 42,14",
                        ]
                )
                    ink.Brush(stalk, 3, straw.Fold.Faded(.75f), .2f, .5f);
                ink.Brush("-22,-48 -34,-28 -42,-2", 4, straw.Light, .2f, .4f);
                ink.Brush("-50,-16 -24,-6 4,-4 30,-8 52,-18", 5, wicker.Shadow, .05f, .05f);
            });
        });
        // These loose stalks come after the rick, so they lie over its lower edge where they meet
        // it.
        foreach (Shape stray in (Shape[])["-60,22 -48,26 -36,38", "34,38 46,30 60,28", "-8,42 4,38 14,44", "50,8 60,4 66,10"])
            pen.Brush(stray, 3, straw.Colour, .3f, .3f);
    }

    /// <summary>A rick cut down to a seat, with what the harvesters left on it: lunch. It heals.</summary>
    public static void Lunch(Pen pen, LandPalette land)
    {
        pen.Inked(ink => ink.Surface("-66,6 -60,-12 -34,-30 0,-38 34,-31 60,-13 66,6 44,26 8,38 -30,32", straw, 8, 3, 2));
        pen.Flat(() =>
        {
            // The side of a square is written below as Half / 2, which equals 2 * Half / Squares
            // only while Squares is 4. Change both together.
            const float Half = 32;
            const int Squares = 4;
            SKColor red = SKColor.Parse("#C94F45");
            // This box is 2 larger than the cloth on each side, and what the cream leaves
            // uncovered is its ink border.
            pen.Fill(Shapes.Box(-Half - 2, -Half - 2, 2 * Half + 4, 2 * Half + 4, 3), Palette.Ink);
            pen.Fill(Shapes.Box(-Half, -Half, 2 * Half, 2 * Half, 2), Palette.Cream);
            // The column is i % 4 and the row i / 4; adding the row to i shifts the red squares by
            // one in every other row. So i = 4 gives 5 and stays cream, while i = 5 gives 6 and is
            // red, with its corner at -16,-16. Of the red squares only 0 and 15, in opposite
            // corners, are divisible by 3 and get .8.
            for (int i = 0; i < Squares * Squares; i++)
                if ((i + i / Squares) % 2 == 0)
                    pen.Fill(
                        Shapes.Box(-Half + i % Squares * Half / 2, -Half + i / Squares * Half / 2, Half / 2, Half / 2),
                        red,
                        i % 3 == 0 ? .8f : 1
                    );
        });
        pen.Inked(
            ink =>
            {
                ink.Surface("-24,-24! 8,-24! 4,-2! -20,-2!", wicker, 5, 2, 1.8f, inside: () =>
                    ink.Strokes(2, wicker.Fold, "-24,-16 -8,-14 8,-16", "-22,-9 -8,-7 6,-9")
                );
                ink.Surface("-16,-32 -6,-38 6,-34 10,-24! -18,-24!", "#E9B468", 4, 2, 1.6f);
                ink.Surface("20,-20! 20,-28! 30,-28! 30,-20! 35,-10 32,4 18,4 15,-10", "#6E9AA8", 4, 2, 1.6f);
            },
            2.2f
        );
        // The handle is stroked twice along the same points: the ink is 5 wide and the wicker 2.6,
        // which leaves a rim of 1.2 on either side. It follows the inked group in order to pass
        // over the loaf.
        pen.Line("-20,-24 -8,-46 4,-24", 5, Palette.Ink);
        pen.Line("-20,-24 -8,-46 4,-24", 2.6f, wicker.Light);
        foreach ((float x, float y, float size) in ((float, float, float)[])[(-38, -30, .7f), (20, -52, 1), (44, -28, .6f)])
            pen.Placed(x, y, () => HealingEffects.Cross(pen), size);
    }

    /// <summary>A landing stage, the one dry place in a bog. Whoever stands on it shoots farther than the others.</summary>
    public static void Jetty(Pen pen, LandPalette land)
    {
        const int Planks = 5;
        pen.Flat(() => pen.Pane(-50, -50, SKColor.Parse("#FFD25A"), .34f, SKColor.Parse("#FFD25A"), 1, 3.4f));
        pen.Inked(
            ink =>
            {
                // All four posts go in before the deck, so that the planks cover whatever of them
                // lies behind.
                foreach ((float x, float y) in ((float, float)[])[(-.42f, -.42f), (.42f, -.42f), (-.42f, .42f), (.42f, .42f)])
                    Post(ink, Grid.Paper(x, y), -8, 20);
                for (int i = 0; i < Planks; i++)
                {
                    // Each plank takes a fifth of .84, or .168, and gives up .02 of it as a gap.
                    // The first runs from -.42 to -.272, the last ends at .40.
                    float from = -.42f + i * .84f / Planks,
                        to = from + .84f / Planks - .02f;
                    ink.Surface(
                        Shapes.Angular(
                            Grid.Paper(from, -.42f, 8),
                            Grid.Paper(to, -.42f, 8),
                            Grid.Paper(to, .42f, 8),
                            Grid.Paper(from, .42f, 8)
                        ),
                        i % 2 == 0 ? plank : plank.Towards(plank.Shadow, .25f),
                        2,
                        1.4f,
                        1.6f
                    );
                }
                // The two posts on the far edge are painted again, now over the planks and up to
                // 34, so that they rise above the deck.
                foreach ((float x, float y) in ((float, float)[])[(-.42f, .42f), (.42f, .42f)])
                    Post(ink, Grid.Paper(x, y), 4, 34);
            },
            2.4f
        );
        pen.Placed(0, -8, () => Hearths.Strengthens(pen, StatIcons.DrawRange));

        // The box starts at the height of to above the foot and ends 8 below the height of from.
        // With 4 and 34 it is 38 tall and ends 4 below the foot.
        static void Post(Pen ink, System.Numerics.Vector2 foot, float from, float to) =>
            ink.Surface(Shapes.Box(foot.X - 5, foot.Y - to, 10, to - from + 8, 3), plank.Towards(plank.Fold, .3f), 3, 1, 1.5f);
    }
}

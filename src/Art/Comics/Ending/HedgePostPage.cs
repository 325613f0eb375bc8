/*
 * Paints a hedge by night, a row of letters at its foot and a figure with a bag in front of them,
 * from back to front. One seeded random source runs through the hedge outline, the leaves and the
 * tilt of the letters, so the picture repeats, but an added or removed draw shifts whatever is
 * drawn after it.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;
using Viruzurive.Common.Figures;

namespace Viruzurive.Art.Comics.Ending;

/// <summary>A page of the ending: eleven letters lie under a hedge. Wren takes the bag off her shoulder.</summary>
internal static class HedgePostPage
{
    private const float Night = .8f;

    public static void Draw(Pen pen, FighterBook cast)
    {
        ListSheet.Sky(pen, Night);
        pen.Distance("plain", (1, 270), (2, 320));
        // The land is dimmed less than the sky's hour would give: .8 times .8 is .64, which Dim
        // halves to an opacity of .32.
        ListSheet.Dim(pen, Night * .8f);
        Tone leaf = new("#3E6E62", "#24405A", "#8FB8AA", "#203A50");
        Random chance = new(4);
        // The top edge zigzags between 300 and 330 with a jitter of 14, from x -20 to 1452. Both
        // ends run past the page, so no side edge of the hedge shows.
        Shape hedge = Shapes.Through([
            new(-60, 660),
            new(-60, 330),
            .. Enumerable.Range(0, 24).Select(i => new Vector2(-20 + i * 64, 300 + i % 2 * 30 + chance.Between(-14, 14))),
            new(1460, 330),
            new(1460, 660),
        ]);
        pen.Line(hedge, 8, Palette.Ink);
        pen.Surface(hedge, leaf, 24, 8, 0, inside: () =>
        {
            for (int i = 0; i < 420; i++)
                pen.Placed(
                    chance.Between(0, 1400),
                    chance.Between(316, 520),
                    () => pen.Leaf(24, 19, 0, 0, 0, leaf.Towards(SKColor.Parse("#A8C8B0"), chance.Between(0, .34f)), 4),
                    chance.Between(.7f, 1.2f),
                    chance.Between(-70, 70)
                );
        });
        pen.Gradient(
            "-20,500! 500,488 1000,492 1420,484! 1420,660! -20,660!",
            new(0, 486),
            new(0, 620),
            SKColor.Parse("#56705E"),
            SKColor.Parse("#232E50")
        );
        pen.Glow(900, 520, 460, 160, SKColor.Parse("#FFE0A0"), .5f);
        // Letters lie 66 apart, but from the seventh on they move 40 further: the sixth is at 834
        // and the seventh at 940, which leaves a gap beside the figure at 850.
        for (int i = 0; i < 11; i++)
            pen.Letter(504 + i * 66 + (i > 5 ? 40 : 0), 524 + MathF.Sin(i * 2.1f) * 9, chance.Between(-16, 16), 1.02f);
        pen.GroundShadow(860, 604, 1);
        pen.Actor(cast.Unarmed("wren"), 850, 604, 1.06f, FigureSide.Back, pose: idle =>
            idle with
            {
                Torso = -8,
                Head = -24,
                MainArm = new(16, 40, 10),
                OffArm = new(14, 44, 20),
                MainLeg = new(8, 2),
                OffLeg = new(-10, -6),
            }
        );
        pen.Placed(760, 590, () => pen.Bag(.16f), .9f, -8);
        pen.Line("706,560 720,500 762,480 790,516 800,556", 6, Palette.Ink);
        pen.Boots(1180, 560, .8f);
        pen.Gone(1188, 470, .9f);
        ListSheet.Paper(pen, 5);
    }
}

/*
 * Paints the underside of the council's table from the floor, far things first. Two small legs
 * stand at the back, then come the shadow, the long front leg, the bag and the short leg that
 * rests on it. Top is drawn after the legs, because it has to hide their upper ends. The mouse,
 * the beam of light and the daylight follow, and the dust is scattered over the finished picture.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Figures;

namespace Viruzurive.Art.Comics.OldInvoices;

/// <summary>A page of a story: the mailbag under the short leg of the council's table, where nothing is ever read.</summary>
internal static class ShortLegPage
{
    /// <summary>
    /// Shared by Leg and Top, so that the legs and the roof of wood above them match.
    /// </summary>
    private static readonly Tone oak = new("#9A683F", "#5B3650", "#D9A066", "#4A2C40");

    public static void Draw(Pen pen, FighterBook cast)
    {
        TownHall.Draw(pen);
        // The size shrinks the leg as well as its height: 366 at .62 is about 227, so the first
        // one ends at y 203, just behind the lower edge of Top.
        foreach ((float x, float y, float size) in ((float, float, float)[])[(430, 430, .62f), (980, 424, .58f)])
            pen.Placed(x, y, () => Leg(pen, 366), size);
        pen.Soft("120,560 500,520 1100,516 1400,560 1400,600 200,600", Palette.Violet, .4f, 12);
        pen.Placed(230, 566, () => Leg(pen, 420));
        // The scale of 1.6 is set on an inner Placed, so it enlarges the bag and leaves its shadow
        // and Tag at their own size.
        pen.Placed(1080, 590, () =>
        {
            pen.Soft(Shapes.Oval(50, 4, 190, 22), Palette.Violet, .5f, 7);
            pen.Placed(0, 0, () => pen.Bag(.12f), 1.6f);
            Tag(pen);
        });
        // This leg is 384 high on y 530 and the long one 420 on 566, so both end at 146 under the
        // table. The foot hangs 36 higher than the other, and the bag fills that gap. Drawn after
        // the bag, the leg is seen to press on it.
        pen.Placed(1080, 530, () => Leg(pen, 384));
        Top(pen);
        Mouse(pen);
        pen.Fill("60,-20! 420,-20! 1180,640! 760,640!", SKColor.Parse("#FFE9B4"), .16f);
        pen.Daylight(1, 1.15f);
        // The dust comes after Daylight, so the light does not change its colour. The fixed seed
        // keeps the specks in place.
        Random chance = new(2);
        for (int i = 0; i < 60; i++)
            pen.Dot(chance.Between(200, 1100), chance.Between(150, 560), chance.Between(.8f, 2.4f), SKColor.Parse("#FFF3CC").Faded(.6f));
    }

    /// <summary>A leg of the table, which stands on 0,0.</summary>
    private static void Leg(Pen pen, float high) =>
        pen.Inked(
            ink =>
            {
                // The foot has fixed measures up to -40 and the rest is a share of the height, so
                // legs of different length keep the same foot. At 420 the bulge lies at -193 and
                // the neck at -311. The height has to be more than about 134, or the point at .3
                // would fall below the foot.
                ink.Surface(
                    $"-26,0! -30,-26 -16,-40! -22,{-high * .3f} -38,{-high * .46f} -24,{-high * .6f} -18,{-high * .74f}! -44,{-high}! 44,{-high}! 18,{-high * .74f}! 24,{-high * .6f} 38,{-high * .46f} 22,{-high * .3f} 16,-40! 30,-26 26,0!",
                    oak,
                    16,
                    6,
                    0,
                    inside: () =>
                        ink.Strokes(
                            4,
                            oak.Fold,
                            $"-14,{-high * .35f} 0,{-high * .32f} 16,{-high * .36f}",
                            $"-20,{-high * .62f} 0,{-high * .59f} 20,{-high * .63f}"
                        )
                );
            },
            4
        );

    /// <summary>The top of the table, which is a roof when seen from the floor.</summary>
    private static void Top(Pen pen) =>
        pen.Inked(
            ink =>
            {
                ink.Surface("-40,96! 1440,84! 1440,176! -40,196!", oak, 6, 7, 0, inside: () =>
                    ink.Strokes(3, oak.Fold, "0,124 400,116 900,122 1400,108", "0,150 500,148 1000,140 1400,142")
                );
                // The dark underside starts on the very line where the front edge ends, 196 on the
                // left to 176 on the right, so the two meet without a gap.
                ink.Surface("-40,196! 1440,176! 1440,206! -40,230!", oak.Shadow, 0, 0, 0);
            },
            4
        );

    private static void Tag(Pen pen) => pen.Placed(-150, -30, () =>
        {
            pen.Line("60,-6 34,-14 6,-8", 3, SKColor.Parse("#D8C09A"));
            // Covers the end of the string, and the dot drawn next at 3,-5 makes the hole it goes
            // through.
            pen.Inked(ink => ink.Surface("-66,-16! 2,-22! 14,-6! 6,14! -62,20!", StoryPen.Paper, 5, 2, 0), 2.6f);
            pen.Dot(3, -5, 3.4f, Palette.Ink);
            pen.Dot(-46, 2, 9, Palette.BrassDark);
            // Smaller by 2 and moved 1 up and to the left, so the darker brass shows as a crescent
            // at the lower right.
            pen.Dot(-47, 1, 7, Palette.Brass);
            pen.Strokes(2.6f, SKColor.Parse("#7A5F58"), "-30,-6 -16,-8 -6,-7", "-30,2 -14,0 -4,1", "-30,10 -20,8 -8,9");
        });

    private static void Mouse(Pen pen) => pen.Placed(700, 590, () =>
        {
            pen.Soft(Shapes.Oval(8, 2, 30, 6), Palette.Violet, .4f, 3);
            // The tail is drawn before the body, which hides its root. The same path in 5 and then
            // 2.4 leaves an ink edge of 1.3.
            pen.Line("26,-6 46,0 60,-12 76,-8", 5, Palette.Ink);
            pen.Line("26,-6 46,0 60,-12 76,-8", 2.4f, SKColor.Parse("#D8A6A0"));
            pen.Inked(
                ink =>
                {
                    ink.Surface("-30,-2 -22,-16 -4,-26 18,-22 30,-6 20,1 -18,1", "#A89AA4", 6, 3, 0);
                    ink.Surface(Shapes.Oval(-10, -25, 8), "#D8B0AC", 3, 1, 0);
                },
                2.6f
            );
            pen.Dot(-20, -12, 2.2f, Palette.Ink);
            pen.Dot(-31, -4, 2.6f, SKColor.Parse("#C05A60"));
        });
}

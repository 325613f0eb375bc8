/*
 * Draws recurring props through extension methods on Pen. Sock, Coin and Steam set their own
 * origin with Placed, whereas StormLantern draws about the pen's present 0,0, so a caller places
 * it first; Handwriting and Snowfall use the coordinates of the paper as it stands. Inked runs its
 * action twice, once to gather the outline and once to paint, so such an action must draw on the
 * pen it is handed and do the same both times.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Comics;

/// <summary>Small things that turn up again and again: socks, coins, steam.</summary>
internal static class StoryProps
{
    public static readonly SKColor GreyWool = SKColor.Parse("#9A97A6"),
        RedWool = SKColor.Parse("#C8413C");

    /// <summary>A knitted sock that hangs down from its upper edge, the toe to the right.</summary>
    public static void Sock(this Pen pen, float x, float y, SKColor wool, float size = 1, float degrees = 0, bool mirrored = false) =>
        pen.Placed(
            x,
            y,
            () =>
                pen.Inked(
                    ink =>
                    {
                        // Heel and toe share one darker wool: at .7 the grey 154, 151, 166 becomes
                        // 125, 112, 142.
                        Tone yarn = wool,
                            heel = wool.Shaded(.7f);
                        ink.Surface(
                            "-20,0! 20,0! 19,34 21,66 46,86 56,102 48,116 22,116 -4,108 -20,90 -22,60 -19,30",
                            yarn,
                            9,
                            3,
                            0,
                            inside: () =>
                            {
                                // The rows start left of the sock and end ever farther right, from
                                // x 26 at y 26 to x 58 at y 98, to follow the foot; the clip of
                                // the surface trims both ends.
                                for (int row = 0; row < 9; row++)
                                    ink.Line(
                                        Shapes.Angular(new(-26, 26 + row * 9), new(26 + row * 4, 26 + row * 9)),
                                        1.3f,
                                        yarn.Fold.Faded(.3f)
                                    );
                                // Both patches reach over the sock's edge. The clip cuts their
                                // paint but not a remembered outline, so without alone: false the
                                // ink would bulge out around them.
                                ink.Surface("-24,62 -4,74 2,96 -12,112 -30,100", heel, 3, 0, 1.6f, alone: false);
                                ink.Surface("40,80 34,100 40,120 64,118 64,90", heel, 3, 0, 1.6f, alone: false);
                            }
                        );
                        // The cuff comes after the sock to cover its upper edge, and stays in the
                        // silhouette because it is 3 wider on either side.
                        ink.Surface("-23,-4! 23,-4! 23,17! -23,17!", yarn.Towards(SKColors.White, .12f), 4, 2, 0, inside: () =>
                        {
                            for (int rib = -3; rib <= 3; rib++)
                                ink.Line(Shapes.Angular(new(rib * 6.4f, -2), new(rib * 6.4f, 16)), 1.5f, yarn.Fold.Faded(.6f));
                        });
                    },
                    3
                ),
            size,
            degrees,
            mirrored
        );

    /// <summary>
    /// Shadow, rim and ink are worked out from the radius, and flat squeezes only the height:
    /// radius 20 with flat .5 gives an oval of 20 by 10 with ink 2 wide. The ink stops growing at
    /// radius 40, where it reaches 3.
    /// </summary>
    public static void Coin(this Pen pen, float x, float y, float radius, float degrees = 0, float flat = 1) =>
        pen.Placed(
            x,
            y,
            () =>
                pen.Inked(
                    ink =>
                    {
                        Tone silver = new("#D9DCE6", "#8F90AC", "#FFFFFF", "#7A7A98");
                        ink.Surface(Shapes.Oval(0, 0, radius, radius * flat), silver, radius * .22f, radius * .08f, 0);
                        ink.Line(Shapes.Oval(0, 0, radius * .76f, radius * .76f * flat), radius * .06f, silver.Fold, closed: true);
                    },
                    MathF.Min(3, 1 + radius * .05f)
                ),
            1,
            degrees
        );

    /// <summary>A storm lantern that hangs from its ring, at 0,-76, and lights what is around it.</summary>
    public static void StormLantern(this Pen pen, float light = 1)
    {
        Tone tin = new("#8A7060", "#503C50", "#E0C49A", "#40304A");
        pen.Glow(0, 0, 230, 230, SKColor.Parse("#FFC46A"), .8f * light);
        // The ring is drawn twice, so that 2.2 of ink shows on either side of the tin. It precedes
        // the cap, which hides its lowest part.
        pen.Line(Shapes.Oval(0, -62, 15), 8, Palette.Ink, closed: true);
        pen.Line(Shapes.Oval(0, -62, 15), 3.6f, tin.Light, closed: true);
        pen.Inked(
            ink =>
            {
                ink.Surface("-16,-48! 16,-48! 34,-30! -34,-30!", tin, 5, 3, 0);
                // The glass has no shadow, rim or inner line, and light alone sets its colour: 0
                // leaves it dark, .5 gives a red of 180 between 106 and 255.
                ink.Surface("-28,-30! 28,-30! 32,36! -32,36!", SKColor.Parse("#6A4A4A").Mix(SKColor.Parse("#FFE7A8"), light), 0, 0, 0);
                ink.Surface("-38,34! 38,34! 42,54! -42,54!", tin, 5, 3, 0);
            },
            3.6f
        );
        // The flame stays outside of Inked, so no ink surrounds it, and it fades out fully when
        // light is 0.
        pen.Fill("0,28! -13,12 -7,-8 0,-22! 9,-6 13,12", SKColor.Parse("#FF9A3A"), light);
        pen.Fill("0,26! -6,14 0,-4! 6,14", SKColor.Parse("#FFFBE0"), light);
        foreach (float x in (float[])[-17, 17])
            pen.Line(Shapes.Angular(new(x, -30), new(x * 1.14f, 36)), 4, tin.Fold);
    }

    /// <summary>A line of handwriting that nobody can read, so it is the same in every language.</summary>
    /// <param name="high">The height of a small letter.</param>
    public static void Handwriting(this Pen pen, Random chance, float x, float y, float length, float high, SKColor ink)
    {
        // Needs high above 0, since x advances only by multiples of it. The end is tested before
        // each letter, so the last one may overrun by less than high.
        for (float end = x + length; x < end; x += high * 1.7f)
        {
            List<Vector2> word = [new(x, y)];
            for (int letters = chance.Next(2, 9); letters > 0 && x < end; letters--)
            {
                // One letter in five rises to 2.4 times high; of the rest, one in seven dips below
                // the line, as a negative rise adds to y.
                float rise =
                    high
                    * (
                        chance.Next(5) == 0 ? 2.4f
                        : chance.Next(7) == 0 ? -1.3f
                        : chance.Between(.75f, 1.25f)
                    );
                word.AddRange([new(x + high * .58f, y - rise), new(x + high * .9f, y - rise * .5f), new(x + high, y + high * .16f)]);
                x += high * chance.Between(.9f, 1.3f);
            }
            pen.Brush(Shapes.Through(word), high * .34f, ink, .6f, .4f);
        }
    }

    /// <summary>Steam that rises from something warm.</summary>
    public static void Steam(this Pen pen, float x, float y, float size = 1, float opacity = .5f) =>
        pen.Placed(
            x,
            y,
            () =>
            {
                pen.Glow(0, -60, 46, 74, SKColors.White, opacity * .4f);
                // Each wisp sways about its own x and tapers upwards: the first runs from -14,0
                // through about -26,-24 and -5,-46 to -11,-84.
                foreach ((float at, float high, float width) in ((float, float, float)[])[(-14, 84, 9), (4, 112, 12), (20, 70, 7)])
                    pen.Brush(
                        $"{at},0 {at - 12},{-high * .28f} {at + 9},{-high * .55f} {at - 8},{-high * .8f} {at + 3},{-high}",
                        width,
                        SKColors.White.Faded(opacity),
                        .2f,
                        .05f,
                        .35f
                    );
            },
            size
        );

    /// <summary>Falling snow: large flakes are near and few.</summary>
    public static void Snowfall(this Pen pen, int seed, int count)
    {
        Random chance = new(seed);
        for (int i = 0; i < count; i++)
        {
            // The product of two random shares averages .25, so small flakes prevail. At .25 a
            // flake has radius 2.125 and opacity .775; the order of the draws from chance decides
            // the picture for a seed.
            float near = chance.NextSingle() * chance.NextSingle();
            pen.Dot(
                chance.Between(0, StoryPages.Width),
                chance.Between(0, StoryPages.Height),
                1 + 4.5f * near,
                SKColors.White.Faded(.85f - near * .3f)
            );
        }
    }
}

/*
 * Draws a tree's head: a trunk with a face, a moss beard, a leafy crown and a bird on top. The
 * crown is a fixed list of clumps, and Face splits it, painting some behind the trunk and the rest
 * over the brow, while Nape paints them all in front. Crown colours each clump and scatters leaf
 * strokes on it, and Clump makes its outline. No chance is involved, so the leaves come out alike
 * at every drawing.
 */
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Figures.Heads;

/// <summary>A fighter's head: a face in the bark, a beard of moss, and a whole summer above it. Somebody nests there.</summary>
public sealed class TreetopHead : Head
{
    /// <summary>
    /// The order counts: Face draws the first five behind the trunk and the last two in front of
    /// it. A clump put in or taken out means looking at both ranges there.
    /// </summary>
    private static readonly (int X, int Y, int Size)[] clumps =
    [
        (-78, -112, 44),
        (82, -116, 46),
        (-46, -160, 50),
        (52, -166, 52),
        (2, -186, 48),
        (-8, -128, 50),
        (40, -118, 40),
    ];

    public override void Face(Pen pen, Dyes dyes, Mood mood)
    {
        bool hurt = mood == Mood.Hurt;
        Tone bark = dyes.Skin;
        Crown(pen, dyes, ..5);
        pen.Surface("-52,-104 -58,-70 -62,-40 -50,-8 -22,10 10,8 40,-10 54,-44 54,-104 0,-120", bark, 13, 3, inside: () =>
        {
            pen.Fill("-70,-80! -30,-70 10,-68 60,-78! 60,-130! -70,-130!", bark.Shadow);
            pen.Strokes(3, bark.Fold, "40,-90 36,-50 28,-16", "24,-100 26,-80 20,-70", "-50,-60 -52,-40 -44,-20");
        });
        Eye(pen, dyes, -36, -56, 10, hurt);
        Eye(pen, dyes, 6, -54, 13, hurt);
        pen.Brush("-58,-72 -40,-76 -24,-64", 11, bark.Fold, .5f, .5f);
        pen.Brush("-12,-62 8,-76 32,-70", 12, bark.Fold, .5f, .4f);
        pen.Surface("-16,-58 -36,-40 -48,-28! -34,-22 -16,-26 -8,-40", bark, 5, 3, 2.8f);
        pen.Surface(
            "-54,-22 -40,-14 -18,-18 4,-14 28,-26! 40,-6 30,24 12,54! 4,34 -8,62! -18,36 -34,48! -40,20 -54,4",
            dyes.Cloth,
            11,
            4,
            inside: () =>
            {
                pen.Strokes(3, dyes.Cloth.Fold, "-38,-6 -34,14 -34,34", "-18,-8 -12,16 -10,44", "6,-6 8,16 12,38", "24,-14 22,4 18,20");
            }
        );
        // The hurt mouth is the larger one, from y = -18 down to 6.
        pen.Fill(hurt ? "-34,-12 -18,-18 2,-12 -4,6 -26,6" : "-34,-10 -18,-6 2,-10 -6,0 -24,2", Palette.Ink);
        // These clumps come after the face, so that their leaves can hang over the top of the
        // trunk.
        Crown(pen, dyes, 5..);
        Bird(pen, 58, -212);
    }

    public override void Nape(Pen pen, Dyes dyes)
    {
        pen.Surface("-52,-104 -58,-50 -48,0 -20,14 22,14 50,0 58,-50 54,-104 0,-120", dyes.Skin, 15, 3, inside: () =>
        {
            pen.Strokes(3.2f, dyes.Skin.Fold, "-30,-80 -32,-40 -26,2", "0,-80 4,-40 0,6", "30,-80 32,-40 26,2");
        });
        pen.Placed(0, 8, () => Crown(pen, dyes, ..), mirrored: true);
        // The bird is placed by hand, outside the mirrored crown, so it changes sides but still
        // looks to the left.
        Bird(pen, -50, -206);
    }

    private static void Eye(Pen pen, Dyes dyes, float x, float y, float size, bool hurt)
    {
        pen.Fill(Shapes.Oval(x, y, size, size * .8f), Palette.Ink);
        // A hurt eye is only a light stroke across the dark oval, and returns before the iris and
        // highlight are drawn.
        if (hurt)
        {
            pen.Brush($"{x - size},{y} {x},{y + 3} {x + size},{y - 2}", 4, dyes.Skin.Light, .4f, .4f);
            return;
        }
        pen.Dot(x - 1, y, size * .58f, dyes.Glow.Colour, size * .52f);
        pen.Dot(x - 2, y - 2, size * .26f, SKColors.White);
    }

    private static void Crown(Pen pen, Dyes dyes, Range which)
    {
        // The sum only picks a tone. It divides by 4 for 2,-186 and for -8,-128, so those two get
        // the plain cloth colour and the other five the mixed one. Moving a clump can change its
        // colour.
        foreach ((int x, int y, int size) in clumps[which])
            pen.Surface(Clump(x, y, size), (x + y) % 4 == 0 ? dyes.Cloth : dyes.Lining.Towards(dyes.Cloth.Colour, .5f), 16, 5, inside: () =>
            {
                for (int i = 0; i < 6; i++)
                {
                    (float sin, float cos) = MathF.SinCos(i * 1.9f + x);
                    // The clump's x is added to the angle, so that clumps don't all carry the same
                    // pattern. For the clump at 2,-186 with size 48, the first stroke has an angle
                    // of 2 radians and lands near -9,-164.
                    float u = x + cos * size * .55f,
                        v = y + sin * size * .5f;
                    pen.Brush($"{u - 8},{v} {u},{v + 7} {u + 9},{v + 1}", 3, dyes.Lining.Fold, .3f, .3f);
                }
            });
    }

    // Leaves are bumps between the points of a ring.
    private static Shape Clump(float x, float y, float size) =>
        new([
            .. Enumerable
                .Range(0, 20)
                .Select(i =>
                {
                    (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 20);
                    // Even points are corners drawn in to .9 of the size, odd ones are round and
                    // pushed out to 1.08. At size 50 that is 45 and 54, and the height is then
                    // pressed to .86, so the lowest point lies about 46 below the centre.
                    float reach = i % 2 == 0 ? size * .9f : size * 1.08f;
                    return new Knot(new(x + cos * reach, y + sin * reach * .86f), Corner: i % 2 == 0);
                }),
        ]);

    /// <summary>
    /// The nest comes first, so the bird sits in front of its rim. All of it is counted from the
    /// spot given, and no dye touches its colours.
    /// </summary>
    private static void Bird(Pen pen, float x, float y) => pen.Placed(x, y, () =>
        {
            pen.Surface("-30,14 -22,22 0,26 24,22 32,14! 0,18", "#9A6B45", 4, 2, inside: () =>
                pen.Brush("-26,18 0,23 28,18", 2.2f, Palette.Ink)
            );
            pen.Surface("-16,14 -18,-2 -8,-14 6,-12 14,0 30,-2! 18,12 4,18", "#E8A33D", 6, 3);
            pen.Surface("-16,-4! -28,0! -16,4!", "#C4553F", 1, line: 2.2f);
            pen.Dot(-8, -4, 2.6f, Palette.Ink);
        });
}

/*
 * Paints bushes, grass, daisies and clover, and lends its leaf and grass routines to the other
 * things on the field. A bush is a ring of points that Leafy turns into an outline, filled with
 * clumps, strokes and flowers, and then given grass by Seat. Seat and the tufts share Blades,
 * which takes its rolls from the caller's Random. Since the seeds are fixed, the number and order
 * of rolls are part of how a plant looks.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

internal static class Plants
{
    private static readonly SKColor warm = SKColor.Parse("#FFEFB8");
    /// <summary>
    /// Outlines picked by the form number in Bush. Their points must go clockwise on paper, or
    /// Leafy turns the leaves inwards.
    /// </summary>
    private static readonly Vector2[][] bushes =
    [
        [
            new(-50, 6),
            new(-54, -14),
            new(-40, -30),
            new(-26, -34),
            new(-16, -52),
            new(6, -58),
            new(22, -46),
            new(38, -42),
            new(50, -24),
            new(52, -4),
            new(44, 14),
            new(22, 24),
            new(-4, 26),
            new(-32, 20),
        ],
        [
            new(-48, 8),
            new(-50, -12),
            new(-38, -24),
            new(-30, -44),
            new(-8, -50),
            new(8, -40),
            new(26, -46),
            new(44, -30),
            new(46, -14),
            new(54, 0),
            new(42, 18),
            new(10, 26),
            new(-24, 22),
        ],
        [
            new(-40, 6),
            new(-46, -16),
            new(-34, -36),
            new(-20, -44),
            new(-12, -66),
            new(8, -72),
            new(24, -56),
            new(30, -38),
            new(44, -24),
            new(44, 0),
            new(30, 18),
            new(0, 24),
            new(-26, 18),
        ],
    ];

    public static void RoundBush(Pen pen, LandPalette land) => Bush(pen, land, 0, flowers: 6);

    public static void WideBush(Pen pen, LandPalette land) => Bush(pen, land, 1, flowers: 0);

    public static void TallBush(Pen pen, LandPalette land) => Bush(pen, land, 2, flowers: 5);

    /// <summary>Blades in front of a thing's feet, so that it seems to stand in the ground.</summary>
    public static void Seat(Pen pen, LandPalette land, int seed, float size, params ReadOnlySpan<(float X, float Y)> feet)
    {
        // One sequence serves all the feet in turn, so a foot added at the end leaves the earlier
        // ones unchanged, while one put in front alters those after it. Each gets 3 to 5 blades,
        // as the upper bound of Next is exclusive.
        Random chance = new(seed);
        foreach ((float x, float y) in feet)
            Blades(pen, land, chance, x, y, chance.Next(3, 6), size);
    }

    public static void Tuft(Pen pen, LandPalette land) => Blades(pen, land, new(3), 0, 0, 5, 1.1f);

    public static void DryTuft(Pen pen, LandPalette land) => Blades(pen, land, new(5), 0, 0, 4, 1.35f);

    public static void Daisies(Pen pen, LandPalette land)
    {
        foreach ((float x, float y) in ((float, float)[])[(-8, 1), (6, -3), (2, 5)])
            pen.Dot(x, y, 2.2f, land.Flower, 1.7f);
    }

    /// <summary>Clumps of small leaves in a tone near the ground's.</summary>
    public static void Clover(Pen pen, LandPalette land)
    {
        // The first five leaves are shady and the last four lit, so a lit one lies on top where
        // they overlap.
        Random chance = new(2);
        for (int i = 0; i < 9; i++)
            pen.Fill(
                ((Shape)"-4,0! 0,-2.4 4,0! 0,2").Moved(chance.Between(-24, 24), chance.Between(-11, 11)),
                i < 5 ? land.GroundShady : land.GroundLit,
                .75f
            );
    }

    private static void Blades(Pen pen, LandPalette land, Random chance, float x, float y, int count, float size)
    {
        for (int i = 0; i < count; i++)
        {
            // Spreads the blades evenly about the middle: five lean by -2, -1, 0, 1 and 2, four by
            // -1.5 to 1.5. The 2f keeps the halves. The tip moves out by twice the lean, which
            // makes the tuft fan open.
            float lean = i - (count - 1) / 2f,
                foot = x + lean * 3.1f * size + chance.Between(-1, 1),
                high = chance.Between(7, 14) * size;
            // The colour is rolled from 0 to 2, so the palette must hold at least three blade
            // colours.
            pen.Brush(
                Shapes.Through(new(foot, y + 1.5f), new(foot + lean * .5f, y - high * .5f), new(foot + lean * 2, y - high)),
                3 * size,
                land.Blades[chance.Next(3)],
                1,
                .12f,
                .15f
            );
        }
    }

    private static void Bush(Pen pen, LandPalette land, int form, int flowers)
    {
        SKColor leaf = land.Leaf,
            shade = leaf.Mix(Palette.Violet, .4f),
            deep = leaf.Mix(Palette.Violet, .6f),
            light = leaf.Mix(warm, .2f),
            lit = leaf.Mix(warm, .42f);
        // The strokes and the flowers draw on this one sequence, so changing the number of strokes
        // also moves the flowers.
        Random chance = new(form + 20);
        pen.Inked(ink => ink.Surface(Leafy(bushes[form]), new Tone(leaf, shade, light, deep), 9, line: 1.8f, inside: () =>
            {
                foreach (
                    (float x, float y, float size) in ((float, float, float)[])[(-22, -20, 23), (12, -32, 26), (32, -10, 18), (-3, -2, 20)]
                )
                    Clump(ink, x, y, size, shade, light, lit);
                for (int i = 0; i < 9; i++)
                {
                    (float x, float y) = (chance.Between(-38, 36), chance.Between(-40, 10));
                    ink.Brush(Shapes.Through(new(x, y), new(x + 4, y + 4), new(x + 9, y + 3)), 2.4f, deep);
                }
            }));
        // The grass has a seed of its own and comes before the flowers, which therefore lie over
        // it.
        Seat(pen, land, form, .9f, (-36, 22), (2, 29), (34, 22));
        for (int i = 0; i < flowers; i++)
            Blossom(pen, land, chance.Between(-32, 34), chance.Between(-40, 6));
    }

    public static void Clump(Pen pen, float x, float y, float size, SKColor shade, SKColor light, SKColor lit)
    {
        // Ten points .628 apart, a tenth of a full turn, on an ellipse flattened to .74. As y
        // grows downwards, rising angles go clockwise, which Leafy needs.
        Vector2[] ring =
        [
            .. Enumerable.Range(0, 10).Select(i => new Vector2(x + MathF.Cos(i * .628f) * size, y + MathF.Sin(i * .628f) * size * .74f)),
        ];
        Shape clump = Leafy(ring, 2.6f);
        // The shade peeps out at the lower right. The lit copy is moved to the upper left, by 6.8
        // and 7.2 for a size of 20, and kept within the clump, so that its light sits on one side.
        pen.Fill(clump.Moved(4, 5), shade);
        pen.Fill(clump, light);
        pen.Within(clump, () => pen.Fill(clump.Moved(-size * .34f, -size * .36f), lit));
    }

    private static void Blossom(Pen pen, LandPalette land, float x, float y)
    {
        // A step of 1.257 is a fifth of a turn, so five petals are set, the last at 5.028; the
        // next would be at 6.285, past the limit. The middle comes last, to cover their inner
        // ends.
        for (float turn = 0; turn < 6; turn += 1.257f)
            pen.Dot(x + MathF.Cos(turn) * 3.6f, y + MathF.Sin(turn) * 3, 2.7f, land.Flower);
        pen.Dot(x, y, 1.9f, Palette.Brass);
    }

    /// <summary>A leafy shape: its leaves are bumps between the given points.</summary>
    public static Shape Leafy(Vector2[] points, float bump = 5.5f) =>
        new([
            .. points.SelectMany(
                (point, i) =>
                {
                    // The remainder joins the last point to the first and closes the ring. From
                    // 0,0 to 10,0 with a bump of 5.5, the new knot is at 5,-5.5: above the edge,
                    // so outside a ring that goes clockwise. Neighbouring points must differ, or
                    // the direction is NaN.
                    Vector2 next = points[(i + 1) % points.Length],
                        along = Vector2.Normalize(next - point);
                    return (Knot[])[new(point, Corner: true), new((point + next) / 2 + new Vector2(along.Y, -along.X) * bump)];
                }
            ),
        ]);
}

/*
 * Builds a worn stone wall, or a single block, and paints each block as the three sides that can
 * be seen. Wall cuts its length into staggered blocks and hands each to Block, which rolls the
 * block's look at once and stores a drawing action. Draw then runs the stored actions in the order
 * they were added. As blocks overlap on paper, that order has to go from the bottom row up and
 * from the far end to the near one.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

/// <summary>Lays worn blocks, each with a lit top, a face to the lower left and a dark one to the lower right. Places are in cells about
/// 0,0.</summary>
internal sealed class Masonry(LandPalette land, int seed)
{
    public const float BlockHeight = 23;
    private const float BlockLength = .36f;

    private readonly Random chance = new(seed);
    private readonly List<Action<Pen>> blocks = [];

    /// <param name="rowsHigh">How many blocks lie on each other along the wall, from its far end to its near one.</param>
    public Masonry Wall(bool alongColumns, float length, float thickness, params int[] rowsHigh)
    {
        float start = -length / 2,
            end = length / 2;
        // Odd rows start half a block early, to stagger the joints. With a length of .96, row 1
        // starts at -.66 instead of -.48: its first block is cut to a width of .18, and the last,
        // only .06 wide, is dropped.
        for (int row = 0; row < rowsHigh.Max(); row++)
        for (float from = start - BlockLength / 2 * (row % 2); from < end; from += BlockLength)
        {
            (float a, float b) = (MathF.Max(from, start), MathF.Min(from + BlockLength, end));
            if (b - a < .08f || !Stands(a + .06f, row) || !Stands(b - .06f, row))
                continue;
            // A wall along the rows runs towards negative places, hence -b and -a: its far end
            // comes first too, and nearer blocks cover it.
            if (alongColumns)
                Block(a, b, -thickness / 2, thickness / 2, row * BlockHeight, BlockHeight);
            else
                Block(-thickness / 2, thickness / 2, -b, -a, row * BlockHeight, BlockHeight);
        }
        return this;

        // Spreads the heights evenly over the length. With 3, 3, 2, 2 over .96, a place .66 from
        // the start has index 2, so row 2 doesn't stand there.
        bool Stands(float at, int row) =>
            row < rowsHigh[Math.Clamp((int)((at - start) / length * rowsHigh.Length), 0, rowsHigh.Length - 1)];
    }

    public Masonry Block(float left, float right, float near, float far, float low, float height)
    {
        float high = low + height + chance.Between(-1.5f, 1.5f);
        Vector2 Worn(float x, float y, float z) =>
            Grid.Paper(x, y, z) + new Vector2(chance.Between(-1.6f, 1.6f), chance.Between(-1.6f, 1.6f));
        // All rolls are made before the action is stored, so a block looks the same whenever it is
        // drawn. One roll more or less changes the later blocks of that seed.
        Vector2 a = Worn(left, near, low),
            b = Worn(right, near, low),
            c = Grid.Paper(right, far, low),
            d = Worn(left, near, high),
            e = Worn(right, near, high),
            f = Worn(right, far, high),
            g = Worn(left, far, high);
        SKColor face = land.Stone.Mix(land.StoneLit, chance.Between(.05f, .6f)),
            top = land.StoneLit.Mix(SKColors.White, .25f),
            dark = land.StoneDark.Mix(face, chance.Between(.06f, .24f));
        bool cracked = chance.Next(4) == 0;
        blocks.Add(pen =>
        {
            pen.Surface(Shapes.Angular(b, c, f, e), Flat(dark), 0, line: 1.6f, inside: () =>
                pen.Line(Shapes.Through(e + new Vector2(2, 2), f + new Vector2(-3, 3)), 1.8f, dark.Mix(land.StoneLit, .3f))
            );
            pen.Surface(Shapes.Angular(d, e, f, g), Flat(top), 0, line: 1.6f);
            pen.Surface(Shapes.Angular(a, b, e, d), Flat(face), 0, line: 1.8f, inside: () =>
            {
                pen.Line(Shapes.Through(d + new Vector2(3, 3.4f), e + new Vector2(-3, 3.4f)), 2.2f, face.Mix(SKColors.White, .5f));
                pen.Line(Shapes.Through(a + new Vector2(3, -2), b + new Vector2(-2, -2)), 2.4f, face.Mix(land.StoneDark, .7f));
                if (cracked)
                    pen.Brush(
                        Shapes.Through((a + e) / 2 + new Vector2(-4, -6), (a + e) / 2, (a + e) / 2 + new Vector2(-1, 6)),
                        2,
                        face.Mix(Palette.Ink, .6f)
                    );
            });
        });
        return this;
    }

    public void Draw(Pen pen) => pen.Inked(ink => blocks.ForEach(block => block(ink)));

    private static Tone Flat(SKColor colour) => new(colour, colour, colour, Palette.Ink);
}

/*
 * Paints a plank bridge and, by separate calls, the shade beneath it. The public methods differ
 * only in the function they hand on, which turns a position along and aside of the bridge into
 * cell coordinates, so one drawing serves both directions. Draw works from back to front: far
 * posts, planks, near posts. Grid.Paper then turns cell coordinates and a height into a point on
 * the paper.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Fields.Things;

/// <summary>
/// A small arch of planks over a stream, crossed along the columns or along the rows. Who walks on it walks on the planks, before its far
/// rail.
/// </summary>
internal static class Bridges
{
    /// <summary>
    /// Lengths along and aside are in cell units, while PostHigh is in paper units. Keep PostHigh
    /// whole: it is written into shape strings, where a comma parts x from y, and a fraction would
    /// be formatted with the decimal mark of the current culture.
    /// </summary>
    private const float Start = -.57f,
        End = .57f,
        HalfWidth = .31f,
        PostHigh = 26;
    private const int Planks = 9;

    public static void AlongColumns(Pen pen, LandPalette land) => Draw(pen, (along, aside) => new(along, aside));

    public static void AlongRows(Pen pen, LandPalette land) => Draw(pen, (along, aside) => new(aside, -along));

    public static void FloorAlongColumns(Pen pen, LandPalette land) => Floor(pen, (along, aside) => new(along, aside));

    public static void FloorAlongRows(Pen pen, LandPalette land) => Floor(pen, (along, aside) => new(aside, -along));

    /// <summary>
    /// Half a sine wave over the length of the bridge: 9 at either end and 18 in the middle.
    /// </summary>
    private static float Height(float along) => 9 + 9 * MathF.Sin((along - Start) / (End - Start) * MathF.PI);

    private static void Draw(Pen pen, Func<float, float, Vector2> place)
    {
        // The fixed seed gives the planks the same uneven ends at every drawing.
        Random chance = new(2);
        Vector2 At(float along, float aside, float high = 0)
        {
            Vector2 cell = place(along, aside);
            return Grid.Paper(cell.X, cell.Y, Height(along) + high);
        }
        // The side that lies higher on the paper is the far one. It has to be measured because the
        // two directions place the sides differently.
        bool farIsLeft = At(0, -HalfWidth).Y < At(0, HalfWidth).Y;
        float far = farIsLeft ? -HalfWidth : HalfWidth;
        foreach (float along in (float[])[Start + .07f, End - .07f])
            Post(pen, At(along, far));
        for (int i = 0; i < Planks; i++)
        {
            // Each plank fills its ninth of the length from 2% to 90%. The first runs from about
            // -.567 to -.456 and the second starts at about -.441, which leaves a narrow gap
            // between them.
            float from = Start + (End - Start) * (i + .02f) / Planks,
                to = Start + (End - Start) * (i + .9f) / Planks,
                shift = chance.Between(-.02f, .02f);
            Vector2 a = At(from, -HalfWidth + shift),
                b = At(from, HalfWidth + shift),
                c = At(to, HalfWidth + shift),
                d = At(to, -HalfWidth + shift),
                down = new(0, 7);
            SKColor wood = SKColor.Parse(i % 3 == 0 ? "#AD7645" : "#C8935F");
            pen.Inked(
                ink =>
                {
                    // The same plank, darkened and 7 lower, goes down first, so that its lower
                    // edge shows as the thickness of the wood.
                    ink.Surface(Shapes.Angular(a, b, c, d).Moved(down.X, down.Y), Plain(wood.Mix(Palette.Ink, .5f)), 0, line: 1.4f);
                    ink.Surface(Shapes.Angular(a, b, c, d), Plain(wood), 0, line: 1.5f, inside: () =>
                        ink.Line(
                            Shapes.Through(Vector2.Lerp(a, b, .1f) + new Vector2(0, 3), Vector2.Lerp(a, b, .8f) + new Vector2(0, 3)),
                            1.8f,
                            SKColor.Parse("#E9BE8B")
                        )
                    );
                },
                2.4f
            );
        }
        // The sides lie equally far from the middle, so -far is the near one. These posts come
        // last to stand in front of the planks.
        foreach (float along in (float[])[Start + .07f, End - .07f])
            Post(pen, At(along, -far));
    }

    private static void Post(Pen pen, Vector2 foot) => pen.At(foot, () => pen.Inked(
                ink =>
                {
                    ink.Surface($"-5,{-PostHigh}! 5,{-PostHigh}! 5,5 -5,5", "#9A6A42", 3, line: 1.4f);
                    ink.Surface($"-6.4,{-PostHigh} 0,{-PostHigh - 4} 6.4,{-PostHigh} 0,{4 - PostHigh}", "#D9A873", 1, line: 1.4f);
                },
                2.3f
            ));

    /// <summary>
    /// The corners get no height, so the shade lies on the ground, pushed 8 to the right and 9
    /// down. The var pattern matches whatever it is given and serves to name the array; the empty
    /// branch is not reached.
    /// </summary>
    private static void Floor(Pen pen, Func<float, float, Vector2> place) =>
        pen.Shade(
            Shapes.Angular(
                ((float, float)[])[(Start + .1f, -HalfWidth), (Start + .1f, HalfWidth), (End - .04f, HalfWidth), (End - .04f, -HalfWidth)]
                    is var corners
                    ? corners.Select(corner => Grid.Paper(place(corner.Item1, corner.Item2)) + new Vector2(8, 9))
                    : []
            ),
            .5f,
            3
        );

    private static Tone Plain(SKColor colour) => new(colour, colour, colour, Palette.Ink);
}

/*
 * Paints roofs and round walls as curved outlines in the picture, layer by layer from back to
 * front. Most methods have a local function that gives a point for a share t of the height, 0 at
 * the foot and 1 at the top; outlines, highlights and rows of tiles are built from it, so they
 * bend together. The two gable roofs share Tiles, which gets such a function as a parameter. Mind
 * the parameter high: for the gables and Dome it is a rise above low, for Spire, Drum and Cone the
 * height of the top itself. Spire, Cone and Dome return their top point, so that a caller can put
 * something there.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.City;

/// <summary>Roofs, round walls and domes.</summary>
internal static class Roofs
{
    /// <summary>
    /// Over is how far a gable roof juts out past the walls, Drop how far its eaves hang below the
    /// wall's top.
    /// </summary>
    private const float Over = 9,
        Drop = 7;

    /// <summary>A gable roof whose ridge runs along the front; the gable looks to the right.</summary>
    public static void Gable(
        this BuildingPen pen,
        float left,
        float right,
        float front,
        float back,
        float low,
        float high,
        SKColor tiles,
        SKColor wall,
        float over = Over,
        float drop = Drop,
        int rows = 5
    )
    {
        (float middle, float top, float eave, float a, float b) = ((front + back) / 2, low + high, low - drop, left - over, right + over);
        // From here on the order counts: gable wall, far edge, eaves board, slope, and last the
        // near edge, which covers the ends of the slope and its tiles.
        SKColor trim = tiles.Shaded(.6f);
        // The peak stays 3 below the ridge, so the wall doesn't show above the roof.
        pen.Quad(wall.Shaded(1.1f), 1.2f, true, new(right, front, low), new(right, middle, top - 3), new(right, back, low));
        // Slopes sag in their middle, as old roofs do.
        Vector3 Slope(float t, float x, float edge) =>
            new(x, edge + (middle - edge) * t, eave + (top - eave) * t - MathF.Sin(t * MathF.PI) * high * .09f);
        // The edge of the roof seen from the gable side: seven points up the slope, then the same
        // points in reverse, moved down by thick. Without the reversal the outline would cross
        // itself.
        Shape Band(float x, float edge, float thick)
        {
            // The sag is 0 at eave and ridge and greatest halfway. With low 50, high 40 and drop 7
            // the eave is at 43 and the ridge at 90; halfway the straight line gives 66.5 and the
            // sag of 3.6 lowers it to 62.9.
            Vector2[] upper = [.. Enumerable.Range(0, 7).Select(i => Slope(i / 6f, x, edge)).Select(p => pen.At(p.X, p.Y, p.Z))];
            return Shapes.Angular([.. upper, .. upper.Reverse().Select(p => p + new Vector2(0, thick))]);
        }
        pen.Face(Band(b, back + over, 6), trim.Shaded(1.4f), 1.2f);
        // Up the right edge and back down the left one, which is why the second run counts from 1
        // to 0.
        Shape slope = Shapes.Angular([
            .. Enumerable.Range(0, 7).Select(i => Slope(i / 6f, b, front - over)).Select(p => pen.At(p.X, p.Y, p.Z)),
            .. Enumerable.Range(0, 7).Select(i => Slope(1 - i / 6f, a, front - over)).Select(p => pen.At(p.X, p.Y, p.Z)),
        ]);
        pen.Quad(
            trim,
            1.2f,
            true,
            new(a, front - over, eave),
            new(b, front - over, eave),
            new(b, front - over, eave - 5),
            new(a, front - over, eave - 5)
        );
        pen.Face(slope, tiles, 1.5f, inside: () =>
        {
            // The front slope as Tiles wants it: t goes up the slope and x along the ridge.
            Vector2 Place(float t, float x)
            {
                Vector3 p = Slope(t, x, front - over);
                return pen.At(p.X, p.Y, p.Z);
            }
            // A darker band over the lowest 30% of the slope; after the tiles, a light one marks
            // the ridge.
            pen.Pen.Fill(Shapes.Angular(Place(0, a), Place(0, b), Place(.3f, b), Place(.3f, a)), tiles.Shaded(.4f));
            Tiles(pen, Place, a, b, tiles, rows);
            pen.Pen.Fill(Shapes.Angular(Place(.92f, a), Place(.92f, b), Place(1, b), Place(1, a)), tiles.Lit(.5f));
        });
        pen.Face(Band(b, front - over, 7), trim, 1.2f);
    }

    /// <summary>A gable roof whose gable faces the viewer.</summary>
    public static void GableToFront(
        this BuildingPen pen,
        float left,
        float right,
        float front,
        float back,
        float low,
        float high,
        SKColor tiles,
        SKColor wall,
        SKColor trim,
        float over = Over,
        float drop = Drop,
        int rows = 5,
        float board = 8,
        Action? onGable = null
    )
    {
        (float middle, float top, float eave, float a, float b, float f, float g) = (
            (left + right) / 2,
            low + high,
            low - drop,
            left - over,
            right + over,
            front - over,
            back + over * .6f
        );
        // The same sagging slope as in Gable, but it rises from left or right to the middle, and y
        // runs along the ridge. The edge passed in chooses the side.
        Vector2 Slope(float t, float edge, float y) =>
            pen.At(edge + (middle - edge) * t, y, eave + (top - eave) * t - MathF.Sin(t * MathF.PI) * high * .08f);
        Vector2[] Edge(float edge, float y) => [.. Enumerable.Range(0, 7).Select(i => Slope(i / 6f, edge, y))];
        // The left slope goes first, because the gable wall and the boards must lie over it.
        pen.Face(Shapes.Angular([.. Edge(a, f), .. Edge(a, g).Reverse()]), tiles.Lit(.25f));
        // The wall starts 2 below the eaves line, to overlap the wall under it without a gap, and
        // its peak stays 3 below the ridge.
        Shape gable = Shapes.Angular(pen.At(left, front, low - 2), pen.At(right, front, low - 2), pen.At(middle, front, top - 3));
        // What onGable draws is part of this layer, so the right slope and the boards can still
        // cover it.
        pen.Face(gable, wall, 1.2f, inside: onGable);
        SKColor shaded = tiles.Shaded(.7f);
        // The right slope is the shaded one and the only one with tiles; they run from front to
        // back, between f and g.
        pen.Face(Shapes.Angular([.. Edge(b, f), .. Edge(b, g).Reverse()]), shaded, 1.5f, inside: () =>
        {
            pen.Pen.Fill(Shapes.Angular(Slope(0, b, f), Slope(0, b, g), Slope(.3f, b, g), Slope(.3f, b, f)), shaded.Shaded(.4f));
            Tiles(pen, (t, y) => Slope(t, b, y), f, g, shaded, rows);
        });
        // The boards come last to hide the front edges of both slopes. The left one is painted
        // after the right, so it lies on top where they meet at the ridge.
        foreach ((float edge, SKColor colour) in ((float, SKColor)[])[(b, trim.Shaded(.5f)), (a, trim.Lit(.2f))])
        {
            Vector2[] upper = Edge(edge, f);
            pen.Face(Shapes.Angular([.. upper, .. upper.Reverse().Select(p => p + new Vector2(0, board))]), colour);
        }
    }

    /// <summary>A four-sided pointed roof with hollow flanks. Gives its tip.</summary>
    public static Vector2 Spire(
        this BuildingPen pen,
        float left,
        float right,
        float front,
        float back,
        float low,
        float high,
        SKColor tiles,
        float over = 7
    )
    {
        (float a, float b, float f, float g) = (left - over, right + over, front - over, back + over);
        // The tip takes high as it is, not added to low.
        Vector3 tip = new((left + right) / 2, (front + back) / 2, high);
        Vector2 Edge(float t, float x, float y)
        {
            // The edge moves inwards faster than it rises, which makes the flank hollow. At t = .5
            // it is half way up but already .63 of the way to the middle; at 0 and 1 nothing
            // changes.
            float hollow = t + MathF.Sin(t * MathF.PI) * .13f;
            return pen.At(x + (tip.X - x) * hollow, y + (tip.Y - y) * hollow, low + (tip.Z - low) * t);
        }
        Vector2[] Run(float x, float y) => [.. Enumerable.Range(0, 9).Select(i => Edge(i / 8f, x, y))];
        pen.Face(Shapes.Angular([.. Run(a, f), .. Run(b, f).Reverse()]), tiles, 1.4f, inside: () =>
        {
            // A light strip on the left 24% of the front; both of its edges meet at the tip.
            pen.Pen.Fill(Shapes.Angular([.. Run(a, f), .. Run(a + (b - a) * .24f, f).Reverse()]), tiles.Lit(.4f));
            // Broken rows of tiles, only on the lower part. Each stroke joins points at the same
            // height on the two front edges, with random ends.
            foreach (float t in (float[])[.13f, .27f, .42f, .58f])
            {
                (Vector2 p, Vector2 q) = (Edge(t, a, f), Edge(t, b, f));
                pen.Pen.Brush(
                    Shapes.Through(
                        Vector2.Lerp(p, q, pen.Chance.Between(.05f, .3f)),
                        Vector2.Lerp(p, q, .5f),
                        Vector2.Lerp(p, q, pen.Chance.Between(.6f, .95f))
                    ),
                    2.4f,
                    tiles.Shaded(.9f)
                );
            }
        });
        pen.Face(Shapes.Angular([.. Run(b, f), .. Run(b, g).Reverse()]), tiles.Shaded(1.1f), 1.4f);
        return pen.At(tip.X, tip.Y, tip.Z);
    }

    /// <summary>A round wall, in the shade on its right.</summary>
    public static void Drum(
        this BuildingPen pen,
        float x,
        float y,
        float footRadius,
        float topRadius,
        float low,
        float high,
        SKColor colour,
        SKColor? top = null,
        float bow = 0,
        float line = 1.3f
    )
    {
        (Vector2 foot, Vector2 head) = (pen.At(x, y, low), pen.At(x, y, high));
        // Gives the left outline for way -1 and the right one for 1. A positive bow draws the
        // middle in: radii of 30 and 20 with a bow of 4 leave 21 halfway instead of 25. A negative
        // bow makes it bulge.
        Vector2 Side(float t, float way) =>
            Vector2.Lerp(foot, head, t) + new Vector2(way * (footRadius + (topRadius - footRadius) * t - MathF.Sin(t * MathF.PI) * bow), 0);
        // Part of a flattened circle in 13 points, by angles in degrees. As y grows downwards,
        // angles from 0 to 180 lie on the side near the viewer.
        Vector2[] Rim(Vector2 middle, float radius, float from, float to) =>
            [
                .. Enumerable
                    .Range(0, 13)
                    .Select(i =>
                    {
                        (float sin, float cos) = MathF.SinCos((from + (to - from) * i / 12) * MathF.PI / 180);
                        return middle + new Vector2(cos * radius, sin * radius * BuildingPen.Slant);
                    }),
            ];
        Vector2[] left = [.. Enumerable.Range(0, 5).Select(i => Side(i / 4f, -1))],
            right = [.. Enumerable.Range(0, 5).Select(i => Side(1 - i / 4f, 1))];
        // The outline goes up the left side, along the near rim of the top, down the right side
        // and back along the near rim of the foot. The directions of the runs must fit together,
        // or it would cross itself.
        pen.Face(
            Shapes.Angular([.. left, .. Rim(head, topRadius, 180, 0), .. right, .. Rim(foot, footRadius, 0, 180)]),
            colour,
            line,
            inside: () =>
            {
                // Shade and light reach beyond the wall on purpose, so that they also cover its
                // curved rims; the face cuts them to its outline.
                Vector2 deep = new(0, footRadius);
                pen.Pen.Fill(
                    Shapes.Angular(
                        foot + new Vector2(footRadius * .3f, 0) + deep,
                        head + new Vector2(topRadius * .3f, -topRadius),
                        head + new Vector2(topRadius * 2, -topRadius),
                        foot + new Vector2(footRadius * 2, 0) + deep
                    ),
                    SKColor.Parse("#54305E"),
                    .4f
                );
                pen.Pen.Fill(
                    Shapes.Angular(
                        foot - new Vector2(footRadius * .8f, 0) + deep,
                        head - new Vector2(topRadius * .8f, topRadius),
                        head - new Vector2(topRadius * 2, topRadius),
                        foot - new Vector2(footRadius * 2, 0) + deep
                    ),
                    colour.Lit(.45f)
                );
            }
        );
        // The lid is painted last, as a full oval over the upper rim. Without a top colour the far
        // half of that rim isn't drawn.
        if (top is SKColor lid)
            pen.Face(Shapes.Oval(head.X, head.Y, topRadius, topRadius * BuildingPen.Slant), lid, line);
    }

    /// <summary>A pointed round roof with hollow flanks. Gives its tip.</summary>
    public static Vector2 Cone(
        this BuildingPen pen,
        float x,
        float y,
        float radius,
        float low,
        float high,
        SKColor tiles,
        float aside = 0,
        int rows = 3
    )
    {
        (Vector2 foot, Vector2 tip) = (pen.At(x, y, low), pen.At(x, y, high) + new Vector2(aside, 0));
        // The half width shrinks faster than the height grows: halfway it is .38 of the radius,
        // not .5. The value of way may be any share of the radius, so the same function also gives
        // the edges of the light and the shade.
        Vector2 Flank(float t, float way)
        {
            float narrow = 1 - t - MathF.Sin(t * MathF.PI) * .12f;
            return Vector2.Lerp(foot, tip, t) + new Vector2(way * radius * narrow, 0);
        }
        // The near half of the foot's rim from right to left, which continues the outline where
        // the right flank ends.
        Vector2[] hem =
        [
            .. Enumerable
                .Range(0, 13)
                .Select(i =>
                {
                    (float sin, float cos) = MathF.SinCos(i * MathF.PI / 12);
                    return foot + new Vector2(cos * radius, sin * radius * BuildingPen.Slant);
                }),
        ];
        Vector2[] Run(float way) => [.. Enumerable.Range(0, 9).Select(i => Flank(i / 8f, way))];
        pen.Face(Shapes.Angular([.. Run(-1), .. Run(1).Reverse(), .. hem]), tiles, 1.5f, inside: () =>
        {
            Vector2 deep = new(0, radius);
            pen.Pen.Fill(
                Shapes.Angular([
                    .. Run(-.72f),
                    .. Run(-.44f).Reverse(),
                    foot + deep - new Vector2(radius * .44f, 0),
                    foot + deep - new Vector2(radius * .72f, 0),
                ]),
                tiles.Lit(.4f)
            );
            // The shade goes out to 1.2 of the radius, past the right flank, so no unshaded sliver
            // remains along it.
            pen.Pen.Fill(
                Shapes.Angular([
                    .. Run(.22f),
                    .. Run(1.2f).Reverse(),
                    foot + deep + new Vector2(radius * 1.2f, 0),
                    foot + deep + new Vector2(radius * .22f, 0),
                ]),
                tiles.Shaded(1.1f)
            );
            for (int i = 1; i <= rows; i++)
            {
                // Rows split the height evenly: three rows lie at .25, .5 and .75. The width at
                // that height is taken from the flanks, so the strokes narrow with the roof.
                float t = i / (rows + 1f),
                    half = (Flank(t, 1).X - Flank(t, -1).X) / 2,
                    from = pen.Chance.Between(-.8f, -.3f),
                    to = pen.Chance.Between(.3f, .9f);
                Vector2 middle = Vector2.Lerp(foot, tip, t);
                pen.Pen.Brush(
                    Shapes.Through([
                        .. Enumerable
                            .Range(0, 5)
                            .Select(j =>
                            {
                                // Here q is the place across the roof, from -1 at the left flank
                                // to 1 at the right. The root follows the near side of a circle:
                                // at q = .6 the stroke hangs .8 as deep as in the middle. The
                                // random ends stay within -.8 and .9, so the root is never taken
                                // of a negative number.
                                float q = from + (to - from) * j / 4;
                                return middle + new Vector2(q * half, half * BuildingPen.Slant * MathF.Sqrt(1 - q * q));
                            }),
                    ]),
                    2.2f,
                    tiles.Shaded(.9f)
                );
            }
        });
        return tip;
    }

    /// <summary>A dome. Gives the place of its top.</summary>
    public static Vector2 Dome(this BuildingPen pen, float x, float y, float radius, float low, float high, SKColor colour)
    {
        Vector2 foot = pen.At(x, y, low),
            top = pen.At(x, y, low + high);
        (float a, float b, float h) = (radius, radius * BuildingPen.Slant, foot.Y - top.Y);
        // Both flanks, then the near half of the foot's rim, where .55 makes the curves close to
        // an ellipse. The text must use the invariant culture, because a decimal comma would be
        // read as a separator in the path.
        Shape dome = FormattableString.Invariant(
            $"M{foot.X - a},{foot.Y} C{foot.X - a * 1.02f},{foot.Y - h * .62f} {foot.X - a * .55f},{top.Y} {foot.X},{top.Y} C{foot.X + a * .55f},{top.Y} {foot.X + a * 1.02f},{foot.Y - h * .62f} {foot.X + a},{foot.Y} C{foot.X + a},{foot.Y + b * .55f} {foot.X + a * .55f},{foot.Y + b} {foot.X},{foot.Y + b} C{foot.X - a * .55f},{foot.Y + b} {foot.X - a},{foot.Y + b * .55f} {foot.X - a},{foot.Y} Z"
        );
        pen.Face(dome, colour, 1.5f, inside: () =>
        {
            pen.Pen.Crescent(dome, -a * .42f, -h * .1f, colour.Shaded(1.1f));
            pen.Pen.Crescent(dome, a * .12f, h * .08f, colour.Lit(.5f));
            // Ribs start on the near rim and meet at the top. For q = .78 the start is .78 of the
            // radius aside and about .63 of b below the middle of the foot.
            foreach (float q in (float[])[-.78f, -.39f, 0, .39f, .78f])
                pen.Pen.Line(
                    FormattableString.Invariant(
                        $"M{foot.X + a * q},{foot.Y + b * MathF.Sqrt(1 - q * q)} C{foot.X + a * q * 1.02f},{foot.Y - h * .55f} {foot.X + a * q * .55f},{foot.Y - h * .97f} {foot.X},{top.Y}"
                    ),
                    1.3f,
                    colour.Shaded(1.3f).Faded(.75f)
                );
        });
        return top;
    }

    /// <summary>Draws a few rows of tiles on a roof: the eye adds the rest.</summary>
    private static void Tiles(BuildingPen pen, Func<float, float, Vector2> place, float from, float to, SKColor colour, int rows)
    {
        const float Wide = 9;
        for (int row = 1; row <= rows; row++)
        {
            (float low, float edge, int run) = ((row - .62f) / (rows + .6f), row / (rows + .6f), 0);
            // Odd rows start half a tile later, so joints don't line up. A tile that would cross
            // the far end is left out.
            for (float x = from + row % 2 * Wide / 2; x + Wide < to; x += Wide)
            {
                // Tiles come in runs of one to three. When no run is left, one chance in four
                // starts a new one; otherwise this place stays bare. The count may fall below 0,
                // which still means that no run is left.
                if (run <= 0 && pen.Chance.Next(4) == 0)
                    run = pen.Chance.Next(1, 4);
                if (run-- <= 0)
                    continue;
                // With five rows the first tile spans about .07 to .18 of the slope and the last
                // ends at .89. The lower end is 1 narrower on both sides.
                Shape tile = Shapes.Through(place(edge, x), place(low, x + 1), place(low, x + Wide - 1), place(edge, x + Wide));
                if (pen.Chance.Next(4) == 0)
                    pen.Pen.Fill(tile, pen.Chance.Next(2) == 0 ? colour.Lit(.22f) : colour.Shaded(.55f), .8f);
                pen.Pen.Line(tile, 1.2f, colour.Shaded(.6f));
            }
        }
    }
}

using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Drawing;
using Viruzurive.Art.Fields.Things;

namespace Viruzurive.Art.Fields.Ground;

/// <summary>
/// Paints the part of the water that doesn't move: wet bank, shore, ink, water with its deep and its lit side, and the places where it
/// comes in and falls. The lights that run on it are drawn anew in each frame.
/// </summary>
internal sealed class WaterPainter(LandPalette land, WaterCourse course)
{
    public const float Width = .58f;

    public void PaintBed(Pen pen)
    {
        if (!course.Exists)
            return;
        pen.Fill(course.Region(.84f), land.GroundShady.Mix(land.Dusk, .12f));
        pen.Fill(course.Region(.72f), land.Shore);
        if (land.WaterGlow is SKColor glow)
            pen.Soft(course.Region(.7f), glow, .75f, 14);
        pen.Fill(course.Region(.63f), Palette.Ink, .8f);
        Shape water = course.Region(Width);
        pen.Fill(water, land.Water);
        pen.Within(water, () => PaintDepths(pen));
        pen.Crescent(water, 9, 13, land.Water.Mix(land.WaterDeep, .45f)); // the bank shades the water at its foot
        pen.Crescent(water, 5, 8, land.WaterDeep);
        pen.Crescent(water, -4, -6, land.WaterLit);
        pen.Within(water, () => PaintLights(pen));
    }

    /// <summary>Stones and reeds where a stream comes in, and the fall where it leaves: drawn over the edge of the land.</summary>
    public void PaintMouths(Pen pen, Shape edge)
    {
        using SKPath inside = edge.Closed();
        foreach ((Vector2 at, Vector2 way) in course.Mouths)
        {
            Vector2 end = at,
                aside = new(-way.Y, way.X);
            if (Grid.Paper(aside).Y < 0)
                aside = -aside; // reeds grow on the far side, where they hide no water
            for (int i = 0; i < 20 && Contains(inside, end); i++)
                end += way * .04f;
            if (Grid.Paper(way).Y > 0)
                PaintFall(pen, Grid.Paper(end - aside * Width / 2), Grid.Paper(end + aside * Width / 2));
            else
                PaintSource(pen, place => Grid.Paper(end - way * (.12f + place.Y) + aside * place.X));
        }
    }

    private static bool Contains(SKPath path, Vector2 cell)
    {
        Vector2 at = Grid.Paper(cell);
        return path.Contains(at.X, at.Y);
    }

    // The middle of a lake is darker, and its shallows are seen through to the sand.
    private void PaintDepths(Pen pen)
    {
        if (!course.Lakes.Exists)
            return;
        pen.Fill(course.Still(Width), land.Water.Mix(land.WaterLit, .3f));
        pen.Soft(course.Still(.2f), land.Water, 1, 9);
        pen.Soft(course.Still(-.3f), land.Water.Mix(land.WaterDeep, .6f), .8f, 16);
    }

    // Long lights run with a stream; where it begins or parts there are a few short ones, which lie level.
    private void PaintLights(Pen pen)
    {
        Random chance = new(8);
        SKColor light = land.WaterLit.Mix(SKColors.White, .5f);
        foreach (Vector2[] line in course.Lines)
        {
            if (line.Length == 2)
            {
                if (chance.Next(4) > 0)
                    continue;
                Vector2 at = Grid.Paper(line[0]) + new Vector2(chance.Between(-24, 24), chance.Between(-14, 14));
                foreach ((float down, float half) in ((float, float)[])[(0, 22), (6, 13)])
                    pen.Brush(
                        Shapes.Through(
                            at + new Vector2(-half, down),
                            at + new Vector2(-half * .3f, down - 2),
                            at + new Vector2(half * .3f, down + 1),
                            at + new Vector2(half, down - 1)
                        ),
                        2.8f,
                        light,
                        .05f,
                        .05f
                    );
                continue;
            }
            float from = chance.Between(.02f, .3f),
                aside = chance.Between(-.17f, .15f);
            pen.Brush(Shapes.Through([.. Enumerable.Range(0, 5).Select(i => Place(from + i * .15f, aside))]), 3.6f, light, .03f, .03f);
            pen.Brush(
                Shapes.Through([.. Enumerable.Range(0, 3).Select(i => Place(from + .3f + i * .12f, aside + .08f))]),
                2.6f,
                light,
                .05f,
                .05f
            );

            Vector2 Place(float share, float beside)
            {
                int step = Math.Clamp((int)(share * (line.Length - 1)), 0, line.Length - 2);
                Vector2 along = Vector2.Normalize(line[step + 1] - line[step]);
                return Grid.Paper(
                    Vector2.Lerp(line[step], line[step + 1], share * (line.Length - 1) - step) + new Vector2(along.Y, -along.X) * beside
                );
            }
        }
    }

    /// <param name="place">Finds a place at the stream's mouth by its distance to the side and inwards.</param>
    private void PaintSource(Pen pen, Func<Vector2, Vector2> place)
    {
        foreach ((float aside, float size) in ((float, float)[])[(-.5f, .62f), (-.24f, .34f), (.04f, .4f), (.3f, .36f), (.52f, .54f)])
            pen.At(place(new(aside, 0)) + new Vector2(0, -4), () => Stones.FlatRock(pen, land), size);
        if (land.WaterGlow is not null)
            return;
        Random chance = new(12);
        for (int i = 0; i < 9; i++)
        {
            Vector2 foot = place(new(-.42f, .3f)) + new Vector2(chance.Between(-22, 18), chance.Between(-5, 7));
            float high = chance.Between(28, 46);
            pen.Brush(
                Shapes.Through(foot, foot + new Vector2(1, -high * .6f), foot + new Vector2(chance.Between(-5, 6), -high)),
                3.4f,
                land.Blades[i % 2],
                1,
                .15f,
                .1f
            );
            if (i % 3 != 0)
                continue;
            Shape head = Shapes.Through(foot - new Vector2(-1, high * .6f), foot - new Vector2(-1, high * .95f));
            pen.Line(head, 6.6f, Palette.Ink);
            pen.Line(head, 3.6f, SKColor.Parse("#9A6440"));
        }
    }

    private void PaintFall(Pen pen, Vector2 a, Vector2 b)
    {
        const float High = 96;
        if (a.X > b.X)
            (a, b) = (b, a);
        Shape water = new(
            new Knot(a, true),
            new(b, true),
            new(b + new Vector2(7, 14)),
            new(b + new Vector2(8, High), true),
            new(a + new Vector2(6, High), true),
            new(a + new Vector2(6, 16))
        );
        Vector2 lip = Vector2.Normalize(b - a),
            across = new(-lip.Y, lip.X); // fades along the slant of its upper edge
        pen.Gradient(water, a, a + across * (across.Y * High), land.WaterLit, land.Water, land.Water.Faded(0));
        for (int i = 1; i < 5; i++)
        {
            Vector2 top = Vector2.Lerp(a, b, i / 5f);
            pen.Brush(
                Shapes.Through(top + new Vector2(2, 4), top + new Vector2(6, 20), top + new Vector2(7, 40 + i * 17 % 30)),
                3.2f,
                SKColors.White.Faded(.6f),
                .1f,
                .05f
            );
        }
        pen.Brush(Shapes.Through(a, a + new Vector2(6, 16), a + new Vector2(6, High - 40)), 3, Palette.Ink, .9f, 0, .2f);
        pen.Brush(Shapes.Through(b, b + new Vector2(7, 14), b + new Vector2(8, High - 40)), 3, Palette.Ink, .9f, 0, .2f);
    }
}

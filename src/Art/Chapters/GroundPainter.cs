/*
 * Paints the flat picture of a land onto a pen, from back to front. Draw joins the rings of
 * provinces and wild parts into one outline, then lays down sea, land, pools, roads, rivers and
 * light, with later steps painting over earlier ones. Colours come from the scene's look, shapes
 * from its plan and road lines from the scene itself. Scattered details take their places from
 * Random objects with set seeds, so the order in which numbers are drawn from them is part of the
 * picture.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Chapters.Scenery;
using Viruzurive.Art.Drawing;
using static SkiaSharp.SKColor;

namespace Viruzurive.Art.Chapters;

/// <summary>
/// Paints what lies flat: the sea or the sand about the land, the coast, every kind of ground, roads and rivers. It shows no owner.
/// </summary>
internal sealed class GroundPainter(LandScene scene)
{
    private const float Cliff = 20;

    private readonly LandLook look = scene.Look;
    private readonly LandPlan plan = scene.Plan;

    /// <summary>
    /// The order is that of the layers: roads must come after the grounds they cross, rivers after
    /// the roads they cut, and the light last, so that it lies over all of them.
    /// </summary>
    public void Draw(Pen pen)
    {
        using SKPath land = Join(
            plan.Provinces.Select(province => province.Ring).Concat(plan.Parts.Where(part => part.IsLand).Select(part => part.Ring))
        );
        foreach (LandShape part in plan.Parts.Where(part => part.IsLand))
            Widen(land, part.Ring);
        Shape all = new(new SKPath(land));
        DrawSea(pen, all);
        DrawLand(pen, all);
        DrawPools(pen);
        DrawRoads(pen);
        DrawRivers(pen);
        DrawLight(pen);
    }

    internal static Shape Ring(IReadOnlyList<Vector2> ring)
    {
        using SKPathBuilder path = new();
        path.AddPoly([.. ring.Select(at => new SKPoint(at.X, at.Y))], true);
        return new(path.Detach());
    }

    // Rounds the corners of a cell, since nature has few corners.
    private static Vector2[] Rounded(Vector2[] ring, int rounds)
    {
        Vector2[] round = [.. ring],
            next = new Vector2[ring.Length];
        for (; rounds > 0; rounds--)
        {
            // A point keeps half of its place and takes a quarter from each neighbour: with 0, 4
            // and 0 in a row, the middle becomes (0 + 2 * 4 + 0) / 4 = 2. Both buffers are needed,
            // since each new point is made from the old places of its neighbours.
            for (int i = 0; i < round.Length; i++)
                next[i] = (round[(i + round.Length - 1) % round.Length] + 2 * round[i] + round[(i + 1) % round.Length]) / 4;
            (round, next) = (next, round);
        }
        return round;
    }

    private static SKPath Join(IEnumerable<Vector2[]> rings)
    {
        using SKPathBuilder path = new();
        foreach (Vector2[] ring in rings)
        {
            // All rings must turn the same way, or places where two overlap would become holes.
            float area = 0;
            // The sum of the cross products is twice the signed area, so its sign tells which way
            // the ring turns; at zero or less the points are added in reverse.
            for (int i = 0; i < ring.Length; i++)
                area += ProvinceShape.Cross(ring[i], ring[(i + 1) % ring.Length]);
            path.AddPoly([.. (area > 0 ? ring : ring.Reverse()).Select(at => new SKPoint(at.X, at.Y))], true);
        }
        SKPath joined = path.Detach();
        joined.FillType = SKPathFillType.Winding;
        return joined;
    }

    // Widens wild land a little: the coasts beside it are smoothed, which would otherwise leave a gap.
    private static void Widen(SKPath land, Vector2[] ring)
    {
        using SKPaint wide = new()
        {
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 60,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using SKPath own = Join([ring]),
            wider = wide.GetFillPath(own);
        // Half of a stroke of 60 lies outside the ring, so the part grows by 30 all around. The
        // union is written back into the caller's path.
        land.Op(wider, SKPathOp.Union, land);
    }

    private void DrawSea(Pen pen, Shape land)
    {
        SKColor sea = Parse(look.Sea.Colour),
            deep = Parse(look.Sea.Deep),
            shoal = Parse(look.Sea.Shoal),
            foam = Parse(look.Sea.Foam);
        pen.Fill(Shapes.Box(-20, -20, ChapterLand.Width + 40, ChapterLand.Height + 40), sea);
        // A set seed gives the same sea at each run. One more or one fewer number drawn from
        // chance moves what is painted after it, in DrawAbroad and DrawCrust too.
        Random chance = new(5);
        Vector2 Anywhere() => new(chance.Between(0, ChapterLand.Width), chance.Between(0, ChapterLand.Height));
        for (int i = 0; i < 70; i++)
        {
            Vector2 at = Anywhere();
            pen.Fill(Shapes.Patch(chance, at.X, at.Y, chance.Between(90, 240), chance.Between(16, 34)), deep, .35f);
        }
        // DrawAbroad paints while it is enumerated, so it is spread into a list at once; left
        // lazy, it would paint too late, over the shallows.
        List<SKPath> abroad = [.. DrawAbroad(pen, chance, areHot: false)];
        // The lines follow the coast from wide to narrow, so the bands add up towards the shore.
        // Half of each width lies at sea, 130, 80 and 36, and DrawLand later covers the inner
        // halves.
        foreach (
            (float width, SKColor colour, float opacity) in ((float, SKColor, float)[])
                [(260, shoal, .32f), (160, shoal, .55f), (72, foam, .5f)]
        )
            pen.Line(land, width, colour.Faded(opacity), closed: true);
        abroad.AddRange(DrawAbroad(pen, chance, areHot: true)); // no foam lies on what glows
        for (int i = 0; i < (look.IsDry ? 520 : 330); i++)
        {
            Vector2 at = Anywhere();
            if (abroad.Exists(area => area.Contains(at.X, at.Y)))
                continue;
            float half = look.IsDry ? chance.Between(40, 110) : chance.Between(18, 46);
            // Ripples of the sand are longer than waves, and cast a shadow.
            Shape wave = look.IsDry
                ? Shapes.Through(
                    at - new Vector2(half, -6),
                    at - new Vector2(half * .3f, 12),
                    at + new Vector2(half * .4f, 3),
                    at + new Vector2(half, -7)
                )
                : Shapes.Through(
                    at - new Vector2(half, -2),
                    at - new Vector2(half * .4f, 5),
                    at + new Vector2(0, 2),
                    at + new Vector2(half * .5f, -4),
                    at + new Vector2(half, 2)
                );
            if (look.IsDry)
                pen.Brush(wave.Moved(3, 7), chance.Between(7, 12), deep.Faded(.55f), .1f, .1f);
            pen.Brush(wave, chance.Between(4, 6.5f), (look.IsDry || chance.Next(2) == 0 ? foam : deep).Faded(.6f), .1f, .1f);
        }
        foreach (SKPath area in abroad)
            area.Dispose();
    }

    // Draws whatever lies outside the provinces and isn't land, such as salt in a desert. Returns where no waves run.
    private IEnumerable<SKPath> DrawAbroad(Pen pen, Random chance, bool areHot)
    {
        // One path per kind joins its parts, so that a crust runs on across their seams. The flag
        // splits the work into two passes: all but lava before the foam, and lava after it.
        foreach (
            IGrouping<string, LandShape> kind in plan
                .Parts.Where(part => !part.IsLand && part.Kind == "lava" == areHot)
                .GroupBy(part => part.Kind)
        )
        {
            string? colour = kind.Key switch
            {
                "salt" => "#F1E9D6",
                "lava" => "#E5602E",
                "ice" => "#CFE6EC",
                "peaks" => "#B9BFCC",
                _ => null,
            };
            if (colour is null)
                continue;
            SKPath path = Join(kind.Select(part => Rounded(part.Ring, 70)));
            Shape area = new(new SKPath(path));
            // Goes from wide and faint to narrow and full, for a soft edge. The last line adds 28
            // around the area, as shore does below, so colour and crust end at the same edge.
            foreach ((float width, float opacity) in ((float, float)[])[(130, .3f), (90, .5f), (56, 1)])
                pen.Line(area, width, Parse(colour).Faded(opacity), closed: true);
            pen.Fill(area, Parse(colour));
            if (kind.Key == "peaks")
            {
                path.Dispose();
                continue;
            }
            using SKPaint shore = new()
            {
                Style = SKPaintStyle.StrokeAndFill,
                StrokeWidth = 56,
                StrokeJoin = SKStrokeJoin.Round,
            };
            SKPath whole = shore.GetFillPath(path);
            path.Dispose();
            // Plates are broken from the whole bounding box, so they are drawn within the true
            // outline. That gets a copy, because whole goes on to the caller, who disposes it.
            pen.Within(new(new SKPath(whole)), () => DrawCrust(pen, chance, kind.Key, whole.Bounds));
            yield return whole;
        }
    }

    private void DrawCrust(Pen pen, Random chance, string kind, SKRect bounds)
    {
        const float Warm = 520; // how far from the coast the lava is still soft
        Vector2[] coast = [.. plan.Provinces.SelectMany(province => province.Ring).Where((_, i) => i % 4 == 0)];
        // Falls from 1 at a point of the coast to 0 at Warm and beyond: 260 away gives 1 - 260 /
        // 520 = .5. Min throws on an empty list, so lava needs a land with provinces.
        float Heat(Vector2 at) => 1 - MathF.Min(coast.Min(point => Vector2.Distance(point, at)) / Warm, 1);
        bool isLava = kind == "lava";
        // For lava the last argument grows with the square of the heat: 9 far away, 9 + 34 * .25 =
        // 17.5 at a heat of .5, and 43 at the coast.
        foreach (
            (Vector2 middle, Vector2[] corners) in Plates.Break(
                new(bounds.Left, bounds.Top),
                new(bounds.Right, bounds.Bottom),
                size: isLava ? 104 : 128,
                chance,
                at => isLava ? 9 + 34 * Heat(at) * Heat(at) : 5
            )
        )
        {
            Shape plate = Shapes.Angular(corners);
            if (!isLava)
            {
                pen.Line(plate, 4, Parse(kind == "salt" ? "#D5C3AE" : "#FFFFFF").Faded(.6f), closed: true);
                continue;
            }
            float heat = Heat(middle);
            SKColor crust = Parse("#54344A").Mix(Parse("#83453F"), heat * .8f + chance.Between(-.1f, .1f));
            // Glow, dark rim and crust are stacked from wide to narrow, and the fill hides the
            // inner half of both lines. The glow's opacity runs from .35 in the cold to .85 at the
            // coast.
            pen.Line(plate, 16, Parse("#FFB648").Faded(.35f + .5f * heat), closed: true);
            pen.Line(plate, 9, crust.Mix(Parse("#38204A"), .45f), closed: true);
            pen.Fill(plate, crust);
            pen.Crescent(plate, 4, 6, crust.Mix(Parse("#F2996A"), .3f));
        }
    }

    private void DrawLand(Pen pen, Shape land)
    {
        // Shadow, cliff and sand are one outline at three offsets: the shadow lies furthest off,
        // and the cliff shows as the strip that the sand leaves free below. Lines are painted
        // before their fills, which cover the inner halves.
        pen.Fill(land.Moved(14, 40), Parse(look.IsDry ? "#7A4A50" : "#2F5F70"), .3f);
        pen.Line(land.Moved(0, Cliff), 9, Parse(look.Line), closed: true);
        pen.Fill(land.Moved(0, Cliff), Parse(look.Cliff));
        pen.Line(land, 6, Parse(look.Sand), closed: true);
        pen.Fill(land, Parse(look.Sand));
        pen.Within(land, () =>
        {
            // The blur softens the seams between grounds, while the land around it as a limit
            // keeps the coast sharp. Wild land goes first, so that provinces lie over it where
            // they meet.
            Blurred(pen, 16, () =>
            {
                foreach (LandShape part in plan.Parts.Where(part => part.IsLand))
                    Flat(Ring(part.Ring), Parse(look.Wild));
                foreach (ProvinceShape province in plan.Provinces)
                    Flat(Ring(province.Ring), look.ColourOf(plan.Land.provinces[province.Id]));
            });
            foreach (LandShape part in plan.Parts.Where(part => part.IsLand))
                DrawTones(pen, part.Ring, Parse(look.Wild), part.Ring.Length);
            foreach (ProvinceShape province in plan.Provinces)
                DrawTones(pen, province.Ring, look.ColourOf(plan.Land.provinces[province.Id]), province.Id);
            foreach (ProvinceShape province in plan.Provinces)
                for (int i = 0; i < province.Borders.Length; i++)
                    if (province.Borders[i].Neighbour < 0)
                        DrawBeach(pen, province, i);
        });

        void Flat(Shape area, SKColor colour)
        {
            // The line adds 8 around the area, so neighbouring grounds overlap and no sand shows
            // through between them after the blur.
            pen.Line(area, 16, colour, closed: true);
            pen.Fill(area, colour);
        }
    }

    // Beaches lie only where the land ends, not towards mountains and hills.
    private void DrawBeach(Pen pen, ProvinceShape province, int border)
    {
        Vector2[] line = province.Borders[border].Line,
            outside = province.Inside(border, -42);
        List<Vector2> beach = [];
        // Goes one step past the last point, so that a run still open at the end is drawn too. Of
        // five points where just number 2 faces wild land, 0 to 1 and 3 to 4 become beaches; a run
        // of one point makes no line and is dropped.
        for (int i = 0; i <= line.Length; i++)
            if (i < line.Length && !plan.Parts.Any(part => part.IsLand && ProvinceShape.Contains(part.Ring, outside[i])))
                beach.Add(line[i]);
            else
            {
                if (beach.Count > 1)
                    pen.Line(Shapes.Angular(beach), 24, Parse(look.Sand).Faded(.8f));
                beach.Clear();
            }
    }

    // Paints patches of similar tones and a low relief, which make each province one piece of land.
    private void DrawTones(Pen pen, Vector2[] ring, SKColor colour, int seed)
    {
        Random chance = new(seed);
        Shape area = Ring(ring);
        (Vector2 least, Vector2 most) = (ring.Aggregate(Vector2.Min), ring.Aggregate(Vector2.Max));
        pen.Within(area, () =>
        {
            for (int i = 0; i < 15; i++)
            {
                Shape patch = Shapes.Patch(
                    chance,
                    chance.Between(least.X, most.X),
                    chance.Between(least.Y, most.Y),
                    chance.Between(36, 110),
                    chance.Between(16, 46)
                );
                pen.Fill(
                    patch,
                    chance.Next(4) switch
                    {
                        0 => colour.Lit(.2f),
                        1 => colour.Lit(.12f),
                        2 => colour.Shaded(.18f),
                        _ => colour.Shaded(.1f),
                    },
                    .7f
                );
            }
            Blurred(pen, 13, () =>
            {
                pen.Crescent(area, -20, -25, colour.Shaded().Mix(Parse("#5A6A4A"), .3f).Faded(.3f));
                pen.Crescent(area, 13, 16, Parse("#FFF2B8").Faded(.3f));
            });
            DrawTufts(pen, chance, least, most, colour);
        });
    }

    private void DrawTufts(Pen pen, Random chance, Vector2 least, Vector2 most, SKColor colour)
    {
        SKColor blade = colour.Shaded(.55f);
        for (int i = 0; i < 34; i++)
        {
            Vector2 at = new(chance.Between(least.X, most.X), chance.Between(least.Y, most.Y));
            if (scene.IsOnRoad(at, 26))
                continue;
            // The blades fan out, and the outer ones are shorter: with 7, a blade runs from x 7
            // through 10.5 to 16.1 and ends at y -15 + 3.5 = -11.5, while -1 ends at -14.5.
            foreach (float aside in (float[])[-5, -1, 3, 7])
                pen.Brush(
                    Shapes.Through(
                        at + new Vector2(aside, 0),
                        at + new Vector2(aside * 1.5f, -8),
                        at + new Vector2(aside * 2.3f, -15 + MathF.Abs(aside) * .5f)
                    ),
                    4,
                    blade.Faded(.75f),
                    1,
                    .1f
                );
            if (look.IsDry || look.IsSnowy || chance.Next(3) > 0)
                continue;
            foreach ((float x, float y) in ((float, float)[])[(-10, -10), (2, -17), (12, -8)])
                pen.Dot(at.X + x, at.Y + y, 3.6f, Parse(((string[])["#FFF3D6", "#F2B8A0", "#F6D27A"])[chance.Next(3)]));
        }
    }

    // Lakes, salt and clefts between provinces.
    private void DrawPools(Pen pen)
    {
        foreach (LandShape part in plan.Parts.Where(part => part.IsBetween && part.Kind != "peaks"))
        {
            (string colour, string deep, string bank) = part.Kind switch
            {
                "lake" => (look.River, look.Sea.Deep, look.Sand),
                "salt lake" => ("#F6F0E2", "#DCCBB8", "#D9B98C"),
                "lava" => ("#F2712E", "#B93A2A", "#4C3A4C"),
                _ => ("#5A4258", "#38244F", look.Cliff),
            };
            Vector2 middle = part.Ring.Aggregate(Vector2.Add) / part.Ring.Length;
            Vector2[] round = Rounded(part.Ring, 26);
            // Pulls every third point towards the middle by a share of its distance. A point 100
            // away comes to lie at 92 for the bank and at 83 for the pool, which leaves a rim of
            // 9.
            Shape Inner(float share) => Shapes.Through(round.Where((_, i) => i % 3 == 0).Select(at => Vector2.Lerp(at, middle, share)));
            Shape pool = Inner(.17f);
            pen.Fill(Inner(.08f), Parse(bank), .9f);
            pen.Line(pool, 5, Parse(bank).Shaded(), closed: true);
            pen.Fill(pool, Parse(colour));
            pen.Crescent(pool, 12, 14, Parse(deep));
            if (part.Kind is "lake" or "lava")
                foreach ((float x, float y) in ((float, float)[])[(-40, 10), (20, -16), (0, 34)])
                    pen.Brush(
                        Shapes.Through(middle + new Vector2(x, y), middle + new Vector2(x + 22, y + 3), middle + new Vector2(x + 46, y)),
                        6,
                        Parse(part.Kind == "lake" ? look.Sea.Foam : "#FFC85A").Faded(.85f)
                    );
        }
    }

    private void DrawRoads(Pen pen)
    {
        // All edges are laid before any surface, so that no edge runs across another road where
        // the two meet.
        foreach ((_, _, Vector2[] line) in scene.Roads)
            pen.Line(Shapes.Angular(line), 24, Parse(look.Road.Edge).Faded(.5f));
        foreach ((_, _, Vector2[] line) in scene.Roads)
            pen.Line(Shapes.Angular(line).Moved(-1, -2), 16, Parse(look.Road.Colour));
    }

    // Rivers run along borders, so that they cross no province.
    private void DrawRivers(Pen pen)
    {
        (string water, string deep, string bank) tone(LandRiver river) =>
            river.kind == "lava" ? ("#F2712E", "#B93A2A", "#4C3A4C") : (look.River, look.Sea.Deep, look.Sand);
        foreach (LandRiver river in plan.Land.rivers)
        {
            (string water, string deep, string bank) = tone(river);
            // Pairs are sorted before they are compared, so an author may write them either way
            // round; it relies on InnerBorders giving the lower id first, as the bridges below do.
            Shape[] reaches =
            [
                .. plan.InnerBorders()
                    .Where(border => river.along.Any(pair => pair.Order().SequenceEqual([border.First, border.Second])))
                    .Select(border => Shapes.Angular(border.Line)),
            ];
            // Each layer is drawn on all reaches before the next, narrower one, so that the
            // reaches of one river flow into each other without a bank between them.
            foreach (
                (float width, string colour, float x) in ((float, string, float)[])
                    [(46, look.Cliff, 1), (40, bank, -1), (29, deep, 0), (24, water, 2)]
            )
            foreach (Shape reach in reaches)
                pen.Line(reach.Moved(x, x), width, Parse(colour));
        }
        foreach ((int from, int to, Vector2[] line) in scene.Roads)
        {
            if (!plan.IsRiver(from, to))
                continue;
            Vector2[] border = plan.InnerBorders()
                .First(border => border.First == Math.Min(from, to) && border.Second == Math.Max(from, to))
                .Line;
            // Finds the road's point nearest to the river. Both ends are left out, because the
            // bridge's direction is taken from the points before and after; a road over a river
            // therefore needs at least three points, or this throws.
            int at = Enumerable.Range(1, line.Length - 2).MinBy(i => border.Min(point => Vector2.DistanceSquared(point, line[i])));
            Vector2 way = line[at + 1] - line[at - 1];
            pen.Placed(line[at].X, line[at].Y, () => Farmland.Bridge(pen, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI));
        }
    }

    private void DrawLight(Pen pen) => pen.Glow(500, 100, 3200, 2200, Parse(look.Light), .26f);

    private static void Blurred(Pen pen, float radius, Action draw)
    {
        using SKImageFilter blur = SKImageFilter.CreateBlur(radius, radius);
        using SKPaint layer = new() { ImageFilter = blur };
        // What draw paints is gathered in a layer of its own and blurred as one picture when
        // Restore merges it, so the shapes inside run into each other.
        pen.Canvas.SaveLayer(layer);
        draw();
        pen.Canvas.Restore();
    }
}

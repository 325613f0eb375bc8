/*
 * Fills a stretch of land outside the provinces with mountains, hills and groves. Draw tries
 * random points, drops those that are too close to provinces or to each other or that would hide a
 * province, and then paints the rest from the top of the map to the bottom. Thing decides by the
 * kind of land and a random size what stands at a point, and leaves the painting to Relief and
 * Plants. HasSome should be asked first, since Draw and Area don't check for land outside the map.
 */
using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chapters.Scenery;

/// <summary>Mountains, hills and woods where nobody rules.</summary>
internal sealed class WildScenery(LandScene scene, LandShape part)
{
    private readonly Vector2 least = part.Ring.Aggregate(Vector2.Min),
        most = part.Ring.Aggregate(Vector2.Max);

    /// <summary>
    /// Land wholly beyond an edge gives a box with negative width or height: from -300 to -50 the
    /// left side becomes 0 and the width -50.
    /// </summary>
    public static bool HasSome(LandShape part) => part.Kind is "peaks" or "hills" && Clipped(part) is { Width: > 0, Height: > 0 };

    public SKRect Area
    {
        get
        {
            // The margins make room for what overhangs its foot. They are widest at the top, where
            // things rise, and at the right, where the mountains' shadows fall.
            SKRect seen = Clipped(part);
            return new(seen.Left - 160, seen.Top - 260, seen.Right + 220, seen.Bottom + 60);
        }
    }

    public void Draw(Pen pen)
    {
        // Made anew at each call from the number of border points, so the same land is drawn alike
        // each time.
        Random chance = new(part.Ring.Length);
        List<(Vector2 At, float Room, Action Draw)> things = [];
        SKRect seen = Clipped(part);
        // One try for each 2600 square pixels, or for each 900 between provinces: a box of 1300 by
        // 1000 gets 500 tries or 1444.
        int tries = (int)(seen.Width * seen.Height / (part.IsBetween ? 900 : 2600));
        for (int i = 0; i < tries; i++)
        {
            // A foot may lie up to 60 below the map's edge, so that tops can still rise into view
            // there.
            Vector2 at = new(chance.Between(seen.Left, seen.Right), chance.Between(seen.Top, seen.Bottom + 60));
            (float size, int seed) = (chance.NextSingle(), chance.Next());
            // Ranges and open land take turns: an even field of things looks like wallpaper.
            float dense = MathF.Sin(at.X * .0061f + at.Y * .0023f) + MathF.Sin(at.Y * .0087f - at.X * .0031f);
            // The waves add up to between -2 and 2. Compared with a random limit, a place under
            // -1.1 is always refused and one above .5 always passes, which gives the ranges soft
            // borders.
            if (!part.IsBetween && dense < chance.Between(-1.1f, .5f))
                continue;
            // Big things need more room: a peak place takes 64 at size 0 and 154 near size 1.
            float room =
                part.IsBetween ? 74
                : part.Kind == "peaks" ? 64 + 90 * size * size
                : 70 + 50 * size;
            if (
                !ProvinceShape.Contains(part.Ring, at)
                || scene.Plan.Provinces.Any(province => province.DistanceToBorder(at) < (part.IsBetween ? 24 : 74))
                || HidesLand(at)
            )
                continue;
            // Vertical distance counts 1.9 times. Two things with 74 of room each stand at least
            // 136 apart sideways, or about 72 up and down.
            if (things.Exists(other => ((at - other.At) * new Vector2(1, 1.9f)).Length() < (other.Room + room) * .92f))
                continue;
            // Only noted here, with its seed and size, because painting must wait until all places
            // are known and sorted.
            things.Add((at, room, () => Thing(pen, new(seed), size)));
        }
        foreach ((Vector2 at, _, Action draw) in things.OrderBy(thing => thing.At.Y))
            pen.Placed(at.X, at.Y, draw);
        scene.Look.Tone(pen, Area);
    }

    // Whether something at this place would hide a province. Nothing tall may stand just south of one.
    private bool HidesLand(Vector2 at) =>
        !part.IsBetween && scene.Plan.Provinces.Any(province => province.Contains(at - new Vector2(0, part.Kind == "peaks" ? 250 : 90)));

    /// <param name="size">How large the thing is, from 0 to 1.</param>
    private void Thing(Pen pen, Random chance, float size)
    {
        // Land between provinces always gets a rise. Elsewhere small sizes fall through to a
        // grove, as does hill country whose look rises in neither mesas nor hills.
        LandLook look = scene.Look;
        if (part.IsBetween)
            Rise(pen, chance, chance.Between(120, 170), chance.Between(.9f, 1.2f));
        else if (part.Kind == "peaks" && size > .34f)
        {
            // A high peak stands between two lower ones.
            float wide = 130 + 190 * size * size;
            // The order is the depth: two flanking peaks first, then the main one over them, then
            // a small one in front of its foot.
            foreach (
                (float x, float y, float share) in ((float, float, float)[])
                    [(-.42f, -.05f, .62f), (.44f, -.03f, .54f), (0, 0, 1), (.3f, .12f, .36f)]
            )
                pen.Placed(x * wide, y * wide, () => Rise(pen, chance, wide * share, chance.Between(.82f, 1.06f)));
            Grove(pen, chance, new(-wide * .36f, wide * .16f), 3);
        }
        else if (part.Kind != "peaks" && look.Rise == "mesa" && size > .4f)
            Rise(pen, chance, 90 + 170 * size * size, chance.Between(.42f, .62f));
        else if (part.Kind != "peaks" && look.Rise == "hill" && size > .74f)
            Rise(pen, chance, 110 + 90 * size, .5f);
        else
            Grove(pen, chance, Vector2.Zero, part.Kind == "peaks" ? 4 : 5);
    }

    /// <summary>
    /// The share is height by width, so 150 with .5 is 75 high. Land of peaks shows peaks whatever
    /// the look says, unless that is cinder.
    /// </summary>
    private void Rise(Pen pen, Random chance, float wide, float share) =>
        Relief.Draw(
            pen,
            part.Kind == "peaks" && scene.Look.Rise != "cinder" ? "peak" : scene.Look.Rise,
            wide,
            wide * share,
            chance,
            scene.Look
        );

    private void Grove(Pen pen, Random chance, Vector2 at, int many)
    {
        string[] plants = scene.Look.WildPlants.Split(' ');
        // One plant leads the grove, but one time in four the first word of the list is taken
        // instead, so that word is the most widespread.
        string kind = plants[chance.Next(plants.Length)];
        for (int i = 0; i < many; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The plants spiral outward and shrink: the first stands in the middle at 1.2, the
            // fifth up to 60 sideways or 26 vertically from it at 1.
            pen.Placed(
                at.X + 30 * MathF.Sqrt(i) * cos,
                at.Y + 13 * MathF.Sqrt(i) * sin,
                () => Plants.Draw(pen, chance.Next(4) == 0 ? plants[0] : kind, chance),
                1.2f - .05f * i
            );
        }
    }

    private static SKRect Clipped(LandShape part)
    {
        (Vector2 least, Vector2 most) = (part.Ring.Aggregate(Vector2.Min), part.Ring.Aggregate(Vector2.Max));
        return new(Math.Max(0, least.X), Math.Max(0, least.Y), Math.Min(ChapterLand.Width, most.X), Math.Min(ChapterLand.Height, most.Y));
    }
}

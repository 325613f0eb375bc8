using System.Numerics;
using SkiaSharp;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chapters.Scenery;

/// <summary>Mountains, hills and woods where nobody rules.</summary>
internal sealed class WildScenery(LandScene scene, LandShape part)
{
    private readonly Vector2 least = part.Ring.Aggregate(Vector2.Min), most = part.Ring.Aggregate(Vector2.Max);

    public static bool HasSome(LandShape part) => part.Kind is "peaks" or "hills" && Clipped(part) is { Width: > 0, Height: > 0 };

    public SKRect Area
    {
        get
        {
            SKRect seen = Clipped(part);
            return new(seen.Left - 160, seen.Top - 260, seen.Right + 220, seen.Bottom + 60);
        }
    }

    public void Draw(Pen pen)
    {
        Random chance = new(part.Ring.Length);
        List<(Vector2 At, Action Draw)> things = [];
        float every = part.IsBetween ? 74 : part.Kind == "peaks" ? 170 : 150;
        for (float y = Math.Max(least.Y, -40); y < Math.Min(most.Y, ChapterLand.Height + 80); y += every * .62f)
            for (float x = Math.Max(least.X, -80); x < Math.Min(most.X, ChapterLand.Width + 80); x += every * 1.24f)
            {
                Vector2 at = new(x + chance.Between(-.62f, .62f) * every, y + chance.Between(-.3f, .3f) * every);
                int seed = chance.Next();
                // Woods and open land take turns: an even field of trees looks like wallpaper.
                if (!part.IsBetween && MathF.Sin(at.X * .0061f + at.Y * .0023f) + MathF.Sin(at.Y * .0087f - at.X * .0031f) < chance.Between(-.7f, .9f)) continue;
                if (ProvinceShape.Contains(part.Ring, at) && scene.Plan.Provinces.All(province => province.DistanceToBorder(at) > (part.IsBetween ? 24 : 74)) && !HidesLand(at)) things.Add((at, () => Thing(pen, new(seed))));
            }
        foreach ((Vector2 at, Action draw) in things.OrderBy(thing => thing.At.Y)) pen.Placed(at.X, at.Y, draw);
    }

    // What stands south of a province must not hide it.
    private bool HidesLand(Vector2 at) => !part.IsBetween && scene.Plan.Provinces.Any(province => province.Contains(at - new Vector2(0, part.Kind == "peaks" ? 250 : 90)));

    private void Thing(Pen pen, Random chance)
    {
        if (part.Kind == "peaks")
        {
            float wide = part.IsBetween ? chance.Between(120, 170) : chance.Between(190, 290);
            if (scene.Look is { IsDry: true, FlatRoofs: false }) Relief.Cinder(pen, wide, wide, chance);
            else Relief.Peak(pen, wide, wide * chance.Between(.9f, 1.2f), chance, scene.Look.IsSnowy ? "#BFC4D4" : "#C7B2A2");
        }
        else if (chance.Next(4) == 0 && !scene.Look.FlatRoofs) Relief.Hill(pen, chance.Between(140, 200), chance.Between(74, 100), SKColor.Parse(scene.Look.Wild).Lit(.1f));
        else if (scene.Look.FlatRoofs) Relief.Mesa(pen, chance.Between(130, 200), chance.Between(60, 100));
        else
            for (int i = 0; i < 5; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * 2.4f);
                pen.Placed(30 * MathF.Sqrt(i) * cos, 13 * MathF.Sqrt(i) * sin, () => Plants.Draw(pen, chance.Next(3) == 0 ? "fir" : "oak", chance), 1.2f - .05f * i);
            }
    }

    private static SKRect Clipped(LandShape part)
    {
        (Vector2 least, Vector2 most) = (part.Ring.Aggregate(Vector2.Min), part.Ring.Aggregate(Vector2.Max));
        return new(Math.Max(0, least.X), Math.Max(0, least.Y), Math.Min(ChapterLand.Width, most.X), Math.Min(ChapterLand.Height, most.Y));
    }
}

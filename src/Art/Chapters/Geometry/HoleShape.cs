using System.Numerics;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>
/// Where the fog burns open for some provinces: round bites, so that the rim looks eaten and two holes join without a seam.
/// They reach a little way into the land that stays closed, and far out over the sea.
/// </summary>
public static class HoleShape
{
    private const float Every = 38;
    private const float FarthestOut = 520;
    private const float LargestInside = 300;

    /// <param name="opened">The provinces of this hole.</param>
    /// <param name="closed">The provinces that must stay under the fog.</param>
    public static IReadOnlyList<(Vector2 At, float Radius)> For(
        LandPlan plan,
        IReadOnlyCollection<int> opened,
        IReadOnlyCollection<int> closed
    )
    {
        Vector2[] dark = [.. closed.SelectMany(id => plan.Provinces[id].Ring)];
        Random chance = new(opened.Sum() + 7);
        List<(Vector2 At, float Radius)> wanted = [];
        foreach (int id in opened)
        {
            ProvinceShape province = plan.Provinces[id];
            (Vector2 least, Vector2 most) = (province.Ring.Aggregate(Vector2.Min), province.Ring.Aggregate(Vector2.Max));
            for (float y = least.Y; y <= most.Y; y += Every)
            for (float x = least.X; x <= most.X; x += Every)
                if (new Vector2(x, y) is var at && province.Contains(at))
                    wanted.Add((at, Radius(at, LargestInside, 16, 44)));
            foreach (ProvinceBorder border in province.Borders)
                for (int i = 0; i < border.Line.Length; i += 2)
                    if (border.Neighbour < 0)
                        wanted.Add((border.Line[i], Radius(border.Line[i], FarthestOut, 16, 26)));
                    else if (closed.Contains(border.Neighbour))
                        wanted.Add((border.Line[i], chance.Next(18, 46)));
        }
        List<(Vector2 At, float Radius)> kept = [];
        foreach ((Vector2 at, float radius) in wanted.OrderByDescending(bite => bite.Radius))
            if (!kept.Any(bite => Vector2.Distance(bite.At, at) < bite.Radius - MathF.Min(radius * .6f, 60)))
                kept.Add((at, radius));
        Fray(kept, chance);
        return kept;

        float Radius(Vector2 at, float most, float least, float deepest)
        {
            float nearest = float.MaxValue;
            foreach (Vector2 corner in dark)
                nearest = MathF.Min(nearest, Vector2.DistanceSquared(corner, at));
            return MathF.Min(
                most * (.9f + .1f * chance.NextSingle()),
                MathF.Sqrt(nearest) + least + (deepest - least) * chance.NextSingle()
            );
        }
    }

    // Large round bites look like a cloud. Small ones along their rim look like burnt paper.
    private static void Fray(List<(Vector2 At, float Radius)> bites, Random chance)
    {
        foreach ((Vector2 at, float radius) in bites.Where(bite => bite.Radius > 90).ToArray())
            for (float turn = chance.NextSingle(); turn < MathF.Tau + .2f; turn += (chance.NextSingle() * 90 + 26) / radius)
            {
                (float sin, float cos) = MathF.SinCos(turn);
                float size = 12 + 58 * chance.NextSingle() * chance.NextSingle();
                Vector2 rim = at + new Vector2(cos, sin) * (radius - size * chance.NextSingle());
                if (!bites.Any(bite => bite.Radius > 90 && Vector2.Distance(bite.At, rim) < bite.Radius - 34))
                    bites.Add((rim, size));
            }
    }
}

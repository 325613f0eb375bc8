using System.Numerics;
using Viruzurive.Art.Chapters.Geometry;
using Viruzurive.Art.Drawing;

namespace Viruzurive.Art.Chapters;

/// <summary>A chapter's land with all that its painters share: where landmarks stand and roads run.</summary>
internal sealed class LandScene
{
    public LandScene(ChapterLand land)
    {
        (Plan, Look) = (new(land), LandLook.Get(land.look));
        Roads = [.. land.roads.Select(road => Road(road[0], road[1]))];
    }

    public LandPlan Plan { get; }
    public LandLook Look { get; }
    public (int From, int To, Vector2[] Line)[] Roads { get; }

    /// <summary>Where a province's landmark stands.</summary>
    public Vector2 FootOf(int province) => Plan.Land.provinces[province].Foot;

    public bool IsOnRoad(Vector2 at, float margin)
    {
        foreach ((_, _, Vector2[] line) in Roads)
        foreach (Vector2 point in line)
            if (Vector2.DistanceSquared(point, at) < margin * margin)
                return true;
        return false;
    }

    // The road from one province to another. It bends by chance, but alike in every start.
    private (int, int, Vector2[]) Road(int from, int to)
    {
        Random chance = new(from * 50 + to);
        Vector2 start = FootOf(from) + new Vector2(0, 18),
            end = FootOf(to) + new Vector2(0, 18),
            way = end - start,
            aside = new(-way.Y, way.X);
        Vector2 At(float share) => start + way * share + aside * chance.Between(-.12f, .12f);
        return (from, to, [.. Shapes.Through(start, At(.3f), At(.66f), end).Walk()]);
    }
}

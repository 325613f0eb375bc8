using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>Finds plain ways over the field, without a thought for what lies there.</summary>
public static class Pathfinder
{
    public static PathArea GetPathArea(IntVector2 from, Ground ground, int maxStride)
    {
        OrderedDictionary<IntVector2, int> points = [];
        List<IntVector2> frontier = [.. from.GetNeighbours().Where(ground.IsUnitPassable)];
        for (int stride = 1; stride <= maxStride && frontier.Count > 0; stride++)
        {
            foreach (IntVector2 pos in frontier)
                points[pos] = stride;
            frontier =
            [
                .. frontier
                    .SelectMany(IntVector2Extensions.GetNeighbours)
                    .Where(pos => !points.ContainsKey(pos) && ground.IsUnitPassable(pos))
                    .Distinct(),
            ];
        }
        return new(points);
    }

    /// <summary>The way to a cell, or as close to it as the area goes.</summary>
    /// <returns>The cells of the way, beginning with that for which the area was made.</returns>
    public static List<IntVector2> GetPath(IntVector2 from, IntVector2 to, PathArea area)
    {
        if (!area.GetClosest(to, out PathPoint point))
            return [from];
        List<IntVector2> path = [point.pos];
        while (point.length > 0 && FindNext(point, from, area) is { } next)
        {
            path.Add(next.pos);
            point = next;
        }
        path.Reverse();
        return path;
    }

    private static PathPoint? FindNext(PathPoint point, IntVector2 from, PathArea area)
    {
        PathPoint? start = null;
        foreach (IntVector2 pos in point.pos.GetNeighbours())
        {
            if (area.TryGetValue(pos, out PathPoint next) && next.length < point.length)
                return next;
            if (pos == from)
                start = new(from, 0);
        }
        return start;
    }
}

using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.PathFinder;

/// <summary>All cells that a unit can reach, with their strides, the nearest first.</summary>
public sealed class PathArea(OrderedDictionary<IntVector2, int> reached) : ObjectUnderProfiler
{
    public IReadOnlyDictionary<IntVector2, int> points => reached;

    public bool Contains(IntVector2 pos) => reached.ContainsKey(pos);

    public bool TryGetValue(IntVector2 pos, out PathPoint point)
    {
        bool found = reached.TryGetValue(pos, out int length);
        point = new(pos, length);
        return found;
    }

    /// <summary>Finds the cell that is closest to a place; among equally close ones, that with the fewest strides.</summary>
    /// <returns>False for an empty area.</returns>
    public bool GetClosest(IntVector2 to, out PathPoint point)
    {
        point = new(IntVector2.Zero, int.MaxValue);
        int least = int.MaxValue;
        foreach ((IntVector2 pos, int length) in reached)
        {
            int distance = (pos - to).IsoLength();
            if (distance > least || distance == least && length >= point.length)
                continue;
            (least, point) = (distance, new(pos, length));
        }
        return reached.Count > 0;
    }
}

using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Rules.Grounds;

/// <summary>
/// In which order the cells of a field are drawn, back to front, so that a unit can walk behind a rock of several cells and before it.
/// </summary>
public sealed class GroundSorting : ObjectUnderProfiler
{
    public IReadOnlyList<GroundCell> drawingQueueGround { get; private set; } = [];
    public IReadOnlyList<GroundCell> drawingQueueGroundTop { get; private set; } = [];
    public IReadOnlyList<GroundCell> drawingQueueObjects { get; private set; } = [];

    public void SortGround(Ground ground) => drawingQueueGround = Sort(ground, static cell => cell.landscapeObject switch
            {
                { isGroundObject: true, isGroundTopObject: false } thing => new(cell, thing),
                _ => cell.id.Length > 0 ? new(cell) : null,
            });

    public void SortGroundTop(Ground ground) =>
        drawingQueueGroundTop = Sort(ground, static cell =>
            cell.landscapeObject is { isGroundTopObject: true } thing ? new(cell, thing) : null
        );

    public void SortObjects(Ground ground) => drawingQueueObjects = Sort(ground, static cell => cell.landscapeObject switch
            {
                { isGroundObject: false, isGroundTopObject: false } thing => new(cell, thing),
                // A titan hides whoever stands behind any of its cells, as a rock does.
                _ when cell.unit?.titanOffsetCells is { Count: > 0 } offsets => new(
                    cell,
                    1 + offsets.Max(offset => offset.x),
                    1 + offsets.Max(offset => offset.y)
                ),
                _ => cell.objectId.Length > 0 || cell.decals.Count > 0 || cell.IsPassable(true) ? new(cell) : null,
            });

    private static List<GroundCell> Sort(Ground ground, Func<GroundCell, GroundCellSortingObject?> select)
    {
        List<GroundCellSortingObject> entries = [];
        foreach (GroundCell cell in ground.cells)
            if (select(cell) is { } entry)
                entries.Add(entry);
        return CreateChain([.. entries]);
    }

    /// <summary>
    /// Takes again and again an entry with the fewest others behind it that are still to be drawn. Large objects can lie behind each
    /// other in a ring; then one of them has to begin.
    /// </summary>
    private static List<GroundCell> CreateChain(GroundCellSortingObject[] entries)
    {
        int[] behind = new int[entries.Length];
        for (int a = 0; a < entries.Length; a++)
        for (int b = 0; b < entries.Length; b++)
            if (IsBehind(entries, a, b))
                behind[a]++;

        List<int> remaining = [.. Enumerable.Range(0, entries.Length)];
        List<int> candidates = [];
        List<GroundCell> queue = new(entries.Length);
        while (remaining.Count > 0)
        {
            FindLeastCovered(remaining, behind, candidates);
            int chosen = Choose(entries, candidates);
            remaining.Remove(chosen);
            queue.Add(entries[chosen].Cell);
            foreach (int other in remaining)
                if (IsBehind(entries, other, chosen))
                    behind[other]--;
        }
        return queue;
    }

    private static void FindLeastCovered(List<int> remaining, int[] behind, List<int> candidates)
    {
        int least = int.MaxValue;
        foreach (int entry in remaining)
        {
            if (behind[entry] > least)
                continue;
            if (behind[entry] < least)
                candidates.Clear();
            least = behind[entry];
            candidates.Add(entry);
        }
    }

    /// <summary>
    /// Breaks a tie between entries that could be drawn next: searching from the end, takes one that doesn't have all the others behind it,
    /// else the first.
    /// </summary>
    private static int Choose(GroundCellSortingObject[] entries, List<int> candidates)
    {
        for (int a = candidates.Count - 1; a >= 0; a--)
        for (int b = candidates.Count - 1; b >= 0; b--)
            if (a != b && !IsBehind(entries, candidates[b], candidates[a]))
                return candidates[b];
        return candidates[0];
    }

    /// <summary>
    /// Whether b lies behind a. When each lies behind the other, only the entry that comes first in the list counts as having the other
    /// behind it.
    /// </summary>
    private static bool IsBehind(GroundCellSortingObject[] entries, int a, int b) =>
        a != b && IsDepends(entries[a], entries[b]) && !(b < a && IsDepends(entries[b], entries[a]));

    private static bool IsDepends(in GroundCellSortingObject self, in GroundCellSortingObject test) =>
        self.LastX >= test.X && test.LastY >= self.Y;

    private readonly struct GroundCellSortingObject(GroundCell cell, int sizeX, int sizeY)
    {
        public readonly GroundCell Cell = cell;
        public readonly int X = cell.pos.x;
        public readonly int Y = cell.pos.y;
        public readonly int LastX = cell.pos.x + sizeX - 1;
        public readonly int LastY = cell.pos.y + sizeY - 1;

        public GroundCellSortingObject(GroundCell cell)
            : this(cell, 1, 1) { }

        public GroundCellSortingObject(GroundCell cell, LandscapeObject thing)
            : this(cell, thing.sizeX, thing.sizeY) { }
    }
}

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>A way from cell to cell, found by how far one has come on it.</summary>
public sealed class MovePolyLine
{
    private readonly List<Item> _path = [];

    public float length { get; private set; }

    /// <summary>The last point that may be reached; none when the whole way is open.</summary>
    public Item? limit { get; private set; }
    public int maxIndex => _path.Count;

    /// <summary>Calculates the steps between two cells of the same row or column; 0 for any others.</summary>
    public static float IsoLength(IntVector2 a, IntVector2 b) =>
        a.x == b.x ? Math.Abs(a.y - b.y)
        : a.y == b.y ? Math.Abs(a.x - b.x)
        : 0;

    public void Init(IReadOnlyList<Transform> transformPath, IReadOnlyList<IntVector2> cellPath) =>
        Init(transformPath, cellPath, IsoLength);

    /// <summary>Every stretch counts as one step, however far it leads.</summary>
    public void InitWithIndexLength(IReadOnlyList<Transform> transformPath, IReadOnlyList<IntVector2> cellPath) =>
        Init(transformPath, cellPath, static (_, _) => 1);

    public void SetLimit(Item? limit) => this.limit = limit;

    /// <returns>
    /// How far the place lies between both points, as a share. Beyond the limit both points are the limit, and the result is no longer a
    /// share.
    /// </returns>
    public float Get(float pos, out Item? p0, out Item? p1)
    {
        (p0, p1) = (null, null);
        if (_path.Count == 0)
            return 0;
        if (pos <= 0)
        {
            p0 = p1 = _path[0];
            return 0;
        }
        if (pos >= length)
        {
            p0 = p1 = _path[^1];
            return 1;
        }
        int lo = 0,
            hi = _path.Count - 1;
        while (lo + 1 < hi)
        {
            int mid = lo + (hi - lo) / 2;
            if (pos <= _path[mid].length)
                hi = mid;
            else
                lo = mid;
        }
        (p0, p1) = (Limited(lo), Limited(hi));
        return (pos - p0.length) / (p1.length - p0.length);
    }

    public float GetByIndex(int index, out Item? p0, out Item? p1)
    {
        (p0, p1) = (null, null);
        if (_path.Count == 0)
            return 0;
        int i = Math.Max(index, 0);
        if (length <= i)
        {
            p0 = p1 = _path[^1];
            return 1;
        }
        (p0, p1) = (Limited(i), Limited(i + 1));
        return 0;
    }

    private void Init(
        IReadOnlyList<Transform> transformPath,
        IReadOnlyList<IntVector2> cellPath,
        Func<IntVector2, IntVector2, float> measure
    )
    {
        _path.Clear();
        length = 0;
        if (transformPath.Count == 0 || transformPath.Count != cellPath.Count)
            return;
        for (int k = 0; k < cellPath.Count; k++)
        {
            Item? last = k > 0 ? _path[^1] : null;
            if (last is not null)
                length += measure(cellPath[k], last.pos);
            Item item = new(transformPath[k], cellPath[k], length, k);
            last?.Lead(item);
            _path.Add(item);
        }
        if (_path.Count > 1)
            _path[^1].Follow(_path[^2]);
    }

    private Item Limited(int index) => _path[limit is { } last ? Math.Min(index, last.index) : index];

    public sealed class Item(Transform transform, IntVector2 pos, float length, int index)
    {
        public Transform transform { get; } = transform;
        public IntVector2 pos { get; } = pos;

        /// <summary>The distance from the beginning of the path.</summary>
        public float length { get; } = length;
        public int index { get; } = index;

        /// <summary>The direction to the next point.</summary>
        public IntVector2 dir { get; private set; }
        public Item? next { get; private set; }

        internal void Lead(Item to) => (next, dir) = (to, to.pos - pos);

        /// <summary>Takes the direction of the point before: at the end of the way the fighter goes on looking ahead.</summary>
        internal void Follow(Item before) => dir = before.dir;
    }
}

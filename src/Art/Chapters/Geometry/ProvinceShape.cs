using System.Numerics;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>A part of a province's outline.</summary>
/// <param name="Neighbour">The province on the other side; -1 for none.</param>
public sealed record ProvinceBorder(int Neighbour, Vector2[] Line);

/// <summary>One province: its borders follow each other round it, so that all that runs along them meets at every corner.</summary>
public sealed class ProvinceShape
{
    private readonly int[] starts;
    private readonly Vector2[] inwards;

    public ProvinceShape(int id, ProvinceBorder[] borders)
    {
        (Id, Borders) = (id, borders);
        starts = new int[borders.Length];
        List<Vector2> ring = [];
        for (int i = 0; i < borders.Length; i++)
        {
            starts[i] = ring.Count;
            ring.AddRange(borders[i].Line.SkipLast(1));
        }
        Ring = [.. ring];
        inwards = [.. Enumerable.Range(0, Ring.Length).Select(Inwards)];
    }

    public int Id { get; }
    public ProvinceBorder[] Borders { get; }

    /// <summary>The whole outline; the last point joins the first.</summary>
    public Vector2[] Ring { get; }

    public IEnumerable<int> Neighbours =>
        Borders.Where(border => border.Neighbour >= 0).Select(border => border.Neighbour).Distinct().Order();

    private float TwiceArea
    {
        get
        {
            float sum = 0;
            for (int i = 0; i < Ring.Length; i++)
                sum += Cross(Ring[i], Ring[(i + 1) % Ring.Length]);
            return sum;
        }
    }

    /// <summary>A border moved into the province. At its ends it meets those beside it, moved as far.</summary>
    public Vector2[] Inside(int border, float depth)
    {
        int count = Borders[border].Line.Length;
        Vector2[] line = new Vector2[count];
        for (int i = 0; i < count; i++)
            line[i] = InsideAt(starts[border] + i, depth);
        return line;
    }

    /// <param name="point">An index into the ring; it may run on past the ring's ends.</param>
    public Vector2 InsideAt(int point, float depth)
    {
        int at = (point % Ring.Length + Ring.Length) % Ring.Length;
        return Ring[at] + inwards[at] * depth;
    }

    /// <param name="way">-1 for the point of the ring where a border begins, 1 for that where it ends.</param>
    public int EndOf(int border, int way) => starts[border] + (way < 0 ? 0 : Borders[border].Line.Length - 1);

    public bool Contains(Vector2 point) => Contains(Ring, point);

    public static bool Contains(IReadOnlyList<Vector2> ring, Vector2 point)
    {
        bool inside = false;
        for (int i = 0; i < ring.Count; i++)
        {
            (Vector2 a, Vector2 b) = (ring[i], ring[(i + 1) % ring.Count]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X)
                inside = !inside;
        }
        return inside;
    }

    public float DistanceToBorder(Vector2 point)
    {
        float nearest = float.MaxValue;
        foreach (Vector2 at in Ring)
            nearest = MathF.Min(nearest, Vector2.DistanceSquared(at, point));
        return MathF.Sqrt(nearest);
    }

    // The direction is taken from points a little farther off, so that small bends don't tangle the lines inside the border.
    private Vector2 Inwards(int at)
    {
        const int Reach = 3;
        Vector2 along = Ring[(at + Reach) % Ring.Length] - Ring[(at - Reach + Ring.Length) % Ring.Length];
        return Vector2.Normalize(new Vector2(-along.Y, along.X)) * (TwiceArea > 0 ? 1 : -1);
    }

    internal static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}

namespace Viruzurive.Engine.Pointers;

public sealed class PolygonArea : HitArea
{
    /// <summary>Around the edge, in either direction.</summary>
    public Vector2[] points { get; set; } = [];

    public override Vector2 boundsSize
    {
        get
        {
            if (points.Length < 2) return Vector2.Zero;
            Vector2 lower = points[0], upper = points[0];
            foreach (Vector2 point in points) (lower, upper) = (Vector2.Min(lower, point), Vector2.Max(upper, point));
            return upper - lower;
        }
    }

    // Inside is who crosses the edge an odd number of times on the way to the right.
    protected override bool ContainsLocal(Vector2 point)
    {
        bool inside = false;
        for (int i = 0, before = points.Length - 1; i < points.Length; before = i++)
        {
            (Vector2 a, Vector2 b) = (points[i], points[before]);
            if (a.Y > point.Y != b.Y > point.Y && point.X < (b.X - a.X) * (point.Y - a.Y) / (b.Y - a.Y) + a.X) inside = !inside;
        }
        return inside;
    }
}

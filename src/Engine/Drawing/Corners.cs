namespace Viruzurive.Engine.Drawing;

/// <summary>Where the four corners of a picture go. They may lie anywhere.</summary>
public readonly record struct Corners(Vector2 LowerLeft, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight)
{
    public Corners(Rectangle area)
        : this(area.Lower, new(area.Left, area.Top), area.Upper, new(area.Right, area.Bottom)) { }

    /// <summary>A rectangle that is turned, grown or mirrored.</summary>
    public Corners(Rectangle area, in Matrix3x2 place)
        : this(
            Vector2.Transform(area.Lower, place),
            Vector2.Transform(new(area.Left, area.Top), place),
            Vector2.Transform(area.Upper, place),
            Vector2.Transform(new(area.Right, area.Bottom), place)
        ) { }

    public Rectangle Bounds =>
        Rectangle.Between(
            Vector2.Min(Vector2.Min(LowerLeft, UpperLeft), Vector2.Min(UpperRight, LowerRight)),
            Vector2.Max(Vector2.Max(LowerLeft, UpperLeft), Vector2.Max(UpperRight, LowerRight))
        );

    /// <summary>Whether the point lies inside. Not reliable when the sides cross each other.</summary>
    public bool Contains(Vector2 point)
    {
        bool first = IsLeft(LowerLeft, UpperLeft);
        return IsLeft(UpperLeft, UpperRight) == first && IsLeft(UpperRight, LowerRight) == first && IsLeft(LowerRight, LowerLeft) == first;

        bool IsLeft(Vector2 from, Vector2 to) => (to.X - from.X) * (point.Y - from.Y) > (to.Y - from.Y) * (point.X - from.X);
    }

    /// <summary>
    /// How far the point lies from the lower left corner to the right and upwards: within the picture, both are between 0 and 1.
    /// </summary>
    public Vector2 ShareOf(Vector2 point)
    {
        Vector2 away = point - LowerLeft,
            right = LowerRight - LowerLeft,
            up = UpperLeft - LowerLeft;
        return new Vector2(away.X * up.Y - away.Y * up.X, right.X * away.Y - right.Y * away.X) / (right.X * up.Y - right.Y * up.X);
    }

    public Corners Changed(in Matrix3x2 by) =>
        new(
            Vector2.Transform(LowerLeft, by),
            Vector2.Transform(UpperLeft, by),
            Vector2.Transform(UpperRight, by),
            Vector2.Transform(LowerRight, by)
        );

    public Corners Moved(Vector2 by) => new(LowerLeft + by, UpperLeft + by, UpperRight + by, LowerRight + by);

    /// <summary>The picture's area in square pixels. Not reliable when the sides cross each other.</summary>
    internal float Area
    {
        get
        {
            Vector2 a = UpperRight - LowerLeft,
                b = UpperLeft - LowerRight;
            return MathF.Abs(a.X * b.Y - a.Y * b.X) / 2;
        }
    }
}

/*
 * Stores a lower corner and a size, and derives all edges from them. The comparisons expect a size
 * that isn't negative; Between takes its corners as they come and doesn't sort them.
 */
using System.Numerics;

namespace Viruzurive.Common.Vectors;

/// <summary>An upright rectangle, y upwards.</summary>
public readonly record struct Rectangle(Vector2 Lower, Vector2 Size)
{
    public Rectangle(float x, float y, float width, float height)
        : this(new(x, y), new(width, height)) { }

    public Vector2 Upper => Lower + Size;
    public Vector2 Middle => Lower + Size / 2;
    public float Left => Lower.X;
    public float Bottom => Lower.Y;
    public float Right => Lower.X + Size.X;
    public float Top => Lower.Y + Size.Y;
    public float Width => Size.X;
    public float Height => Size.Y;

    public static Rectangle Between(Vector2 lower, Vector2 upper) => new(lower, upper - lower);

    /// <summary>
    /// The edges belong to the rectangle, so a point at Right or Top is inside.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    public bool Contains(Rectangle other) => other.Left >= Left && other.Right <= Right && other.Bottom >= Bottom && other.Top <= Top;

    /// <summary>
    /// Strict comparisons: rectangles that only share an edge don't touch.
    /// </summary>
    public bool Touches(Rectangle other) => Left < other.Right && other.Left < Right && Bottom < other.Top && other.Bottom < Top;

    /// <summary>Calculates the area that both rectangles share. Its size is 0 when there is none.</summary>
    public Rectangle Common(Rectangle other)
    {
        Vector2 lower = Vector2.Max(Lower, other.Lower);
        // The outer Max keeps the size from going negative: for 0 to 2 and 5 to 6 on one axis,
        // lower is 5 and upper is raised from 2 to 5.
        return Between(lower, Vector2.Max(lower, Vector2.Min(Upper, other.Upper)));
    }

    public Rectangle Grown(float by) => new(Lower - new Vector2(by), Size + new Vector2(2 * by));
}

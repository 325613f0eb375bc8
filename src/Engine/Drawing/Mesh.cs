using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Drawing;

/// <summary>A flat shape of triangles, each corner with a colour of its own. Soft edges come from opacities that fall to 0.</summary>
public sealed class Mesh
{
    private readonly MeshCorner[] corners;

    /// <param name="corners">The corners of the shape, three for each triangle.</param>
    public Mesh(ReadOnlySpan<MeshCorner> corners)
    {
        if (corners.Length % 3 != 0)
            throw new ArgumentException($"{corners.Length} corners make no whole triangles.");
        this.corners = corners.ToArray();
        if (corners.IsEmpty)
            return;
        Vector2 lower = corners[0].At,
            upper = lower;
        foreach (MeshCorner corner in corners)
            (lower, upper) = (Vector2.Min(lower, corner.At), Vector2.Max(upper, corner.At));
        bounds = Rectangle.Between(lower, upper);
    }

    public Rectangle bounds { get; }

    internal ReadOnlySpan<MeshCorner> Corners => corners;

    /// <returns>Whether one of its triangles lies over the point.</returns>
    public bool Covers(Vector2 point)
    {
        for (int i = 0; i < corners.Length; i += 3)
        {
            (Vector2 a, Vector2 b, Vector2 c) = (corners[i].At, corners[i + 1].At, corners[i + 2].At);
            bool first = Side(a, b) > 0;
            if (Side(b, c) > 0 == first && Side(c, a) > 0 == first)
                return true;
        }
        return false;

        float Side(Vector2 from, Vector2 to) => (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
    }

    /// <summary>A white disc about 0,0: a round hole in a layer, a light, a spot.</summary>
    /// <param name="rim">How far its edge takes to vanish, inwards from the radius. One pixel makes it smooth.</param>
    public static Mesh Disc(float radius, float rim)
    {
        const int Sides = 64;
        List<MeshCorner> corners = new(Sides * 9);
        for (int i = 0; i < Sides; i++)
        {
            Vector2 from = Direction(i),
                to = Direction(i + 1),
                inner = from * (radius - rim),
                innerNext = to * (radius - rim);
            Tint edge = Tint.White.Faded(0);
            corners.AddRange([new(default, Tint.White), new(inner, Tint.White), new(innerNext, Tint.White)]);
            corners.AddRange([new(inner, Tint.White), new(from * radius, edge), new(to * radius, edge)]);
            corners.AddRange([new(inner, Tint.White), new(to * radius, edge), new(innerNext, Tint.White)]);
        }
        return new(CollectionsMarshal.AsSpan(corners));

        static Vector2 Direction(int side)
        {
            (float sin, float cos) = MathF.SinCos(side * MathF.Tau / Sides);
            return new(cos, sin);
        }
    }
}

using System.Numerics;

namespace Viruzurive.Engine.Drawing;

/// <summary>A flat shape of triangles, each corner with a colour of its own. Soft edges come from opacities that fall to 0.</summary>
public sealed class Mesh
{
    private readonly MeshCorner[] corners;

    /// <param name="corners">Each three are a triangle.</param>
    public Mesh(ReadOnlySpan<MeshCorner> corners)
    {
        if (corners.Length % 3 != 0) throw new ArgumentException($"{corners.Length} corners make no whole triangles.");
        this.corners = corners.ToArray();
        if (corners.IsEmpty) return;
        Vector2 lower = corners[0].At, upper = lower;
        foreach (MeshCorner corner in corners) (lower, upper) = (Vector2.Min(lower, corner.At), Vector2.Max(upper, corner.At));
        bounds = Rectangle.Between(lower, upper);
    }

    public Rectangle bounds { get; }

    internal ReadOnlySpan<MeshCorner> Corners => corners;
}

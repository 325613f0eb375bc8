/*
 * Collects triangles in one growing list, to which Strip, Line and Fill add through Triangle.
 * Corners are repeated rather than shared, so three in a row always make one triangle, and several
 * shapes can be added to the same mesh. Line moves its points sideways into four rails and joins
 * them with three strips, while Fill cuts ears off an outline.
 */
using System.Numerics;

namespace Viruzurive.Art.Chapters.Geometry;

/// <summary>
/// Flat triangles as the layout files hold them: three corners each, with an opacity. Soft edges come from opacities that fall to 0.
/// </summary>
public sealed class LayoutMesh
{
    private readonly List<Vector3> corners = [];

    /// <summary>The corners of all triangles: x, y and the opacity.</summary>
    public IReadOnlyList<Vector3> Corners => corners;

    public void Triangle(Vector2 a, Vector2 b, Vector2 c, float opacityA = 1, float opacityB = 1, float opacityC = 1) =>
        corners.AddRange([new(a, opacityA), new(b, opacityB), new(c, opacityC)]);

    /// <summary>Fills the band between two lines that have equally many points.</summary>
    public void Strip(ReadOnlySpan<Vector2> near, ReadOnlySpan<Vector2> far, float nearOpacity, float farOpacity)
    {
        // Makes two triangles per step; fewer than two points draw nothing.
        for (int i = 0; i + 1 < near.Length; i++)
        {
            Triangle(near[i], far[i], far[i + 1], nearOpacity, farOpacity, farOpacity);
            Triangle(near[i], far[i + 1], near[i + 1], nearOpacity, farOpacity, nearOpacity);
        }
    }

    /// <summary>A line of an even width with smooth edges.</summary>
    public void Line(IReadOnlyList<Vector2> points, float width, float soft, float opacity = 1)
    {
        // The soft edges lie outside the width: width 6 and soft 2 give rails at -5, -3, 3 and 5.
        Vector2[][] rails =
        [
            .. ((float[])[-width / 2 - soft, -width / 2, width / 2, width / 2 + soft]).Select(aside => Aside(points, aside)),
        ];
        Strip(rails[0], rails[1], 0, opacity);
        Strip(rails[1], rails[2], opacity, opacity);
        Strip(rails[2], rails[3], opacity, 0);
    }

    /// <summary>A shape without holes, however it is bent.</summary>
    public void Fill(IReadOnlyList<Vector2> ring)
    {
        float area = 0;
        for (int i = 0; i < ring.Count; i++)
            area += ProvinceShape.Cross(ring[i], ring[(i + 1) % ring.Count]);
        // IsEar expects a ring of positive area. Reversing yields a new sequence, so the caller's
        // ring keeps its order.
        List<Vector2> rest = [.. area > 0 ? ring : ring.Reverse()];
        // Here tried counts corners since the last cut, so a full round without an ear ends the
        // loop instead of running forever.
        for (int at = 0, tried = 0; rest.Count > 3 && tried <= rest.Count; at = (at + 1) % rest.Count, tried++)
        {
            (Vector2 before, Vector2 tip, Vector2 after) = (
                rest[(at + rest.Count - 1) % rest.Count],
                rest[at],
                rest[(at + 1) % rest.Count]
            );
            if (!IsEar(rest, before, tip, after))
                continue;
            Triangle(before, tip, after);
            rest.RemoveAt(at);
            tried = 0;
            // Cancels the loop's own step, so that the corner after the removed one isn't skipped,
            // except at index 0.
            at = Math.Max(0, at - 1);
        }
        if (rest.Count >= 3)
            Triangle(rest[0], rest[1], rest[2]);
    }

    private static bool IsEar(List<Vector2> ring, Vector2 a, Vector2 b, Vector2 c)
    {
        // The tip must turn the ring's way; straight or inward corners are no ears.
        if (ProvinceShape.Cross(b - a, c - b) <= 0)
            return false;
        // Another corner inside the triangle or on its edge forbids the cut. Points equal to a, b
        // or c are passed over by value.
        foreach (Vector2 at in ring)
            if (
                at != a
                && at != b
                && at != c
                && ProvinceShape.Cross(b - a, at - a) >= 0
                && ProvinceShape.Cross(c - b, at - b) >= 0
                && ProvinceShape.Cross(a - c, at - c) >= 0
            )
                return false;
        return true;
    }

    private static Vector2[] Aside(IReadOnlyList<Vector2> points, float aside)
    {
        Vector2[] moved = new Vector2[points.Count];
        for (int i = 0; i < points.Count; i++)
        {
            // The direction runs between both neighbours, or along the single segment at an end.
            // Those points must differ, as normalising a zero vector gives NaN.
            Vector2 along = Vector2.Normalize(points[Math.Min(i + 1, points.Count - 1)] - points[Math.Max(i - 1, 0)]);
            moved[i] = points[i] + new Vector2(-along.Y, along.X) * aside;
        }
        return moved;
    }
}

namespace Viruzurive.Engine.Drawing;

/// <summary>Cuts triangles at the edges of an upright rectangle, so that clipping needs no draw call of its own.</summary>
internal static class Clipping
{
    /// <summary>A triangle that four edges have cut has seven corners at most.</summary>
    public const int MostCorners = 7;

    /// <returns>How many corners are left in <paramref name="result"/>; none when all of it lies outside.</returns>
    public static int Cut(in Vertex a, in Vertex b, in Vertex c, Rectangle area, Span<Vertex> result)
    {
        Span<Vertex> other = stackalloc Vertex[MostCorners];
        (result[0], result[1], result[2]) = (a, b, c);
        int count = 3;
        count = Cut(result, count, other, new(1, 0), area.Left);
        count = Cut(other, count, result, new(-1, 0), -area.Right);
        count = Cut(result, count, other, new(0, 1), area.Bottom);
        return Cut(other, count, result, new(0, -1), -area.Top);
    }

    // Keeps what lies further along the direction than the limit.
    private static int Cut(ReadOnlySpan<Vertex> from, int count, Span<Vertex> to, Vector2 direction, float limit)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref readonly Vertex here = ref from[i],
                next = ref from[i + 1 == count ? 0 : i + 1];
            float inside = Vector2.Dot(here.At, direction) - limit,
                nextInside = Vector2.Dot(next.At, direction) - limit;
            if (inside >= 0)
                to[kept++] = here;
            if (inside >= 0 != nextInside >= 0)
                to[kept++] = Vertex.Between(here, next, inside / (inside - nextInside));
        }
        return kept;
    }
}

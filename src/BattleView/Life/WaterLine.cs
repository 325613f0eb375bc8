using Viruzurive.Engine.Drawing;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.BattleView.Life;

/// <summary>A line on the water of a field: the middle of a stream or the shore of a lake. Lights bend with it.</summary>
internal sealed class WaterLine
{
    private const int Joints = 4;
    private const float Spacing = 24;

    private readonly Vector2[] course;
    private readonly Vector2[] sides;
    private readonly bool isClosed;

    /// <param name="line">The line's points in the world. In a closed line the last point leads to the first.</param>
    public WaterLine(ReadOnlySpan<Vector2> line, bool isClosed)
    {
        this.isClosed = isClosed;
        course = Spread(isClosed ? [.. line, line[0]] : line);
        sides = new Vector2[course.Length];
        for (int i = 0; i < course.Length; i++)
        {
            Vector2 along = isClosed
                ? course[(i + 1) % (course.Length - 1)] - course[(i + course.Length - 2) % (course.Length - 1)]
                : course[Math.Min(i + 1, course.Length - 1)] - course[Math.Max(i - 1, 0)];
            sides[i] = Vector2.Normalize(new(-along.Y, along.X));
        }
        Length = (course.Length - 1) * Spacing;
        (Vector2 lower, Vector2 upper) = (course[0], course[0]);
        foreach (Vector2 at in course)
            (lower, upper) = (Vector2.Min(lower, at), Vector2.Max(upper, at));
        bounds = Rectangle.Between(lower, upper);
    }

    public float Length { get; }
    public Rectangle bounds { get; }

    /// <param name="aside">The distance from the line, to the left of its direction.</param>
    public (Vector2 Place, Vector2 Side) At(float distance, float aside)
    {
        if (isClosed)
            distance -= MathF.Floor(distance / Length) * Length;
        float step = Math.Clamp(distance / Spacing, 0, course.Length - 1.001f);
        int i = (int)step;
        Vector2 side = Vector2.Lerp(sides[i], sides[i + 1], step - i);
        return (Vector2.Lerp(course[i], course[i + 1], step - i) + side * aside, side);
    }

    /// <summary>Draws a streak of light in slices, each bent to its place on the line.</summary>
    public void Draw(WorldPainter painter, Sprite streak, float tail, float length, float aside, float halfWidth, float glow)
    {
        Look look = new(Tint.White.Faded(glow));
        (Vector2 at, Vector2 side) = At(tail, aside);
        int width = streak.area.Width / Joints;
        for (int i = 0; i < Joints; i++)
        {
            (Vector2 next, Vector2 nextSide) = At(tail + length * (i + 1) / Joints, aside);
            Corners place = new(at - side * halfWidth, at + side * halfWidth, next + nextSide * halfWidth, next - nextSide * halfWidth);
            painter.Batch.Draw(
                streak.texture,
                streak.area with
                {
                    X = streak.area.X + i * width,
                    Width = width,
                },
                place.Changed(painter.view),
                look
            );
            (at, side) = (next, nextSide);
        }
    }

    private static Vector2[] Spread(ReadOnlySpan<Vector2> line)
    {
        List<Vector2> even = [line[0]];
        float owed = Spacing;
        for (int i = 1; i < line.Length; i++)
        {
            float length = Vector2.Distance(line[i - 1], line[i]);
            for (; owed <= length; owed += Spacing)
                even.Add(Vector2.Lerp(line[i - 1], line[i], owed / length));
            owed -= length;
        }
        even.Add(line[^1]);
        return [.. even];
    }
}

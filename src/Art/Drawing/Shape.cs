using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>
/// A few points, joined by a smooth line. In text "x,y" is a bend and "x,y!" a corner: "-10,0! 0,-12 10,0!".
/// A text that begins with M is path data as in SVG, for circles and exact curves. Y grows downwards.
/// </summary>
public sealed class Shape
{
    private const float Roundness = .36f;
    private const int StepsPerBend = 7;

    private readonly Knot[] knots = [];
    private readonly SKPath? exact;

    public Shape(params Knot[] knots) => this.knots = knots;

    /// <summary>A shape from an exact path, for what a few points can't describe. The shape keeps the path.</summary>
    public Shape(SKPath exact) => this.exact = exact;

    public static implicit operator Shape(string text) =>
        text.StartsWith('M') ? new(SKPath.ParseSvgPathData(text) ?? throw new FormatException($"No path data: {text}")) : new(Parse(text));

    public Shape Moved(float x, float y) => Changed(Matrix3x2.CreateTranslation(x, y));

    public Shape Scaled(float factor) => Changed(Matrix3x2.CreateScale(factor));

    public Shape Scaled(float x, float y) => Changed(Matrix3x2.CreateScale(x, y));

    public Shape Turned(float degrees) => Changed(Matrix3x2.CreateRotation(degrees * MathF.PI / 180));

    public Shape Changed(Matrix3x2 by)
    {
        if (exact is null)
            return new([.. knots.Select(knot => knot with { At = Vector2.Transform(knot.At, by) })]);
        SKPath changed = new(exact);
        changed.Transform(new SKMatrix(by.M11, by.M21, by.M31, by.M12, by.M22, by.M32, 0, 0, 1));
        return new(changed);
    }

    /// <summary>
    /// The shape with each point moved by a function, such as a flat drawing that is laid on a wall. Its bends stay bends.
    /// </summary>
    public Shape Mapped(Func<Vector2, Vector2> to) =>
        exact is null
            ? new([.. knots.Select(knot => knot with { At = to(knot.At) })])
            : throw new InvalidOperationException("Only points can be mapped, not path data.");

    /// <summary>The closed path, to fill the shape. The caller disposes of it.</summary>
    public SKPath Closed() => exact is null ? Build(closed: true) : new(exact);

    /// <summary>The open path, to draw along it. The caller disposes of it.</summary>
    public SKPath Open() => exact is null ? Build(closed: false) : new(exact);

    /// <summary>Points along the open line, close enough together to paint a brush stroke with.</summary>
    public List<Vector2> Walk()
    {
        if (exact is not null)
            throw new InvalidOperationException("A brush follows points, not path data.");
        List<Vector2> walk = [knots[0].At];
        for (int i = 0; i + 1 < knots.Length; i++)
        {
            (Vector2 a, Vector2 b) = (knots[i].At, knots[i + 1].At);
            (Vector2 c, Vector2 d) = Bend(i, closed: false);
            for (int step = 1; step <= StepsPerBend; step++)
            {
                float t = step / (float)StepsPerBend,
                    u = 1 - t;
                walk.Add(u * u * u * a + 3 * u * u * t * c + 3 * u * t * t * d + t * t * t * b);
            }
        }
        return walk;
    }

    private static Knot[] Parse(ReadOnlySpan<char> text)
    {
        Knot[] knots = new Knot[text.Count(',')];
        int count = 0;
        foreach (Range range in text.Split(' '))
        {
            ReadOnlySpan<char> word = text[range];
            bool corner = word.EndsWith("!");
            if (corner)
                word = word[..^1];
            int comma = word.IndexOf(',');
            if (comma < 0 || !Number(word[..comma], out float x) || !Number(word[(comma + 1)..], out float y))
                throw new FormatException($"No point: '{word}' in '{text}'");
            knots[count++] = new(new(x, y), corner);
        }
        return knots;

        static bool Number(ReadOnlySpan<char> word, out float number) =>
            float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
    }

    private SKPath Build(bool closed)
    {
        using SKPathBuilder path = new();
        path.MoveTo(knots[0].At.X, knots[0].At.Y);
        for (int i = 0; i < (closed ? knots.Length : knots.Length - 1); i++)
        {
            (Vector2 c, Vector2 d) = Bend(i, closed);
            Vector2 end = knots[(i + 1) % knots.Length].At;
            path.CubicTo(c.X, c.Y, d.X, d.Y, end.X, end.Y);
        }
        if (closed)
            path.Close();
        return path.Detach();
    }

    private (Vector2, Vector2) Bend(int i, bool closed)
    {
        int next = (i + 1) % knots.Length;
        (Vector2 a, Vector2 b) = (knots[i].At, knots[next].At);
        float reach = Vector2.Distance(a, b) * Roundness;
        Vector2? leaving = Direction(i, closed),
            arriving = Direction(next, closed);
        Vector2 c = a + leaving * reach ?? a + (b - a) / 3,
            d = b - arriving * reach ?? b - (b - a) / 3;
        if (leaving is null && arriving is not null)
            c = a + (d - a) * Roundness;
        if (arriving is null && leaving is not null)
            d = b + (c - b) * Roundness;
        return (c, d);
    }

    private Vector2? Direction(int i, bool closed)
    {
        if (knots[i].Corner || (!closed && (i == 0 || i == knots.Length - 1)))
            return null;
        Vector2 along = knots[(i + 1) % knots.Length].At - knots[(i + knots.Length - 1) % knots.Length].At;
        return along == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(along);
    }
}

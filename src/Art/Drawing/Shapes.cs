/*
 * Makes outlines in three ways: from smooth knots, from corner knots, or from a Skia path that
 * Build collects. Star and Tube work out their points and hand them to Angular, while Limb, Patch
 * and Uneven hand theirs to Through. Patch and Uneven draw on the Random they are given, so the
 * same seed and the same order of calls give the same points.
 */
using System.Numerics;
using SkiaSharp;

namespace Viruzurive.Art.Drawing;

/// <summary>Shapes that are computed or random instead of being placed point by point.</summary>
public static class Shapes
{
    public static Shape Through(params IEnumerable<Vector2> bends) => new([.. bends.Select(at => new Knot(at))]);

    public static Shape Angular(params IEnumerable<Vector2> corners) => new([.. corners.Select(at => new Knot(at, Corner: true))]);

    public static Shape Box(SKRect box, float radius = 0) => Box(box, radius, radius, radius, radius);

    public static Shape Box(float x, float y, float width, float height, float radius = 0) =>
        Box(SKRect.Create(x, y, width, height), radius);

    public static Shape Box(SKRect box, float topLeft, float topRight, float bottomRight, float bottomLeft)
    {
        using SKRoundRect corners = new();
        // Skia takes the radii clockwise from the top left, each as a pair for x and y; equal
        // pairs keep the corners round.
        corners.SetRectRadii(
            box,
            [new(topLeft, topLeft), new(topRight, topRight), new(bottomRight, bottomRight), new(bottomLeft, bottomLeft)]
        );
        return Build(path => path.AddRoundRect(corners));
    }

    public static Shape Oval(float x, float y, float radius, float? high = null) =>
        Build(path => path.AddOval(new(x - radius, y - (high ?? radius), x + radius, y + (high ?? radius))));

    /// <summary>
    /// Corners run clockwise from the top, outer and inner by turns: 5 points make 10 corners, 36
    /// degrees apart.
    /// </summary>
    public static Shape Star(float x, float y, int points, float outer, float inner) =>
        Angular(
            Enumerable
                .Range(0, points * 2)
                .Select(i =>
                {
                    (float sin, float cos) = MathF.SinCos(i * MathF.PI / points);
                    return new Vector2(x, y) + new Vector2(sin, -cos) * (i % 2 == 0 ? outer : inner);
                })
        );

    /// <summary>
    /// A limb hangs down from its joint. Both ends are round caps about the joints, so that neighbours overlap at any angle.
    /// </summary>
    public static Shape Limb(float length, float top, float bottom, float calf = 0)
    {
        // With length 40, top 8, bottom 6 and calf 1 the limb is 8 wide to each side at height 16
        // and ends at 46.
        float middle = (top + bottom) / 2 + calf,
            high = length * .4f;
        return Through(
            new(-top, 0),
            new(0, -top),
            new(top, 0),
            new(middle, high),
            new(bottom, length),
            new(0, length + bottom),
            new(-bottom, length),
            new(-middle, high)
        );
    }

    /// <summary>A band of changing width along a line: a horn, a crook, a tail. The widths stand at equal steps of it.</summary>
    public static Shape Tube(Shape along, params ReadOnlySpan<float> widths)
    {
        List<Vector2> walk = along.Walk();
        // One side fills the array from the front and the other from the back, so that the edge
        // runs round without crossing itself at the ends.
        Vector2[] edge = new Vector2[walk.Count * 2];
        for (int i = 0; i < walk.Count; i++)
        {
            Vector2 way = Vector2.Normalize(walk[Math.Min(i + 1, walk.Count - 1)] - walk[Math.Max(i - 1, 0)]);
            // Needs two widths or more. With widths 4, 4, 7 point 7 of 0 to 10 gives 1.4, so step
            // 1 and a width of 5.2, half to each side.
            float at = i / (walk.Count - 1f) * (widths.Length - 1);
            // The last point lands on the last width itself, and the limit still leaves a pair to
            // read there.
            int step = Math.Min((int)at, widths.Length - 2);
            Vector2 side = new Vector2(-way.Y, way.X) * (widths[step] + (widths[step + 1] - widths[step]) * (at - step)) / 2;
            (edge[i], edge[^(i + 1)]) = (walk[i] + side, walk[i] - side);
        }
        return Angular(edge);
    }

    /// <summary>A round patch with an uneven edge.</summary>
    public static Shape Patch(Random chance, float x, float y, float width, float height, int points = 9, float rough = .22f) =>
        Through(
            Enumerable
                .Range(0, points)
                .Select(i =>
                {
                    (float sin, float cos) = MathF.SinCos(i * MathF.Tau / points + chance.Between(-.15f, .15f));
                    // One factor serves both axes, and width and height are radii.
                    float reach = 1 + chance.Between(-rough, rough);
                    return new Vector2(x + cos * width * reach, y + sin * height * reach);
                })
        );

    /// <summary>Walks round a polygon and pushes points in and out: an edge cut by hand.</summary>
    public static Shape Uneven(Random chance, IReadOnlyList<Vector2> corners, float step, float amount)
    {
        List<Vector2> edge = [];
        for (int i = 0; i < corners.Count; i++)
        {
            (Vector2 a, Vector2 b) = (corners[i], corners[(i + 1) % corners.Count]);
            Vector2 along = Vector2.Normalize(b - a),
                outwards = new(along.Y, -along.X);
            // A side of 100 with step 30 gets 3 pieces, and a side shorter than the step still
            // gets its first corner. The far corner comes with the next side.
            int count = Math.Max(1, (int)(Vector2.Distance(a, b) / step));
            for (int k = 0; k < count; k++)
                edge.Add(
                    Vector2.Lerp(a, b, (k + (k > 0 ? chance.Between(-.22f, .22f) : 0)) / count) + outwards * chance.Between(-amount, amount)
                );
        }
        return Through(edge);
    }

    public static float Between(this Random chance, float least, float most) => least + chance.NextSingle() * (most - least);

    private static Shape Build(Action<SKPathBuilder> add)
    {
        using SKPathBuilder builder = new();
        add(builder);
        // Detach takes the path out before the builder is disposed.
        return new(builder.Detach());
    }
}

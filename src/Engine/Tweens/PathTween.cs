/*
 * Samples a curve through the points once, when the tween first shows a value, and then moves
 * along the samples by distance, so that unevenly spaced points don't change the pace. Begin fills
 * the samples and their running distances; Show looks up its place in them, and later rounds reuse
 * both.
 */
namespace Viruzurive.Engine.Tweens;

/// <summary>Leads a point along a smooth line through others, at an even pace.</summary>
internal sealed class PathTween(Func<Vector3> get, Action<Vector3> set, Vector3[] through, float seconds, int resolution) : Tween
{
    private Vector3[] line = [];
    private float[] lengths = [];

    internal override float duration => seconds;

    protected override void Begin()
    {
        Vector3[] points = [get(), .. through];
        line = new Vector3[through.Length * resolution + 1];
        // Two targets at resolution 10 give 21 samples. The last, 20, would divide into piece 2,
        // which has no end point, so it counts as step 10 of piece 1.
        for (int i = 0; i < line.Length; i++)
        {
            (int from, int step) = i == line.Length - 1 ? (through.Length - 1, resolution) : Math.DivRem(i, resolution);
            line[i] = Bend(points, from, step / (float)resolution);
        }
        lengths = new float[line.Length];
        for (int i = 1; i < line.Length; i++)
            lengths[i] = lengths[i - 1] + Vector3.Distance(line[i - 1], line[i]);
    }

    protected override void BeginRound(LoopKind kind, int round) { }

    protected override void Show(float share)
    {
        float gone = lengths[^1] * share;
        int next = Array.BinarySearch(lengths, gone);
        // A miss gives the complement of the next larger index. The lower bound 1 leaves a sample
        // before it, even at distance 0.
        next = Math.Clamp(next < 0 ? ~next : next, 1, line.Length - 1);
        float piece = lengths[next] - lengths[next - 1];
        set(piece <= 0 ? line[next] : Vector3.Lerp(line[next - 1], line[next], (gone - lengths[next - 1]) / piece));
    }

    // Catmull-Rom; the ends are bent as if their neighbour were mirrored.
    private static Vector3 Bend(Vector3[] points, int i, float t)
    {
        Vector3 b = points[i],
            c = points[i + 1];
        Vector3 a = i > 0 ? points[i - 1] : b + (b - c),
            d = i + 2 < points.Length ? points[i + 2] : c + (c - b);
        return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * (t * t) + (3 * b - a - 3 * c + d) * (t * t * t));
    }
}

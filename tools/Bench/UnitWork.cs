using System.Diagnostics;

namespace Viruzurive.Bench;

/// <summary>A fixed piece of work that never changes: it tells how fast this machine is just now, so that other figures can be compared.</summary>
internal sealed class UnitWork : IMeasurement
{
    private const int Numbers = 1_000_000;
    private const int Rounds = 7;

    public IReadOnlyList<string> names => ["unit_work_ms"];

    public IEnumerable<Figure> Take()
    {
        double[] times = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        yield return new("unit_work_ms", times[Rounds / 2], "ms");
    }

    private static void Work()
    {
        Random numbers = new(1);
        int[] sorted = new int[Numbers];
        for (int i = 0; i < Numbers; i++) sorted[i] = numbers.Next();
        Array.Sort(sorted);
        if (sorted[0] > sorted[^1]) throw new InvalidOperationException("The numbers were not sorted.");
    }
}

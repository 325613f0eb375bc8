using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Viruzurive.Bench;

/// <summary>
/// Measures how fast this machine is at the moment, by fixed pieces of work that never change. Other figures can then be compared. Those of
/// starting and loading also depend on the second piece: a borrowed machine can take fifty times as long as a desk's for each page of
/// memory that it hands out.
/// </summary>
internal sealed unsafe class UnitWork : IMeasurement
{
    private const int Numbers = 1_000_000;
    private const int Rounds = 7;
    private const int Pages = 16_384,
        PageSize = 4096;

    public IReadOnlyList<string> names => ["unit_work_ms", "unit_pages_ms"];

    public IEnumerable<Figure> Take() => [new("unit_work_ms", Time(Work), "ms"), new("unit_pages_ms", Time(TouchPages), "ms")];

    private static double Time(Action work)
    {
        double[] times = new double[Rounds];
        for (int i = 0; i < Rounds; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times[Rounds / 2];
    }

    private static void Work()
    {
        Random numbers = new(1);
        int[] sorted = new int[Numbers];
        for (int i = 0; i < Numbers; i++)
            sorted[i] = numbers.Next();
        Array.Sort(sorted);
        if (sorted[0] > sorted[^1])
            throw new InvalidOperationException("The numbers were not sorted.");
    }

    // Touches new memory, since the system hands out each page only when it is first touched.
    private static void TouchPages()
    {
        byte* memory = (byte*)NativeMemory.Alloc(Pages, PageSize);
        for (int page = 0; page < Pages; page++)
            memory[page * PageSize] = 1;
        NativeMemory.Free(memory);
    }
}

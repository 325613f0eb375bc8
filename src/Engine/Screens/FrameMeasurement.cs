using System.Diagnostics;

namespace Viruzurive.Engine.Screens;

/// <summary>How long frames take, until the driver has really drawn them, and what they leave to the garbage collector.</summary>
/// <param name="Median">The time of a usual frame in milliseconds: half of all frames are faster.</param>
/// <param name="Slow">The time of a slow frame in milliseconds: 99 of 100 frames are faster.</param>
/// <param name="Garbage">
/// The bytes that a frame leaves to the garbage collector: nine of ten frames leave no more. In the others something begins, such as a
/// fighter's next movement.
/// </param>
public readonly record struct FrameMeasurement(double Median, double Slow, long Garbage)
{
    public static FrameMeasurement Take(Screen screen, int frames, Action draw)
    {
        double[] times = new double[frames];
        long[] garbage = new long[frames];
        for (int i = -frames / 10; i < frames; i++) // the first ones build shaders and letters
        {
            long before = GC.GetAllocatedBytesForCurrentThread(),
                start = Stopwatch.GetTimestamp();
            draw();
            screen.Gl.Finish();
            TimeSpan taken = Stopwatch.GetElapsedTime(start);
            screen.Show();
            if (i >= 0)
                (times[i], garbage[i]) = (taken.TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        Array.Sort(times);
        Array.Sort(garbage);
        return new(times[frames / 2], times[frames * 99 / 100], garbage[frames * 9 / 10]);
    }
}

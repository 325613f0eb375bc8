using System.Diagnostics;

namespace Viruzurive.Engine.Screens;

/// <summary>How long frames take, until the driver has really drawn them, and what they leave to the garbage collector.</summary>
/// <param name="Median">Milliseconds, as the next.</param>
/// <param name="Slow">99 of 100 frames are faster.</param>
/// <param name="Garbage">Bytes a frame.</param>
public readonly record struct FrameMeasurement(double Median, double Slow, long Garbage)
{
    public static FrameMeasurement Take(Screen screen, int frames, Action draw)
    {
        double[] times = new double[frames];
        long garbage = 0;
        for (int i = -frames / 10; i < frames; i++)   // the first ones build shaders and letters
        {
            if (i == 0) garbage = GC.GetAllocatedBytesForCurrentThread();
            long start = Stopwatch.GetTimestamp();
            draw();
            screen.Gl.Finish();
            if (i >= 0) times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            screen.Show();
        }
        garbage = (GC.GetAllocatedBytesForCurrentThread() - garbage) / frames;
        Array.Sort(times);
        return new(times[frames / 2], times[frames * 99 / 100], garbage);
    }
}

/*
 * Opens the gallery page with the list and takes three figures from the same stage, one after
 * another: the median time of a whole frame, the median time of a layout alone, and the draw calls
 * of one more frame.
 */
using System.Diagnostics;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;

namespace Viruzurive.Bench;

/// <summary>Measures a frame in which a window with a full list is open, and how long it takes to lay the whole window out anew.</summary>
internal sealed class Windows : IMeasurement
{
    private const int Frames = 200;
    private const int Layouts = 200;

    public IReadOnlyList<string> names => ["window_frame_ms", "window_layout_us", "window_draw_calls"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("list")!.Build(stage);
        stage.Run(1);
        double[] frames = Times(Frames, () => stage.Step());
        yield return new("window_frame_ms", frames[Frames / 2], "ms");
        World world = stage.world;
        double[] layouts = Times(Layouts, () =>
        {
            // Marked anew in each round, so that every round has a layout to do and not just the
            // first.
            world.canvases.MarkLayout();
            world.canvases.LayOut();
        });
        // Turns milliseconds into microseconds: 0.25 becomes 250.
        yield return new("window_layout_us", layouts[Layouts / 2] * 1000, "us");
        stage.Step();
        yield return new("window_draw_calls", stage.machine.batch.drawCalls, "calls");
    }

    /// <summary>
    /// Returns the times in ascending order, which lets the callers take the middle one as the
    /// median.
    /// </summary>
    private static double[] Times(int count, Action work)
    {
        double[] times = new double[count];
        for (int i = 0; i < count; i++)
        {
            long start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        return times;
    }
}

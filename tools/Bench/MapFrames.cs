/*
 * Times the way into the campaign's map on one stage and the frames of a chapter's map on another.
 * The first stage is disposed before the second is made, so the two don't weigh on each other.
 * Open times a single entry; FrameMeasurement gives the median, the slow frames and the garbage of
 * a series.
 */
using System.Diagnostics;
using Viruzurive.Core.Regimes;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Gallery.Pages.Campaign;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the frames of the campaign's largest map, at rest and then while an army marches and the fog burns. It also measures the way
/// from the city to a map.
/// </summary>
internal sealed class MapFrames : IMeasurement
{
    private const int Rounds = 5;

    public IReadOnlyList<string> names =>
        ["map_ready_ms", "map_frame_ms_p50", "map_frame_ms_p99", "map_frame_bytes", "map_busy_frame_ms_p50", "map_busy_frame_ms_p99"];

    public IEnumerable<Figure> Take()
    {
        using (Stage stage = new())
        {
            GalleryPages.Find("warmode")!.Build(stage);
            double[] times = [.. Enumerable.Range(0, Rounds).Select(_ => Open(stage)).Order()];
            // The third of five sorted times is taken, so one slow opening, such as the first,
            // doesn't set the figure.
            yield return new("map_ready_ms", times[Rounds / 2], "ms");
        }
        using (Stage stage = new())
        {
            ChapterPage map = (ChapterPage)GalleryPages.Find("chapter-5")!;
            map.Build(stage);
            stage.Run(2);
            FrameMeasurement quiet = FrameMeasurement.Take(stage.machine.screen, 400, () => stage.Step());
            yield return new("map_frame_ms_p50", quiet.Median, "ms");
            yield return new("map_frame_ms_p99", quiet.Slow, "ms");
            yield return new("map_frame_bytes", quiet.Garbage, "bytes");
            // The quiet frames have to be taken before this call, since it sets the map in motion.
            map.Stir();
            FrameMeasurement busy = FrameMeasurement.Take(stage.machine.screen, 170, () => stage.Step());
            yield return new("map_busy_frame_ms_p50", busy.Median, "ms");
            yield return new("map_busy_frame_ms_p99", busy.Slow, "ms");
        }
    }

    private static double Open(Stage stage)
    {
        // The way back to the city isn't timed. Without it the second round would start on the map
        // already.
        WarmodePage.Enter(stage, GameRegime.CityBuilder);
        long start = Stopwatch.GetTimestamp();
        WarmodePage.Enter(stage, GameRegime.Warmode);
        stage.Step();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}

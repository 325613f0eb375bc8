/*
 * Opens the gallery page with the equipment list on a stage, moves its scroll position before each
 * step, and reports the median and the slow end of the frame times.
 */
using Viruzurive.Core.Services;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.PlayerView.Equipment.List;

namespace Viruzurive.Bench;

/// <summary>Measures the frames of the list of all equipment while it is scrolled.</summary>
internal sealed class WardrobeFrames : IMeasurement
{
    private const int Frames = 400;

    public IReadOnlyList<string> names => ["wardrobe_scroll_ms_p50", "wardrobe_scroll_ms_p99"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("things")!.Build(stage);
        stage.Run(1);
        InventoriesView list = stage.world.scenes.Find<GameRunner>()!.servicesProvider.Require<InventoriesView>();
        int frame = 0;
        FrameMeasurement scrolled = FrameMeasurement.Take(stage.machine.screen, Frames, () =>
        {
            // The cosine keeps the position between 0 and 1. It starts near 1, is near 0 at frame
            // 126 and back near 1 at frame 251. It follows the frame count and not the clock, so
            // each run scrolls the same way.
            list.inventoriesScrollRect.verticalNormalizedPosition = .5f + .5f * MathF.Cos(++frame / 40f);
            stage.Step();
        });
        yield return new("wardrobe_scroll_ms_p50", scrolled.Median, "ms");
        yield return new("wardrobe_scroll_ms_p99", scrolled.Slow, "ms");
    }
}

using Viruzurive.Core.Services;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Pass;
using Viruzurive.Metagame.Pass.Window;

namespace Viruzurive.Bench;

/// <summary>
/// Measures the season's pass: the time from the click until its thirty stages are seen, and the frames while they are scrolled.
/// </summary>
internal sealed class PassFrames : IMeasurement
{
    private const int Frames = 400;

    public IReadOnlyList<string> names => ["pass_open_ms", "pass_scroll_ms_p50", "pass_scroll_ms_p99"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        GalleryPages.Find("pass-sale")!.Build(stage);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        services.Require<IWidgetsStatusProvider>().topWidget!.Close(); // from here on he stands in the town, as a player does
        stage.Run(1);
        FrameMeasurement.Take(stage.machine.screen, 1, () => stage.Step());
        yield return new(
            "pass_open_ms",
            FrameMeasurement
                .Take(stage.machine.screen, 1, () =>
                {
                    services.Require<IBattlePass>().Show();
                    do stage.Step();
                    while (services.Get<BattlePassView>() is null);
                })
                .Median,
            "ms"
        );
        stage.Run(1);
        BattlePassView view = services.Require<BattlePassView>();
        int frame = 0;
        FrameMeasurement scrolled = FrameMeasurement.Take(stage.machine.screen, Frames, () =>
        {
            view.strip.horizontalNormalizedPosition = .5f + .5f * MathF.Cos(++frame / 40f);
            stage.Step();
        });
        yield return new("pass_scroll_ms_p50", scrolled.Median, "ms");
        yield return new("pass_scroll_ms_p99", scrolled.Slow, "ms");
    }
}

using Viruzurive.Core.Services;
using Viruzurive.Core.Windows;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Stages;
using Viruzurive.Gallery.Pages.Campaign;
using Viruzurive.Game.Start;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Player.Duels;

namespace Viruzurive.Bench;

/// <summary>Measures the time from touching the duels' button on the map until the lobby is seen, on the player's first visit.</summary>
internal sealed class DuelsLobby : IMeasurement
{
    public IReadOnlyList<string> names => ["duels_open_ms"];

    public IEnumerable<Figure> Take()
    {
        using Stage stage = new();
        new BeforeTheLobby().Build(stage);
        IGameServicesProvider services = stage.world.scenes.Find<GameRunner>()!.servicesProvider;
        IWidgetsStatusProvider widgets = services.Require<IWidgetsStatusProvider>();
        FrameMeasurement.Take(stage.machine.screen, 1, () => stage.Step()); // what is still being drawn isn't the lobby's
        yield return new(
            "duels_open_ms",
            FrameMeasurement
                .Take(stage.machine.screen, 1, () =>
                {
                    services.Require<IPvpMode>().Activate();
                    do stage.Step();
                    while (widgets.topWidget is not PvpModeLobbyView);
                })
                .Median,
            "ms"
        );
    }

    private sealed class BeforeTheLobby : DuelsPage
    {
        protected override void Open(Stage stage) { }
    }
}

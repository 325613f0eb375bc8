/*
 * Starts a battle from the menu, runs a simulation from the level's setup, and steps on until it
 * ends, so that the page shows a finished one.
 */
using Viruzurive.Engine.Stages;
using Viruzurive.Metagame.Skirmish;
using Viruzurive.Metagame.Skirmish.Simulation;

namespace Viruzurive.Gallery.Pages;

public sealed class SimulatorPage : GamePage
{
    public override string name => "simulator";
    protected override bool isInMenu => true;

    protected override void Play(Stage stage)
    {
        GameFlow.Instance!.StartBattle();
        RunUntil(stage, () => stage.world.scenes.Find<UiLevelConfig>() is not null && !GameFlow.Instance!.isLoading);
        stage.world.scenes.Find<UiLevelConfig>()!.StartSimulation(UiLevelConfig.config, "12");
        // The simulation must be active first, or the loop below would end at once.
        RunUntil(stage, () => stage.world.scenes.Find<UiSimulatorView>() is { Simulator.IsActive: true });
        // Steps without drawing, as only the end is to be seen.
        while (stage.world.scenes.Find<UiSimulatorView>()!.Simulator.IsActive)
            stage.machine.Step(.03f, draws: false);
    }
}

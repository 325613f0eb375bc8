/*
 * Checks the simulator's window: where its runs leave their files, what it logs, and what an
 * interruption does. The constructor builds the window for each test under a UIManager, without
 * starting the game proper, and Dispose takes everything down in reverse. The simulation advances
 * only while a test steps the machine or runs the game.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Metagame.Skirmish.Simulation;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Skirmish;

public sealed class SimulatorScreenTests : IDisposable
{
    private readonly FreshFolder folder = new();
    private readonly GameStage game;
    private readonly UiSimulatorView screen;

    public SimulatorScreenTests()
    {
        game = new(folder.path, starts: false);
        // Must come before the view, which is placed under the manager's transform.
        UIManager manager = game.Stage.world.MakeView<UIManager>("Metagame/UI/UIManager");
        screen = game.Stage.world.MakeView<UiSimulatorView>("Metagame/UI/Widgets/SimulatorWidget", manager.transform);
        screen.Open();
        game.Run(1);
    }

    [Fact]
    public void Each_run_leaves_a_file_of_its_own()
    {
        screen.StartSimulation([new(Level, 2)], folder["results"]);
        RunUntilIdle();
        // The button repeats the scenarios and the folder given to StartSimulation, so a second
        // file has to appear beside the first.
        game.Click("ui/simulator_start");
        RunUntilIdle();

        string[] files = Directory.GetFiles(folder["results"]);
        Assert.Equal(2, files.Length);
        Assert.All(files, static file => Assert.StartsWith("level;meadow_ford\n", File.ReadAllText(file), StringComparison.Ordinal));
        Assert.Equal("0 left, level = [meadow_ford]", screen.ProgressText.text);
    }

    [Fact]
    public void Only_a_run_is_interrupted()
    {
        // Invokes the handler itself. With no run going it must not write a warning to the log.
        screen.StopButton.clicked!();
        Assert.Equal("", screen.LogText.text);

        // So many runs that the stop button is pressed long before they could end.
        screen.StartSimulation([new(Level, 100_000)], folder["results"]);
        game.RunUntil(() => screen.Simulator.IsActive);
        game.Click("ui/simulator_stop");
        Assert.Equal("starting [meadow_ford]...\nWARNING! Interrupted!\n\n", screen.LogText.text);
        Assert.False(screen.Simulator.IsActive);

        game.Click("ui/level_back");
        game.Run(1);
        Assert.Equal(State.Closed, screen.state);
        // An interrupted run leaves no result, and not even the folder for it.
        Assert.False(Directory.Exists(folder["results"]));
    }

    public void Dispose()
    {
        // Comes first, since a failed assertion can leave a run going that still needs the game
        // disposed below.
        screen.StopSimulation();
        CurrentBattle.SetInjection(null);
        GameService.Get = null;
        game.Dispose();
        folder.Dispose();
    }

    private static LevelConfig Level =>
        new()
        {
            levelName = "meadow_ford",
            player = ["WREN:PVP"],
            enemy = ["RINGER:PVP"],
        };

    /// <summary>
    /// The stop button is shown only during a run, so its disappearance is the sign that the run
    /// has ended.
    /// </summary>
    private void RunUntilIdle() =>
        OtherThreads.WaitUntil(() => !screen.StopButton.sceneObject.active, () => game.Stage.machine.Step(.01f, draws: false));
}

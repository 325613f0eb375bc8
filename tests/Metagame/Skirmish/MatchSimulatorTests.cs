/*
 * Runs the battle simulator over four scenarios without a screen and checks its events and its CSV
 * summary. StartBattle only begins the work; the test then steps the machine by hand until the
 * callback has delivered the summary.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Simulation;
using Viruzurive.Metagame.Skirmish.Simulation;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Skirmish;

public sealed class MatchSimulatorTests
{
    [Fact]
    public void Plays_level_after_level_and_sums_them_up()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, starts: false);
        MatchSimulator simulator = new SceneObject("Simulator").Add(new MatchSimulator());
        List<string> told = [];
        simulator.OnSimulationStarted += level => told.Add(level.levelName);
        simulator.OnSimulationChanged += left => told.Add(left.ToString());
        simulator.OnSimulationCompleted += (level, _) => told.Add(level.levelName);
        string[]? export = null;

        // The four cases are a plain one, a map that fails, another plain one after the failure,
        // and a count of zero.
        simulator.StartBattle([On("meadow_ford", 3), On("atlantis", 1), On("last_oasis", 2), On("mammoth_gate", 0)], summary =>
            export = summary.ExportAsCsv().Split('\n')
        );
        OtherThreads.WaitUntil(() => export is not null, () => game.Stage.machine.Step(.01f, draws: false));

        Assert.Equal("level;meadow_ford;last_oasis;mammoth_gate", export?[0]);
        Assert.Equal("runs;3;2;0", export?[^2]);
        // A name is told at the start and at the completion, and the numbers left are filtered
        // out. So meadow_ford appears twice, atlantis once because it fails after its start, and
        // mammoth_gate twice although it has no runs.
        Assert.Equal(
            ["meadow_ford", "meadow_ford", "atlantis", "last_oasis", "last_oasis", "mammoth_gate", "mammoth_gate"],
            told.Where(line => !int.TryParse(line, out _))
        );
        Assert.Contains("atlantis", Assert.Single(LoggedErrors.Take()));
        Assert.False(simulator.IsActive);
        // Both are static and would otherwise be carried over into the next test.
        CurrentBattle.SetInjection(null);
        GameService.Get = null;
    }

    private static MatchSimulatorScenario On(string map, int count) =>
        new(
            new()
            {
                levelName = map,
                player = ["WREN:PVP", "IRIAM:PVP"],
                enemy = ["RINGER:PVP", "BORRAK:PVP"],
            },
            count
        );
}

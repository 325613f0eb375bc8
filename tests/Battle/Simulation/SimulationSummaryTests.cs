/*
 * Exports two levels as CSV, one with two runs and one with none, and checks the row count, the
 * header and the averages.
 */
using Viruzurive.Battle.Simulation;

namespace Viruzurive.Tests.Battle.Simulation;

public sealed class SimulationSummaryTests
{
    [Fact]
    public void Lays_the_levels_side_by_side()
    {
        using SmallBattle battle = new("A.b");
        MatchSimulatorStatistic first = new(battle.match),
            second = new(battle.match);
        first.Get(battle['A']).usedSpells.AddRange(["a", "a", "b", "a"]);
        second.Get(battle['A']).damageCaused.AddRange([5, 2]);
        SimulationSummary summary = new();

        summary.Add([first, second], new() { levelName = "ford" }, TimeSpan.FromSeconds(90.5), runs: 2);
        summary.Add([], new() { levelName = "mill" }, TimeSpan.Zero, runs: 0);

        string[] lines = summary.ExportAsCsv().Split('\n');
        Assert.Equal(80, lines.Length - 1);
        Assert.Equal("level;ford;mill", lines[0]);
        // Numbers are averages per run: three casts of a and one of b over two runs give 1.50 and
        // 0.50, together 2.00. The level without runs shows 0.00.
        Assert.Contains("team1_unit1_spell;2.00/a[1.50]/b[0.50];0.00", lines);
        Assert.Contains("team1_dmg1;3.50;0.00", lines);
        Assert.Contains("time;00:01:30.5000000;00:00:00", lines);
    }
}

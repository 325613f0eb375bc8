using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The cells of living units in the order of their teams, by which the chances of random rules count them.</summary>
internal static class UnitCells
{
    public static List<GroundCell> Of(Match match, Unit? except = null)
    {
        List<GroundCell> cells = Of(match.team1, except);
        Add(cells, match.team2, except);
        return cells;
    }

    public static List<GroundCell> Of(Team team, Unit? except = null)
    {
        List<GroundCell> cells = [];
        Add(cells, team, except);
        return cells;
    }

    private static void Add(List<GroundCell> cells, Team team, Unit? except)
    {
        foreach (Unit unit in team.units)
            if (unit.alive && unit != except && unit.cell is { } cell)
                cells.Add(cell);
    }
}

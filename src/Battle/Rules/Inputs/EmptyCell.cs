/*
 * Collects the field's passable cells without unit, titan or grave, for InputRule.Get to narrow by
 * range when a unit casts.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>The caster chooses a cell on which a unit could be put.</summary>
public sealed class EmptyCell : InputRule
{
    public override bool needTargetSelection => true;
    public override bool isUnitTarget => false;

    public override List<GroundCell> GetCells(Unit caster, Spell spell) => EmptyCells(caster.team);

    public override List<GroundCell> GetCells(Team caster, Spell spell) => EmptyCells(caster);

    private static List<GroundCell> EmptyCells(Team team)
    {
        List<GroundCell> cells = [];
        // IsEmpty ignores graves, hence the second test. Unlike IsUnitPassable, this accepts a
        // cell whose token was taken.
        foreach (GroundCell cell in team.match.ground.cells)
            if (cell.IsEmpty() && !cell.graveBlocker)
                cells.Add(cell);
        return cells;
    }
}

using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>The caster chooses a cell that units can stand on, taken or not.</summary>
public sealed class Cell : InputRule
{
    public override bool needTargetSelection => true;
    public override bool isUnitTarget => false;

    public override List<GroundCell> GetCells(Unit caster, Spell spell) => PassableCells(caster.team);

    public override List<GroundCell> GetCells(Team caster, Spell spell) => PassableCells(caster);
}

/*
 * Offers the cells that UnitCells.Of finds for the caster's team; InputRule.Get then removes
 * titans if the spell excludes them and, for a unit, applies the range.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>The caster chooses a unit of its own side.</summary>
public sealed class Ally : InputRule
{
    public override bool needTargetSelection => true;

    public override List<GroundCell> GetCells(Unit caster, Spell spell) => UnitCells.Of(caster.team);

    public override List<GroundCell> GetCells(Team caster, Spell spell) => UnitCells.Of(caster);
}

/*
 * Offers the cells of both teams' living units, the caster's included; TargetRule.Get then draws
 * one of them.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>Anybody on the field.</summary>
public sealed class RandomHero : TargetRule
{
    public override bool isRandomTarget => true;

    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => UnitCells.Of(caster.team.match);
}

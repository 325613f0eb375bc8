using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches all units on the field but the caster.</summary>
public sealed class AllNoCaster : TargetRule
{
    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => UnitCells.Of(caster.team.match, except: caster);
}

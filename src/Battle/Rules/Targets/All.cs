using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches all units on the field.</summary>
public sealed class All : TargetRule
{
    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => UnitCells.Of(caster.team.match);
}

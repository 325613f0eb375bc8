using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches all units of the caster's side.</summary>
public sealed class AllAlly : TargetRule
{
    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => UnitCells.Of(caster.team);
}

using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches the chosen cell, whatever stands on it.</summary>
public sealed class TargetCell : TargetRule
{
    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => target is null ? [] : [target];
}

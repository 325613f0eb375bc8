using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches the caster's own cell.</summary>
public sealed class Caster : TargetRule
{
    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => caster.cell is { } cell ? [cell] : [];
}

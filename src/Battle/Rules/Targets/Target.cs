using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches the chosen cell while a living unit stands on it.</summary>
public sealed class Target : TargetRule
{
    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => target is { unit.alive: true } ? [target] : [];
}

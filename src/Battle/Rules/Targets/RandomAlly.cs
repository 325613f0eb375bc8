using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches a random unit of the caster's side.</summary>
public sealed class RandomAlly : TargetRule
{
    public override bool isRandomTarget => true;

    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => UnitCells.Of(caster.team);
}

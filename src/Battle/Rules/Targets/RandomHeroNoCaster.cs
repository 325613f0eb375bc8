using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Targets;

/// <summary>The operation reaches a random unit of either side, but never the caster.</summary>
public sealed class RandomHeroNoCaster : TargetRule
{
    public override bool isRandomTarget => true;

    public override List<GroundCell> GetCells(Unit caster, GroundCell? target) => UnitCells.Of(caster.team.match, except: caster);
}

using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>The caster has nothing to choose. This rule also stands in for an unknown name.</summary>
public sealed class None : InputRule
{
    public override bool isNone => true;

    public override List<GroundCell> GetCells(Unit caster, Spell spell) => [];
}

using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>Nothing to choose. It stands in for an unknown name too.</summary>
public sealed class None : InputRule
{
    public override bool isNone => true;

    public override List<GroundCell> GetCells(Unit caster, Spell spell) => [];
}

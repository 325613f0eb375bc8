using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>The worth of cells that heal.</summary>
public sealed class TokenHeal : HealthTerm
{
    protected override int GetChange(GroundCell cell, in UnitStats effect) => Math.Max((short)0, effect.hp);
}

using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>Whoever of the other side chance names.</summary>
public sealed class RandomEnemy : RandomUnit
{
    protected override Team SideOf(Team caster) => caster.opposite;
}

using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>The game draws a random unit of the other side.</summary>
public sealed class RandomEnemy : RandomUnit
{
    protected override Team SideOf(Team caster) => caster.opposite;
}

using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>Whoever of the own side chance names.</summary>
public sealed class RandomAlly : RandomUnit
{
    protected override Team SideOf(Team caster) => caster;
}

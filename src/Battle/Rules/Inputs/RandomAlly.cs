using Viruzurive.Battle.Rules.Teams;

namespace Viruzurive.Battle.Rules.Inputs;

/// <summary>The game draws a random unit of the caster's side.</summary>
public sealed class RandomAlly : RandomUnit
{
    protected override Team SideOf(Team caster) => caster;
}

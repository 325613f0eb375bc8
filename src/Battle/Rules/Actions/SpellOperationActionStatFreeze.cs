using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionStatFreeze(Unit caster, Unit? target) : SpellOperationAction(caster, target)
{
    public int stat;
}

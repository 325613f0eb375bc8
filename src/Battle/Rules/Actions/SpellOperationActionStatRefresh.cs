using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionStatRefresh(Unit caster, Unit? target) : SpellOperationAction(caster, target);

using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionTeleport(Unit caster, Unit? target) : SpellOperationAction(caster, target)
{
    public IntVector2 from;
    public IntVector2 to;
    public SpellOperationActionEffect actionEffects;
    public bool death;
    public bool collect;
    public TokenProperties? token;
}

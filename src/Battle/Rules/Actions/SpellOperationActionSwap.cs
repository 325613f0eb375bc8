using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionSwap(Unit caster, Unit? target) : SpellOperationAction(caster, target)
{
    public List<SwapAction> actions { get; } = [];

    public sealed class SwapAction(Unit unit, IntVector2 pos)
    {
        public Unit unit { get; } = unit;

        /// <summary>Where the unit came to stand.</summary>
        public IntVector2 pos { get; } = pos;
        public SpellOperationActionEffect actionEffects;
        public bool death;
    }
}

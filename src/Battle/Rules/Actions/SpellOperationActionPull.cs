using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionPull(Unit caster, Unit? target) : SpellOperationAction(caster, target)
{
    public List<Step> steps { get; } = [];

    /// <summary>Whether the target should have moved and stands where it was, since something is in its way.</summary>
    public bool isHeld;

    public sealed class Step(IntVector2 from, IntVector2 to)
    {
        public IntVector2 from { get; } = from;
        public IntVector2 to { get; } = to;
        public SpellOperationActionEffect actionEffects;
        public bool death;

        /// <summary>Whether the token was picked up, not destroyed.</summary>
        public bool collect;
        public TokenProperties? token;
    }
}

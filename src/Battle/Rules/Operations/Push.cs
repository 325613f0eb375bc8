/*
 * Reverses the direction from which the inherited walk derives its steps, so the choice of free
 * cells, the moves and the records work just as in Pull.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Drives the target away from the caster.</summary>
public sealed class Push(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Pull(src, algorithmFactory, targetRuleFactory)
{
    public override IntVector2 GetMoveVariantDirection(IntVector2 to, IntVector2 from) => from - to;
}

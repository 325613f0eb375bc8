using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Swaps a unit and its target. When cast from the spell book, the player first chooses the unit.</summary>
public sealed class SwapAny(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Swap(src, algorithmFactory, targetRuleFactory);

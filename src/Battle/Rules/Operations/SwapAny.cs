using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Cast from the spell book, it first asks who changes places.</summary>
public sealed class SwapAny(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Swap(src, algorithmFactory, targetRuleFactory);

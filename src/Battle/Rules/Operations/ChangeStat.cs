/*
 * Leaves all the work to StatOperation and only answers true for isAdjusted, where HpStat, which
 * ignores equipment, ground and armour, answers false.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Changes the stat that the data names.</summary>
public sealed class ChangeStat(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : StatOperation(src, algorithmFactory, targetRuleFactory)
{
    protected override bool isAdjusted => true;
}

using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Health as the spell says, past equipment, ground and armour.</summary>
public sealed class HpStat : StatOperation
{
    public HpStat(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
        : base(src, algorithmFactory, targetRuleFactory) => stat = Stat.Hp;

    protected override bool isAdjusted => false;
}

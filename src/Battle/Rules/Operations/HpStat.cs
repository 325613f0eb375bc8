using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Changes health by exactly the spell's value: equipment, ground and armour don't matter.</summary>
public sealed class HpStat : StatOperation
{
    public HpStat(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
        : base(src, algorithmFactory, targetRuleFactory) => stat = Stat.Hp;

    protected override bool isAdjusted => false;
}

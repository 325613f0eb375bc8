using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Cast from the spell book, it first asks which enemy goes.</summary>
public sealed class TeleportEnemy(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Teleport(src, algorithmFactory, targetRuleFactory);

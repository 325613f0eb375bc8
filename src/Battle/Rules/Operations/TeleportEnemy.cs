using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Teleports a unit. When cast from the spell book, the player first chooses an enemy.</summary>
public sealed class TeleportEnemy(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Teleport(src, algorithmFactory, targetRuleFactory);

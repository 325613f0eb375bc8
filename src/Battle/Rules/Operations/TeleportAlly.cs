using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Operations.Algorithms;
using Viruzurive.Battle.Rules.Targets;

namespace Viruzurive.Battle.Rules.Operations;

/// <summary>Teleports a unit. When cast from the spell book, the player first chooses a unit of the own side.</summary>
public sealed class TeleportAlly(SpellOperationSrc src, AlgorithmFactory algorithmFactory, TargetRuleFactory targetRuleFactory)
    : Teleport(src, algorithmFactory, targetRuleFactory);

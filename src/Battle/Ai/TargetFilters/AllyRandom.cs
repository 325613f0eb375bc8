namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers any friend.</summary>
public sealed class AllyRandom() : RandomUnitFilter(isForAllies: true);

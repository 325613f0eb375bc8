namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the enemy of the highest level.</summary>
public sealed class TargetMaxLevel() : ValueFilter(isForAllies: false, prefersLowest: false, static unit => unit.level);

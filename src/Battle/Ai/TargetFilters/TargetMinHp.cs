namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the enemy with the least health.</summary>
public sealed class TargetMinHp() : ValueFilter(isForAllies: false, prefersLowest: true, static unit => unit.hp);

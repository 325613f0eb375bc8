namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend with the least health.</summary>
public sealed class AllyMinHp() : ValueFilter(isForAllies: true, prefersLowest: true, static unit => unit.hp);

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The friend with the least health.</summary>
public sealed class AllyMinHp() : ValueFilter(isForAllies: true, prefersLowest: true, static unit => unit.hp);

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend with the most health.</summary>
public sealed class AllyMaxHp() : ValueFilter(isForAllies: true, prefersLowest: false, static unit => unit.hp);

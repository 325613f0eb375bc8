namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The friend with the most health.</summary>
public sealed class AllyMaxHp() : ValueFilter(isForAllies: true, prefersLowest: false, static unit => unit.hp);

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend who can have the least health.</summary>
public sealed class AllyMinMaxHp() : ValueFilter(isForAllies: true, prefersLowest: true, static unit => unit.maxhp);

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The friend who can have the least health.</summary>
public sealed class AllyMinMaxHp() : ValueFilter(isForAllies: true, prefersLowest: true, static unit => unit.maxhp);

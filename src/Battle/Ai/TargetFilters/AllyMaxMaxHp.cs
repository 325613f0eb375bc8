namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend who can have the most health.</summary>
public sealed class AllyMaxMaxHp() : ValueFilter(isForAllies: true, prefersLowest: false, static unit => unit.maxhp);

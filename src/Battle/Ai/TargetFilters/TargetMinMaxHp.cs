namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the enemy who can have the least health.</summary>
public sealed class TargetMinMaxHp() : ValueFilter(isForAllies: false, prefersLowest: true, static unit => unit.maxhp);

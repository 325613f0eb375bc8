namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The enemy with the least health.</summary>
public sealed class TargetMinHp() : ValueFilter(isForAllies: false, prefersLowest: true, static unit => unit.hp);

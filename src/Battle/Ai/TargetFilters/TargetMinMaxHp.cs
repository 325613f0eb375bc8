namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>The enemy who can have the least health.</summary>
public sealed class TargetMinMaxHp() : ValueFilter(isForAllies: false, prefersLowest: true, static unit => unit.maxhp);

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Any friend.</summary>
public sealed class AllyRandom() : RandomUnitFilter(isForAllies: true);

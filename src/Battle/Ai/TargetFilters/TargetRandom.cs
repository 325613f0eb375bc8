namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers any enemy.</summary>
public sealed class TargetRandom() : RandomUnitFilter(isForAllies: false);

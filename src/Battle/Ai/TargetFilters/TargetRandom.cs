namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Any enemy.</summary>
public sealed class TargetRandom() : RandomUnitFilter(isForAllies: false);

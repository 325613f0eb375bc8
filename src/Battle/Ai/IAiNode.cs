namespace Viruzurive.Battle.Ai;

/// <summary>The root of a unit's behaviour.</summary>
public interface IAiNode;

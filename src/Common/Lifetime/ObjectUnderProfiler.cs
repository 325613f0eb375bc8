namespace Viruzurive.Common.Lifetime;

/// <summary>The base of the game's plain objects: the one place to hang instance accounting on when a leak is hunted.</summary>
public abstract class ObjectUnderProfiler;

namespace Viruzurive.Core.Lifetime;

/// <summary>The base of the game's scene components: the one place to hang instance accounting on when a leak is hunted.</summary>
public abstract class ComponentUnderProfiler : Component;

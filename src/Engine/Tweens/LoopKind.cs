namespace Viruzurive.Engine.Tweens;

public enum LoopKind
{
    /// <summary>Each round begins where the first one began.</summary>
    Restart,

    /// <summary>Each round goes back the way that the one before came.</summary>
    BackAndForth,

    /// <summary>Each round begins where the one before ended.</summary>
    Incremental,
}

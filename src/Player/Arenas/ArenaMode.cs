namespace Viruzurive.Player.Arenas;

/// <summary>
/// A way to fight in the arena. The name of a value is the name under which the mode's configuration, storage and starter are registered.
/// </summary>
public enum ArenaMode
{
    /// <summary>The player fights with strangers, whom he drafts.</summary>
    Colliseum = 0,

    /// <summary>The player fights with three heroes of his own.</summary>
    Survival = 1,
    OneVsOne = 2,
}

public enum ArenaEventStatus
{
    Opened = 0,

    /// <summary>The event isn't open yet, or no more.</summary>
    Closed = 1,

    /// <summary>The event is open, and the player has a run under way.</summary>
    Started = 2,

    /// <summary>The player's town is too small for the event.</summary>
    Locked = 3,
}

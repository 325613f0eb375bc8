namespace Viruzurive.Player.Storage;

public interface ISystemInfoStorage
{
    bool firstLaunch { get; set; }

    /// <summary>
    /// Seconds that led from UTC to the player's time where he began. It is measured once and then stays; the largest number until then.
    /// </summary>
    int timezoneOffset { get; set; }

    /// <summary>The game's time when it was last confirmed, in seconds since 1970 UTC.</summary>
    long lastTimeValidationUtc { get; set; }

    /// <summary>
    /// What the clock of the device or of a server showed when the game's time was last confirmed. It may have been wrong.
    /// </summary>
    long lastShownUtc { get; set; }
}

namespace Viruzurive.Player.Storage;

public interface ISystemInfoStorage
{
    bool firstLaunch { get; set; }

    /// <summary>Seconds that lead from UTC to the player's time; the largest number until it has been measured.</summary>
    int timezoneOffset { get; set; }

    /// <summary>The game's time when it was last confirmed, in seconds since 1970 UTC.</summary>
    long lastTimeValidationUtc { get; set; }

    /// <summary>
    /// What the clock of the device or of a server showed when the game's time was last confirmed. It may have been wrong.
    /// </summary>
    long lastShownUtc { get; set; }
}

/// <summary>
/// The rule by which the game's time follows a clock that may once be wrong: it never goes back. While the clock is behind, the time goes
/// on from where it was, at the clock's pace, until the clock has passed it. So whatever has been written down lies in the past, and no
/// feature has to ask whether it does.
/// </summary>
public static class SteadyTime
{
    private const long Day = 24 * 60 * 60;

    /// <summary>
    /// The most that a clock may be ahead. A larger step means a wrong clock or a very long absence, and the game's time doesn't follow it.
    /// </summary>
    private const long MostAhead = 366 * Day;

    /// <summary>
    /// The longest absence that counts when the clock can't be trusted. After that time everything that grows is full anyway.
    /// </summary>
    private const long LongestAbsence = 31 * Day;

    /// <summary>The latest valid time, since seconds are stored in 32 bits. A saved time beyond it is replaced by the clock's.</summary>
    private const long Latest = int.MaxValue - 366 * Day;

    /// <param name="shown">What the clock shows now, in seconds since 1970 UTC.</param>
    /// <returns>The game's time. It is saved in the profile together with what the clock shows.</returns>
    public static long Follow(this ISystemInfoStorage profile, long shown)
    {
        long time = profile.lastTimeValidationUtc;
        bool isUsable = time is > 0 and < Latest;
        if (!isUsable || shown >= time && shown - time <= MostAhead)
            time = shown;
        else
            time += Math.Clamp(shown - profile.lastShownUtc, 0, LongestAbsence);
        (profile.lastTimeValidationUtc, profile.lastShownUtc) = (time, shown);
        return time;
    }
}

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

    /// <summary>
    /// 1 January 2026. The game is younger, so an earlier time comes from a clock that was wrong at the first start. The time leaves it as
    /// soon as the clock is right, however far the step is: events that have a first day would stay closed for years.
    /// </summary>
    private const long Released = 1_767_225_600;

    /// <summary>Where the time of a new player begins whose clock shows none that can be stored. All events have begun by then.</summary>
    private const long Unknown = Released - 330 * Day;

    /// <summary>The latest valid time, since seconds are stored in 32 bits. A saved time beyond it is replaced by the clock's.</summary>
    private const long Latest = int.MaxValue - 366 * Day;

    /// <returns>The game's time when a player begins, by what the clock shows then. Both are in seconds since 1970 UTC.</returns>
    public static long GetFirst(long shown) => shown < Latest ? shown : Unknown;

    /// <param name="shown">What the clock shows now, in seconds since 1970 UTC.</param>
    /// <returns>The game's time. It is saved in the profile together with what the clock shows.</returns>
    public static long Follow(this ISystemInfoStorage profile, long shown)
    {
        long time = profile.lastTimeValidationUtc;
        bool isUsable = time is > 0 and < Latest;
        if (!isUsable)
            time = GetFirst(shown);
        else if (shown < Latest && shown >= time && (shown - time <= MostAhead || time < Released))
            time = shown;
        else
            time += Math.Clamp(shown - profile.lastShownUtc, 0, LongestAbsence);
        (profile.lastTimeValidationUtc, profile.lastShownUtc) = (time, shown);
        return time;
    }
}

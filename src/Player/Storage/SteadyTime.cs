using System.Globalization;
using System.Text.RegularExpressions;

namespace Viruzurive.Player.Storage;

/// <summary>
/// The rule by which the game's time follows a clock that may once be wrong: it never goes back. While the clock is behind, the time goes
/// on from where it was, at the clock's pace, until the clock has passed it. So whatever has been written down lies in the past, and no
/// feature has to ask whether it does.
/// </summary>
public static class SteadyTime
{
    private const long Day = 24 * 60 * 60,
        Week = 7 * Day;

    /// <summary>
    /// The most that a clock may be ahead. A larger step means a wrong clock or a very long absence, and the game's time doesn't follow it.
    /// </summary>
    private const long MostAhead = 366 * Day;

    /// <summary>
    /// The longest absence that counts when the clock can't be trusted. After that time everything that grows is full anyway.
    /// </summary>
    private const long LongestAbsence = 31 * Day;

    /// <summary>1 January 2026. The game is younger, so an earlier time comes from a clock that was wrong when the player began.</summary>
    private const long Released = 1_767_225_600;

    /// <summary>1 October 2018, where the months of the duels begin. A clock that shows less has lost its date.</summary>
    private const long Earliest = 1_538_352_000;

    /// <summary>
    /// Where the time of a player begins whose clock has lost its date. All events have begun by then, and he can play for most of a
    /// year before the time looks like a right one.
    /// </summary>
    private const long Unknown = Released - 47 * Week;

    /// <summary>The latest valid time, since seconds are stored in 32 bits.</summary>
    private const long Latest = int.MaxValue - 366 * Day;

    /// <returns>
    /// The game's time when a player begins, by what the clock shows then. Both are in seconds since 1970 UTC. A date that can't be right
    /// is replaced, weekday and hour stay.
    /// </returns>
    public static long GetFirst(long shown) =>
        shown is >= Earliest and < Latest ? shown : Unknown + ((shown - Unknown) % Week + Week) % Week;

    /// <summary>
    /// Leaves an impossible date as soon as the clock shows a possible one. All that the profile has written down moves along, by whole
    /// days, as if the date had been right from the start: what was due in an hour still is. To be called before anybody reads a moment.
    /// </summary>
    /// <param name="shown">What the clock shows now, in seconds since 1970 UTC.</param>
    public static void Mend(this ISystemInfoStorage profile, IEnumerable<UserDataStorage> sections, long shown)
    {
        long time = profile.lastTimeValidationUtc,
            better = GetFirst(shown);
        if (time <= 0)
            return;
        bool isMoved = time is < Earliest or >= Latest || time < Released && better >= Released;
        time = Math.Min(time, int.MaxValue);
        long days = isMoved ? (long)Math.Floor((better - time) / (double)Day) : 0;
        long now = time + days * Day;
        // In an old profile the calendar may have been mended long ago.
        bool wasCalendarWrong = isMoved && (time is >= Earliest and < Released || GetFirst(profile.lastShownUtc) != profile.lastShownUtc);
        DateMove move = new(days, now, wasCalendarWrong ? MonthOf(now) - MonthOf(time) : 0);
        foreach (UserDataStorage section in sections)
            section.Move(move);
        profile.lastTimeValidationUtc = move.now;
    }

    /// <param name="shown">What the clock shows now, in seconds since 1970 UTC.</param>
    /// <returns>The game's time. It is saved in the profile together with what the clock shows.</returns>
    public static long Follow(this ISystemInfoStorage profile, long shown)
    {
        long time = profile.lastTimeValidationUtc,
            passed = shown - profile.lastShownUtc;
        if (time <= 0)
            time = GetFirst(shown);
        else if (time < Released && shown >= Released) // the date is right now, and counts from the next start on: all have read their moments
            time += passed is > 0 and <= LongestAbsence ? passed : 0;
        else if (shown < Latest && shown >= time && shown - time <= MostAhead)
            time = shown;
        else
            time += Math.Clamp(passed, 0, LongestAbsence);
        (profile.lastTimeValidationUtc, profile.lastShownUtc) = (time, shown);
        return time;
    }

    /// <returns>
    /// By how many seconds the game's time is ahead of the calendar. Until a date that was lost is mended, the calendar goes with the game's
    /// time.
    /// </returns>
    public static long GetAheadOfCalendar(this ISystemInfoStorage profile) =>
        profile.lastTimeValidationUtc < Released && profile.lastShownUtc is < Earliest or >= Released
            ? 0
            : profile.lastTimeValidationUtc - profile.lastShownUtc;

    private static int MonthOf(long time)
    {
        DateTimeOffset date = DateTimeOffset.FromUnixTimeSeconds(time);
        return date.Year * 12 + date.Month;
    }
}

/// <summary>How all that a profile has written down moves when the date at which the player began turns out to have been impossible.</summary>
/// <param name="now">The game's time after it, in seconds since 1970 UTC.</param>
/// <param name="months">By how many months the calendar moves.</param>
public sealed partial record DateMove(long days, long now, int months)
{
    private const long Day = 24 * 60 * 60,
        FarAhead = 366 * Day;

    /// <returns>The new place of a moment; both are in seconds since 1970 UTC.</returns>
    public long Of(long moment)
    {
        if (moment < 0)
            moment += 1L << 32; // a sum that went beyond 2038
        moment += days * Day;
        // What is still far ahead was written down by a clock whose date has been mended since.
        return moment - now > FarAhead ? now : moment;
    }

    /// <param name="pages">What a section has written down about each month: a list of records, whose "no" counts months.</param>
    public string OfPages(string pages) =>
        Numbers.Replace(pages, found =>
            (int.Parse(found.Value, CultureInfo.InvariantCulture) + months).ToString(CultureInfo.InvariantCulture)
        );

    [GeneratedRegex("""(?<="no":)-?\d+""")]
    private static partial Regex Numbers { get; }
}

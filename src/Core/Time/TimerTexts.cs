/*
 * Turns seconds into localized text. Write splits them into days, hours, minutes and seconds and
 * picks a text by format, while WriteShort keeps the largest unit only; both fetch the wording
 * through Text.
 */
using System.Globalization;
using Viruzurive.Common.Texts;

namespace Viruzurive.Core.Time;

/// <summary>Writes how long something takes.</summary>
public static class TimerTexts
{
    private const int Day = 86400;
    private const int Hour = 3600;
    private const int Minute = 60;

    public static string Write(int seconds, TextTimerView.Format format)
    {
        int days = seconds / Day,
            hours = seconds % Day / Hour,
            minutes = seconds % Hour / Minute,
            rest = seconds % Minute;
        // The order of the arms matters: days are handled first, so the colon formats below see
        // less than 24 hours. For example, 90000 seconds give "1 day, 1 hour" in Chars but only
        // the day in the others. Colon2 uses one text for two meanings: 3700 becomes 1 and 1
        // (hours, minutes), 59 becomes 0 and 59 (minutes, seconds). Zero is empty in Chars only.
        return format switch
        {
            TextTimerView.Format.Chars when seconds >= Day => hours >= 1
                ? Text("DAY_AND_HOURS", days, hours)
                : Text("DAY_ONLY", days, hours),
            _ when seconds >= Day => Text("DAY_ONLY", days),
            TextTimerView.Format.Colon3 => Text("HOURS_AND_MINUTES_AND_SECONDS_COLON", hours, minutes, rest),
            TextTimerView.Format.Colon2 => hours >= 1
                ? Text("HOURS_AND_MINUTES_COLON", hours, minutes)
                : Text("HOURS_AND_MINUTES_COLON", minutes, rest),
            _ when hours >= 1 => minutes >= 1 ? Text("HOURS_AND_MINUTES", hours, minutes) : Text("HOURS_ONLY", hours, minutes),
            _ when minutes != 0 => rest > 0 ? Text("MINUTES_AND_SECONDS", minutes, rest) : Text("MINUTES_ONLY", minutes, rest),
            _ => rest < 1 ? "" : Text("SECONDS_ONLY", rest),
        };
    }

    /// <summary>Writes a duration in its largest unit alone.</summary>
    public static string WriteShort(int seconds) =>
        seconds switch
        {
            >= Day => Text("DAY_ONLY", seconds / Day),
            >= Hour => Text("HOURS_ONLY", seconds / Hour),
            >= Minute => Text("MINUTES_ONLY", seconds / Minute),
            >= 1 => Text("SECONDS_ONLY", seconds),
            _ => "",
        };

    /// <summary>
    /// Numbers beyond the placeholders of a text are ignored, so callers may pass more than it
    /// shows.
    /// </summary>
    private static string Text(string id, params ReadOnlySpan<object?> numbers) =>
        string.Format(CultureInfo.InvariantCulture, Localization.Loc("time/" + id), numbers);
}

using System.Globalization;
using Viruzurive.Common.Texts;

namespace Viruzurive.Core.Time;

/// <summary>Tells when something comes or ends in the words of everyday, so that no clock ticks beside what the player has time for.</summary>
public static class WaitTexts
{
    private const int Day = 86400;
    private const int Hour = 3600;
    private const int Minute = 60;

    /// <summary>Says when something comes by itself: "in 20 min", "later today", "tomorrow", "in 3 days".</summary>
    /// <param name="localTime">The time where the player lives, by which he counts his days.</param>
    public static string Comes(int seconds, int localTime) =>
        seconds < 1 ? ""
        : TimerTexts.IsSoon(seconds) ? Text("COMES_SOON", Math.Max(1, seconds / Minute))
        : Tell("COMES", DaysUntil(seconds, localTime));

    /// <summary>Says the same where it stands alone, as on a button: "Tomorrow".</summary>
    public static string ComesAlone(int seconds, int localTime) =>
        Comes(seconds, localTime) is { Length: > 0 } text ? char.ToUpperInvariant(text[0]) + text[1..] : "";

    /// <summary>
    /// Says how long something stays: "for today", "until tomorrow", "for 3 more days". Only its last hour is counted down.
    /// </summary>
    /// <param name="localTime">The time where the player lives, by which he counts his days.</param>
    public static string Stays(int seconds, int localTime) =>
        seconds < 1 ? ""
        : TimerTexts.IsSoon(seconds) ? Text("STAYS_SOON", TimerTexts.Write(seconds, TextTimerView.Format.Colon2))
        : Tell("STAYS", DaysUntil(seconds - 1, localTime)); // what ends at midnight ends today

    /// <summary>Says how long something takes with which the player plans: in whole hours, and never too short.</summary>
    public static string Takes(int seconds) =>
        seconds < Hour
            ? TimerTexts.WriteShort(seconds)
            : string.Format(CultureInfo.InvariantCulture, Localization.Loc("time/HOURS_ONLY"), (seconds + Hour - 1) / Hour);

    private static long DaysUntil(int seconds, int localTime) => ((long)localTime + seconds) / Day - localTime / Day;

    private static string Tell(string id, long days) =>
        days switch
        {
            0 => Text(id + "_TODAY"),
            1 => Text(id + "_TOMORROW"),
            _ => Text(id + "_LATER", days),
        };

    private static string Text(string id, object? value = null) =>
        TextValues.Fill(Localization.Loc("time/" + id), "{VALUE}", Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
}

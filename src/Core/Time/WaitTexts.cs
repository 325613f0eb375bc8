using System.Globalization;
using Viruzurive.Common.Texts;

namespace Viruzurive.Core.Time;

/// <summary>Tells when something comes or ends in the words of everyday, so that no clock ticks beside what the player has time for.</summary>
public static class WaitTexts
{
    private const int Day = 86400;
    private const int Minute = 60;

    /// <summary>Says when something comes by itself: "in 20 min", "later today", "tomorrow", "in 3 days".</summary>
    /// <param name="localTime">The time where the player lives, by which he counts his days.</param>
    public static string Comes(int seconds, int localTime) =>
        seconds < 1 ? ""
        : TimerTexts.IsSoon(seconds) ? Text("COMES_SOON", Math.Max(1, seconds / Minute))
        : Tell("COMES", DaysUntil(seconds, localTime));

    /// <summary>
    /// Says how long something stays: "for today", "until tomorrow", "for 3 more days". Only its last hour is counted down.
    /// </summary>
    /// <param name="localTime">The time where the player lives, by which he counts his days.</param>
    public static string Stays(int seconds, int localTime) =>
        seconds < 1 ? ""
        : TimerTexts.IsSoon(seconds) ? Text("STAYS_SOON", TimerTexts.Write(seconds, TextTimerView.Format.Colon2))
        : Tell("STAYS", DaysUntil(seconds - 1, localTime)); // what ends at midnight ends today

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

/*
 * Adds up seconds from AddSeconds, shows the sum in words, and hands it to OnApplyTimeCheat on
 * Apply. The sum starts at nothing when the view is created and returns there after applying or
 * closing.
 */
using System.Globalization;

namespace Viruzurive.Game.Tools.Cheats.Views;

/// <summary>Collects how far the game's clock shall jump, and lets it jump once.</summary>
public sealed class TimeCheatsView : CheatPanel
{
    private const int Minute = 60,
        Hour = 60 * Minute,
        Day = 24 * Hour;

    private int secondsTotal;

    public event Action<int>? OnApplyTimeCheat;

    public required Label timeLabel { get; init; }

    public void AddSeconds(int amount)
    {
        secondsTotal += amount;
        timeLabel.text = Describe(secondsTotal);
    }

    public void Apply()
    {
        // The event goes out before the reset, which would otherwise leave 0 to send.
        OnApplyTimeCheat?.Invoke(secondsTotal);
        ResetTime();
    }

    public override void Close()
    {
        // An amount that was collected but not applied is dropped, so it is not waiting at the
        // next opening.
        ResetTime();
        base.Close();
    }

    public static string Describe(int seconds)
    {
        // Each remainder feeds the next smaller unit, and zero parts are left out: 93784 gives "1
        // days 2 hours 3 minutes 4 seconds", and 3600 just "1 hours".
        string parts =
            Part(seconds / Day, "days")
            + Part(seconds % Day / Hour, "hours")
            + Part(seconds % Hour / Minute, "minutes")
            + Part(seconds % Minute, "seconds");
        return string.Create(CultureInfo.InvariantCulture, $"Total add {parts}or {seconds} seconds");
    }

    protected override void Created()
    {
        base.Created();
        ResetTime();
    }

    private static string Part(int amount, string unit) =>
        amount > 0 ? string.Create(CultureInfo.InvariantCulture, $"{amount} {unit} ") : "";

    private void ResetTime() => (secondsTotal, timeLabel.text) = (0, "Nothing to add.");
}

using System.Globalization;
using Viruzurive.Core.Windows.Texts;

namespace Viruzurive.PlayerView.Money;

/// <summary>Tells how fast an income comes in: by the day, since nobody waits for single coins.</summary>
public static class IncomeSpeed
{
    private const int Minute = 60,
        Hour = 3600,
        Day = 86400,
        Exact = 100;

    /// <param name="term">The text's key, which names the unit in which the time is counted.</param>
    /// <param name="timePerUnit">After so long there is one more.</param>
    public static void ShowIncome(this LocalizedText label, string term, int timePerUnit)
    {
        label.key = term;
        label.SetParameter("DURATION", timePerUnit.ToString(CultureInfo.InvariantCulture));
        label.SetParameter("DAILY", PerDay(term, timePerUnit).ToString(CultureInfo.InvariantCulture));
    }

    /// <returns>About how many come in a day.</returns>
    public static int PerDay(string term, int timePerUnit)
    {
        int unit =
            term.Contains("_HOURS", StringComparison.Ordinal) ? Hour
            : term.Contains("_MINUTES", StringComparison.Ordinal) ? Minute
            : 1;
        double daily = Day / (double)Math.Max(1, timePerUnit * unit);
        return (int)(daily < Exact ? Math.Round(daily) : Math.Round(daily / 10) * 10);
    }
}

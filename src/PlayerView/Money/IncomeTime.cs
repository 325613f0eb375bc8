using System.Globalization;
using Viruzurive.Core.Windows.Texts;

namespace Viruzurive.PlayerView.Money;

/// <summary>
/// Tells how fast an income comes in. Its text's key names the unit in which the time from one coin to the next is counted; players read what
/// comes in a day, since nobody waits for single coins.
/// </summary>
public static class IncomeTime
{
    private const int Exact = 100;

    private static readonly (int Seconds, string Name)[] Units = [(86400, "_DAYS"), (3600, "_HOURS"), (60, "_MINUTES"), (1, "_SECONDS")];

    public static string TermOf(int seconds) => $"default/ID_INCOME_AT{UnitOf(seconds).Name}_SHORT";

    public static int NumberOf(int seconds) => seconds / UnitOf(seconds).Seconds;

    /// <param name="term">The text's key.</param>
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
        int unit = Array.Find(Units, unit => term.Contains(unit.Name, StringComparison.Ordinal)).Seconds;
        double daily = Units[0].Seconds / (double)Math.Max(1, timePerUnit * unit);
        return (int)(daily < Exact ? Math.Round(daily) : Math.Round(daily / 10) * 10);
    }

    private static (int Seconds, string Name) UnitOf(int seconds) => Array.Find(Units, unit => Math.Max(1, seconds) >= unit.Seconds);
}

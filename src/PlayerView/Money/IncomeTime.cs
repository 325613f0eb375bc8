using System.Globalization;

namespace Viruzurive.PlayerView.Money;

/// <summary>
/// Tells how fast an income comes in: by the time from one coin to the next. The text's key names the unit in which it is counted.
/// </summary>
public static class IncomeTime
{
    private static readonly (int Seconds, string Name)[] Units = [(86400, "_DAYS"), (3600, "_HOURS"), (60, "_MINUTES"), (1, "_SECONDS")];

    public static string TermOf(int seconds) => $"default/ID_INCOME_AT{UnitOf(seconds).Name}_SHORT";

    public static int NumberOf(int seconds) => seconds / UnitOf(seconds).Seconds;

    /// <param name="term">The text's key.</param>
    /// <param name="timePerUnit">After so long there is one more.</param>
    public static void ShowIncome(this LocalizedText label, string term, int timePerUnit)
    {
        label.key = term;
        label.SetParameter("DURATION", timePerUnit.ToString(CultureInfo.InvariantCulture));
    }

    private static (int Seconds, string Name) UnitOf(int seconds) => Array.Find(Units, unit => Math.Max(1, seconds) >= unit.Seconds);
}

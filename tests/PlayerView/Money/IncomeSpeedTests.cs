/*
 * Checks how IncomeSpeed.PerDay turns the time for one unit into a daily amount.
 */
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Tests.PlayerView.Money;

public sealed class IncomeSpeedTests
{
    /// <summary>
    /// 1440 / 7 = 205.7 is told as 210, 24 / 5 = 4.8 as 5, and zero seconds count as one.
    /// </summary>
    [Theory]
    [InlineData("default/ID_INCOME_AT_MINUTES", 7, 210)]
    [InlineData("default/ID_INCOME_AT_HOURS_SHORT", 5, 5)]
    [InlineData("default/ID_INCOME_AT_SECONDS", 0, 86400)]
    public void An_income_is_told_by_the_day(string term, int timePerUnit, int daily) =>
        Assert.Equal(daily, IncomeSpeed.PerDay(term, timePerUnit));
}

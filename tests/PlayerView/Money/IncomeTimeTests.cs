/*
 * Checks that IncomeTime picks number and term to match, on both sides of each change of unit.
 */
using Viruzurive.PlayerView.Money;

namespace Viruzurive.Tests.PlayerView.Money;

public sealed class IncomeTimeTests
{
    /// <summary>
    /// The rest is cut off, not rounded: 3599 seconds are 59 minutes, 86399 are 23 hours.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "SECONDS")]
    [InlineData(59, 59, "SECONDS")]
    [InlineData(60, 1, "MINUTES")]
    [InlineData(3599, 59, "MINUTES")]
    [InlineData(3600, 1, "HOURS")]
    [InlineData(86399, 23, "HOURS")]
    [InlineData(86400, 1, "DAYS")]
    public void Income_is_told_in_the_unit_that_one_would_use(int seconds, int number, string unit) =>
        Assert.Equal((number, $"default/ID_INCOME_AT_{unit}_SHORT"), (IncomeTime.NumberOf(seconds), IncomeTime.TermOf(seconds)));
}

/*
 * Checks how the difference between two places scales the glory an attacker wins.
 */
using Viruzurive.Server.Towns;

namespace Viruzurive.Tests.Server.Towns;

public sealed class GloryOfPlacesTests
{
    /// <summary>The factors are those of the game's own configuration.</summary>
    [Theory]
    [InlineData(30, 3, 12)]
    [InlineData(3, 30, 8)]
    [InlineData(7, 7, 10)]
    public void The_factor_goes_by_the_attackers_place_less_the_defenders(int attacker, int defender, int expected)
    {
        // 30 - 3 = 27 lies within 4 to 40, so 10 * 1.2 = 12; -27 gives 10 * .8 = 8; 0 lies in
        // neither range and leaves 10.
        Glory glory = new(10, -10, 10, -10, [new(-40, -4, .8, 1, 1, 1), new(4, 40, 1.2, 1, 1, 1)]);
        Assert.Equal(expected, glory.For(attacker, defender, attackerWon: true).attacker);
    }
}

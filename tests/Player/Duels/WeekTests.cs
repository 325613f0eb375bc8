/*
 * Checks that the duel rule changes on Monday at midnight UTC and that a list of four weeks starts
 * again at its end. Each case sets the game's clock to a date, reads the rule and then lets five
 * weeks pass to see when the change is noticed.
 */
using Viruzurive.Core.Device;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels.Rules;

namespace Viruzurive.Tests.Player.Duels;

public sealed class WeekTests
{
    [Theory]
    [InlineData("2019-12-02T00:00:00Z", "HEALTH")]
    [InlineData("2019-12-08T23:59:59Z", "HEALTH")]
    [InlineData("2019-12-09T00:00:00Z", "Rounds Limit")]
    [InlineData("2019-12-29T23:59:59Z", "")]
    [InlineData("2019-12-30T00:00:00Z", "HEALTH")]
    [InlineData("2020-01-20T00:00:00Z", "")]
    [InlineData("2020-01-27T00:00:00Z", "HEALTH")]
    public void Weeks_begin_on_Monday_and_their_rules_come_round(string date, string rule)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(
            folder.path,
            (int)DateTimeOffset.Parse(date, System.Globalization.CultureInfo.InvariantCulture).ToUnixTimeSeconds()
        );
        // The second list is the order of the weeks, and its last week has no rule. HEALTH of 2
        // December therefore returns on 30 December. The amount of -3 is shown without its sign,
        // as "3 more".
        WeeklyModsConfigLoader.WeeklyModifiersConfig config = new(
            new(
                [
                    new("HEALTH", "Health", "fixed", "", "", "{0} more"),
                    new("Rounds Limit", "", "", "", "", ""),
                    new("Force Kindreds", "", "", "", "", ""),
                ],
                [new("HEALTH", -3), new("Rounds Limit", 8), new("Force Kindreds", 0), new("", 0)]
            )
        );
        ModifiersRepository rules = new(config, new BattleModifierBuilder(null, game.Get<IInterpreter>()));
        WeeklyModifier week = new(game.clock, rules, new WeeklyModifierDescriptionDisplay(rules, game.Get<IInterpreter>(), game.dialogs));
        Assert.Equal(rule, week.type);
        Assert.Equal(rule.Length == 0, week.battleModifier is null);
        if (rule == "HEALTH")
            Assert.Equal("3 more", week.battleModifier!.description);

        // The rule that the player has seen stays in force until he looks at the week's rule again.
        game.clock.Pass(4 * 7 * 86400 + 7 * 86400);
        Assert.Equal(rule, week.type);
        // Reading modifierInfo is what moves the week on; reading type alone doesn't.
        _ = week.modifierInfo;
        Assert.NotEqual(rule, week.type);
    }
}

/*
 * Checks that one bad event in the settings is left out with a single logged error while a good
 * one beside it is kept. Each case spoils one place in the text of Sound and puts the result
 * before the unspoiled event, so reading has to go on after the failure.
 */
using System.Text;
using Viruzurive.Player.Events;

namespace Viruzurive.Tests.Player.Events;

public sealed class EventsContentTests
{
    private const string Sound = """
        {"id": "SOUND", "nameLocId": "", "descriptionLocId": "", "startDate": 1000, "duration": 7200, "repeatCooldown": 3600, "type": "UseSpell", "param": "Fire", "expensesType": "None", "minExpensesAmount": 0,
         "supportedRegimes": [], "progressBars": [{"progressStages": [{"progressValue": 5, "rewardType": "Coins", "rewardEntityId": "gold", "rewardAmount": 1}, {"progressValue": 9, "rewardType": "Coins", "rewardEntityId": "gold", "rewardAmount": 1}]}],
         "details1LocId": "", "details2LocId": "", "details3LocId": "", "headerColor": "Blue", "backgroundSpriteName": "", "foregroundSpriteName": "", "openNotificationId": "", "closeNotificationId": ""}
        """;

    [Theory]
    [InlineData("\"UseSpell\"", "\"UseSpoon\"")]
    [InlineData("\"UseSpell\"", "12")]
    [InlineData("\"UseSpell\"", "\"SpendObject\"")] // for nothing
    [InlineData("\"progressValue\": 9", "\"progressValue\": 5")]
    [InlineData("\"duration\": 7200", "\"duration\": 0")]
    [InlineData("\"startDate\": 1000", "\"startDate\": 2147483000")]
    [InlineData("\"startDate\": 1000", "\"startDate\": 1771675200000")]
    [InlineData("\"param\"", "\"parameter\"")]
    public void The_game_starts_without_an_event_that_makes_no_sense(string sound, string broken)
    {
        // The text to replace must match Sound to the letter, blanks included, or nothing is
        // spoiled. The start of 2147483000 fits an int by itself, but with the duration of 7200
        // its end is beyond 2147483647. Two stages at 5 fail because the second must ask for more.
        string file =
            $$"""{"gameEventsUnlockCityLevel": 45, "gameEventOpenTimeTillStart": 0, "eventsSettings": [{{Sound.Replace(sound, broken, StringComparison.Ordinal)}}, {{Sound}}]}""";
        GameEventsConfigLoader.GameEventsConfig config = new(
            StrictJson.Read<GameEventsParametersConfig>(Encoding.UTF8.GetBytes(file), "events")
        );
        Assert.Equal(1, config.gameEventsTotal);
        Assert.Single(LoggedErrors.Take());
    }
}

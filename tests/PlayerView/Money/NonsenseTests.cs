/*
 * Spoils one value of a real configuration file per case and expects ConfigurationsCheck to name
 * the fault. The changed text goes into a fresh folder through ChangedContent, the check runs over
 * the whole content, and its report is searched for the file and the words of the fault.
 */
using Viruzurive.Common.Content;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Money;

public sealed class NonsenseTests
{
    /// <summary>
    /// Each row has the file, the text to replace, its replacement and a part of the expected
    /// message. Where a configuration carries JSON inside a string, the backslashes belong to the
    /// file, and the raw literals keep them.
    /// </summary>
    [Theory]
    [InlineData("DailyBonusConfig", """\"gold\": 8}""", """\"gold\": -8}""", "days[2].reward: currency \"gold\" can't be -8.")]
    [InlineData("DailyBonusConfig", """\"gold\": 8}""", """\"gold\": 8000000}""", "days[2].reward: nobody gives 8000000 of \"gold\".")]
    [InlineData(
        "DailyBonusConfig",
        """{\"currency\": {\"gold\": 8}}""",
        """{\"money\": 8}""",
        "days[2].reward: is no reward: Invalid reward type: money."
    )]
    [InlineData("Lootboxes", "\"itemsSlotsTotal\": 4", "\"itemsSlotsTotal\": 40", "GOLD_CHEST has fewer things than places: 40.")]
    [InlineData("Lootboxes", "\"currencyMaxAmount\": 31", "\"currencyMaxAmount\": 3", "MYSTIC_CHEST can't hold 10 to 3 of res2.")]
    [InlineData("GameConfig", "\"gold:10\"", "\"gold:10,silver:5\"", "revivePrice")]
    [InlineData(
        "CityBuilder/BuildingsConfig",
        "{\"currencyName\": \"wood\", \"currencyAmount\": 10}",
        "{\"currencyName\": \"wood\", \"currencyAmount\": 10}, {\"currencyName\": \"ore\", \"currencyAmount\": 0}",
        "Heal: a price takes more than nothing"
    )]
    [InlineData(
        "TelescopeRewards",
        "\"probability\": 40",
        "\"probability\": 41",
        "rewards: the weights for the city level 0 are 101, not 100."
    )]
    [InlineData("GameConfig", "gold:200\\", "gould:200\\", "there is no currencyname 'gould'")]
    [InlineData("BattlePassConfig", "\"CANDLE_HAT\"", "\"CANDLE_CAT\"", "there is no gift 'CANDLE_CAT'")]
    [InlineData(
        "GameEventsConfig",
        "\"rewardEntityId\": \"IRON_CHEST\"",
        "\"rewardEntityId\": \"IRON_CHESS\"",
        "there is no product 'IRON_CHESS'"
    )]
    public void Prices_and_gifts_that_make_no_sense_are_named(string file, string sound, string nonsense, string fault)
    {
        using FreshFolder folder = new();
        // The report names files by this same relative path, so it serves both for reading and for
        // the comparison below.
        file = $"Metagame/{file}.json";
        // If the text to replace is no longer in the file, the content stays as it was and the
        // case fails for want of the fault.
        ContentReport report = new(
            new ChangedContent(folder.path, file, File.ReadAllText(ContentFolder.Find().PathOf(file)).Replace(sound, nonsense)).Folder
        );
        new ConfigurationsCheck().Run(report);
        // One fault has to match in both file and words; others may stand beside it, since one
        // wrong value can upset several rules.
        Assert.Contains(report.Faults, told => told.File == file && told.ToString().Contains(fault));
    }
}

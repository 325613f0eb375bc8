/*
 * Proves that UpgradesCheck names an upgrade level that gives nothing more than the level before
 * it. Each case swaps one snippet of a config for a poorer one, builds a ContentReport over the
 * changed content, runs the check on it and looks for the level's name among the report's faults.
 */
using Viruzurive.Common.Content;
using Viruzurive.Metagame.City.Houses;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.City;

public sealed class UpgradesCheckTests
{
    [Theory]
    [InlineData(
        "Configs/SpellBookConfig",
        "\"value\": 2, \"cost\": \"sulfur:350\"",
        "\"value\": 1, \"cost\": \"sulfur:350\"",
        "BOOK_HOT_BLOOD: level 3"
    )]
    [InlineData("Metagame/Heroes/Inventories", "{\"intelligenceBonus\": 2}", "{\"intelligenceBonus\": 1}", "CANDLE_HAT: level 2")]
    [InlineData("Metagame/CityBuilder/PostBuildActionsConfig", "\\\"amount\\\": 6", "\\\"amount\\\": 5", "Heal: grade 2")]
    [InlineData("Metagame/CityBuilder/PostBuildActionsConfig", "\"Mage_2\"", "\"Mage_1\"", "Mage: grade 2")]
    [InlineData("Metagame/Achievements", "\"obeliskLevel\": 2", "\"obeliskLevel\": 1", "Obelisk: grade 2")]
    [InlineData("Metagame/Heroes/HeroLevels", "[8, 12, 16, 20, 25, 30]", "[8, 12, 12, 20, 25, 30]", "StatueChampions: grade 2")]
    public void A_level_that_brings_nothing_is_named(string file, string sound, string nonsense, string fault)
    {
        using FreshFolder root = new();
        file += ".json";
        string text = File.ReadAllText(ContentFolder.Find().PathOf(file));
        // Replace changes nothing when the snippet is absent, so an edited config stops the test
        // here instead of making the check look guilty.
        Assert.Contains(sound, text);
        ContentReport report = new(new ChangedContent(root.path, file, text.Replace(sound, nonsense)).Folder);
        new UpgradesCheck().Run(report);
        Assert.Contains(report.Faults, told => told.ToString().Contains(fault + " brings nothing"));
    }
}

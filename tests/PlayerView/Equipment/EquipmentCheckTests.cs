/*
 * Spoils the content on purpose, one place at a time, and checks that EquipmentCheck names the
 * fault. A case gives a file, a piece of its text, what to put there instead and words from the
 * expected report; the changed text goes through ChangedContent with a fresh folder, and the check
 * runs over the result.
 */
using Viruzurive.Common.Content;
using Viruzurive.PlayerView.Equipment;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.PlayerView.Equipment;

public sealed class EquipmentCheckTests
{
    /// <summary>
    /// The backslashes in the first case are part of the file's text: there the list of classes is
    /// itself written inside a JSON string.
    /// </summary>
    [Theory]
    [InlineData("Inventories", "[\\\"HEALER\\\"]", "[\\\"TAILOR\\\"]", "THREE_STOREY_LUNCH: is for a class 'TAILOR'")]
    [InlineData("Inventories", "\"nest_helmet\"", "\"candle_hat\"", "NEST_HELMET: has the picture 'candle_hat' of something else.")]
    [InlineData("Inventories", "\"nest_helmet\"", "\"wasps_nest\"", "NEST_HELMET: there is no picture 'wasps_nest'.")]
    [InlineData(
        "HeroClasses",
        "\"SecondWeapon\", \"unlockLevel\": 20}], \"iconSpriteName\": \"icon/class healer\"",
        "\"Belt\", \"unlockLevel\": 20}], \"iconSpriteName\": \"icon/class healer\"",
        "THREE_STOREY_LUNCH: can be worn by nobody"
    )]
    [InlineData("HeroSkin", "Tavern_2", "Tavern_9", "ALDOUS_AT_THE_STOVE: there is no house 'Tavern_9'.")]
    [InlineData("HeroSkin", "\"Free\"", "\"Fee\"", "WREN_ON_LEAVE: there is no task 'Fee'.")]
    [InlineData("HeroSkin", "\"WREN_ON_LEAVE\"", "\"WREN\"", "WREN: is no hero's coat.")]
    public void What_nobody_can_wear_or_earn_is_named(string file, string sound, string nonsense, string fault)
    {
        using FreshFolder folder = new();
        file = $"Metagame/Heroes/{file}.json";
        string text = File.ReadAllText(ContentFolder.Find().PathOf(file));
        // Replace would change nothing if the piece were gone from the file, and the case would
        // then blame the check instead of its own outdated text.
        Assert.Contains(sound, text);
        ContentReport report = new(new ChangedContent(folder.path, file, text.Replace(sound, nonsense)).Folder);
        new EquipmentCheck().Run(report);
        Assert.True(report.Faults.Any(told => told.ToString().Contains(fault)), string.Join('\n', report.Faults));
    }
}

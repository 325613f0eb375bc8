/*
 * Spoils one place in the content of the map at a time and expects the content checks to name the
 * fault. Each case gives a file, a piece of its text, what replaces it and a part of the expected
 * message. The real content isn't touched: the changed text goes into a ChangedContent made with a
 * temporary folder, and the report reads from there.
 */
using Viruzurive.Common.Content;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Metagame.Warmode.Map;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Warmode.Map;

public sealed class ChaptersCheckTests
{
    /// <summary>
    /// The pieces are matched as plain text, so spaces and quotes must be just as in the file. In
    /// EnemyArmiesConfig the quotes are escaped because the armies lie there as JSON within a
    /// string. A quote at the end, as in map_1/provinces", keeps longer paths that begin alike from
    /// matching.
    /// </summary>
    [Theory]
    [InlineData(
        "EnemyArmiesConfig",
        "[{\\\"id\\\": 1,",
        "[{\\\"id\\\": 0,",
        "armies[0].destinations: leads to province 0 of chapter 1, which nobody can take from the player."
    )]
    [InlineData(
        "EnemyArmiesConfig",
        "[{\\\"id\\\": 1,",
        "[{\\\"id\\\": 99,",
        "armies[0].destinations: leads to province 99 of chapter 1, which there isn't."
    )]
    [InlineData(
        "Maps/map_1/holes_config",
        "\"connectedProvincesIds\": [12]",
        "\"connectedProvincesIds\": [13]",
        "provinces[13]: stays under the fog"
    )]
    [InlineData(
        "Maps/map_1/holes_config",
        "\"unlockedProvincesIds\": [13]",
        "\"unlockedProvincesIds\": []",
        "holes[3].unlockedProvincesIds is empty"
    )]
    [InlineData("Maps/map_1/provinces_config", "\"chapterExit\": true", "\"chapterExit\": false", "provinces: has no way out")]
    [InlineData(
        "Maps/map_1/land",
        "\"landmark\": \"oak\"",
        "\"landmark\": \"oak\", \"aside\": [900, 0]",
        "aside: puts the landmark outside of its land"
    )]
    [InlineData("Maps/map_1/land", "\"aside\": [0, 34]", "\"aside\": []", "provinces[0].aside: must be two numbers")]
    [InlineData(
        "Maps/map_1/grid_config",
        "\"backPrefabLocator\": {\"bundle\": \"Resources\", \"path\": \"Metagame/Warmode/Maps/map_1/back\"}",
        "\"backPrefabLocator\": null",
        "$.backPrefabLocator: must have fields"
    )]
    [InlineData(
        "Maps/map_1/grid_config",
        "map_1/provinces\"",
        "map_1/province\"",
        "provincesData: is \"Metagame/Warmode/Maps/map_1/province\""
    )]
    [InlineData("Maps/map_1/grid_config", "map_1/views", "map_11/views", "provincesViewLayout: is")]
    [InlineData("Maps/map_1/grid_config", "map_1/fronts_core", "map_1/fronts_cor", "frontOrnaments[1].triangles: is")]
    [InlineData("Maps/map_1/grid_config", "map_1/decors", "map_9/decors", "decorsPrefabLocator: is")]
    [InlineData(
        "Maps/map_1/holes_config",
        "\"prefabPath\": \"Metagame/Warmode/Prefabs/hole\"",
        "\"prefabPath\": \"Metagame/Warmode/Prefabs/whole\"",
        "holes[0].prefabPath: is"
    )]
    [InlineData("Maps/map_1/holes_config", "\"scale\": {\"x\": 1,", "\"scale\": {\"x\": 0,", "holes[0].scale: must be more than 0")]
    [InlineData(
        "Maps/map_1/provinces_config",
        "\"map\": \"judgement_oak\"",
        "\"map\": \"old_front\"",
        "provinces[6].map: is old_front, as in province 5, which is only 1 away"
    )]
    [InlineData("Maps/map_1/provinces_config", "\"defenders\": [", "\"defenders\": [\"WREN\", ", "names WREN, who fights for the player")]
    public void A_chapter_that_cant_be_played_to_its_end_is_named(string file, string sound, string nonsense, string fault)
    {
        using FreshFolder folder = new();
        // "Maps/map_1/land" becomes "Metagame/Warmode/Maps/map_1/land.json".
        file = $"Metagame/Warmode/{file}.json";
        string text = File.ReadAllText(ContentFolder.Find().PathOf(file));
        // If the content has changed and the piece is gone, Replace would do nothing. This line
        // then says so, instead of a puzzling failure further down.
        Assert.Contains(sound, text);
        // Replace changes every occurrence, so a piece found several times is spoiled in all those
        // places.
        ContentReport report = new(new ChangedContent(folder.path, file, text.Replace(sound, nonsense)).Folder);
        // Both checks write into the same report, so a case needn't say which of them finds its
        // fault.
        new ChaptersCheck().Run(report);
        new ConfigurationsCheck().Run(report);
        // Part of one message is enough and further faults are allowed, since one wrong value may
        // upset several rules. On failure all the faults are listed.
        Assert.True(report.Faults.Any(told => told.ToString().Contains(fault)), string.Join('\n', report.Faults));
    }
}

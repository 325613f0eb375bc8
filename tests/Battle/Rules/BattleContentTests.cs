/*
 * Checks that the content check accepts the game's data and reports damaged data with file, place
 * and reason. Copy makes a temporary copy of the JSON files, the tests damage that copy, and
 * BattleContentCheck.Run collects its findings in a ContentReport. One test spoils references and
 * values in readable files, another makes files unreadable. The last calls CheckNumbers directly
 * and needs no folder.
 */
using Viruzurive.Battle.Rules.Checks;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Battle.Rules;

public sealed class BattleContentTests
{
    [Fact]
    public void Nothing_in_the_games_data_spoils_a_battle()
    {
        ContentReport report = new(ContentFolder.Find());
        new BattleContentCheck().Run(report);
        Assert.Empty(report.Faults);
    }

    /// <summary>
    /// All the damage is done before a single run, so this also shows that one fault doesn't hide
    /// the others. Some changes cause more than one fault, so the asserts look for each in the list
    /// and don't count them.
    /// </summary>
    [Fact]
    public void Each_fault_is_found_and_named()
    {
        using FreshFolder folder = Copy();
        // The map isn't touched here: its objectsNames still say BOULDER, which no object is
        // called any more.
        Spoil("Configs/Objects.json", "\"BOULDER\"", "\"BOLDER\"");
        Spoil("Configs/Maps/meadow_ford.json", "SPAWN_ENEMY3_1", "SPAWN_ENEMY9_1");
        Spoil("Configs/Maps/meadow_ford.json", "\"POACHER\"", "\"POCHER\"");
        Spoil("Configs/Maps/last_oasis.json", "\"startTeam\"", "\"startTeem\"");
        // One replacement makes two faults: step 4 leaves a gap in the order, and the target rule
        // is unknown. The second is still reported as operation 2, by its place in the list and
        // not by its order.
        Spoil(
            "Configs/SpellsConfig.json",
            "{\"order\": 2, \"target\": \"all_enemy\", \"operation\": \"hp\"",
            "{\"order\": 4, \"target\": \"all_enemies\", \"operation\": \"hp\""
        );
        // The wrong name breaks the scheme twice: second leads nowhere, and third is no longer
        // reached by anything.
        Spoil("Configs/AiSchemes.json", "\"no\": \"third\"", "\"no\": \"thirt\"");
        // A heal would have to change 800 to pass this filter, so the check finds IRIAM_TEA beyond
        // the reach of any bot.
        Spoil("Configs/AiNodes.json", "\"AllyHpPlus\", \"values\": [8]", "\"AllyHpPlus\", \"values\": [800]");
        Spoil("texts/ru/skill.json", "{value.2}", "{value.5}");

        ContentReport report = new(new(folder.path));
        new BattleContentCheck().Run(report);

        Assert.Contains(
            "Configs/SpellsConfig.json, ORLEN_STARFALL: its steps must count up from 1 without a gap.",
            report.Faults.Select(fault => fault.ToString())
        );
        Assert.Contains(report.Faults, fault =>
            fault.Path == "ORLEN_STARFALL, operation 2" && fault.Reason.StartsWith("there is no target rule 'all_enemies', only caster, ")
        );
        Assert.Contains(report.Faults, fault => fault.Path == "MOSSBACK_ROOT_CLUB" && fault.Reason.Contains("'ru' speaks of an operation"));
        Assert.Contains(
            "Configs/AiSchemes.json, MELEE.second: it leads to 'thirt', which isn't there.",
            report.Faults.Select(fault => fault.ToString())
        );
        Assert.Contains("Configs/AiSchemes.json, MELEE.third: nothing leads to it.", report.Faults.Select(fault => fault.ToString()));
        Assert.Contains(report.Faults, fault => fault.Path == "IRIAM_TEA" && fault.Reason.Contains("no bot would ever cast it"));
        Assert.Contains(report.Faults, fault =>
            fault.File == "Configs/Maps/meadow_ford.json"
            && fault.Path.StartsWith("objectsNames.")
            && fault.Reason == "there is no 'BOULDER'."
        );
        Assert.Contains(
            "Configs/Maps/meadow_ford.json, enemyUnits[1]: there is no hero 'POCHER'.",
            report.Faults.Select(fault => fault.ToString())
        );
        Assert.Contains(report.Faults, fault => fault.Path == "spawn.SPAWN_ENEMY3");
        Assert.Contains(report.Faults, fault => fault.File == "Configs/Maps/last_oasis.json" && fault.Reason.Contains("startTeem"));

        // Replaces each occurrence in the file. If the text isn't found, nothing changes and no
        // error is raised, so the strings must match the data to the space; a reformatted file
        // shows up only as a missing fault.
        void Spoil(string file, string from, string to) =>
            File.WriteAllText(folder[file], File.ReadAllText(folder[file]).Replace(from, to));
    }

    [Fact]
    public void All_files_that_cant_be_read_are_told_at_once_each_with_its_place()
    {
        using FreshFolder folder = Copy();
        // Three ways of being unreadable: a file that is missing, one with an unknown field z, and
        // one that breaks off in the middle.
        File.Delete(folder["Configs/Tokens.json"]);
        File.WriteAllText(
            folder["Configs/TitanDataHolder.json"],
            """{"data": [{"placement": "CELL_2x2", "directions": [{"dir": {"x": 0, "z": -1}}]}]}"""
        );
        File.WriteAllText(folder["Configs/Commands.json"], """{"commands": [""");

        ContentReport report = new(new(folder.path));
        new BattleContentCheck().Run(report);

        // Collection wants exactly these three faults in this order, so a fault that merely
        // follows from the unread files would fail the test. The field is named with its JSON
        // path, the broken-off file only with its line.
        Assert.Collection(
            report.Faults,
            fault =>
                Assert.StartsWith("Configs/TitanDataHolder.json: line 1, $.data[0].directions[0].dir.z: is no field ", fault.ToString()),
            fault => Assert.Equal("Configs/Tokens.json: is missing.", fault.ToString()),
            fault => Assert.StartsWith("Configs/Commands.json: line 1: ", fault.ToString())
        );
    }

    /// <summary>
    /// 2 and 0.5 are both refused, so a multiplier is wrong on either side of 1. The other numbers
    /// keep their defaults and must give no fault.
    /// </summary>
    [Fact]
    public void Multipliers_that_would_count_a_spells_change_twice_are_faults() =>
        Assert.Equal(
            ["mightStatMod", "luckStatMod"],
            BattleContentCheck
                .CheckNumbers(new BattleGameConfig { mightStatMod = 2, luckStatMod = .5f }, "numbers")
                .Select(fault => fault.Path)
        );

    /// <summary>
    /// The caller disposes the folder. Paths below the root are kept, since the check looks files
    /// up by them.
    /// </summary>
    private static FreshFolder Copy()
    {
        FreshFolder folder = new();
        ContentFolder whole = ContentFolder.Find();
        foreach (string file in Directory.GetFiles(whole.Root, "*.json", SearchOption.AllDirectories))
        {
            string copy = folder[Path.GetRelativePath(whole.Root, file)];
            // File.Copy doesn't create missing folders.
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        return folder;
    }
}

/*
 * Spoils the draft settings in one place per case and checks that DraftsCheck names the damage.
 * Each case takes the settings found by ContentFolder, swaps a sound piece of text for a
 * nonsensical one, puts the result into a fresh folder and runs the check over a report on that
 * folder. The expected fault is then looked up among the report's lines.
 */
using Viruzurive.Common.Content;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Tests.Game.Start;

namespace Viruzurive.Tests.Metagame.Arenas.Draft;

public sealed class DraftsCheckTests
{
    private const string File = "Metagame/ColliseumConfig.json";

    [Theory]
    [InlineData(
        """{"id": "ALDOUS", "isUsedForEnemies": true, "categoriesIds": [0]}""",
        """{"id": "ALDOUS", "isUsedForEnemies": true, "categoriesIds": []}""",
        "FROM_A_HAT: heroesPool: needs 6 for pick 0."
    )]
    [InlineData(
        """{"id": "ALDOUS", "isUsedForEnemies": true, "categoriesIds": [0]}""",
        """{"id": "ALDOUS", "isUsedForEnemies": true, "categoriesIds": [0, 1]}""",
        "FROM_A_HAT: heroesPool: ALDOUS could join a team twice."
    )]
    [InlineData(
        "\"isUsedForEnemies\": true",
        "\"isUsedForEnemies\": false",
        "FROM_A_HAT: heroesPool: needs 3 enemies whom enemyAlgorithmSettings never lock out."
    )]
    [InlineData(
        "\"lockedClasses\": \"HEALER\"",
        "\"lockedClasses\": \"HEELER\"",
        "enemyAlgorithmSettings: nobody is of the class 'HEELER'."
    )]
    [InlineData("\"passive_maxhp\"", "\"passive_lunch\"", "FROM_A_HAT: arena/ID_MODIFIER_AFTER_LUNCH: there is no sign 'passive_lunch'.")]
    [InlineData(
        """[{"parameter": 15, "type": "MaxHp"}, {"parameter": 1, "type": "Might"}]""",
        """[{"parameter": 15, "type": "MaxHp"}]""",
        "FROM_A_HAT: SANDWICH: arena/ID_PASSIVE_SANDWICH_DESCRIPTION speaks of more than 1."
    )]
    [InlineData("\"race\": \"ORC\"", "\"race\": \"OGRE\"", "FROM_A_HAT: BIG_LADLE: nobody belongs to 'OGRE'.")]
    public void What_would_spoil_a_draft_is_named(string sound, string nonsense, string fault)
    {
        using FreshFolder root = new();
        // Replace changes every place where the sound text stands, and nothing if it stands
        // nowhere. The snippets must therefore match the file to the letter, spaces included, or
        // the expected fault never comes.
        ContentReport report = new(
            new ChangedContent(
                root.path,
                File,
                System.IO.File.ReadAllText(ContentFolder.Find().PathOf(File)).Replace(sound, nonsense)
            ).Folder
        );
        new DraftsCheck().Run(report);
        // A whole line must match, file name included, but further faults beside it do no harm.
        Assert.Contains($"{File}, {fault}", report.Faults.Select(static told => told.ToString()));
    }
}

/*
 * Lets a mayor play four days in a folder of its own, and checks the tips of the provinces against
 * their defenders. Play turns each evening of the diary into one line of text, so two runs can be
 * compared as plain arrays. The notes test plays nothing: it reads the province files of the real
 * content.
 */
using System.Text.Json.Nodes;
using Viruzurive.Bench.Campaign;
using Viruzurive.Common.Content;

namespace Viruzurive.Tests.Tools;

/// <summary>Somebody plays for a few days without a window.</summary>
public sealed class CampaignTests
{
    private const int Days = 4;

    [Fact]
    public void A_game_that_is_killed_every_night_goes_on_as_one_that_is_not()
    {
        string[] evenings = Play(isKilled: false);
        Assert.Equal(evenings, Play(isKilled: true));
        // Two empty diaries would be equal as well, so the number of evenings is checked too.
        Assert.Equal(Days, evenings.Length);
    }

    /// <summary>Developers who change a province's defenders have to write the notes anew: ./bench campaign --notes.</summary>
    [Fact]
    public void Notes_for_beaten_players_warn_of_somebody_who_is_there()
    {
        // A province is wrong if SayingAgainst gives the warned id for none of its defenders.
        string[] wrong =
        [
            .. from file in Directory.GetFiles(
                ContentFolder.Find().PathOf("Metagame/Warmode/Maps"),
                "provinces_config.json",
                SearchOption.AllDirectories
            )
            from province in JsonNode.Parse(File.ReadAllText(file))!["provinces"]!.AsArray()
            where province!["tipSettings"] is not null
            let warned = ((string)province["tipSettings"]!["tacticsLocalizationId"]!).Replace("tips/ID_TIP_", "", StringComparison.Ordinal)
            where province["defenders"]!.AsArray().All(defender => Notes.SayingAgainst((string)defender!) != warned)
            select $"{province["tag"]} has no {warned}",
        ];
        Assert.Equal([], wrong);
    }

    /// <summary>
    /// Habit, seed and first evening are fixed, so isKilled is the only difference between two
    /// runs.
    /// </summary>
    private static string[] Play(bool isKilled)
    {
        using FreshFolder folder = new();
        using Mayor player = new(folder.path, Habit.All[0], seed: 1, CampaignCommand.FirstEvening);
        player.Play(Days, isKilled);
        return
        [
            .. player.diary.Evenings.Select(evening =>
                $"{evening.Day}: town {evening.City}, heroes {string.Join(' ', evening.Levels)}, {evening.Lands} provinces, {evening.Wins} of {evening.Fights} battles, {string.Join(", ", evening.Purse)}, {evening.Notes}"
            ),
        ];
    }
}

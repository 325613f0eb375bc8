/*
 * Reads the remarks, the written talks and the maps, and reports every entry that would fail or
 * stay silent in a battle. Run loads the heroes first and gives up if that fails; then the remarks
 * are checked on their own, and the talks before the maps, which refer to them by id. The checks
 * change nothing and share only the report and the text sheets. A fault doesn't end a check, so
 * one run lists them all.
 */
using System.Text.Json;
using Viruzurive.Art.Figures;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Content;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Talks;

namespace Viruzurive.BattleScene.Speech;

/// <summary>Checks the conversations for lines without text, tables that are missing, and unknown speakers.</summary>
public sealed class SpeechCheck : IContentCheck
{
    private const string Random = "Configs/RandomSpeech.json";
    private const string Maps = "Configs/Maps";
    private const string Scenario = "Configs/ScenarioSpeech.json";

    /// <summary>
    /// A line's trigger has to equal one of these exactly. A new trigger must be added here too, or
    /// lines that wait for it are reported.
    /// </summary>
    private static readonly HashSet<string> triggers =
    [
        RandomSpeechManager.TRIGGER_ROUND,
        RandomSpeechManager.TRIGGER_TURN,
        RandomSpeechManager.TRIGGER_HIT,
        RandomSpeechManager.TRIGGER_DAMAGE,
        RandomSpeechManager.TRIGGER_KILLED,
        RandomSpeechManager.TRIGGER_HEAL,
        RandomSpeechManager.TRIGGER_HEALED,
        RandomSpeechManager.TRIGGER_ENEMY_KILLED,
        RandomSpeechManager.TRIGGER_TEAMMATE_KILLED,
    ];

    public void Run(ContentReport report)
    {
        IReadOnlyList<HeroPropertiesSrc> heroes;
        try
        {
            heroes = BattleContent.Load(report.Content).heroes;
        }
        catch (ContentException)
        {
            return; // whoever checks those files tells it
        }
        TextSheets texts = new(report.Content);
        if (report.Read<RandomSpeechConfig>(Random) is { } remarks)
            CheckRemarks(report, remarks, heroes, texts);
        // Without the talks the maps can't be judged either: against an empty list each talk they
        // name would be reported as not written.
        if (report.Read<ScenarioSpeechConfig>(Scenario) is not { } scenario)
            return;
        CheckScenarios(report, scenario, texts);
        CheckMaps(report, [.. scenario.dialogs.Select(talk => talk.id)]);
    }

    private static void CheckRemarks(
        ContentReport report,
        RandomSpeechConfig remarks,
        IReadOnlyList<HeroPropertiesSrc> heroes,
        TextSheets texts
    )
    {
        // All is true for an empty list, so a table without any answers is reported as well.
        foreach (RandomSpeechProbabilityItem table in remarks.probabilities)
            if (table.tags.All(answer => answer.tag != RandomSpeechManager.Silence))
                report.Fault(Random, $"probabilities, {table.id}", $"needs a share of \"{RandomSpeechManager.Silence}\".");
        // A table's id is the kind of line it answers, so these are the tags that a line may have.
        HashSet<string> kinds = [.. remarks.probabilities.Select(table => table.id)];
        foreach (RandomSpeechTemplate template in remarks.templates)
        foreach (RandomSpeechTemplateItem line in template.items)
        {
            report.Count("remarks", 1);
            if (!kinds.Contains(line.tag))
                report.Fault(Random, line.locId, $"is a \"{line.tag}\", and no table says what answers that.");
            // A null or empty trigger is in order: such a line only answers others.
            if (line.trigger is { Length: > 0 } trigger && !triggers.Contains(trigger))
                report.Fault(Random, line.locId, $"waits for \"{trigger}\", which never happens.");
            // Also catches a line whose probability was left out, since it is 0 by default.
            if (line.probability < 1)
                report.Fault(Random, line.locId, "is never said.");
            if (texts.Find("randomSpeech/" + line.locId) is null)
                report.Fault(Random, line.locId, "has no text.");
        }
        HashSet<string> known = [.. remarks.templates.Select(template => template.id)];
        // A hero without a template id is allowed to be silent. The fault is filed under the
        // heroes' file, where the id has to be corrected.
        foreach (HeroPropertiesSrc hero in heroes)
            if (hero.randomSpeechTemplate is { Length: > 0 } id && !known.Contains(id))
                report.Fault("Configs/Heroes.json", hero.id, $"speaks like '{id}', who says nothing.");
    }

    private static void CheckScenarios(ContentReport report, ScenarioSpeechConfig scenario, TextSheets texts)
    {
        HashSet<string> figures = [.. new FighterBook(report.Content).Names];
        foreach (ScenarioSpeechDialog talk in scenario.dialogs)
        foreach (ScenarioSpeechPhrase line in talk.dialog)
        {
            report.Count("lines of talks", 1);
            // These two are no figures: the hero is chosen during the battle, and nobody has
            // neither portrait nor figure to look up.
            if (line.heroId is not (Speakers.Hero or Speakers.Nobody))
            {
                // The name is looked up only for a known figure, so a speaker causes one fault at
                // most. A missing text is counted apart: a line by an unknown speaker without text
                // gives two.
                if (!figures.Contains(line.heroId))
                    report.Fault(Scenario, line.locId, $"is said by '{line.heroId}', and nobody looks like that.");
                else if (texts.Find(Speakers.NameKeyOf(line.heroId)) is null)
                    report.Fault(Scenario, line.locId, $"is said by '{line.heroId}', who has no name: {Speakers.NameKeyOf(line.heroId)}.");
            }
            if (texts.Find("speech/" + line.locId) is null)
                report.Fault(Scenario, line.locId, "has no text.");
        }
    }

    // A conversation that doesn't exist would keep all later ones of the map from being played.
    private static void CheckMaps(ContentReport report, HashSet<string> talks)
    {
        // GetFiles promises no order; sorting by ordinal keeps the report the same on every
        // machine.
        foreach (string path in Directory.GetFiles(report.Content.PathOf(Maps), "*.json").Order(StringComparer.Ordinal))
        {
            string file = $"{Maps}/{Path.GetFileName(path)}";
            // Passes over maps that can't be read and those without talks.
            if (report.Read<GroundJson>(file)?.scenarioSpeech is not { } speech)
                continue;
            // The map keeps this part as raw JSON, so it is turned into the provider's own type
            // here. A result of null, or one without a list, counts as no talks.
            foreach (
                ScenarioSpeechProvider.SpeechConfigItem item in speech
                    .Deserialize<ScenarioSpeechProvider.SpeechConfig>(StrictJson.Options)
                    ?.speech
                    ?? []
            )
                if (!talks.Contains(item.id))
                    report.Fault(file, "scenarioSpeech", $"names the talk '{item.id}', which is not written.");
        }
    }
}

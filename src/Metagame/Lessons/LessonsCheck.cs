/*
 * Reads the lessons' config and reports mistakes that would otherwise show only in play. Run loads
 * the config, collects the names that can be lit up, checks each scenario and then looks for
 * message windows that no step uses. One Check judges a lesson as a whole and calls the other for
 * each step. They share the report, the config and the names through fields that Run fills, so Run
 * has to come first. If the config can't be read, nothing is checked; after a fault the checks go
 * on, so one run can report many.
 */
using System.Text.RegularExpressions;
using Viruzurive.Common.Content;
using Viruzurive.Metagame.Duels.Bonuses;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Lessons.InBattle;
using Viruzurive.Metagame.Lessons.Loading;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Metagame.Lessons;

/// <summary>Reads every lesson and names the steps at which a player would be stuck, or would meet them again for ever.</summary>
public sealed partial class LessonsCheck : IContentCheck
{
    /// <summary>
    /// Within this class the name means this path and not System.IO.File.
    /// </summary>
    private const string File = "Tutorial.json";
    /// <summary>
    /// These have to equal the task and event ids in the config. If an id is renamed there and not
    /// here, its rule no longer matches the right steps.
    /// </summary>
    private const string OwnEnd = "Common/Complete Scenario",
        GiveBack = "Battle/Battle Control",
        LevelStarted = "Battle/Battle Level Started",
        Jump = "Common/Move To Current Scenario Step";

    private const string Houses = "Metagame/CityBuilder/BuildingsConfig.json",
        FirstLand = "Metagame/Warmode/Maps/map_1/provinces_config.json";

    /// <summary>The names of buttons in panels. The town's buttons are named after the actions that they open.</summary>
    private static readonly string[] buttons =
    [
        "EndTurn",
        "Revive",
        "SpellBook",
        "CityMarker",
        GameEventsAnnouncement.ButtonTag,
        WarmodeView.PvpButtonName,
        DefendersBonusIconView.Name,
        DefendersBonusView.FreeBonus,
        DefendersBonusInfoView.UpgradeName,
        DefendersBonusInfoView.CloseName,
        .. Enum.GetNames<CityBuilderAction>(),
    ];

    /// <summary>
    /// Filled by Run before the other methods read it; "null!" only quiets the compiler until then.
    /// </summary>
    private ContentReport report = null!;
    private TutorialParametersConfig lessons = null!;
    private HashSet<string> names = [];

    public void Run(ContentReport report)
    {
        if (report.Read<TutorialParametersConfig>(File) is not { } read)
            return;
        (this.report, lessons) = (report, read);
        report.Count("lessons", read.scenarios.Length);
        // FindTags reads the report field, so the assignment above has to come first.
        names = [.. buttons, .. FindTags()];
        foreach (TutorialScenarioParameters scenario in read.scenarios)
            Check(scenario);
        string[] shown =
        [
            .. read.scenarios.SelectMany(scenario => scenario.steps).Select(step => step.description.messagePopup).Distinct(),
        ];
        // A step without a window has an empty name, and every text starts with the empty one.
        // Without the length check no window would ever be reported.
        foreach (string path in read.popupPrefabs)
            if (!shown.Any(name => name.Length > 0 && Path.GetFileName(path).StartsWith(name, StringComparison.Ordinal)))
                report.Fault(File, path, "is a message window that no lesson shows.");
    }

    private void Check(TutorialScenarioParameters scenario)
    {
        void Fault(string reason) => report.Fault(File, scenario.id, reason);

        if (scenario.steps.Length == 0)
            Fault("has no steps.");
        // Permanent is taken as the sign that the entry is missing.
        if (scenario.gameDataSection == GameData.Permanent)
            Fault("says no gameDataSection, and is taught nowhere.");
        if (!TutorialParts.Events.ContainsKey(scenario.activationEventId))
            Fault($"there is no event '{scenario.activationEventId}'.");
        // Only the colon is looked for, so "map_1:0" and "map_1:2" both pass.
        if (scenario.activationEventId == LevelStarted && !scenario.activationEventParameters.Contains(':'))
            Fault("names the map without \":0\", which means any map.");
        if (scenario.repeatable && scenario.steps.Any(step => step.save))
            Fault("is repeatable, and the step that it saves would begin it at every start.");
        if (!scenario.autoRun && !lessons.scenarios.Any(other => other.pendingScenarios.Contains(scenario.id)))
            Fault("doesn't run by itself, and no other lesson releases it.");
        foreach (string other in (string[])[.. scenario.rejectedScenarios, .. scenario.pendingScenarios])
            if (!lessons.scenarios.Any(known => known.id == other))
                Fault($"speaks of a lesson '{other}', which doesn't exist.");
        // An id that is used three times gives one fault and not three.
        foreach (string id in scenario.steps.GroupBy(step => step.id).Where(same => same.Count() > 1).Select(same => same.Key))
            Fault($"has several steps '{id}'.");

        // Lessons with "tutorial" in their event parameters are excused from the rule below, that
        // some step of some lesson has to complete them by their exact id.
        bool isFirstBattle = scenario.activationEventParameters.Contains("tutorial", StringComparison.Ordinal);
        if (
            !scenario.repeatable
            && !isFirstBattle
            && !lessons.scenarios.SelectMany(other => other.steps).Any(step => step.taskId == OwnEnd && step.taskParams == scenario.id)
        )
            Fault($"comes again at every start: it has to end with \"{OwnEnd}\" of itself, or a later lesson with that of this one.");
        // Only what follows the last question counts: with questions at 2 and 5, giving the battle
        // back at 3 isn't enough. The result is -1 if nothing is asked, and then the rule doesn't
        // apply.
        int lastAsked = Array.FindLastIndex(scenario.steps, step => step.taskId.StartsWith("Battle/Ask", StringComparison.Ordinal));
        if (
            lastAsked >= 0
            && !scenario
                .steps.Skip(lastAsked)
                .Any(step => step.taskId == GiveBack && step.taskParams.StartsWith("1:1", StringComparison.Ordinal))
        )
            Fault($"never gives the battle back: it has to end with \"{GiveBack}\" and 1:1.");
        foreach (TutorialScenarioStepParameters step in scenario.steps)
            Check(scenario, step);
    }

    private void Check(TutorialScenarioParameters scenario, TutorialScenarioStepParameters step)
    {
        void Fault(string reason) => report.Fault(File, $"{scenario.id}, {step.id}", reason);

        // The type is needed for the second test, so an unknown task gives only the first fault.
        // IsSubclassOf also finds indirect subclasses of LastingBattleTask.
        if (!TutorialParts.Tasks.TryGetValue(step.taskId, out Type? task))
            Fault($"there is no task '{step.taskId}'.");
        else if (scenario.repeatable && task.IsSubclassOf(typeof(LastingBattleTask)))
            Fault($"'{step.taskId}' is done only once, and the lesson is repeatable.");
        // "a;b" is checked as two targets. If a target's own task is unknown, the lookup gives
        // null, which isn't true, so no fault is added here; that step gets its own.
        if (step.taskId == Jump)
            foreach (string target in step.taskParams.Split(';'))
                if (Array.Find(scenario.steps, other => other.id == target) is not { } jumped)
                    Fault($"there is no step '{target}' to go back to.");
                else if (TutorialParts.Tasks.GetValueOrDefault(jumped.taskId)?.IsSubclassOf(typeof(LastingBattleTask)) == true)
                    Fault($"'{target}' is done only once, and can't be gone back to.");
        // An empty messagePopup means that the step shows no window. Otherwise the file name
        // without its folders has to start with it.
        TutorialScenarioStepDescriptionParameters says = step.description;
        if (
            says.messagePopup.Length > 0
            && !lessons.popupPrefabs.Any(path => Path.GetFileName(path).StartsWith(says.messagePopup, StringComparison.Ordinal))
        )
            Fault($"there is no message window '{says.messagePopup}'.");
        // "a,b,c" is a fault and "a,b,c,d" passes. Empty pieces count too.
        if (says.messagePopup == nameof(BigTutorPopup) && says.messagePopupParameters.Split(',').Length < 4)
            Fault("its message has fewer than four pieces, and would be empty.");
        // The second piece is the id of the picture. With a single piece the pattern doesn't
        // match, and no picture is looked for.
        if (
            says.messagePopup == nameof(TextWithImageTutorialPopup)
            && says.messagePopupParameters.Split(',') is [_, var picture, ..]
            && lessons.sprites.All(known => known.id != picture)
        )
            Fault($"there is no picture '{picture}'.");
        // Everything below concerns only steps with a highlight, so a check for all steps belongs
        // above this return.
        if (!step.showHighlight)
            return;
        // The unique name goes before the tag. A target passes if it is a known name, a cell such
        // as "3 : 7", or the last piece of a "Battle/Mark" step in the same lesson, as "boss" in
        // "2:4:boss".
        foreach (
            string target in step.backlights.Select(target => target.targetUniqName.Length > 0 ? target.targetUniqName : target.targetTag)
        )
            if (
                !names.Contains(target)
                && !Cell().IsMatch(target)
                && !scenario.steps.Any(other =>
                    other.taskId.StartsWith("Battle/Mark", StringComparison.Ordinal) && other.taskParams.Split(':')[^1] == target
                )
            )
                Fault($"lights up '{target}', which nobody is called.");
    }

    private IEnumerable<string> FindTags()
    {
        // Exists is asked first, so content without this file simply adds no names. Houses with an
        // empty tag are left out, or the bare word "Button" would count as a name.
        if (report.Content.Exists(Houses) && report.Read<BuildingParametersConfig>(Houses) is { } houses)
            foreach (string tag in houses.cityBuildingConfigs.Select(house => house.tag).Where(tag => tag.Length > 0))
            {
                // A house can be lit up itself or through its button: "Forge" gives "Forge" and
                // "ButtonForge".
                yield return tag;
                yield return "Button" + tag;
            }
        if (report.Content.Exists(FirstLand) && report.Read<ProvincesParametersConfig>(FirstLand) is { } land)
            foreach (ProvinceSettings province in land.provinces)
                yield return province.tag;
    }

    /// <summary>
    /// The spaces around the colon are required: "3 : 7" matches and "3:7" doesn't.
    /// </summary>
    [GeneratedRegex(@"^\d+ : \d+$")]
    private static partial Regex Cell();
}

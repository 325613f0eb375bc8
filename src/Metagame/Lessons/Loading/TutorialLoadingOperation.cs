/*
 * Turns the configured tutorial scenarios into lessons for one regime. Perform collects the
 * scene's hints, requests the highlight prefab and yields until the loader's callback has run
 * Build. Build registers the shared services, creates the popups and then makes a scenario from
 * each entry that belongs here, with TutorialParts supplying its tasks and its starting event.
 * Hints and popups have to be filled before CreateScenario runs, because CreateStep looks them up
 * by name. A failed prefab load is reported through OnFailed, not by an exception.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Metagame.Lessons.Config;
using Viruzurive.Metagame.Lessons.Messages;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Hints;

namespace Viruzurive.Metagame.Lessons.Loading;

public sealed class TutorialComponentsLocator : ObjectUnderProfiler
{
    public ComponentLocator highlightPrefabLocation { get; } = new("Metagame/UI/Prefabs/TutorialHighlight");
}

/// <summary>Builds the lessons of a regime. They begin when its starter activates them.</summary>
public sealed class TutorialLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : ILoadingOperation
{
    private readonly ComponentLocator location = new TutorialComponentsLocator().highlightPrefabLocation;
    /// <summary>
    /// True from just before the prefab is requested until Build has returned; Perform keeps
    /// yielding while it holds.
    /// </summary>
    private bool running;
    private TutorialHint[] hints = [];
    private TutorialMessage[] popups = [];

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        // Inactive hints count too, since a hint may stay switched off until a step activates it.
        hints = [.. Viruzurive.Engine.Frames.World.current.scenes.FindAll<TutorialHint>(inactiveToo: true)];
        yield return null;
        // Set before Load, because a callback that came at once would otherwise clear the flag
        // first and leave the loop below waiting for ever.
        running = true;
        new PrefabLoader<TutorialHighlight>(location.path, servicesProvider.Require<IAssetsProvider>(location.bundle)).Load(template =>
        {
            if (template is null)
            {
                // The flag stays true on this path, so Perform doesn't end as if the lessons were
                // ready; OnFailed comes from the dialog's callback instead.
                servicesProvider
                    .Require<IMessageDialog>()
                    .ShowMessage($"Cannot load tutorial highlight prefab from bundle {location.bundle} at {location.path}.", () =>
                        OnFailed?.Invoke()
                    );
                return;
            }
            Build(template);
            running = false;
        });
        while (running)
            yield return null;
    }

    private void Build(IViewTemplate<TutorialHighlight> highlightPrefab)
    {
        // A missing config stops the build here, before anything has been instantiated or
        // registered.
        ITutorialConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<ITutorialConfig>("")
            ?? throw new InvalidOperationException("The lessons have not been read.");
        Transform parent = servicesProvider.Require<Transform>(SubsystemIdentity.UI_MANAGER);
        ITutorialStorage storage = servicesProvider.Require<ITutorialStorage>();
        TutorialHighlight highlight = highlightPrefab.Instantiate(parent);
        new GuidedPart(servicesProvider).LeaveBehindWhoKnows();
        servicesProvider.Register(highlight, gameDataSection);
        servicesProvider.Register(
            new MainTutorialCompletedAnalytics(servicesProvider.Require<IAnalyticsTracker>(), storage),
            gameDataSection
        );
        servicesProvider.Register(new SpritesProvider(config.sprites, parent.sceneObject.world), gameDataSection);
        // TextWithImageTutorialPopup requires the sprites provider in Configure, so this has to
        // follow its registration. Steps that name the same popup share the one instance made
        // here.
        popups = [.. Enumerable.Range(0, config.popupsPrefabsTotal).Select(i => CreatePopup(config.GetPopupPrefabAt(i), parent))];

        Tutorial tutorial = new(storage);
        servicesProvider.Register(tutorial, gameDataSection);
        // A battle has a developers' button of its own.
        if (gameDataSection != GameData.Battle && servicesProvider.Get<DeveloperTools>() is { areOffered: true })
            highlight.cheatsButton.clicked = tutorial.FinishActiveScenario;
        // Kept in an array because the scenarios are walked twice: first to gather the ids that
        // completed ones release, then to build the rest.
        TutorialScenarioParameters[] scenarios = [.. Enumerable.Range(0, config.scenariosTotal).Select(config.GetScenarioConfigAt)];
        // A lesson may have been added to the game after the player had completed the one that releases it.
        HashSet<string> released =
        [
            .. scenarios.Where(scenario => storage.ScenarioCompleted(scenario.id)).SelectMany(scenario => scenario.pendingScenarios),
        ];
        foreach (TutorialScenarioParameters parameters in scenarios)
        {
            // BelongsTo admits a scenario to its own section, a Common one to each regime, and a
            // Metagame one to CityBuilder and Warmode as well. An id that starts with PVP_ is
            // refused in all of them.
            if (!parameters.activeInGame || storage.ScenarioCompleted(parameters.id) || !BelongsTo(parameters, gameDataSection))
                continue;
            if (CreateScenario(parameters, highlight) is not { } scenario)
                continue;
            // A scenario waits as pending only if storage says so and nothing overrides it. Say A
            // is completed and lists B among its pendingScenarios, while storage still has B as
            // pending: B is in the released set, so it is registered as an ordinary scenario.
            // Without that set B would wait for a completion of A that has already happened.
            if (parameters.autoRun || released.Contains(parameters.id) || !storage.IsScenarioInPendingState(parameters.id))
                tutorial.RegisterScenario(scenario);
            else
                tutorial.RegisterPendingScenario(scenario);
        }
        // Added rather than assigned, so that progress already shown by the indicator is kept.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
    }

    /// <summary>Matches between players have lessons of their own.</summary>
    internal static bool BelongsTo(TutorialScenarioParameters scenario, GameData section) =>
        !scenario.id.StartsWith("PVP_", StringComparison.Ordinal)
        && (
            scenario.gameDataSection == section
            || scenario.gameDataSection == GameData.Common
            || scenario.gameDataSection == GameData.Metagame && section is GameData.CityBuilder or GameData.Warmode
        );

    /// <summary>
    /// Configure runs before a step can call SetupContent, which the text popups rely on for their
    /// interpreter.
    /// </summary>
    private TutorialMessage CreatePopup(string path, Transform parent)
    {
        TutorialMessage popup = parent.MakeView<TutorialMessage>(path);
        popup.Configure(servicesProvider);
        servicesProvider.Register(popup, gameDataSection);
        return popup;
    }

    /// <returns>None for one that names something unknown: the others can be played all the same.</returns>
    private TutorialScenario? CreateScenario(TutorialScenarioParameters parameters, TutorialHighlight highlight)
    {
        // Declared outside the try so that the catch can release an event that had already been
        // created when a later call failed.
        ITutorialEvent? begins = null;
        try
        {
            List<TutorialScenarioStep> steps = [];
            // Tasks are created before the event, so an unknown task can return without an event
            // to release. One unknown task drops the whole scenario, not just its step.
            foreach (TutorialScenarioStepParameters step in parameters.steps)
            {
                if (TutorialParts.CreateTask(step.taskId, servicesProvider, step.taskParams) is not { } task)
                {
                    Log.Error($"TutorialLoadingOperation ~ the scenario [{parameters.id}] is left out: there is no task [{step.taskId}]");
                    return null;
                }
                steps.Add(CreateStep(step, task, highlight));
            }
            begins = TutorialParts.CreateEvent(parameters.activationEventId, servicesProvider, parameters.activationEventParameters);
            if (begins is null)
            {
                Log.Error(
                    $"TutorialLoadingOperation ~ the scenario [{parameters.id}] is left out: there is no event [{parameters.activationEventId}]"
                );
                return null;
            }
            TutorialScenario scenario = new(parameters.id, begins, parameters.repeatable, servicesProvider.Require<IAnalyticsTracker>())
            {
                rejectedScenarios = parameters.rejectedScenarios,
                pendingScenarios = parameters.pendingScenarios,
            };
            // The index ties a step to its analytics event, so the list must keep the order of
            // parameters.steps: the third step takes GetAnalyticsEventFor(2).
            for (int i = 0; i < steps.Count; i++)
                scenario.AddStep(steps[i], parameters.GetAnalyticsEventFor(i));
            return scenario;
        }
        catch (Exception wrong) when (wrong is System.Reflection.TargetInvocationException or FormatException)
        {
            // Activator wraps what a constructor throws, so a booster index of "x" arrives here as
            // a TargetInvocationException around the FormatException of int.Parse. The scenario is
            // dropped and Build goes on with the next one. Exceptions of other types pass through
            // and end Build.
            Log.Error($"TutorialLoadingOperation ~ the scenario [{parameters.id}] is left out", wrong);
            begins?.Release();
            return null;
        }
    }

    private TutorialScenarioStep CreateStep(TutorialScenarioStepParameters step, ITutorialStepTask task, TutorialHighlight highlight)
    {
        TutorialScenarioStepDescriptionParameters says = step.description;
        // The popup is matched by the beginning of its name, and the first match in config order
        // wins. No name needs a case of its own, because each string starts with an empty one and
        // the first popup would be taken. A name that matches nothing gives null, and the step
        // then has no message.
        TutorialMessage? message =
            says.messagePopup.Length == 0
                ? null
                : popups.FirstOrDefault(popup => popup.sceneObject.name.StartsWith(says.messagePopup, StringComparison.Ordinal));
        // Null without a match; TutorialDescription can still look the hint up when the step is
        // shown, if findHintBeforeStep is set.
        TutorialHint? hint = hints.FirstOrDefault(hint => hint.id == says.hint);
        return new(task, new TutorialDescription(says, message, hint, highlight), highlight, servicesProvider.Require<ICoroutineStarter>())
        {
            id = step.id,
            shouldBeSaved = step.save,
            startDelay = step.startDelay,
            highlightSettings = new TutorialHighlightSettings(
                step.showBlackout,
                step.showHighlight,
                step.faderTransparentForClicks,
                new BacklightSettingsProvider(step.backlights)
            ),
        };
    }

    private sealed class SpritesProvider(IEnumerable<TutorialDescriptionSpriteParameters> sprites, Viruzurive.Engine.Frames.World world)
        : ITutorialSpritesProvider
    {
        /// <summary>
        /// Ids must be unique: ToDictionary throws on a duplicate, which would end Build.
        /// </summary>
        private readonly Dictionary<string, string> paths = sprites.ToDictionary(sprite => sprite.id, sprite => sprite.sprite);

        /// <summary>
        /// An id that isn't listed gives null, and TextWithImageTutorialPopup then shows its label
        /// without a picture.
        /// </summary>
        public Sprite? GetSprite(string id) => paths.TryGetValue(id, out string? path) ? world.resources.LoadPicture(path) : null;
    }
}

/*
 * Loads and starts the tutorial battle with a reduced set of data, registered under
 * GameData.Battle. GetDataLoadingOperations first puts fake hero and tutorial stores into the
 * provider and then creates the operations from Steps. After loading, DoPostLoadDataActions runs
 * StartSteps, which start the battle through BattleInjection.current, since no battle config is
 * handed to this starter.
 */
using Viruzurive.BattleScene;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Frames;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Lessons.FirstBattle;
using Viruzurive.Metagame.Lessons.Loading;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.PlayerView.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Messages.Comics;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Starts the battle tutorial, the first battle of all, before there is a profile.</summary>
public class BattleTutorialStarter(IGameServicesProvider servicesProvider, float progressFactor)
    : DataLoader(servicesProvider, progressFactor)
{
    /// <summary>
    /// Commands, classes, kindreds, races and heroes are loaded here under GameData.Battle, whereas
    /// CommonDataLoader loads the same kinds of data under GameData.Common. The shares add up to
    /// .33, of which the tutorial battle itself takes .15.
    /// </summary>
    internal static readonly LoadingStep[] Steps =
    [
        new(.1f, (services, share) => new CommonWidgetsLoadingOperation(services, GameData.Battle, share)),
        new(.01f, (services, share) => new BattleConfigsLoadingOperation(services, loadTutorial: true, share)),
        new(.01f, (services, share) => new CommandsLoadingOperation(services, GameData.Battle, share)),
        new(.01f, (services, share) => new HeroClassesLoadingOperation(services, GameData.Battle, share)),
        new(.01f, (services, share) => new HeroKindredsLoadingOperation(services, GameData.Battle, share)),
        new(.01f, (services, share) => new HeroKindredLevelsLoadingOperation(services, GameData.Battle, share)),
        new(.01f, (services, share) => new HeroRacesLoadingOperation(services, GameData.Battle, share)),
        new(.01f, (services, share) => new HeroesLoadingOperation(services, GameData.Battle, share)),
        new(.01f, (services, share) => new HeroShortInfoViewLoadingOperation(services, GameData.Battle, share)),
        new(.15f, static (services, share) => new BattleTutorialLoadingOperation(services, share)),
        new(0, static (services, share) => new TutorialLoadingOperation(services, GameData.Battle, share)),
    ];

    /// <summary>
    /// BattleInjection.current must be set before these steps run. The analytics event is sent
    /// after StartGame has returned, and the heroes' sounds and comics pictures follow it.
    /// </summary>
    internal static readonly StartStep[] StartSteps =
    [
        new(static services => services.Require<IDeviceSleepLogic>().NeverSleep()),
        new(static services => services.Get<ITutorial>()?.Activate()),
        new(static _ => BattleInjection.current!.StartGame()),
        new(static services => services.Require<IAnalyticsTracker>().TrackEvent("TutorialBattleStarted")),
        new(BattleStarter.StartHeroesSounds),
        new(static _ =>
        {
            // The pattern matches when the config was found and its list has at least one story.
            // With three stories the first one alone is prepared; with an empty or null list, or
            // no config, the step does nothing.
            if (
                World.current.resources.Load<ComicsParametersConfig>(new GameConfigsLocator().comicsConfigLocation.path) is
                { stories: [var first, ..] }
            )
                ComicsComponentsLocator.PreparePictures(World.current, first);
        }),
    ];

    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor)
    {
        // Both stores are registered before Create is called, so that the operations can find
        // them.
        servicesProvider.Register(new FakeHeroStorage(), GameData.Battle);
        servicesProvider.Register(new FakeTutorialStorage(), GameData.Battle);
        return Steps.Create(servicesProvider, progressFactor);
    }

    protected override void DoPostLoadDataActions(IGameServicesProvider provider) => StartSteps.Run(provider);

    /// <summary>
    /// Stands in for the store of lessons before there is a profile: nothing is completed, lessons that wait for another one go on waiting,
    /// and nothing is saved.
    /// </summary>
    public sealed class FakeTutorialStorage : ITutorialStorage
    {
        /// <summary>
        /// Handlers are dropped, which fits SetScenarioCompleted: it never completes anything, so
        /// there is nothing to announce.
        /// </summary>
        public event Action<string> OnCompletedScenarioAdded
        {
            add { }
            remove { }
        }

        /// <summary>
        /// This and activeScenarioStep are the only values the class remembers, and they live in
        /// memory as long as the object does.
        /// </summary>
        public string activeScenario { get; set; } = "";
        public string activeScenarioStep { get; set; } = "";
        public bool mainTutorialCompleted => false;

        /// <summary>
        /// The answer is false even for an id just passed to SetScenarioCompleted.
        /// </summary>
        public bool ScenarioCompleted(string scenarioId) => false;

        /// <summary>
        /// The answer stays true even after SetScenarioInPendingState was called with false for the
        /// same id.
        /// </summary>
        public bool IsScenarioInPendingState(string scenarioId) => true;

        public void SetScenarioCompleted(string scenarioId) { }

        public void ResetScenario(string scenarioId) { }

        public void SetScenarioInPendingState(string scenarioId, bool pending) { }
    }
}

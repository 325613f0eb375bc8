/*
 * Builds the runner that plays the campaign map's automatic events. A static table, Events, holds
 * recipes instead of finished events, and Build walks it once, letting each recipe add its event
 * to a fresh WarmodeEventsAutoRunner. The recipes come in three main shapes: With for events put
 * together from several services, EventStep.Of for events that need one service besides the
 * widgets, and EventStep.OfMode for events that a mode object adds by itself. Services are looked
 * up while Build runs, so they have to be registered before it is called. Build does not start the
 * runner; WarmodeStarter calls Run on the result.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Metagame.Warmode.Chapters;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Metagame.Warmode.Fog;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Gifts.Returners;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Talks;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.Shop.Links;
using Viruzurive.PlayerView.Shop.Payments;

namespace Viruzurive.Game.Start.Starters;

/// <summary>The list of events on the campaign's map before the player can act: news, the fog that burns, and the enemy's turn.</summary>
public sealed class WarmodeEventsAutoRunnerBuilder(IGameServicesProvider servicesProvider) : RegimeEventsAutoRunnerBuilder(servicesProvider)
{
    /// <summary>
    /// The table is static and shared by all builders, so it must hold no services or events of a
    /// particular game. The static lambdas enforce this, since they can capture nothing and take
    /// what they need from their arguments. The position of an entry is the order in which it is
    /// added: the burning of the map stands before the check for a completed chapter, and the
    /// enemy's turn is four entries in a row, namely spawn, choice of destination, move and attack
    /// on a province. Keep those four in sequence, and put a new event where it belongs among its
    /// neighbours, not simply at the end.
    /// </summary>
    internal static readonly EventStep[] Events =
    [
        With(
            static (widgets, services) =>
                new ShowWarmodeWorldEvent(
                    widgets,
                    services.Require<IWarmodeWorld>(),
                    services.Require<IWarmodeChaptersStorage>(),
                    services.Require<ITutorialStorage>(),
                    services.Require<IAnalyticsTracker>()
                )
        ),
        With(static (widgets, services) => new TalkAutoEvent(widgets, services, () => LastWords.FindFarewell(services))),
        With(
            static (widgets, services) =>
                new ChapterStoryEvent(
                    widgets,
                    services.Require<ChapterStories>(),
                    services.Require<IComicsRepository>(),
                    services.Require<IComicsControllerProvider>(),
                    services.Require<IAudioPlayer>(),
                    services.Require<IWaitDialog>()
                )
        ),
        EventStep.Of<IReturnersGiftPresenter>(static (widgets, presenter) => new ReturnersGiftAutoEvent(widgets, presenter)),
        EventStep.Of<IDeepLinkRewardsPresenter>(static (widgets, presenter) => new DeepLinkEntranceCheckAutoEvent(widgets, presenter)),
        EventStep.Of<IOfferWall>(static (widgets, wall) => new OfferWallRewardCheckAutoEvent(widgets, wall)),
        EventStep.Of<IRateMeReward>(static (widgets, reward) => new RateMeRewardAutoEvent(widgets, reward)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddGuildPassDailyRewardEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddBattlePassPendingRewardsEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddPvpResultsEventInto(runner, services)),
        EventStep.Of<IHeroesLevelUpController>(static (widgets, controller) => new HeroesLevelUpAutoEvent(widgets, controller)),
        EventStep.Of<IPurchaseConfirmation>(static (widgets, confirmation) => new PurchaseConfirmationAutoEvent(widgets, confirmation)),
        With(
            static (widgets, services) =>
                new BurnMapAutoEvent(
                    widgets,
                    new BurnMapEvent(
                        services.Require<IHolesRepository>(),
                        services.Require<IAudioPlayer>(),
                        services.Require<IInputBlocker>()
                    )
                )
        ),
        With(
            static (widgets, services) =>
                new ChapterCompletedEvent(
                    widgets,
                    services.Require<IChapterCompletedCondition>(),
                    services.Require<IChapterSwitcher>(),
                    services.Require<IWarmodeStorage>()
                )
        ),
        EventStep.Of<IGameEventsPendingRewardsPresenter>(
            static (widgets, presenter) => new GameEventsPendingRewardsAutoEvent(widgets, presenter)
        ),
        With(
            static (widgets, services) =>
                new EnemyArmySpawnAutoEvent(
                    widgets,
                    new EnemyArmySpawnedEvent(
                        services.Require<IWarmodeStorage>(),
                        services.Require<IEnemyArmiesAppearanceController>(),
                        services.Require<IClock>()
                    )
                )
        ),
        With(
            static (widgets, services) =>
                new EnemyArmyChooseDestinationAutoEvent(
                    widgets,
                    new ArmiesMover(
                        services.Require<IConfigsRepository>().GetConfig<IEnemyArmiesConfig>("")!,
                        services.Require<IWarmodeStorage>(),
                        services.Require<IProvinceRelations>(),
                        services.Require<IProvincesProvider>(),
                        services.Require<ICurrencyRepository>(),
                        services.Require<IRandom<int>>()
                    )
                )
        ),
        With(
            static (widgets, services) =>
                new EnemyArmyMoveAutoEvent(
                    widgets,
                    new EnemyArmyMovedEvent(
                        services.Require<IWarmodeStorage>(),
                        services.Require<IEnemyArmyMoveController>(),
                        services.Require<IProvincesProvider>(),
                        services.Require<IInputBlocker>()
                    )
                )
        ),
        With(
            static (widgets, services) =>
                new ProvinceAttackedAutoEvent(
                    widgets,
                    new ProvinceAttackedEvent(services.Require<IWarmodeStorage>(), services.Require<IEnemyArmyAttackController>())
                )
        ),
        EventStep.OfMode(static (mode, runner, services) => mode.AddClearSalesEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddSalesEventInto(runner, services)),
        EventStep.Of<ITowerFreeEntranceUnlockedNotification>(
            static (widgets, notification) => new TowerFreeEntranceAutoEvent(widgets, notification)
        ),
        With(
            static (widgets, services) =>
                new X2ExpAnnouncementAutoEvent(
                    widgets,
                    services.Require<IShopStorage>(),
                    services.Require<IX2ExpAnnouncementTimeProvider>(),
                    services.Require<IMessageDialog>()
                )
        ),
        EventStep.OfMode(static (mode, runner, services) => mode.AddPvpLobbyEventInto(runner, services)),
        new(GameEventsInfoAutoEvent.AddInto),
        EventStep.OfMode(static (mode, runner, services) => mode.AddConnectSocialNetworkEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddGuildPassDailyRewardAutoCheckEventInto(runner, services)),
    ];

    /// <summary>
    /// Makes a new runner with new event objects at each call, so a second call shares no event
    /// made through With with the first. That is why the builder can be kept after the first run,
    /// as WarmodeStarter does when it hands it to the cheats model.
    /// </summary>
    public override RegimeEventsAutoRunner Build()
    {
        // These five services belong to the runner itself. What single events need is looked up by
        // the recipes below, so a new event does not lengthen this list.
        WarmodeEventsAutoRunner runner = new(
            servicesProvider.Require<IGameStarter>(),
            servicesProvider.Require<IWarmodeStarted>(),
            servicesProvider.Require<ITutorial>(),
            servicesProvider.Require<ITutorialStorage>(),
            servicesProvider.Require<NewsQueue>()
        );
        // Goes through the table from top to bottom, so the runner receives its events in the
        // order written there. This is also the moment when the recipes ask for their services. An
        // entry whose service is registered only later in the start would ask too early;
        // WarmodeStarter therefore registers the tower's notification before it uses this builder.
        foreach (EventStep step in Events)
            step.AddInto(runner, servicesProvider);
        // The runner is complete but idle here; nothing has been shown to the player by this
        // method.
        return runner;
    }

    /// <summary>
    /// Wraps a factory into a step and saves the entries two repeated parts: fetching the widgets'
    /// status provider and adding the result to the runner. Nothing is created when the table is
    /// initialised. For the talk entry, AddInto first requires the provider, then calls the lambda
    /// with it and the services, and then passes the new TalkAutoEvent to AddAutoEvent. The factory
    /// must return an event, so one that should be added only under a condition needs another kind
    /// of step.
    /// </summary>
    private static EventStep With(Func<IWidgetsStatusProvider, IGameServicesProvider, IAutoEvent> create) =>
        new((runner, services) => runner.AddAutoEvent(create(services.Require<IWidgetsStatusProvider>(), services)));
}

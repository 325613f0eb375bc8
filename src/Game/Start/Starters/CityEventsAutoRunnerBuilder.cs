/*
 * Builds the runner that takes a player through the pending windows and notices of the city.
 * Events is a fixed table whose rows each know how to add an automatic event to a runner, and
 * Build creates the runner and applies the rows from top to bottom. The rows keep no services of
 * their own: the provider is handed to them on every build, so one static table can serve many
 * builders. CityStarter calls Build and then Run, once the services that the rows look up have
 * been registered.
 */
using Viruzurive.Metagame.Arenas.Gladiators;
using Viruzurive.Metagame.Arenas.Hall;
using Viruzurive.Metagame.City;
using Viruzurive.Metagame.City.Statues;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Events.Rewards;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Chests;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.Gifts.Returners;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Messages.Talks;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.Shop.Links;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Payments;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Lists what may wait for a player who comes into the city, in the order in which he sees it.</summary>
public sealed class CityEventsAutoRunnerBuilder(IGameServicesProvider servicesProvider) : RegimeEventsAutoRunnerBuilder(servicesProvider)
{
    /// <summary>
    /// A row's place decides when its event is added, so moving a row changes what the player meets
    /// first. Rewards of the arena and the tower come before the offers to return there, and
    /// clearing sales comes right before showing them. Rows made with Of pass a service to the
    /// event's constructor, while OfMode rows let the mode add its own event. The talk is given as
    /// a function, so LastWords.FindAfterwards is called when the event asks for it and not while
    /// the table is applied.
    /// </summary>
    internal static readonly EventStep[] Events =
    [
        new(
            (runner, services) =>
                runner.AddAutoEvent(
                    new TalkAutoEvent(services.Require<IWidgetsStatusProvider>(), services, () => LastWords.FindAfterwards(services))
                )
        ),
        EventStep.Of<IReturnersGiftPresenter>(static (widgets, presenter) => new ReturnersGiftAutoEvent(widgets, presenter)),
        EventStep.Of<IDeepLinkRewardsPresenter>(static (widgets, presenter) => new DeepLinkEntranceCheckAutoEvent(widgets, presenter)),
        EventStep.Of<IOfferWall>(static (widgets, wall) => new OfferWallRewardCheckAutoEvent(widgets, wall)),
        EventStep.Of<IRateMeReward>(static (widgets, reward) => new RateMeRewardAutoEvent(widgets, reward)),
        EventStep.Of<IDailyBonusController>(static (widgets, controller) => new DailyBonusAutoEvent(widgets, controller)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddGuildPassDailyRewardEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddBattlePassPendingRewardsEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddContinuePvpBattleEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddPvpResultsEventInto(runner, services)),
        EventStep.Of<IHeroesLevelUpController>(static (widgets, controller) => new HeroesLevelUpAutoEvent(widgets, controller)),
        EventStep.Of<IPurchaseConfirmation>(static (widgets, confirmation) => new PurchaseConfirmationAutoEvent(widgets, confirmation)),
        EventStep.Of<IGameEventsPendingRewardsPresenter>(
            static (widgets, presenter) => new GameEventsPendingRewardsAutoEvent(widgets, presenter)
        ),
        EventStep.OfMode(static (mode, runner, services) => mode.AddClearSalesEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddSalesEventInto(runner, services)),
        EventStep.Of<ITowerFreeEntranceUnlockedNotification>(
            static (widgets, notification) => new TowerFreeEntranceAutoEvent(widgets, notification)
        ),
        EventStep.Of<IArenaController>(static (widgets, controller) => new GladiatorRewardAutoEvent(widgets, controller)),
        EventStep.Of<ITowerController>(static (widgets, controller) => new TowerRewardAutoEvent(widgets, controller)),
        EventStep.Of<IArenaController>(static (widgets, controller) => new ArenaModesRewardAutoEvent(widgets, controller)),
        EventStep.Of<IArenaController>(static (widgets, controller) => new ReturnToArenaAutoEvent(widgets, controller)),
        EventStep.Of<ITowerController>(static (widgets, controller) => new ReturnToTowerAutoEvent(widgets, controller)),
        EventStep.Of<IEnemyArmyAppearanceNotification>(
            static (widgets, notification) => new ArmyAppearanceNotificationAutoEvent(widgets, notification)
        ),
        EventStep.Of<IGladiatorFreeBetNotification>(
            static (widgets, notification) => new GladiatorFreeBetNotificationAutoEvent(widgets, notification)
        ),
        EventStep.Of<IHeroStatueUpgradeFinishedNotification>(
            static (widgets, notification) => new HeroStatueNotificationAutoEvent(widgets, notification)
        ),
        EventStep.Of<ILootboxesNotification>(
            static (widgets, notification) => new PendingLootboxesNotificationAutoEvent(widgets, notification)
        ),
        new(GameEventsInfoAutoEvent.AddInto),
        new(NewPackAutoEvent.AddInto),
        new(NewOfferAutoEvent.AddInto),
        EventStep.OfMode(static (mode, runner, services) => mode.AddConnectSocialNetworkEventInto(runner, services)),
        EventStep.OfMode(static (mode, runner, services) => mode.AddGuildPassDailyRewardAutoCheckEventInto(runner, services)),
    ];

    /// <summary>
    /// Each call gives a new runner filled with the events but not yet running; the caller has to
    /// call Run. Calling Build twice gives two independent runners, each with its own set of added
    /// events.
    /// </summary>
    public override RegimeEventsAutoRunner Build()
    {
        // These six services must be registered before the build. The healing processor is looked
        // up by WARMODE_HEALTH_PROVIDER, the identity under which CommonEntities registers
        // HeroesHealthProvider, and NewsQueue comes from the same table.
        CityEventsAutoRunner runner = new(
            servicesProvider.Require<IGameStarter>(),
            servicesProvider.Require<IHealingProcessor>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER),
            servicesProvider.Require<ICityBuilderStarter>(),
            servicesProvider.Require<ITutorial>(),
            servicesProvider.Require<ITutorialStorage>(),
            servicesProvider.Require<NewsQueue>()
        );
        // Rows are applied in array order, so the first row, the talk, is added before the gift
        // for returners, and the automatic check of the guild pass reward is added last.
        foreach (EventStep step in Events)
            step.AddInto(runner, servicesProvider);
        return runner;
    }
}

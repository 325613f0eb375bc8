/*
 * Creates and registers the services that tie currencies, heroes, chests, ads, the daily bonus and
 * rewards together. CommonDataLoader hands All to an EntitiesLoadingOperation after the
 * repositories have been loaded. The rows pass results to each other through the provider: one
 * registers an object, and a later one requires it by its interface. Add registers under
 * GameData.Common, Remind creates reminders when a notification factory exists, and
 * AdsUnlockCityLevel reads a limit that two rows share.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.DoubleExperience;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Events;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Heroes.Health;
using Viruzurive.Player.Money;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Profile.ClientModes;

namespace Viruzurive.Game.Start.Starters;

/// <summary>The services that connect features and last for the whole run, one a line.</summary>
internal static class CommonEntities
{
    /// <summary>
    /// Rows must stay below those they depend on. CityLevelProvider comes before the health
    /// provider and the unlocks that ask for the city level. The double experience rows form a
    /// chain: config, unlock trigger, time provider, reminder. ResourcesCollectorProvider serves
    /// RewardBuilder, which in turn serves StageRewardBuilder. Heroes come from two repositories:
    /// CityLevelProvider takes the one without an identity, the others the one under
    /// EXTENDED_HEROES_REPOSITORY. The two health providers are registered under identities, and
    /// users such as BattleStarter must name the same one. The PremiumChestsRepository row
    /// registers nothing; it completes an object that is already there.
    /// </summary>
    public static readonly StartStep[] All =
    [
        new(static services =>
            Add(
                services,
                new RewardInfoBuilder(
                    services.Require<ICurrencyRepository>(),
                    services.Require<ILootboxesSpritesProvider>(),
                    services.Require<IInventoryRepository>(),
                    services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
                    services.Get<IGameEventsObjectsRepository>(),
                    services.Require<IInterpreter>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new ServerTimeDailyBonusStatusProvider(
                    services.Require<IDailyBonusStorage>(),
                    services.Require<ISystemInfoStorage>(),
                    services.Require<ITutorialStorage>(),
                    services.Require<IClock>(),
                    services.Require<IConfigsRepository>().GetConfig<IDailyBonusConfig>("")!
                )
            )
        ),
        new(static services =>
            Add(services, new CityLevelProvider(services.Require<IHeroesRepository>(), services.Require<IAnalyticsTracker>()))
        ),
        new(static services =>
            services.Register(
                new HeroesHealthProvider(
                    services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
                    services.Require<IWarmodeStorage>(),
                    services.Require<ICityBuildingsStateStorage>(),
                    services.Require<IClock>(),
                    services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!,
                    services.Require<HeroPropertiesHelper>(),
                    new HealingPaymentsFactory(
                        services.Require<ICurrencyRepository>(),
                        services.Require<IInterpreter>(),
                        services.Require<IAdsStorage>()
                    ),
                    services.Require<ICityLevelProvider>(),
                    AdsUnlockCityLevel(services)
                ),
                SubsystemIdentity.WARMODE_HEALTH_PROVIDER,
                GameData.Common
            )
        ),
        new(static services =>
            Add(
                services,
                new BattleAdsBannerUnlock(
                    services.Require<IConfigsRepository>().GetConfig<IAdsConfig>("")!.bannerUnlockCityLevel,
                    services.Require<ICityLevelProvider>(),
                    services.Require<IUserPayingStatusProvider>(),
                    services.Require<IAdsStorage>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new HealHeroAdsUnlock(AdsUnlockCityLevel(services), services.Require<ICityLevelProvider>(), services.Require<IAdsStorage>())
            )
        ),
        new(static services =>
            services.Register(
                new MaxHeroesHealthProvider(
                    services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
                    services.Require<HeroPropertiesHelper>()
                ),
                SubsystemIdentity.MAX_HEALTH_PROVIDER,
                GameData.Common
            )
        ),
        new(static services => services.Require<PremiumChestsRepository>().SetCityLevelProvider(services.Require<ICityLevelProvider>())),
        new(static services =>
            Remind(services, factory => factory.CreateDailyBonusEndNotification(services.Require<IDailyBonusStatusProvider>()))
        ),
        new(static services =>
            Remind(services, factory => factory.CreateDailyBonusReadyNotification(services.Require<IDailyBonusStatusProvider>()))
        ),
        new(static services =>
            Remind(services, factory =>
                factory.CreateHeroesHealedNotification(services.Require<IHeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER))
            )
        ),
        new(static services => Add(services, new X2ExpConfigProvider(services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!))),
        new(static services =>
            Add(
                services,
                new X2ExpAnnouncementUnlockTrigger(
                    services.Require<ICityLevelProvider>(),
                    services.Require<IX2ExpConfigProvider>().config.level
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new X2ExpAnnouncementTimeProvider(
                    services.Require<IShopStorage>(),
                    services.Require<IX2ExpConfigProvider>().config,
                    services.Require<IClock>(),
                    services.Require<IX2ExpAnnouncementUnlockTrigger>()
                )
            )
        ),
        new(static services =>
            Remind(services, factory => factory.CreateX2ExpAvailableNotification(services.Require<IX2ExpAnnouncementTimeProvider>()))
        ),
        new(static services => Add(services, new ResourcesCollectorProvider(services))),
        new(static services =>
            Add(
                services,
                new RewardBuilder(
                    services.Require<IResourcesCollectorProvider>(),
                    services.Require<ICurrencyRepository>(),
                    services.Require<ILootboxesRepository>(),
                    services.Require<IInventoryRepository>(),
                    new GivenHeroesUnlocker(
                        services.Require<IHeroesUnlocker>(),
                        services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
                    ),
                    services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY),
                    services.Require<IRandom<int>>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new StageRewardBuilder(
                    services.Require<IRewardBuilder>(),
                    services.Require<ICurrencyRepository>(),
                    services.Require<ILootboxesRepository>(),
                    services.Require<ILootboxesSpritesProvider>(),
                    services.Require<IInventoryRepository>(),
                    services.Require<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY)
                )
            )
        ),
        // Surplus things are also sold during battles, whose rewards may hold more than anybody can use.
        new(static services =>
            Add(
                services,
                new InventoriesSaleHandler(
                    services.Require<IInventoryRepository>(),
                    services.Require<ICurrencyRepository>(),
                    services.Require<IMessageDialog>(),
                    services.Require<IInterpreter>()
                )
            )
        ),
        new(static services => Add(services, services.Require<INetModeEntitiesFactory>().CreateUserIdProvider(services))),
        new(static services => Add(services, new BattleEventsToMetagameReporter())),
        new(static services =>
            Add(
                services,
                new NewsQueue(
                    services.Require<IWidgetsStatusProvider>(),
                    services.Require<IMessageDialog>(),
                    services.Require<IClock>(),
                    services.Require<IGameStarter>()
                )
            )
        ),
    ];

    /// <summary>
    /// Takes a function instead of a finished reminder, because the factory may be absent and the
    /// reminder can be made only with it. The services that a row requires inside its function are
    /// therefore looked up only if there is a factory.
    /// </summary>
    private static void Remind(IGameServicesProvider services, Func<INotificationFactory, INotification> create)
    {
        // With no factory registered, create is never called and the row leaves no trace.
        // Otherwise the new reminder is added under GameData.Common, like the entities around it.
        if (services.Get<INotificationFactory>() is { } factory)
            services.AddReminders(GameData.Common, create(factory));
    }

    /// <summary>
    /// HeroesHealthProvider and HealHeroAdsUnlock both get their level from here, so they agree:
    /// with adsUnlockCityLevel at 5, each receives 5. The ads banner has a separate limit,
    /// bannerUnlockCityLevel. The ads config must be loaded by then, because the ! doesn't check
    /// for null and a missing config would fail on reading the property.
    /// </summary>
    private static int AdsUnlockCityLevel(IGameServicesProvider services) =>
        services.Require<IConfigsRepository>().GetConfig<IAdsConfig>("")!.adsUnlockCityLevel;

    /// <summary>
    /// T is inferred from the argument, so new RewardBuilder(...) is registered as RewardBuilder,
    /// although later rows require it as IRewardBuilder; registration has to make an object
    /// reachable by its interfaces. For the user id provider, T is the return type that the
    /// factory's method declares. Objects that need an identity, such as the two health providers,
    /// can't go through here and call Register themselves.
    /// </summary>
    private static void Add<T>(IGameServicesProvider services, T entity)
        where T : class => services.Register(entity, GameData.Common);
}

/*
 * Builds the services that depend on several metagame features and registers them under
 * GameData.Metagame. MetagameStarter.MetagameSteps hands the list to EntitiesLoadingOperation,
 * which runs it within a single loading step. Each entry takes its dependencies from the services
 * at the moment it runs and passes the new object to Add; the last entry registers nothing and
 * only pays out owed bonuses. The lambdas are static and capture nothing, so the one array can be
 * run again for a later load and makes new objects from the services of that time.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Metagame.Quests;
using Viruzurive.Metagame.Tower;
using Viruzurive.Metagame.Warmode.Screen;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Quests.Tasks;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Premium;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.Game.Start.Starters;

/// <summary>The services that connect features in the city and in war mode, one a line. They are dropped when a battle begins.</summary>
internal static class MetagameEntities
{
    /// <summary>
    /// Order matters here. TasksFactory asks for ICityNameChangingProvider and DoubleRewardsModel
    /// for IResourcesCollector, so the entries that register CityNameChangingProvider and
    /// ResourcesCollector stand above them; a new entry belongs below whatever it requires.
    /// ResourcesCollector takes its animator with Get and not Require, so it can be built with no
    /// animator. TowerFreeEntrance needs the IGameConfig to be present, because its weekday is read
    /// while the entry runs. The graphics loaders and PremiumSubscription receive the services
    /// themselves, so what they look up there doesn't show in this list.
    /// </summary>
    public static readonly StartStep[] All =
    [
        new(static services => Add(services, new CityNameChangingProvider(services.Require<IUserInfoStorage>()))),
        new(static services => Add(services, services.Require<INetModeEntitiesFactory>().CreateChangeCityNameRequest(services))),
        new(static services =>
            Add(
                services,
                new TasksFactory(
                    services.Require<ICityBuildingStructure>(),
                    services.Require<IWarmodeStorage>(),
                    services.Require<ICityLevelProvider>(),
                    services.Require<IHeroesRepository>(),
                    services.Require<IUserStatistics>(),
                    services.Require<IInventoryRepository>(),
                    services.Require<IInterpreter>(),
                    services.Require<ICityNameChangingProvider>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new ActionsUpgradeController(
                    services.Require<ICityBuildingStructure>(),
                    services.Require<IInGamePaymentTransaction>(),
                    services.Require<ICityLevelProvider>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new ProductIconsProvider(
                    services.Require<ILootboxesRepository>(),
                    services.Require<ILootboxesSpritesProvider>(),
                    services.Require<ICurrencyRepository>(),
                    services.Require<ICoinsPacksRepository>(),
                    services.Require<IInventoryRepository>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new ResourcesCollector(
                    services.Require<ICurrencyRepository>(),
                    services.Get<IResourceCollectAnimator>(),
                    services.Require<IInterpreter>(),
                    services.Require<IResourcesStorageCapacityProvider>(),
                    services.Require<ICityBuildingStructure>(),
                    services.Require<IMessageDialog>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new DoubleRewardsModel(
                    services.Require<IAdsController>(SubsystemIdentity.DOUBLE_ADS_CONTROLLER),
                    services.Require<IRewardInfoBuilder>(),
                    services.Require<IQuestionDialog>(),
                    services.Require<IMessageDialog>(),
                    services.Require<IInterpreter>(),
                    services.Require<IResourcesCollector>(),
                    services.Require<IAudioPlayer>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new TowerFreeEntrance(
                    services.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!.freeTowerEntranceWeekday,
                    services.Require<ITowerStorage>(),
                    services.Require<IClock>(),
                    services.Require<ISystemInfoStorage>()
                )
            )
        ),
        // This is also needed on the map: a house may be finished while the player is there.
        new(static services =>
            Add(
                services,
                new TavernUpgradeHandler(
                    services.Require<IQuestsStorage>(),
                    services.Require<ICityBuildingStructure>(),
                    services.Require<IWidgetsStatusProvider>(),
                    services.Require<IMessageDialog>()
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new ObeliskUpgradeHandler(
                    services.Require<IAchievementsStorage>(),
                    services.Require<ICityBuildingStructure>(),
                    services.Require<IWidgetsStatusProvider>(),
                    services.Require<IMessageDialog>()
                )
            )
        ),
        new(static services => Add(services, new CityBuilderGraphicsLoader(services))),
        new(static services => Add(services, new WarmodeGraphicsLoader(services))),
        new(static services =>
            Add(
                services,
                new PremiumSubscription(
                    services,
                    services.Require<IConfigsRepository>().GetConfig<IPremiumSubscriptionConfig>("")!,
                    askStore: static () => null
                )
            )
        ),
        new(static services =>
            Add(
                services,
                new LootboxOpenAnimation(
                    new LootboxOpenAnimationViewLoader(new LootboxesComponentsLocator().openAnimationPrefabLocation, services),
                    services.Require<IInventoriesSaleHandler>()
                )
            )
        ),
        new(static services => OwedBonus.PayAll(services.Require<IMysticLootboxesStorage>(), services.Require<ICurrencyRepository>())),
    ];

    /// <summary>
    /// T is inferred from the argument's static type: for new ResourcesCollector(...) it is that
    /// class, while later entries ask for the interface IResourcesCollector. For the request made
    /// by INetModeEntitiesFactory it is whatever type the factory method declares. Registering
    /// through this one method gives the services of the list the same GameData.Metagame tag, which
    /// MetagameStarter also uses for its touch provider, so they share one lifetime. An entry that
    /// registered its service under another tag would break that, and the service could outlive the
    /// ones it holds or go before them.
    /// </summary>
    private static void Add<T>(IGameServicesProvider services, T entity)
        where T : class => services.Register(entity, GameData.Metagame);
}

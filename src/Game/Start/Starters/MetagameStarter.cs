/*
 * Puts together the loading and starting of a regime from two parts: the shared lists held here
 * and the lists a subclass such as MenuStarter supplies in Own. GetDataLoadingOperations joins the
 * loading lists and divides progressFactor between them, or leaves the shared list out when
 * loadMetagameData is false. DoPostLoadDataActions then runs the start lists, the shared one
 * first, whether or not the shared data were loaded this time. The shared lists are static and
 * hold only recipes: operations are made from the services passed in, so the arrays serve one load
 * after another.
 */
using Viruzurive.Core.Device;
using Viruzurive.Core.Screens;
using Viruzurive.Game.Tools.Cheats;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.City;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Metagame.Events.Window;
using Viruzurive.Metagame.Warmode.Healing;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Chests.About;
using Viruzurive.PlayerView.Chests.Opening;
using Viruzurive.PlayerView.Equipment.LevelUp;
using Viruzurive.PlayerView.Equipment.List;
using Viruzurive.PlayerView.Equipment.Skins.Window;
using Viruzurive.PlayerView.Gifts.Returners;
using Viruzurive.PlayerView.Heroes.LevelUp;
using Viruzurive.PlayerView.Heroes.List;
using Viruzurive.PlayerView.Heroes.Premium;
using Viruzurive.PlayerView.Messages.Guide;
using Viruzurive.PlayerView.Messages.News;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Money.Payments;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Languages;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.PlayerView.Shop.Coins;
using Viruzurive.PlayerView.Shop.Links;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Products;
using Viruzurive.PlayerView.Statistics;
using Viruzurive.PlayerView.Storehouse;
using Viruzurive.PlayerView.Storehouse.Flight;

namespace Viruzurive.Game.Start.Starters;

/// <summary>Loads what the city and war mode share. A battle throws it away, so it is loaded again after one.</summary>
/// <param name="loadMetagameData">
/// Whether to load the shared data. Not when the player comes from the other of the two, which has loaded them.
/// </param>
/// <param name="metagameShare">The share of the loading bar for the shared data, when it is loaded.</param>
public abstract class MetagameStarter(
    IGameServicesProvider servicesProvider,
    bool loadMetagameData,
    float metagameShare,
    float progressFactor
) : DataLoader(servicesProvider, progressFactor)
{
    /// <summary>
    /// Order is part of the meaning. EntitiesLoadingOperation runs the entries of MetagameEntities,
    /// which at once require services such as ICityBuildingStructure and IInGamePaymentTransaction,
    /// so the steps that provide those must stay above it. A step with 0 still does its work; some
    /// of these ignore the share they are given. The step with ClientModeLoaderExecutionOperation
    /// names no loader itself but passes a function that asks a factory for one, so what it loads
    /// depends on that factory. UnbuiltFeatures reads this list as well, without creating the
    /// operations.
    /// </summary>
    internal static readonly LoadingStep[] MetagameSteps =
    [
        new(.01f, (services, share) => new UserHeroesListViewLoadingOperation(services, share)),
        new(.01f, static (services, share) => new ResourceCollectAnimatorLoadingOperation(services, share)),
        new(.027f, static (services, share) => new LootboxesInfoViewLoadingOperation(services, share)),
        new(.13f, static (services, share) => new InventoriesViewLoadingOperation(services, share)),
        new(.035f, static (services, share) => new ProvincesLoadingOperation(services, share)),
        new(.11f, (services, share) => new HeroesLevelUpViewLoadingOperation(services, share)),
        new(.003f, static (services, share) => new CoinsPacksDiscountsLoadingOperation(services, share)),
        new(.091f, static (services, share) => new ShopCommonEntitiesLoadingOperation(services, share)),
        new(.043f, static (services, share) => new CoinsViewLoadingOperation(services, share)),
        new(.043f, static (services, share) => new MetagamePaymentTransactionLoadingOperation(services, share)),
        new(.001f, (services, share) => new HeroesPremiumFeaturesLoadingOperation(services, share)),
        new(.12f, static (services, share) => new UpgradedInventoryViewLoadingOperation(services, share)),
        new(.13f, static (services, share) => new InventoryLevelUpLoadingOperation(services, share)),
        new(.01f, static (services, share) => new BuildingsStructureLoadingOperation(services, share)),
        new(0, static (services, share) => new EntitiesLoadingOperation(services, MetagameEntities.All, share)),
        new(.0075f, static (services, share) => new LootboxAnimatorsLoadingOperation(services, share)),
        new(.01f, static (services, share) => new QuestsLoadingOperation(services, share)),
        new(.0125f, static (services, share) => new OffersLoadingOperation(services, share)),
        new(.0125f, static (services, share) => new PacksLoadingOperation(services, share)),
        new(.018f, static (services, share) => new RewardsRepositoriesLoadingOperation(services, share)),
        new(.0044f, static (services, share) => new AchievementsLoadingOperation(services, share)),
        new(.0036f, static (services, share) => new NewsLoadingOperation(services, share)),
        new(0, static (services, _) => new ObeliskModelLoadingOperation(services)),
        new(.032f, static (services, share) => new PostBuildActionsLoadingOperation(services, share)),
        new(.01f, static (services, share) => new RewardsViewLoadingOperation(services, share)),
        new(.015f, static (services, share) => new ResourcesViewLoadingOperation(services, share)),
        new(.001f, static (services, share) => new WarmodeAttackTeamHealerLoadingOperation(services, share)) { isFixed = true },
        new(0, (services, share) => new LanguagesViewLoadingOperation(services, share)),
        new(.05f, (services, share) => new ClearProgressLoadingOperation(services, share)),
        new(.01f, static (services, share) => new ChaptersLoadingOperation(services, share)) { isFixed = true },
        new(.0001f, static (services, share) => new GameGuideLoadingOperation(services, share)) { isFixed = true },
        new(.005f, (services, share) => new MetagameSoundsLoadingOperation(services, share)),
        new(0, static (services, _) => new MetagameNotificationsSchedulingOperation(services)),
        new(.01f, static (services, share) => new HeroSkinUnlockViewLoadingOperation(services, share)),
        new(.035f, static (services, share) => new PacksShopViewLoadingOperation(services, share)),
        new(.09f, (services, share) =>
            new ClientModeLoaderExecutionOperation(services, factory => factory.GetMetagameServerEntitiesLoader(), share)
        ),
        new(.079f, (services, share) => new SettingsLoadingOperation(services, share)),
        new(.01f, static (services, share) => new AdventureLoadingOperation(services, share)),
        new(.0001f, static (services, share) => new DeepLinkRewardsLoadingOperation(services, share)),
        new(.001f, static (services, share) => new GameEventsUiLoadingOperation(services, share)),
        new(.001f, static (services, share) => new ReturnersGiftsPresenterLoadingOperation(services, share)),
        new(.00001f, static (services, share) => new UserStatisticsLoadingOperation(services, share)),
        new(0, static (services, share) => new TownErrandsLoadingOperation(services, share)),
        new(0, static (services, share) => new CheatsLoadingOperation(services, share)),
    ];

    /// <summary>
    /// These run on each entry into a regime, also when the shared data were kept from the previous
    /// one. A step added here must therefore bear being repeated on the same services: coming from
    /// the other regime, the playlist is started and the building structure activated once more.
    /// The congratulation is taken with Get and may be absent, whereas the services taken with
    /// Require are needed for every entry.
    /// </summary>
    internal static readonly StartStep[] MetagameStartSteps =
    [
        new(static services => services.Require<IDeviceSleepLogic>().NeverSleep()),
        new(TakeThresholds),
        new(static services => services.Require<IAudioPlayer>().StartPlayList("metagame")),
        new(static services => services.Require<ICityBuildingStructure>().Activate()),
        new(static services => services.Get<IRateMeRewardCongratulation>()?.EnableAnimations(true)),
        new(CheatsLoadingOperation.EnterRegime),
    ];

    /// <summary>The steps by which the regime loads and starts what it alone needs.</summary>
    private protected abstract (LoadingStep[] Loading, StartStep[] Starting) Own { get; }

    /// <summary>
    /// Gives the shared steps progressFactor * metagameShare and the regime's own steps the rest.
    /// With a factor of 0.5 and the menu's share of 0.7, the shared list gets 0.35 and the menu's
    /// list 0.15; without the shared data the menu's list gets the whole 0.5.
    /// </summary>
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor)
    {
        // Leaving here also skips the registration below, so the touch provider that came with the
        // shared data stays in use and isn't registered a second time.
        if (!loadMetagameData)
            return Own.Loading.Create(servicesProvider, progressFactor);
        // There is no yield in this method, so the registration happens on the call itself, before
        // either list creates its operations, and not when somebody enumerates the result.
        servicesProvider.Register(TouchProvider.Create(servicesProvider.Get<IInputStatusProvider>()), GameData.Metagame);
        return
        [
            .. MetagameSteps.Create(servicesProvider, progressFactor * metagameShare),
            .. Own.Loading.Create(servicesProvider, progressFactor * (1 - metagameShare)),
        ];
    }

    /// <summary>
    /// The shared steps go first so that the regime's own can build on them: for the menu, the
    /// "metagame" playlist is started before the audio player enters the place "town".
    /// </summary>
    protected override void DoPostLoadDataActions(IGameServicesProvider provider)
    {
        MetagameStartSteps.Run(provider);
        Own.Starting.Run(provider);
    }

    /// <summary>
    /// Copies the double-click and hold thresholds from the game's configuration into the
    /// UIManager, on each entry into a regime.
    /// </summary>
    private static void TakeThresholds(IGameServicesProvider services)
    {
        // With no configuration the method ends before it asks for the UIManager, which keeps the
        // thresholds it has.
        if (services.Require<IConfigsRepository>().GetConfig<IGameConfig>("") is not { } config)
            return;
        UIManager manager = services.Require<UIManager>();
        (manager.doubleClick, manager.hold) = (config.doubleClickThreshold, config.holdThreshold);
    }
}

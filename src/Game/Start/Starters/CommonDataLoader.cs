/*
 * Fills the provider with the data that lasts across regimes, mostly under GameData.Common. Steps
 * is one ordered table: the online client, the profile and the configurations come first, then
 * currencies, inventories, heroes and arena modes, then the connecting services of CommonEntities,
 * and last the views and counters built upon them. GetDataLoadingOperations turns the table into
 * operations for DataLoader. Nothing is started here after loading; the starters of the city and
 * of battles do that with the services registered by this one.
 */
using Viruzurive.Game.Platform.Online;
using Viruzurive.Game.Start.Configs;
using Viruzurive.Metagame.Arenas;
using Viruzurive.Metagame.Arenas.Draft;
using Viruzurive.Metagame.Arenas.Ladders;
using Viruzurive.Metagame.Events;
using Viruzurive.Metagame.Warmode.Armies;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes.Commands;
using Viruzurive.Player.Heroes.Definitions;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.PlayerView.Equipment;
using Viruzurive.PlayerView.Equipment.About;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Gifts.Returners;
using Viruzurive.PlayerView.Heroes;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Messages.Comics;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.PlayerView.Money;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Clocks;
using Viruzurive.PlayerView.Profile.Loading;
using Viruzurive.PlayerView.Profile.Location;
using Viruzurive.PlayerView.Rating;
using Viruzurive.PlayerView.Shop.Payments;

namespace Viruzurive.Game.Start.Starters;

/// <summary>
/// Loads the profile, the configurations, and all that every regime needs. Later steps find what earlier ones have registered.
/// </summary>
public class CommonDataLoader(IGameServicesProvider servicesProvider, float progressFactor) : DataLoader(servicesProvider, progressFactor)
{
    /// <summary>
    /// CommonEntities.All requires the currency, inventory and hero repositories and the clock, so
    /// its row must stay below the rows that load them. The client mode is asked twice for a
    /// loader: for server entities before the profile, and for PvP entities after CommonEntities.
    /// The shares add up to about 1.37, of which the profile (.63) and the configurations (.25)
    /// take .88, or nearly two thirds. Rows that name their second parameter _ pass no share to
    /// their operation. The starter of the Colliseum mode is made by a function, so its storage is
    /// looked up when the operation calls it.
    /// </summary>
    internal static readonly LoadingStep[] Steps =
    [
        new(.001f, (services, share) => new OnlineClientLoadingOperation(services, share)),
        new(.031f, (services, share) => new CommonWidgetsLoadingOperation(services, GameData.Common, share)),
        new(.0001f, static (services, share) => new IdfaRequestLoadingOperation(services, share)),
        new(.05f, (services, share) =>
            new ClientModeLoaderExecutionOperation(services, factory => factory.GetCommonServerEntitiesLoader(), share)
        ),
        new(.63f, (services, share) => new ProfileLoadingOperation(services, share)),
        new(.25f, (services, share) => new CommonConfigsLoadingOperation(services, share)),
        new(.01f, (services, _) => new LoadRemoteConfigsLoadingOperation(services)),
        new(.01f, (services, share) => new LocationLoadingOperation(services, share)),
        new(.032f, (services, share) => new TimerLoadingOperation(services, share)),
        new(.01f, static (services, share) => new SellerLoadingOperation(services, share)),
        new(.004f, static (services, share) => new CurrenciesLoadingOperation(services, share)),
        new(.02f, static (services, share) => new AdsLoadingOperation(services, share)),
        new(.003f, static (services, share) => new NotificationsLoadingOperation(services, share)),
        new(.001f, static (services, share) => new EconomicsLoadingOperation(services, share)),
        new(.044f, (services, share) => new InventoriesLoadingOperation(services, share)),
        new(.006f, static (services, share) => new LootboxesLoadingOperation(services, share)),
        new(.003f, static (services, share) => new PremiumChestsLoadingOperation(services, share)),
        new(.009f, static (services, share) => new LootboxesInfoLoadingOperation(services, share)),
        new(.013f, (services, share) => new CommandsLoadingOperation(services, GameData.Common, share)),
        new(.008f, (services, share) => new HeroClassesLoadingOperation(services, GameData.Common, share)),
        new(.0061f, (services, share) => new HeroKindredsLoadingOperation(services, GameData.Common, share)),
        new(.0005f, (services, share) => new HeroKindredLevelsLoadingOperation(services, GameData.Common, share)),
        new(.0061f, (services, share) => new HeroRacesLoadingOperation(services, GameData.Common, share)),
        new(.034f, (services, share) => new HeroesLoadingOperation(services, GameData.Common, share)),
        new(.005f, static (services, share) => LadderOf(ArenaMode.Survival, services, share)),
        new(.005f, static (services, share) => LadderOf(ArenaMode.OneVsOne, services, share)),
        new(.005f, static (services, share) =>
            new ArenaModeConfigLoadingOperation(
                services,
                ArenaMode.Colliseum,
                provider => new ColliseumEventStarter(
                    provider.Require<IColliseumStorage>(nameof(ArenaMode.Colliseum)),
                    provider.Require<IClock>(),
                    provider
                ),
                GameData.Common,
                share
            )
        ),
        new(.001f, static (services, share) => new GameEventsObjectsLoadingOperation(services, share)),
        new(.005f, static (services, share) => new EntitiesLoadingOperation(services, CommonEntities.All, share)),
        new(.05f, (services, share) =>
            new ClientModeLoaderExecutionOperation(services, factory => factory.GetCommonPvpModeEntitiesLoader(), share)
        ),
        new(.07f, static (services, share) => new ArmiesLoadingOperation(services, share)),
        new(0, static (services, _) => new ArenaModeEventsRepositoryLoadingOperation(services)),
        new(.005f, static (services, share) => new RateMeLoadingOperation(services, share)),
        new(.0069f, (services, share) => new HeroShortInfoViewLoadingOperation(services, GameData.Common, share)),
        new(.0064f, static (services, share) => new HeroSkinLoadingOperation(services, share, GameData.Common)),
        new(.0079f, static (services, share) => new InventoryInfoViewLoadingOperation(services, share)),
        new(.01f, (services, share) => new HeroFullInfoViewLoadingOperation(services, GameData.Common, share)),
        new(.0064f, static (services, share) => new ComicsLoadingOperation(services, GameData.Common, share)),
        new(.001f, static (services, share) => new BattlePassCounterLoadingOperation(services, share)),
        new(.0001f, static (services, share) => new GameEventsLoadingOperation(services, share)),
        new(.0001f, static (services, share) => new AnalyticsProfileLoadingOperation(services, share)),
        new(.0001f, static (services, share) => new ReturnersGiftsActivatorLoadingOperation(services, share)),
    ];

    /// <summary>
    /// The table depends on nothing in the instance, so it is static and shared, unlike that of
    /// BattleStarter, which is rebuilt for each battle config. The provider and the factor are the
    /// ones DataLoader passes in, not the constructor's parameters of the same names.
    /// </summary>
    protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
        IGameServicesProvider servicesProvider,
        float progressFactor
    ) => Steps.Create(servicesProvider, progressFactor);

    /// <summary>
    /// Survival and OneVsOne differ by their mode alone, so both rows come through here. The name
    /// of the mode is the key of its services: for ArenaMode.Survival, both the storage and the
    /// controller are looked up as "Survival", and renaming the member would change the key. The
    /// storage and the clock are resolved when the operation calls the outer function. The
    /// controller is resolved later still, when LadderEventStarter calls the inner one, so it
    /// needn't be registered by the time the starter is made.
    /// </summary>
    private static ArenaModeConfigLoadingOperation LadderOf(ArenaMode mode, IGameServicesProvider services, float share) =>
        new(
            services,
            mode,
            provider => new LadderEventStarter(provider.Require<IArenaModeStorage>(mode.ToString()), provider.Require<IClock>(), () =>
                provider.Require<ILadderController>(mode.ToString())
            ),
            GameData.Common,
            share
        );
}

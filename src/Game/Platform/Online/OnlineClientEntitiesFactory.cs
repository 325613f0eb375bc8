/*
 * Supplies the parts of a client that plays with a game server, either by handing the question to
 * a private offline factory or by building objects that use registered services. The loader
 * methods return chains that register services when they are run. The Create and Add methods look
 * services up at once, so the matching loaders must have run before them. The virtual methods are
 * those that AccountClientEntitiesFactory replaces to move the profile to the server; the others
 * behave alike for both clients.
 */
using Viruzurive.Core.Device;
using Viruzurive.Metagame.Duels.Battles;
using Viruzurive.Metagame.Duels.Loading;
using Viruzurive.Metagame.Duels.Lobby;
using Viruzurive.Metagame.Pass;
using Viruzurive.Metagame.Pass.Guild;
using Viruzurive.Metagame.Pass.Rewards;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Results;
using Viruzurive.Player.Online;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Offline;
using Viruzurive.PlayerView.Profile.Online;
using Viruzurive.PlayerView.Profile.Records;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Sales;

namespace Viruzurive.Game.Platform.Online;

/// <summary>The client with a game server. The profile and its copies stay where the offline client has them.</summary>
public class OnlineClientEntitiesFactory(Func<IGameServicesProvider, IGameServer> createServer)
    : ObjectUnderProfiler,
        INetModeEntitiesFactory
{
    /// <summary>
    /// One instance answers all delegated calls for the life of this factory.
    /// </summary>
    private readonly OfflineClientEntitiesFactory offline = new();

    /// <summary>
    /// In this initializer the name means the constructor's parameter, but in the methods, and in
    /// subclasses, it means the property. The function is only kept here; GameServerLoader calls it
    /// when it loads.
    /// </summary>
    protected Func<IGameServicesProvider, IGameServer> createServer { get; } = createServer;

    /// <summary>
    /// Passes no state handler function, so GameServerLoader falls back on the offline one. A
    /// subclass that overrides this must put a GameServerLoader into its own chain, or no
    /// IGameServerRequest gets registered by it.
    /// </summary>
    public virtual IClientModeEntitiesLoader GetCommonServerEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([new GameServerLoader(createServer), new CachedSessionLoader()]);

    /// <summary>
    /// The profile stays on the offline client's disk even though a server is present; only an
    /// override moves it.
    /// </summary>
    public virtual IDeviceDisk CreateModeDisk(IGameServicesProvider servicesProvider) => offline.CreateModeDisk(servicesProvider);

    public virtual IServerTimeProvider CreateServerTimeProvider(IGameServicesProvider servicesProvider) =>
        offline.CreateServerTimeProvider(servicesProvider);

    /// <summary>
    /// Not virtual, so a subclass that replaces the disk still gets the offline client's storage
    /// type.
    /// </summary>
    public Type GetUserInfoStorageType() => offline.GetUserInfoStorageType();

    public virtual IGameServerUserIdProvider CreateUserIdProvider(IGameServicesProvider servicesProvider) =>
        offline.CreateUserIdProvider(servicesProvider);

    public IChangeCityNameRequest CreateChangeCityNameRequest(IGameServicesProvider servicesProvider) =>
        offline.CreateChangeCityNameRequest(servicesProvider);

    /// <summary>
    /// Kept apart from the metagame chain below, so the caller decides when each is run.
    /// TownsLoader comes first, ahead of the entities common to duels.
    /// </summary>
    public IClientModeEntitiesLoader GetCommonPvpModeEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([new TownsLoader(), new PvpModeCommonEntitiesLoader()]);

    /// <summary>Each of the duels' loaders finds what those before it have registered.</summary>
    public IClientModeEntitiesLoader GetMetagameServerEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([
            new SalesLoader(),
            new RemoteSavesLoader(true),
            new PvpChampionshipLoader(),
            new DefendersBonusesLoader(),
            new WeeklyModifiersLoader(),
            new PvpModeLoader(),
            new PvpHistoryLoader(),
            new BattlePassLoader(),
        ]);

    /// <summary>
    /// A separate chain again: running the metagame chain doesn't bring in these two loaders.
    /// </summary>
    public IClientModeEntitiesLoader GetWarmodePvpModeEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([new WarmodePvpEntitiesLoader(), new BattlePassEntranceLoader()]);

    /// <summary>
    /// Goes through the game server, so GameServerLoader must have run; the parser also needs a
    /// registered IInterpreter.
    /// </summary>
    public IRecordsRequestsSender CreateRecordsRequestsSender(IGameServicesProvider servicesProvider) =>
        new RecordsRequestsSender(
            servicesProvider.Require<IGameServerRequest>(),
            new TopPlayersListParser(servicesProvider.Require<IInterpreter>()),
            servicesProvider.Require<IWaitDialog>()
        );

    /// <summary>
    /// Unlike the sender above, the reporter comes from the offline client.
    /// </summary>
    public IRecordsReporter CreateUserRecordsReporter(IGameServicesProvider servicesProvider) =>
        offline.CreateUserRecordsReporter(servicesProvider);

    /// <summary>
    /// Overridden where a social network may exist; this version needs no request to the server.
    /// </summary>
    public virtual ISocialNetworkAccount CreateSocialNetworkAccountEntity(IGameServicesProvider servicesProvider) =>
        offline.CreateSocialNetworkAccountEntity(servicesProvider);

    public virtual void AddConnectSocialNetworkEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        offline.AddConnectSocialNetworkEventInto(eventsAutoRunner, servicesProvider);

    /// <summary>
    /// Like the other methods that add events, this looks up the services now and gives them to the
    /// event, so they must be registered before the call and not merely before the event runs.
    /// </summary>
    public void AddGuildPassDailyRewardEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        eventsAutoRunner.AddAutoEvent(
            new GuildPassDailyRewardReadyAutoEvent(Widgets(servicesProvider), servicesProvider.Require<IGuildPassDailyRewardPresenter>())
        );

    public void AddBattlePassPendingRewardsEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        eventsAutoRunner.AddAutoEvent(
            new BattlePassPendingRewardAutoEvent(Widgets(servicesProvider), servicesProvider.Require<IBattlePassPendingRewards>())
        );

    /// <summary>
    /// Asks for the GuildPassDailyRewardWatch class itself, so it has to be registered under that
    /// type and not only under an interface.
    /// </summary>
    public void AddGuildPassDailyRewardAutoCheckEventInto(
        RegimeEventsAutoRunner eventsAutoRunner,
        IGameServicesProvider servicesProvider
    ) =>
        eventsAutoRunner.AddAutoEvent(
            new GuildPassDailyRewardAutomaticCheckAutoEvent(
                Widgets(servicesProvider),
                servicesProvider.Require<GuildPassDailyRewardWatch>()
            )
        );

    /// <summary>
    /// Takes the recovery service and a question dialog, both of which must be registered even if
    /// there turns out to be no battle to continue.
    /// </summary>
    public void AddContinuePvpBattleEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        eventsAutoRunner.AddAutoEvent(
            new ContinuePvpBattleAutoEvent(
                Widgets(servicesProvider),
                servicesProvider.Require<IPvpBattleRecover>(),
                servicesProvider.Require<IQuestionDialog>()
            )
        );

    /// <summary>
    /// Adds the results of duels only once the player has unlocked them: nobody attacks a town before that, so there is nothing to wait
    /// for.
    /// </summary>
    public void AddPvpResultsEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider)
    {
        // The lock is checked once, at the time of this call. If the mode is unlocked later, the
        // event is missing until this method is called again. While it is locked, IPvpChampionship
        // isn't looked up, so only IPvpModeStorage has to be there.
        if (servicesProvider.Require<IPvpModeStorage>().modeUnlocked)
            eventsAutoRunner.AddAutoEvent(new PvpResultsAutoEvent(Widgets(servicesProvider), servicesProvider.Require<IPvpChampionship>()));
    }

    /// <summary>
    /// Adds the lobby's event without looking at modeUnlocked, in contrast to the results above.
    /// </summary>
    public void AddPvpLobbyEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        eventsAutoRunner.AddAutoEvent(
            new PvpModeLobbyAutoEvent(
                Widgets(servicesProvider),
                servicesProvider.Require<IPvpModeBattleStateStorage>(),
                servicesProvider.Require<IPvpModeLobby>()
            )
        );

    public void AddClearSalesEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        eventsAutoRunner.AddAutoEvent(
            new ClearSalesAutoEvent(
                Widgets(servicesProvider),
                servicesProvider.Require<ICoinsController>(),
                servicesProvider.Require<IPacksShopController>()
            )
        );

    public void AddSalesEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        eventsAutoRunner.AddAutoEvent(
            new SalesAutoEvent(
                Widgets(servicesProvider),
                servicesProvider.Require<ISalesProvider>(),
                servicesProvider.Require<ISalesDecorations>(),
                servicesProvider.Require<ITutorialStorage>()
            )
        );

    /// <summary>
    /// Shared by the methods that add events here; each call looks the provider up again, and
    /// nothing is cached in the factory.
    /// </summary>
    private static IWidgetsStatusProvider Widgets(IGameServicesProvider servicesProvider) =>
        servicesProvider.Require<IWidgetsStatusProvider>();
}

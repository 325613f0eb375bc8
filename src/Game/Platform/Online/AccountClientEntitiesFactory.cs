/*
 * Replaces the six parts that OnlineClientEntitiesFactory lets a subclass override with versions
 * for profiles kept in an accounts folder. The base constructor gets a function that builds a
 * LocalGameServer, and it runs only when the GameServerLoader in the common chain calls it. That
 * loader then registers the IGameServerRequest which the disk, the time provider and the social
 * account's connector ask for, so these can be made only afterwards. With a null social network,
 * the account entity comes from the base class and no connecting event is added.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Online;
using Viruzurive.Server;
using Viruzurive.Server.Accounts;
using Viruzurive.Server.Calls;

namespace Viruzurive.Game.Platform.Online;

/// <summary>
/// The client whose profile lies on the game server. It finds the server, signs in, and brings the account up to date before anything of
/// the player's is read.
/// </summary>
public sealed class AccountClientEntitiesFactory(AccountsFolder accounts, ISocialNetwork? socialNetwork)
    : OnlineClientEntitiesFactory(services => CreateGameServer(services, accounts))
{
    /// <summary>
    /// Builds the chain without running it. A loader that calls the server has to stand after
    /// GameServerLoader, which registers the request. The inherited createServer builds the server,
    /// and CreateStateHandler takes the place of the offline handler that GameServerLoader would
    /// otherwise use.
    /// </summary>
    public override IClientModeEntitiesLoader GetCommonServerEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([
            new ServerInfoLoader(),
            new GameServerLoader(createServer, CreateStateHandler),
            new AuthenticationLoader(),
            new MinClientVersionLoader(),
            new DeviceUserAccountLoader(),
            new PostAuthenticationEntitiesLoader(),
            new CachedSessionLoader(),
            new SocialNetworkUserAccountLoader(socialNetwork),
            new UserIdLoader(),
            new FlushedDataLoader(),
        ]);

    public override IDeviceDisk CreateModeDisk(IGameServicesProvider servicesProvider)
    {
        IGameServerRequest request = servicesProvider.Require<IGameServerRequest>();
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        // Reader and writer share one request, while the cache of flushed data, this disk and the
        // local disk below share one preferences object.
        ServerDisk server = new(
            new ServerCustomStorageReader(request),
            new ServerCustomStorageWriter(request, new FlushedServerDataCache(preferences)),
            preferences
        );
        return new DoubleDisk(servicesProvider.Require<IGameServerSession>(), server, new LocalDisk(preferences));
    }

    public override IServerTimeProvider CreateServerTimeProvider(IGameServicesProvider servicesProvider) =>
        new ServerTimeProvider(servicesProvider.Require<IGameServerRequest>());

    /// <summary>
    /// Needs only the preferences, so unlike the disk and the time provider it doesn't depend on
    /// GameServerLoader having run.
    /// </summary>
    public override IGameServerUserIdProvider CreateUserIdProvider(IGameServicesProvider servicesProvider) =>
        new CachedUserIdProvider(servicesProvider.Require<IPreferences>());

    public override ISocialNetworkAccount CreateSocialNetworkAccountEntity(IGameServicesProvider servicesProvider)
    {
        // Without a network the base class passes the question on to the offline client, and none
        // of the services below are asked for.
        if (socialNetwork is null)
            return base.CreateSocialNetworkAccountEntity(servicesProvider);
        IGameServerRequest request = servicesProvider.Require<IGameServerRequest>();
        IDeviceIdProvider device = servicesProvider.Require<IDeviceIdProvider>();
        IWaitDialog waitDialog = servicesProvider.Require<IWaitDialog>();
        SocialNetworkAccountConnector connector = new(
            request,
            servicesProvider.Require<IProfileSelector>(),
            servicesProvider,
            servicesProvider.Require<IMessageDialog>(),
            waitDialog,
            device
        );
        return new SocialNetworkAccount(
            socialNetwork,
            new ConnectSocialNetworkAccountRoutine(socialNetwork, connector, servicesProvider.Require<IQuestionDialog>(), waitDialog),
            new DisconnectSocialNetworkAccountRoutine(
                servicesProvider.Require<IConfirmationDialog>(),
                new SocialNetworkAccountDisconnector(socialNetwork, request, servicesProvider, device, waitDialog)
            )
        );
    }

    /// <summary>Adds nothing: the server keeps the profile, so the player needn't be asked where to keep copies.</summary>
    public override void AddConnectSocialNetworkEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider)
    {
        // Returns without calling the base method, so the offline client's own event is left out
        // as well.
        if (socialNetwork is null)
            return;
        eventsAutoRunner.AddAutoEvent(
            new ConnectSocialNetworkAutoEvent(
                servicesProvider.Require<IWidgetsStatusProvider>(),
                servicesProvider.Require<ITutorialStorage>(),
                servicesProvider.Require<ISocialNetworkAccount>(),
                servicesProvider.Require<IQuestionDialog>(),
                servicesProvider.Require<ICityLevelProvider>(),
                servicesProvider.Require<IUserInfoStorage>(),
                servicesProvider.Require<IConfigsRepository>().GetConfig<IGameConfig>("")!
            )
        );
    }

    /// <summary>
    /// GameServerLoader calls this while it loads, so both indicators must be registered before
    /// that.
    /// </summary>
    private static ConnectionStateHandler CreateStateHandler(IGameServicesProvider services) =>
        new(services.Require<INoConnectionIndicator>(), services.Require<IMultipleLoginIndicator>(), new SupportReportsSender(services));

    /// <summary>
    /// Static because it is called from the arguments of the base constructor, where the instance
    /// can't be used yet.
    /// </summary>
    private static LocalGameServer CreateGameServer(IGameServicesProvider services, AccountsFolder accounts)
    {
        string device = services.Require<IDeviceIdProvider>().deviceId;
        // The device's id is read once, but its user is looked up anew whenever the server asks,
        // so a change in the accounts folder is seen without building another server.
        LocalGameServer server = new(services.Require<ICoroutineStarter>(), () => accounts.FindUser(device));
        server.Add(new MarketCalls());
        server.Add(new SessionCalls(services.Require<TimeProvider>()));
        server.Add(new AccountCalls(accounts, () => device));
        // Refuses calls after somebody else has begun to play with this profile.
        server.guard = payload =>
            payload is { cml: true, cse: true } && !accounts.IsCurrent(accounts.FindUser(payload.did), payload.sid)
                ? GameServerResponseProcessor.MULTIPLE_LOGIN_DETECTED_ERROR
                : GameServerResponseProcessor.NO_ERROR;
        // The guard is set before anyone receives the server. A payload with cml and cse both true
        // and a sid that isn't current for the user of its did gets the multiple login error; if
        // either flag is false, the accounts aren't consulted and the answer is NO_ERROR.
        return server;
    }
}

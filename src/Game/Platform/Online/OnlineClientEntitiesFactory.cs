using Viruzurive.Core.Device;
using Viruzurive.Metagame.Duels.Loading;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Offline;
using Viruzurive.PlayerView.Profile.Online;
using Viruzurive.PlayerView.Profile.Records;
using Viruzurive.Server;
using Viruzurive.Server.Calls;

namespace Viruzurive.Game.Platform.Online;

/// <summary>The client with a game server, which lives in the game. The profile and its copies stay where the offline client has them.</summary>
public sealed class OnlineClientEntitiesFactory : ObjectUnderProfiler, INetModeEntitiesFactory
{
    private readonly OfflineClientEntitiesFactory offline = new();

    public IClientModeEntitiesLoader GetCommonServerEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([new GameServerLoader(CreateGameServer), new CachedSessionLoader()]);

    public IDeviceDisk CreateModeDisk(IGameServicesProvider servicesProvider) => offline.CreateModeDisk(servicesProvider);
    public IServerTimeProvider CreateServerTimeProvider(IGameServicesProvider servicesProvider) => offline.CreateServerTimeProvider(servicesProvider);
    public Type GetUserInfoStorageType() => offline.GetUserInfoStorageType();
    public IGameServerUserIdProvider CreateUserIdProvider(IGameServicesProvider servicesProvider) => offline.CreateUserIdProvider(servicesProvider);
    public IChangeCityNameRequest CreateChangeCityNameRequest(IGameServicesProvider servicesProvider) => offline.CreateChangeCityNameRequest(servicesProvider);
    public IClientModeEntitiesLoader GetCommonPvpModeEntitiesLoader() => new CompositeClientModeEntitiesLoader([new TownsLoader(), new PvpModeCommonEntitiesLoader()]);

    /// <summary>Each of the duels' loaders finds what those before it have registered.</summary>
    public IClientModeEntitiesLoader GetMetagameServerEntitiesLoader() => new CompositeClientModeEntitiesLoader(
    [
        .. OfflineClientEntitiesFactory.MetagameLoadersWithoutDuels(), new PvpChampionshipLoader(), new DefendersBonusesLoader(), new WeeklyModifiersLoader(), new PvpModeLoader(), new PvpHistoryLoader(),
    ]);

    public IClientModeEntitiesLoader GetWarmodePvpModeEntitiesLoader() => offline.GetWarmodePvpModeEntitiesLoader();
    public IRecordsRequestsSender CreateRecordsRequestsSender(IGameServicesProvider servicesProvider) => offline.CreateRecordsRequestsSender(servicesProvider);
    public IRecordsReporter CreateUserRecordsReporter(IGameServicesProvider servicesProvider) => offline.CreateUserRecordsReporter(servicesProvider);
    public ISocialNetworkAccount CreateSocialNetworkAccountEntity(IGameServicesProvider servicesProvider) => offline.CreateSocialNetworkAccountEntity(servicesProvider);

    public void AddConnectSocialNetworkEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) =>
        offline.AddConnectSocialNetworkEventInto(eventsAutoRunner, servicesProvider);

    /// <summary>Whoever connects a real server puts it here.</summary>
    private static LocalGameServer CreateGameServer(IGameServicesProvider servicesProvider)
    {
        LocalGameServer server = new(servicesProvider.Require<ICoroutineStarter>());
        server.Add(new SessionCalls(servicesProvider.Require<TimeProvider>()));
        return server;
    }
}

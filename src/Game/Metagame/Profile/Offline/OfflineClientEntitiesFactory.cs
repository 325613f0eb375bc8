using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Core.AutoEvents;
using Viruzurive.Game.Core.ClientModes;
using Viruzurive.Game.Core.Services;
using Viruzurive.Game.Metagame.City;
using Viruzurive.Game.Metagame.Profile.Accounts;
using Viruzurive.Game.Metagame.Profile.Records;
using Viruzurive.Game.Metagame.Profile.Sections;
using Viruzurive.Game.Metagame.Profile.Server;
using Viruzurive.Game.Metagame.Profile.Storage;

namespace Viruzurive.Game.Metagame.Profile.Offline;

/// <summary>The client that needs no server: the profile lies on this device, and a folder of the player's choice keeps copies and records.</summary>
public sealed class OfflineClientEntitiesFactory : ObjectUnderProfiler, INetModeEntitiesFactory
{
    public IClientModeEntitiesLoader GetCommonServerEntitiesLoader() => new ServerOfflineEmulatorLoader();
    /// <summary>
    /// Needs IPreferences registered beforehand, since the profile's sections are kept inside them.
    /// </summary>
    public IDeviceDisk CreateModeDisk(IGameServicesProvider servicesProvider) => new LocalDisk(servicesProvider.Require<IPreferences>());
    /// <summary>
    /// The device's clock plays the server's, so a change of the device's time changes the game's
    /// server time too.
    /// </summary>
    public IServerTimeProvider CreateServerTimeProvider(IGameServicesProvider servicesProvider) => new OfflineServerTimeProvider(servicesProvider.Require<TimeProvider>());
    /// <summary>
    /// Gives only the type of the storage; creating it is left to the caller.
    /// </summary>
    public Type GetUserInfoStorageType() => typeof(UserInfoOfflineStorage);
    /// <summary>
    /// Needs IUserInfoStorage in the services first, as the id is derived from it.
    /// </summary>
    public IGameServerUserIdProvider CreateUserIdProvider(IGameServicesProvider servicesProvider) => new OfflineUserIdProvider(servicesProvider.Require<IUserInfoStorage>());
    public IChangeCityNameRequest CreateChangeCityNameRequest(IGameServicesProvider servicesProvider) => new ChangeCityNameOfflineRequest();
    public IClientModeEntitiesLoader GetCommonPvpModeEntitiesLoader() => new CommonPvpModeEntitiesForOfflineClientLoader();

    /// <summary>
    /// Two loaders act as one here: the first for the player-versus-player entities, the second for
    /// the sales labels. An entity that the offline metagame lacks can be added as another loader
    /// in this list.
    /// </summary>
    public IClientModeEntitiesLoader GetMetagameServerEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([new MetagamePvpModeEntitiesForOfflineClientLoader(), new OfflineSalesLoader()]);

    public IClientModeEntitiesLoader GetWarmodePvpModeEntitiesLoader() => new DummyClientModeEntitiesLoader();

    public IRecordsRequestsSender CreateRecordsRequestsSender(IGameServicesProvider servicesProvider) => throw new NotImplementedException();
    public IRecordsReporter CreateUserRecordsReporter(IGameServicesProvider servicesProvider) => throw new NotImplementedException();
    public ISocialNetworkAccount CreateSocialNetworkAccountEntity(IGameServicesProvider servicesProvider) => throw new NotImplementedException();

    /// <summary>
    /// Adds no event, so the runner is left as it was handed in.
    /// </summary>
    public void AddConnectSocialNetworkEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider)
    {
    }
}

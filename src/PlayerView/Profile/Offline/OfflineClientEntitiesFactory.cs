/*
 * Picks the offline implementation of whatever depends on the net mode: disk, clock, user id,
 * loaders, records and social account. The class has no fields, so each call builds its objects
 * afresh from the services registered at that moment, and a required service must be there before
 * the call. AddConnectSocialNetworkEventInto is the one method that changes an object it is given:
 * it adds the automatic events around remote saves. Config fetches the configurations that several
 * methods can't do without.
 */
using Viruzurive.Common.Stores;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Platform;
using Viruzurive.PlayerView.Profile.Records;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>
/// The client that needs no server: the profile lies on this device, and a folder of the player's choice keeps copies and records.
/// </summary>
public sealed class OfflineClientEntitiesFactory : ObjectUnderProfiler, INetModeEntitiesFactory
{
    public IClientModeEntitiesLoader GetCommonServerEntitiesLoader() => new ServerOfflineEmulatorLoader();

    /// <summary>
    /// The sections are kept through the device's preferences, so these must be registered before
    /// ProfileLoader asks for the disk.
    /// </summary>
    public IDeviceDisk CreateModeDisk(IGameServicesProvider servicesProvider) => new LocalDisk(servicesProvider.Require<IPreferences>());

    public IServerTimeProvider CreateServerTimeProvider(IGameServicesProvider servicesProvider) =>
        new OfflineServerTimeProvider(servicesProvider.Require<TimeProvider>());

    /// <summary>
    /// ProfileLoader puts this type into its user info row and creates it by reflection, so its
    /// constructor must accept the data and the disk.
    /// </summary>
    public Type GetUserInfoStorageType() => typeof(UserInfoOfflineStorage);

    /// <summary>
    /// Call this only after the profile has been read: the provider takes the id from the user info
    /// storage in its constructor and keeps it.
    /// </summary>
    public IGameServerUserIdProvider CreateUserIdProvider(IGameServicesProvider servicesProvider) =>
        new OfflineUserIdProvider(servicesProvider.Require<IUserInfoStorage>());

    public IChangeCityNameRequest CreateChangeCityNameRequest(IGameServicesProvider servicesProvider) => new ChangeCityNameOfflineRequest();

    public IClientModeEntitiesLoader GetCommonPvpModeEntitiesLoader() => new CommonPvpModeEntitiesForOfflineClientLoader();

    /// <summary>
    /// Joins four loaders into one, because the caller takes a single loader. The first three only
    /// register objects and report success within the call.
    /// </summary>
    public IClientModeEntitiesLoader GetMetagameServerEntitiesLoader() =>
        new CompositeClientModeEntitiesLoader([
            new MetagamePvpModeEntitiesForOfflineClientLoader(),
            new OfflineGuildPassLoader(),
            new OfflineSalesLoader(),
            new RemoteSavesLoader(true),
        ]);

    public IClientModeEntitiesLoader GetWarmodePvpModeEntitiesLoader() => new DummyClientModeEntitiesLoader();

    public IRecordsRequestsSender CreateRecordsRequestsSender(IGameServicesProvider servicesProvider) =>
        new OfflineModeRecordsRequestsSender(
            servicesProvider.Require<IRemoteSaves>(),
            Config<ILeaderboardsIdentifiersConfig>(servicesProvider),
            servicesProvider.Require<IPlatformSocialNetwork>(),
            servicesProvider.Require<IWaitDialog>()
        );

    public IRecordsReporter CreateUserRecordsReporter(IGameServicesProvider servicesProvider) =>
        new OfflineModeRecordsReporter(
            servicesProvider.Require<ITowerStorage>(),
            servicesProvider.Require<IArenaRegimesRecordsChangesHandler>(),
            servicesProvider.Require<IPlatformSocialNetwork>(),
            Config<ILeaderboardsIdentifiersConfig>(servicesProvider)
        );

    public ISocialNetworkAccount CreateSocialNetworkAccountEntity(IGameServicesProvider servicesProvider) =>
        new OfflineSocialNetworkAccount(servicesProvider.Require<IRemoteSaves>());

    /// <summary>
    /// Adds three events in a fixed order: activating the remote saves, synchronizing them, and
    /// signing in to the social network. A fourth, which reports records, follows only when the
    /// arena's repository exists.
    /// </summary>
    public void AddConnectSocialNetworkEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider)
    {
        IWidgetsStatusProvider widgets = servicesProvider.Require<IWidgetsStatusProvider>();
        IRemoteSaves remoteSaves = servicesProvider.Require<IRemoteSaves>();
        IPreferences preferences = servicesProvider.Require<IPreferences>();
        LevelAchievedSavesActivationCondition level = new(
            servicesProvider.Require<ICityLevelProvider>(),
            Config<IGameConfig>(servicesProvider),
            preferences
        );
        // The level condition is the only one in the list, so it alone is passed to the activator
        // as a condition for the saves.
        RemoteSavesActivator activator = new(
            servicesProvider.Require<ISaveTypeSelector>(),
            remoteSaves,
            [level],
            servicesProvider.Require<IUserInfoStorage>()
        );
        eventsAutoRunner.AddAutoEvent(new RemoteSavesActivationEvent(widgets, activator));
        eventsAutoRunner.AddAutoEvent(new SynchronizeRemoteSavesAutoEvent(widgets, servicesProvider.Require<IRemoteSavesFlushActivator>()));
        eventsAutoRunner.AddAutoEvent(
            new AuthenticateSocialNetworkAutoEvent(widgets, remoteSaves, servicesProvider.Require<IQuestionDialog>())
        );
        // The arena is optional, hence Get instead of Require. The return skips everything below
        // it, so an event that doesn't need the arena must be added above this line.
        if (servicesProvider.Get<IArenaModeEventsRepository>() is not { } arena)
            return;
        eventsAutoRunner.AddAutoEvent(
            new ReportRecordsActivationEvent(
                widgets,
                arena,
                servicesProvider.Require<ITowerStorage>(),
                servicesProvider.Require<IPlatformSocialNetwork>(),
                Config<ILeaderboardsIdentifiersConfig>(servicesProvider),
                servicesProvider.Require<IWaitDialog>(),
                preferences
            )
        );
    }

    /// <summary>
    /// Throws with the type's name when the configuration is missing, so the error appears where
    /// the object is built and not later as a null reference inside it.
    /// </summary>
    private static T Config<T>(IGameServicesProvider servicesProvider)
        where T : class =>
        servicesProvider.Require<IConfigsRepository>().GetConfig<T>("")
        ?? throw new InvalidOperationException($"The configuration {typeof(T).Name} is missing.");
}

/*
 * Lets the client be put together without knowing whether it has a game server, since the services
 * that differ come from here. The loader getters return groups of services to be loaded as a step,
 * as ClientModeLoaderExecutionOperation does, while the Create methods make single services from
 * the provider. The event methods put a mode's events into a regime's queue.
 */
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.Records;

namespace Viruzurive.PlayerView.Profile.ClientModes;

/// <summary>All that differs between an offline client and one with a game server.</summary>
public interface INetModeEntitiesFactory
{
    /// <summary>
    /// The getters only hand over a loader, which does nothing until LoadModeEntities is called.
    /// Where a mode has nothing to load, DummyClientModeEntitiesLoader will do.
    /// </summary>
    IClientModeEntitiesLoader GetCommonServerEntitiesLoader();
    IDeviceDisk CreateModeDisk(IGameServicesProvider servicesProvider);
    /// <summary>
    /// GameTimer's clock reads the provider's answer as milliseconds since 1970 and keeps its own
    /// time when the answer is negative: 5000 is the fifth second, -1 no time at all.
    /// </summary>
    IServerTimeProvider CreateServerTimeProvider(IGameServicesProvider servicesProvider);

    /// <summary>The class of the section "user_info", made from the section's map and the disk.</summary>
    Type GetUserInfoStorageType();
    IGameServerUserIdProvider CreateUserIdProvider(IGameServicesProvider servicesProvider);
    IChangeCityNameRequest CreateChangeCityNameRequest(IGameServicesProvider servicesProvider);
    IClientModeEntitiesLoader GetCommonPvpModeEntitiesLoader();
    IClientModeEntitiesLoader GetMetagameServerEntitiesLoader();
    IClientModeEntitiesLoader GetWarmodePvpModeEntitiesLoader();
    IRecordsRequestsSender CreateRecordsRequestsSender(IGameServicesProvider servicesProvider);
    IRecordsReporter CreateUserRecordsReporter(IGameServicesProvider servicesProvider);
    ISocialNetworkAccount CreateSocialNetworkAccountEntity(IGameServicesProvider servicesProvider);

    /// <summary>
    /// Has no default body, so an implementation has to provide it even if it adds nothing.
    /// </summary>
    void AddConnectSocialNetworkEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider);

    // A mode can add events of its own to a regime's queue here.
    void AddGuildPassDailyRewardEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }

    /// <summary>
    /// The empty body makes the event optional. An implementation has to match the name and
    /// parameters exactly, or it compiles as an unrelated method and this empty one still runs. The
    /// default can be called only through the interface, not through a variable of the implementing
    /// class.
    /// </summary>
    void AddBattlePassPendingRewardsEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }

    void AddContinuePvpBattleEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }

    void AddPvpResultsEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }

    void AddClearSalesEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }

    void AddSalesEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }

    void AddGuildPassDailyRewardAutoCheckEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }

    void AddPvpLobbyEventInto(RegimeEventsAutoRunner eventsAutoRunner, IGameServicesProvider servicesProvider) { }
}

/*
 * Goes through the modes of the arena and registers, for each event in their configs, an access
 * provider and a regulator for its notifications. Both are also gathered in one repository, which
 * is registered last, when it is full. Whether the arena's building stands is read once and
 * decides on access for events and gladiators alike; without it, saved runs are dropped. Each
 * configured mode needs its storage and its starter registered under the mode's name beforehand.
 */
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.Messages.Reminders;

namespace Viruzurive.Metagame.Arenas;

/// <summary>Gathers the events of all modes. They open as soon as there is an arena.</summary>
public sealed class ArenaModeEventsRepositoryLoadingOperation(IGameServicesProvider servicesProvider) : LoadingOperationWithoutFailResult
{
    private const string ArenaBuilding = "Colliseum";

    private readonly ArenaModeEventsRepository repository = new();

    public override IEnumerator Perform()
    {
        // Grade 0 counts as not built; any higher grade opens the arena.
        bool isBuilt = Get<ICityBuildingsStateStorage>().GetGradeFor(ArenaBuilding) > 0;
        foreach (ArenaMode mode in Enum.GetValues<ArenaMode>())
            AddEvents(mode, isBuilt);
        AddGladiators(isBuilt);
        Register(repository);
        yield return null;
    }

    private void AddEvents(ArenaMode mode, bool isBuilt)
    {
        string name = mode.ToString();
        // A mode without a config is passed over before its storage and starter are required, so
        // it may lack both.
        if (Get<IConfigsRepository>().GetConfig<IArenaModeConfig>(name) is not { } config)
            return;
        IArenaModeStorage storage = servicesProvider.Require<IArenaModeStorage>(name);
        IArenaModeEventStarter starter = servicesProvider.Require<IArenaModeEventStarter>(name);
        // Drops the runs that cannot go on: without the building all of them, otherwise those
        // whose event is no longer in the config. If A and B are under way and the config has A
        // alone, the saves of B are removed.
        foreach (string lost in storage.GetEventsUnderWay().Where(id => !isBuilt || config.GetEventConfigBy(id) is null))
            storage.RemoveSaves(lost);
        for (int i = 0; i < config.totalEvents; i++)
        {
            ArenaModeAccessProvider provider = new(
                Get<IClock>(),
                Get<ICityLevelProvider>(),
                storage,
                starter,
                mode,
                config.GetEventConfigAt(i),
                config.hoursBeforeEndToChangeTimer
            );
            ArenaFreeEntranceOrStartedNotificationRegulator regulator = new(provider, starter, isBuilt);
            Register(provider);
            Register(regulator);
            // Without the building the event is still registered and listed below, but its access
            // is not unlocked here.
            if (isBuilt)
                provider.UnlockAccess();
            repository.AddArenaModeEvent(provider);
            repository.AddArenaModeEventNotificationRegulator(regulator);
            // An empty notificationId means that the event has no reminder. The factory is
            // optional too, so its absence skips this step without stopping the loading.
            if (provider.notificationId.Length > 0 && servicesProvider.Get<INotificationFactory>() is { } reminders)
                servicesProvider.AddReminders(GameData.Common, reminders.CreateArenaModeAvailableNotification(provider));
        }
    }

    /// <summary>
    /// Gladiators have no events of their own, but their regulator joins those of the events in the
    /// repository. The unlocker is registered even while it is locked, because the arena's hall
    /// requires it later.
    /// </summary>
    private void AddGladiators(bool isBuilt)
    {
        IGladiatorStorage storage = Get<IGladiatorStorage>();
        GladiatorAccessUnlocker unlocker = new();
        if (isBuilt)
            unlocker.UnlockAccess();
        else
            storage.RemoveSaves();
        GladiatorNotificationRegulator regulator = new(Get<IClock>(), storage, isBuilt);
        Register(unlocker);
        Register(regulator);
        repository.AddGladiatorAccessUnlocker(unlocker);
        repository.AddArenaModeEventNotificationRegulator(regulator);
    }

    private T Get<T>()
        where T : class => servicesProvider.Require<T>();

    private void Register<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Common);
}

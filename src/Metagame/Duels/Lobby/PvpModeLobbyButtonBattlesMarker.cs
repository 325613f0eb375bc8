/*
 * Adds up what several counters report and shows the sum on a badge. A counter turns a change in
 * its own source into OnEventsAmountChanged, and the marker answers by reading eventsTotal of all
 * its counters again. The number that comes with the event is therefore only a signal here.
 * Subscriptions go through Listen, which gets each one together with its removal.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Heroes;
using Viruzurive.PlayerView.Equipment.Skins;
using Viruzurive.PlayerView.Equipment.Skins.Tasks;
using Viruzurive.PlayerView.Equipment.Skins.Window;

namespace Viruzurive.Metagame.Duels.Lobby;

public delegate void PvpUnwatchedEventsAmountChangedDelegate(int newAmount);

/// <summary>Counts one kind of thing that waits in the lobby.</summary>
public interface IPvpModeLobbyButtonBattlesMarkerEventsCounter : IReleasable
{
    event PvpUnwatchedEventsAmountChangedDelegate OnEventsAmountChanged;

    int eventsTotal { get; }
}

/// <summary>
/// The badge on the map's button, with the number of things that wait in the lobby. It stays hidden until the player has been there once.
/// </summary>
public sealed class PvpModeLobbyButtonBattlesMarker : ListeningObject
{
    private readonly EventMarker marker;
    private readonly IPvpModeStorage modeStorage;
    private readonly IPvpModeLobbyButtonBattlesMarkerEventsCounter[] events;

    public PvpModeLobbyButtonBattlesMarker(
        EventMarker marker,
        IPvpModeStorage modeStorage,
        IPvpModeLobbyButtonBattlesMarkerEventsCounter[] events
    )
    {
        (this.marker, this.modeStorage, this.events) = (marker, modeStorage, events);
        // Both lambdas name the same method, so the removal matches the delegate that was added.
        foreach (IPvpModeLobbyButtonBattlesMarkerEventsCounter counter in events)
            Listen(() => counter.OnEventsAmountChanged += Update, () => counter.OnEventsAmountChanged -= Update);
        // The counters report only changes, so what waits already has to be drawn once here. The
        // argument is ignored.
        Update(0);
    }

    protected override void Released()
    {
        // The marker releases the counters it was given, so they mustn't be used elsewhere after
        // it is gone.
        foreach (IPvpModeLobbyButtonBattlesMarkerEventsCounter counter in events)
            counter.Release();
    }

    /// <summary>
    /// While the mode is locked the badge gets 0, whatever the counters say. Once it is unlocked,
    /// two unseen attacks and one coat give 3.
    /// </summary>
    private void Update(int changed) =>
        marker.SetEventsTotal(modeStorage.modeUnlocked ? events.Sum(static counter => counter.eventsTotal) : 0);
}

/// <summary>Counts the attacks on the player while he was away.</summary>
public sealed class UnwatchedPvpBattlesCounter : ListeningObject, IPvpModeLobbyButtonBattlesMarkerEventsCounter
{
    private readonly IUnwatchedPvpBattlesStorage storage;

    public UnwatchedPvpBattlesCounter(IUnwatchedPvpBattlesStorage storage)
    {
        this.storage = storage;
        Listen(() => storage.OnUnwatchedBattlesAmountChanged += Tell, () => storage.OnUnwatchedBattlesAmountChanged -= Tell);
    }

    public event PvpUnwatchedEventsAmountChangedDelegate? OnEventsAmountChanged;

    public int eventsTotal => storage.unwatchedBattlesTotal;

    private void Tell(int amount) => OnEventsAmountChanged?.Invoke(amount);
}

/// <summary>Counts coats that are earned, and that the player hasn't taken yet.</summary>
public sealed class ReadyHeroesSkinsCounter : ListeningObject, IPvpModeLobbyButtonBattlesMarkerEventsCounter
{
    private readonly IHeroSkinModel skinsModel;
    private readonly IHeroesRepository heroesRepository;

    public ReadyHeroesSkinsCounter(IHeroSkinModel skinsModel, IHeroesRepository heroesRepository, IHeroSkinViewController skinsController)
    {
        (this.skinsModel, this.heroesRepository) = (skinsModel, heroesRepository);
        Listen(() => skinsModel.OnTaskChanged += TaskChanged, () => skinsModel.OnTaskChanged -= TaskChanged);
        Listen(() => skinsController.OnHeroSkinUnlocked += SkinUnlocked, () => skinsController.OnHeroSkinUnlocked -= SkinUnlocked);
    }

    public event PvpUnwatchedEventsAmountChangedDelegate? OnEventsAmountChanged;

    /// <summary>
    /// Counted anew at each read. If GetHeroBy returns null, the pattern fails and the task isn't
    /// counted; neither is a hero of level 0 or one already unlocked.
    /// </summary>
    public int eventsTotal =>
        skinsModel.allTasks.Count(task =>
            task.isCompleted && heroesRepository.GetHeroBy(task.reward) is { currentLevel: >= 1, unlocked: false }
        );

    private void TaskChanged(IHeroSkinTask task) => Tell();

    /// <summary>
    /// The count depends on the unlocked flag as well as on the tasks, so this event needs a
    /// recount too.
    /// </summary>
    private void SkinUnlocked(string skinId, bool forFree) => Tell();

    private void Tell() => OnEventsAmountChanged?.Invoke(eventsTotal);
}

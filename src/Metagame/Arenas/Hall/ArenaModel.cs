/*
 * Supplies the hall with its list of event cards and passes on changes to them.
 * GetActualEventsInfo picks and sorts the events, subscribes to each and returns a snapshot for
 * the cards; from then on their changes are raised again as the model's own events. ReleaseEvents
 * ends that, and runs before each new list, when the hall closes and when the model is released.
 * The notification regulators are followed separately, from the constructor on, so the marker's
 * count can change while no list is in use.
 */
using Viruzurive.Player.Arenas;

namespace Viruzurive.Metagame.Arenas.Hall;

/// <summary>An event as its card shows it.</summary>
/// <param name="isFree">Whether the player can go in, and pays nothing.</param>
public sealed record ArenaModeIntroInfo(IArenaModeEvent Opening, IArenaModeEventConfig Config, bool isFree)
{
    /// <summary>
    /// Read from the event at each call, while isFree is fixed when the record is made. After a
    /// status change a new record is needed, or the two can disagree.
    /// </summary>
    public ArenaEventStatus status => Opening.GetStatus();
    public string timerTextId => Opening.isAccessOpened ? "arena/ID_TIMER_UNTIL_END_TEXT" : "arena/ID_TIMER_UNTIL_START_TEXT";
}

public interface IArenaModel
{
    /// <summary>Raised when one of the listed events has opened, or the town has grown enough for it.</summary>
    event Action<IArenaModeEvent> OnEventStatusChanged;

    /// <summary>Raised when the list of events has changed.</summary>
    event Action OnEventAccessClosed;
    event Action<IArenaModeEvent, int> OnEventTimerChanged;
    event Action OnNotificationStatusUpdated;

    int numberOfNotifies { get; }

    /// <returns>The event in which the player has just won a wave; null if there is none.</returns>
    IArenaModeEvent? GetJustSavedEvent();

    /// <summary>
    /// Gets the events that are open or will open within a week. Changes to them are reported until <see cref="ReleaseEvents"/>.
    /// </summary>
    IReadOnlyList<ArenaModeIntroInfo> GetActualEventsInfo();
    /// <summary>
    /// Builds the info for one event afresh, without touching the list or its subscriptions.
    /// </summary>
    ArenaModeIntroInfo GetEventInfo(IArenaModeEvent opening);
    void ReleaseEvents();
}

public sealed class ArenaModel : ListeningObject, IArenaModel
{
    /// <summary>
    /// Seven days in seconds: 7 * 24 * 60 * 60 = 604800.
    /// </summary>
    private const int INTERVAL_OF_ACTUAL_EVENTS = 604800;

    private readonly ArenaModesRepository arenaModesRepository;
    private readonly IArenaModeEventsRepository arenaModesEventsRepository;
    /// <summary>
    /// Holds exactly the events whose handlers are attached, so that ReleaseEvents can detach the
    /// same ones. Change it only together with the subscriptions.
    /// </summary>
    private readonly List<IArenaModeEvent> actualEvents = [];

    public ArenaModel(ArenaModesRepository arenaModesRepository, IArenaModeEventsRepository arenaModesEventsRepository)
    {
        (this.arenaModesRepository, this.arenaModesEventsRepository) = (arenaModesRepository, arenaModesEventsRepository);
        foreach (IArenaModeNotificationRegulator regulator in arenaModesEventsRepository.NotificationRegulators)
            Listen(
                () => regulator.OnNotificationStatusUpdated += StatusUpdated,
                () => regulator.OnNotificationStatusUpdated -= StatusUpdated
            );
    }

    public event Action<IArenaModeEvent>? OnEventStatusChanged;
    public event Action? OnEventAccessClosed;
    public event Action<IArenaModeEvent, int>? OnEventTimerChanged;
    public event Action? OnNotificationStatusUpdated;

    public int numberOfNotifies => arenaModesEventsRepository.CountInvitations();

    /// <summary>
    /// Providers without a closest event yield null, which the pattern rejects. If several events
    /// carry the flag, the first in the repository's order wins.
    /// </summary>
    public IArenaModeEvent? GetJustSavedEvent() =>
        arenaModesEventsRepository
            .AllEvents.Select(static provider => provider.closestEvent)
            .FirstOrDefault(static opening => opening is { justSaved: true });

    public IReadOnlyList<ArenaModeIntroInfo> GetActualEventsInfo()
    {
        // Without this, a second call would list events twice and attach their handlers twice.
        ReleaseEvents();
        // False sorts before true, so unlocked events come first, among them the open ones, and
        // then the shortest time. Unlocked and open with 600 and 3600 seconds left, unlocked but
        // opening in 100, and locked with 50 appear in just that order. OfType drops providers
        // that have no event.
        actualEvents.AddRange(
            arenaModesEventsRepository
                .AllEvents.Select(static provider => provider.closestEvent)
                .OfType<IArenaModeEvent>()
                .Where(static opening => opening.isAccessOpened || opening.IsAccessOpenningInInterval(INTERVAL_OF_ACTUAL_EVENTS))
                .OrderBy(static opening => !opening.isUnlocked)
                .ThenBy(static opening => !opening.isAccessOpened)
                .ThenBy(static opening => opening.GetTimerTime())
        );
        foreach (IArenaModeEvent opening in actualEvents)
        {
            // Unlocking and opening share a handler, as both change only the event's own card.
            // Each line here needs its counterpart in ReleaseEvents.
            opening.OnUnlocked += StatusChanged;
            opening.OnAccessOpened += StatusChanged;
            opening.OnAccessClosed += AccessClosed;
            opening.OnTimerChanged += TimerChanged;
        }
        return [.. actualEvents.Select(GetEventInfo)];
    }

    /// <summary>
    /// Entry costs nothing if it is free or the run has already begun, but only while the event is
    /// both unlocked and open. A locked event with a free entrance therefore still shows its price.
    /// </summary>
    public ArenaModeIntroInfo GetEventInfo(IArenaModeEvent opening) =>
        new(
            opening,
            arenaModesRepository.GetConfigOf(opening.mode, opening.id),
            opening is { isUnlocked: true, isAccessOpened: true } && (opening.hasFreeEntrance || opening.isStarted)
        );

    /// <summary>
    /// Can be called repeatedly: after the first call the list is empty and the loop does nothing.
    /// </summary>
    public void ReleaseEvents()
    {
        foreach (IArenaModeEvent opening in actualEvents)
        {
            opening.OnUnlocked -= StatusChanged;
            opening.OnAccessOpened -= StatusChanged;
            opening.OnAccessClosed -= AccessClosed;
            opening.OnTimerChanged -= TimerChanged;
        }
        actualEvents.Clear();
    }

    protected override void Released() => ReleaseEvents();

    private void StatusUpdated() => OnNotificationStatusUpdated?.Invoke();

    private void StatusChanged(IArenaModeEvent opening) => OnEventStatusChanged?.Invoke(opening);

    /// <summary>
    /// Leaves out which event has closed, because listeners fetch the whole list again.
    /// </summary>
    private void AccessClosed(IArenaModeEvent opening) => OnEventAccessClosed?.Invoke();

    private void TimerChanged(IArenaModeEvent opening, int seconds) => OnEventTimerChanged?.Invoke(opening, seconds);
}

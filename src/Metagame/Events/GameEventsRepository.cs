/*
 * Holds the game events in the order they were added and passes on what each of them raises, so
 * that listeners subscribe once here and not to every event. AddEvent hooks an event up; from then
 * on its signals come out through the repository's own three events. The repository also owns its
 * events and releases them in Released.
 */
using Viruzurive.Metagame.Events.Progress;

namespace Viruzurive.Metagame.Events;

/// <summary>All game events, and what happens in any of them.</summary>
public interface IGameEventsRepository
{
    event GameEventProgressStageRewardTakenDelegate OnGameEventRewardTaken;
    event GameEventAchievedValueChangedDelegate OnGameEventAchievedValueChanged;
    event GameEventDetailsWatchedDelegate OnGameEventDetailsWatched;

    int eventsTotal { get; }
    IGameEvent GetGameEvent(int eventIndex);
    /// <summary>
    /// Lazy: each enumeration calls GetGameEvent again, while the count is fixed when the property
    /// is read.
    /// </summary>
    IEnumerable<IGameEvent> allEvents => Enumerable.Range(0, eventsTotal).Select(GetGameEvent);

    /// <returns>None when there is no such event.</returns>
    IGameEvent? GetEventBy(string eventId);
}

public sealed class GameEventsRepository : ListeningObject, IGameEventsRepository
{
    private readonly List<IGameEvent> events = [];

    public event GameEventProgressStageRewardTakenDelegate? OnGameEventRewardTaken;
    public event GameEventAchievedValueChangedDelegate? OnGameEventAchievedValueChanged;
    public event GameEventDetailsWatchedDelegate? OnGameEventDetailsWatched;

    public int eventsTotal => events.Count;

    /// <summary>
    /// The event's index is its place in the list. Ids aren't checked for duplicates, and adding
    /// raises none of the repository's events.
    /// </summary>
    public void AddEvent(IGameEvent evt)
    {
        events.Add(evt);
        Listen(() => evt.OnProgressStageRewardTaken += RewardTaken, () => evt.OnProgressStageRewardTaken -= RewardTaken);
        Listen(() => evt.OnAchievedValueChanged += AchievedValueChanged, () => evt.OnAchievedValueChanged -= AchievedValueChanged);
        Listen(() => evt.OnDetailsWatched += DetailsWatched, () => evt.OnDetailsWatched -= DetailsWatched);
    }

    /// <summary>
    /// An index outside 0 to eventsTotal - 1 throws.
    /// </summary>
    public IGameEvent GetGameEvent(int eventIndex) => events[eventIndex];

    /// <summary>
    /// Of several events with the same id, the one added first is found.
    /// </summary>
    public IGameEvent? GetEventBy(string eventId) => events.Find(evt => evt.id == eventId);

    protected override void Released()
    {
        foreach (IGameEvent evt in events)
            evt.Release();
    }

    private void RewardTaken(string eventId, int barId, int stageNo) => OnGameEventRewardTaken?.Invoke(eventId, barId, stageNo);

    /// <summary>
    /// Carries no event id, so a listener has to look through allEvents, as
    /// GameEventsNotificationMarker does.
    /// </summary>
    private void AchievedValueChanged() => OnGameEventAchievedValueChanged?.Invoke();

    private void DetailsWatched(string eventId) => OnGameEventDetailsWatched?.Invoke(eventId);
}

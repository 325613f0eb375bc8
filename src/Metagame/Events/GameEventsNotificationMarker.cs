/*
 * Keeps a flag that is true while at least one game event has a reward ready to take, and works it
 * out anew whenever the repository reports a taken reward or changed progress.
 */
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events;

public sealed class GameEventsNotificationMarker : ListeningObject, IGameEventsNotificationMarker
{
    private readonly IGameEventsRepository eventsRepository;

    public event GameEventsNotificationMarkerStateChangedDelegate? OnStateChanged;

    public GameEventsNotificationMarker(IGameEventsRepository eventsRepository)
    {
        this.eventsRepository = eventsRepository;
        // Nobody can have subscribed to OnStateChanged yet, so the first state has to be read from
        // visible.
        UpdateState();
        Listen(
            () => eventsRepository.OnGameEventRewardTaken += EventRewardTaken,
            () => eventsRepository.OnGameEventRewardTaken -= EventRewardTaken
        );
        Listen(
            () => eventsRepository.OnGameEventAchievedValueChanged += UpdateState,
            () => eventsRepository.OnGameEventAchievedValueChanged -= UpdateState
        );
    }

    public bool visible { get; private set; }

    public void UpdateState()
    {
        visible = eventsRepository.allEvents.Any(static evt => evt.hasReadyRewards);
        // Raised after every update, even when visible is the same as before; listeners must bear
        // repeated values.
        OnStateChanged?.Invoke(visible);
    }

    private void EventRewardTaken(string eventId, int barId, int stageNo) => UpdateState();
}

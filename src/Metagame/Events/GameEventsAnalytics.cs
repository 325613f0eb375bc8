/*
 * Reports to the analytics tracker that a player watched an event's details, took a stage's reward
 * or had pending rewards cleared. Both classes only listen: each passes Listen a subscription
 * together with its matching removal. Rewards taken come from the repository as EventReward, and
 * cleared ones from the storage as EventPendingReward.
 */
using Viruzurive.Player.Events;

namespace Viruzurive.Metagame.Events;

public sealed class GameEventDetailsWatchedAnalyticsEvent : ListeningObject
{
    public GameEventDetailsWatchedAnalyticsEvent(IGameEventsRepository repository, IAnalyticsTracker tracker)
    {
        Listen(() => repository.OnGameEventDetailsWatched += Track, () => repository.OnGameEventDetailsWatched -= Track);

        void Track(string eventId) => tracker.TrackEvent("EventWatched", new Dictionary<string, object> { ["eventId"] = eventId });
    }
}

public sealed class GameEventRewardTakenAnalyticsEvent : ListeningObject
{
    private readonly IAnalyticsTracker tracker;

    public GameEventRewardTakenAnalyticsEvent(
        IGameEventsRepository repository,
        IGameEventProgressStorage storage,
        IAnalyticsTracker tracker
    )
    {
        this.tracker = tracker;
        Listen(() => repository.OnGameEventRewardTaken += RewardTaken, () => repository.OnGameEventRewardTaken -= RewardTaken);
        Listen(
            () => storage.OnPendingRewardsCleared += PendingRewardsCleared,
            () => storage.OnPendingRewardsCleared -= PendingRewardsCleared
        );
    }

    private void RewardTaken(string eventId, int barId, int stageNo)
    {
        // GameEventTask reports cleared pending rewards with -1 for bar and stage. These are
        // tracked one by one in PendingRewardsCleared, so a negative bar is dropped here instead
        // of being sent as a stage that doesn't exist.
        if (barId >= 0)
            Track("EventReward", eventId, barId, stageNo);
    }

    private void PendingRewardsCleared(string eventId, IReadOnlyList<KeyValuePair<int, int>> rewards)
    {
        // The key of each pair is the bar and the value the stage; an empty list sends nothing.
        foreach ((int barId, int stageNo) in rewards)
            Track("EventPendingReward", eventId, barId, stageNo);
    }

    private void Track(string name, string eventId, int barId, int stageNo) =>
        tracker.TrackEvent(
            name,
            new Dictionary<string, object>
            {
                ["eventId"] = eventId,
                ["barId"] = barId,
                ["stageNo"] = stageNo,
            }
        );
}

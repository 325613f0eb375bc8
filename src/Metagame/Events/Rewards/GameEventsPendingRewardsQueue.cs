using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Rewards;

/// <summary>The rewards that the player hasn't taken from events that are over, event after event.</summary>
public interface IGameEventsPendingRewardsQueue
{
    /// <returns>All that the next event still owes, as one reward; none when nothing waits.</returns>
    GameEventPendingReward? Pop();

    /// <summary>Removes the rewards that were popped last, once the player has them.</summary>
    void Dequeue();
}

/// <param name="eventNameId">The key of the event's name.</param>
public sealed record GameEventPendingReward(IReward content, string eventNameId);

public sealed class GameEventsPendingRewardsQueue(IGameEventsRepository repository, IRewardBuilder rewardBuilder)
    : ObjectUnderProfiler,
        IGameEventsPendingRewardsQueue
{
    private IGameEvent? popped;

    public GameEventPendingReward? Pop()
    {
        foreach (IGameEvent evt in repository.allEvents)
        {
            if (!evt.HasPendingRewards())
                continue;
            popped = evt;
            if (rewardBuilder.Sum(evt.GetPendingRewards()) is { } content)
                return new(content, evt.nameId);
            Dequeue(); // there is nothing left of what it once was
        }
        return null;
    }

    public void Dequeue()
    {
        popped?.ClearPendingRewards();
        popped = null;
    }
}

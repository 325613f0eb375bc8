using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Rewards;

/// <summary>The rewards that the player hasn't taken from events that are over.</summary>
public interface IGameEventsPendingRewardsQueue
{
    /// <summary>All pending rewards together: a player who comes back after a week sees one window, not one for each event.</summary>
    /// <returns>None when nothing waits.</returns>
    GameEventPendingReward? Pop();

    /// <summary>Removes the rewards that were popped last, once the player has them.</summary>
    void Dequeue();
}

/// <param name="eventsNamesIds">The keys of the names of the events that have ended.</param>
public sealed record GameEventPendingReward(IReward content, IReadOnlyList<string> eventsNamesIds);

public sealed class GameEventsPendingRewardsQueue(IGameEventsRepository repository, IRewardBuilder rewardBuilder)
    : ObjectUnderProfiler,
        IGameEventsPendingRewardsQueue
{
    private IGameEvent[] popped = [];

    public GameEventPendingReward? Pop()
    {
        popped = [.. repository.allEvents.Where(static evt => evt.HasPendingRewards())];
        if (popped.Length == 0)
            return null;
        if (rewardBuilder.Sum(popped.SelectMany(static evt => evt.GetPendingRewards())) is { } content)
            return new(content, [.. popped.Select(static evt => evt.nameId)]);
        Dequeue(); // there is nothing left of what it once was
        return null;
    }

    public void Dequeue()
    {
        foreach (IGameEvent evt in popped)
            evt.ClearPendingRewards();
        popped = [];
    }
}

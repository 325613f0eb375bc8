namespace Viruzurive.Player.Events;

/// <param name="rewards">The rewards that were cleared, each given by its bar and its stage.</param>
public delegate void GameEventPendingRewardsClearedDelegate(string eventId, IReadOnlyList<KeyValuePair<int, int>> rewards);

/// <summary>Bars count from 0, the stages of a bar from 1.</summary>
public interface IGameEventProgressStorage
{
    event GameEventPendingRewardsClearedDelegate OnPendingRewardsCleared;

    bool GetInfoWatched(string taskId);
    void SetInfoWatched(string taskId, bool watched);
    void SetRewardTaken(string taskId, int barId, int stageNo);
    bool RewardTaken(string taskId, int barId, int stageNo);
    void ClearTakenRewards(string taskId);
    void SetActiveProgressBar(string taskId, int barId);
    int GetActiveProgressBar(string taskId);
    void AddPendingReward(string taskId, int barId, int stageNo);
    IReadOnlyList<KeyValuePair<int, int>> GetPendingRewards(string taskId);
    void RemovePendingReward(string taskId, int barId, int stageNo);
    void ClearPendingRewards(string taskId);

    /// <summary>Moves the unclaimed rewards of a run that has ended behind those left from earlier runs, and marks them as taken.</summary>
    void ActivatePendingRewards(string taskId);
    IReadOnlyList<KeyValuePair<int, int>> GetActivePendingRewards(string taskId);
    void RemoveActivePendingReward(string taskId, int barId, int stageNo);

    /// <param name="amount">
    /// How many rewards to remove, counted from the first. Later ones stay: another run of the event may have added them meanwhile.
    /// </param>
    void ClearActivePendingRewards(string taskId, int amount);
    void SetProgressLoopsTotal(string taskId, int total);
    int GetProgressLoopsTotal(string taskId);
}

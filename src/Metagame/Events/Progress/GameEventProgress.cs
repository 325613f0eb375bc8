using Viruzurive.Metagame.Events.Counters;
using Viruzurive.Player.Events;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events.Progress;

/// <param name="barId">The bar's index, from 0. Bar and stage are -1 when leftover rewards have been handed out.</param>
/// <param name="stageNo">The stage's number, from 1.</param>
public delegate void GameEventProgressStageRewardTakenDelegate(string eventId, int barId, int stageNo);

public delegate void GameEventAchievedValueChangedDelegate();

/// <summary>
/// The player's progress in an event, shown by bars whose stages bring rewards. One bar is filled at a time; the last comes again and
/// again.
/// </summary>
public interface IGameEventProgress : IReleasable
{
    /// <summary>Raised when a new run has begun.</summary>
    event GameEventTaskCounterResetDelegate OnCounterReset;
    event GameEventAchievedValueChangedDelegate OnAchievedValueChanged;

    /// <summary>The number of the run that counts now; 0 between two runs.</summary>
    int activationOrderNumber { get; }

    void ActivateCounter(int activationOrderNumber);
    void DeactivateCounter();
    string eventId { get; }
    int counterValue { get; }
    bool counterLimitAchieved { get; }
    IGameEventProgressBar activeProgressBar { get; }
    bool StageAchieved(int barId, int stageNo);
    bool StageRewardApplied(int barId, int stageNo);

    /// <returns>The stage's reward; null when there is none.</returns>
    IReward? GetReward(int barId, int stageNo);

    /// <param name="activationOrderNumber">The run in which the player was offered the reward: it may have ended meanwhile.</param>
    void LockReward(int barId, int stageNo, int activationOrderNumber);
    bool allRewardsTaken { get; }
    void SwitchProgressBar();
    bool HasActivePendingRewards();

    /// <summary>The rewards of earlier runs that haven't been taken.</summary>
    IReadOnlyList<IReward> GetActivePendingRewards();

    /// <summary>Forgets the pending rewards that were last returned.</summary>
    void ClearActivePendingRewards();
    bool hasReadyRewards { get; }
    bool infoWatched { get; set; }
    IReadOnlyList<IGameEventProgressBar> progressBars { get; }

    /// <summary>How often the last bar has been filled.</summary>
    int progressLoopsTotal { get; }
}

public sealed class GameEventProgress : ObjectUnderProfiler, IGameEventProgress
{
    private readonly IGameEventTaskCounter counter;
    private readonly IGameEventProgressStorage progressStorage;
    private int pendingRewardsAskedFor;

    public event GameEventTaskCounterResetDelegate? OnCounterReset;
    public event GameEventAchievedValueChangedDelegate? OnAchievedValueChanged;

    public GameEventProgress(
        IReadOnlyList<IGameEventProgressBar> bars,
        IGameEventTaskCounter counter,
        IGameEventProgressStorage progressStorage
    )
    {
        (progressBars, this.counter, this.progressStorage) = (bars, counter, progressStorage);
        counter.OnReset += CounterReset;
        counter.OnIncreased += CounterIncreased;
    }

    public int activationOrderNumber { get; private set; }
    public string eventId => counter.taskId;
    public int counterValue => counter.currentValue;
    public bool counterLimitAchieved => counterValue >= LastGoal;
    public IGameEventProgressBar activeProgressBar => progressBars[activeProgressBarId];
    public bool hasReadyRewards => progressStorage.GetPendingRewards(eventId).Count > 0;
    public bool infoWatched
    {
        get => progressStorage.GetInfoWatched(eventId);
        set => progressStorage.SetInfoWatched(eventId, value);
    }
    public IReadOnlyList<IGameEventProgressBar> progressBars { get; }
    public int progressLoopsTotal => progressStorage.GetProgressLoopsTotal(eventId);
    public bool allRewardsTaken =>
        Enumerable.Range(1, activeProgressBar.stagesTotal).All(stageNo => StageRewardApplied(activeProgressBarId, stageNo));

    // A new version of the game may have fewer bars than the saved index.
    private int activeProgressBarId => Math.Clamp(progressStorage.GetActiveProgressBar(eventId), 0, progressBars.Count - 1);
    private int LastGoal => activeProgressBar.GetStageAt(activeProgressBar.stagesTotal - 1).goalValue;

    public void ActivateCounter(int activationOrderNumber)
    {
        this.activationOrderNumber = activationOrderNumber;
        counter.Activate(activationOrderNumber);
        UpdateCounterLimit();
        // When a saved run continues, all rewards of its bar may have been handed out already, because the game's clock had jumped past the
        // run's end. Then the next bar begins.
        if (allRewardsTaken)
            SwitchProgressBar();
        ListReadyRewards();
    }

    public void DeactivateCounter()
    {
        activationOrderNumber = 0;
        progressStorage.ActivatePendingRewards(eventId);
        counter.Deactivate();
    }

    public bool StageAchieved(int barId, int stageNo) =>
        barId < activeProgressBarId || counterValue >= progressBars[barId].GetStageAt(stageNo - 1).goalValue;

    public bool StageRewardApplied(int barId, int stageNo) =>
        barId < activeProgressBarId || progressStorage.RewardTaken(eventId, barId, stageNo) && !IsLeftOver(barId, stageNo);

    public IReward? GetReward(int barId, int stageNo) => progressBars[barId].GetStageAt(stageNo - 1).reward?.content;

    public void LockReward(int barId, int stageNo, int activationOrderNumber)
    {
        if (activationOrderNumber == 0 || activationOrderNumber != this.activationOrderNumber)
        {
            progressStorage.RemoveActivePendingReward(eventId, barId, stageNo);
            return;
        }
        progressStorage.RemovePendingReward(eventId, barId, stageNo);
        progressStorage.SetRewardTaken(eventId, barId, stageNo);
    }

    public void SwitchProgressBar()
    {
        if (activeProgressBarId < progressBars.Count - 1)
            progressStorage.SetActiveProgressBar(eventId, activeProgressBarId + 1);
        else
            progressStorage.SetProgressLoopsTotal(eventId, progressLoopsTotal + 1);
        progressStorage.ClearTakenRewards(eventId);
        counter.SetInitialValue();
        UpdateCounterLimit();
        OnAchievedValueChanged?.Invoke();
    }

    public bool HasActivePendingRewards() => progressStorage.GetActivePendingRewards(eventId).Count > 0;

    public IReadOnlyList<IReward> GetActivePendingRewards()
    {
        IReadOnlyList<KeyValuePair<int, int>> leftOver = progressStorage.GetActivePendingRewards(eventId);
        pendingRewardsAskedFor = leftOver.Count;
        return [.. leftOver.Where(Exists).Select(reward => GetReward(reward.Key, reward.Value)).OfType<IReward>()];
    }

    public void ClearActivePendingRewards()
    {
        progressStorage.ClearActivePendingRewards(eventId, pendingRewardsAskedFor);
        pendingRewardsAskedFor = 0;
    }

    public void Release() => counter.Release();

    private void UpdateCounterLimit() => counter.SetLimit(LastGoal);

    private void CounterIncreased()
    {
        progressStorage.ClearPendingRewards(eventId);
        ListReadyRewards();
        OnAchievedValueChanged?.Invoke();
    }

    private void ListReadyRewards()
    {
        int bar = activeProgressBarId;
        for (int stageNo = 1; stageNo <= activeProgressBar.stagesTotal; stageNo++)
            if (StageAchieved(bar, stageNo) && !progressStorage.RewardTaken(eventId, bar, stageNo))
                progressStorage.AddPendingReward(eventId, bar, stageNo);
    }

    private void CounterReset()
    {
        progressStorage.ActivatePendingRewards(eventId); // nobody may have seen the end of the last run
        progressStorage.SetProgressLoopsTotal(eventId, 0);
        progressStorage.SetActiveProgressBar(eventId, 0);
        progressStorage.ClearTakenRewards(eventId);
        progressStorage.SetInfoWatched(eventId, false);
        OnCounterReset?.Invoke();
        OnAchievedValueChanged?.Invoke();
    }

    /// <summary>Whether the reward belongs to a run that is over. Windows that are still open can hand it out.</summary>
    private bool IsLeftOver(int barId, int stageNo) =>
        activationOrderNumber == 0 && progressStorage.GetActivePendingRewards(eventId).Contains(new(barId, stageNo));

    private bool Exists(KeyValuePair<int, int> reward) =>
        reward.Key >= 0 && reward.Key < progressBars.Count && reward.Value > 0 && reward.Value <= progressBars[reward.Key].stagesTotal;
}

/*
 * Joins an event's progress, the presentation of its rewards and its payments into one task. Most
 * members pass straight on to the progress object. Switching the counter on or off also switches
 * the gathering of objects, and a reset of the counter clears what was gathered. A reward goes
 * from TryPresentReward through the presenter to RewardApplied, which locks the stage, tells the
 * listeners and switches the progress bar once the progress reports all rewards taken.
 */
using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events;

public delegate void GameEventRewardAppliedDelegate();

/// <summary>Gives the player the reward for a stage, or says why he can't have it.</summary>
public interface IGameEventRewardPresenter
{
    void ShowRewardLocked();
    void ShowRewardNotAchieved();
    void ShowRewardAlreadyTaken();

    /// <param name="appliedCallback">Called in the frame in which the player gets it.</param>
    void ApplyReward(IReward reward, string congratulationHeader, GameEventRewardAppliedDelegate appliedCallback);
}

/// <summary>The task of a game event, with its rewards.</summary>
public interface IGameEventTask : IReleasable
{
    event GameEventProgressStageRewardTakenDelegate OnProgressStageRewardTaken;
    event GameEventAchievedValueChangedDelegate OnAchievedValueChanged;

    void ActivateCounter(int activationOrderNumber);
    void DeactivateCounter();
    int counterValue { get; }
    bool counterLimitAchieved { get; }
    IGameEventProgressBar activeProgressBar { get; }
    bool RewardAvailable(int barId, int stageNo);
    bool RewardTaken(int barId, int stageNo);
    void TryPresentReward(int barId, int stageNo);
    bool HasPendingRewards();
    IReadOnlyList<IReward> GetPendingRewards();
    void ClearPendingRewards();
    bool hasReadyRewards { get; }

    /// <summary>How much the player has of what the event takes; null when nothing is paid.</summary>
    IGameEventObjectAmountInfo? expensesObjectsAmount { get; }
    void DoExpenses();
    bool infoWatched { get; set; }
    IReadOnlyList<IGameEventProgressBar> progressBars { get; }
    int progressLoopsTotal { get; }
}

public sealed class GameEventTask : ObjectUnderProfiler, IGameEventTask
{
    private readonly IGameEventProgress progress;
    private readonly IGameEventRewardPresenter rewardPresenter;
    private readonly string gameEventNameId;
    private readonly IGameEventExpenses? expenses;

    public event GameEventProgressStageRewardTakenDelegate? OnProgressStageRewardTaken;
    /// <summary>
    /// Handlers are attached to the progress object itself, so this class neither stores nor raises
    /// them.
    /// </summary>
    public event GameEventAchievedValueChangedDelegate OnAchievedValueChanged
    {
        add => progress.OnAchievedValueChanged += value;
        remove => progress.OnAchievedValueChanged -= value;
    }

    /// <param name="expenses">The payments for the event; null when nothing is paid.</param>
    public GameEventTask(
        IGameEventProgress progress,
        IGameEventRewardPresenter rewardPresenter,
        string gameEventNameId,
        IGameEventExpenses? expenses
    )
    {
        (this.progress, this.rewardPresenter, this.gameEventNameId, this.expenses) = (progress, rewardPresenter, gameEventNameId, expenses);
        // The handler reads expenses, so it is attached after the fields are set. It ties the
        // objects to one run: when the counter starts over, what was gathered for it goes too.
        progress.OnCounterReset += CounterReset;
    }

    public int counterValue => progress.counterValue;
    public bool counterLimitAchieved => progress.counterLimitAchieved;
    public IGameEventProgressBar activeProgressBar => progress.activeProgressBar;
    public bool hasReadyRewards => progress.hasReadyRewards;
    public IGameEventObjectAmountInfo? expensesObjectsAmount => expenses?.objectsAvailableAmount;
    public bool infoWatched
    {
        get => progress.infoWatched;
        set => progress.infoWatched = value;
    }
    public IReadOnlyList<IGameEventProgressBar> progressBars => progress.progressBars;
    public int progressLoopsTotal => progress.progressLoopsTotal;

    public void ActivateCounter(int activationOrderNumber)
    {
        progress.ActivateCounter(activationOrderNumber);
        // Without payments expenses is null, and only the counter is switched.
        expenses?.ActivateObjectsGathering(progress.eventId);
    }

    public void DeactivateCounter()
    {
        progress.DeactivateCounter();
        expenses?.DeactivateObjectsGathering();
    }

    /// <summary>
    /// Narrower than TryPresentReward: only the active bar counts. With bar 1 active, a stage of
    /// bar 0 gives false here even if its reward is still untaken.
    /// </summary>
    public bool RewardAvailable(int barId, int stageNo) =>
        barId == activeProgressBar.id && progress.StageAchieved(barId, stageNo) && !RewardTaken(barId, stageNo);

    public bool RewardTaken(int barId, int stageNo) => progress.StageRewardApplied(barId, stageNo);

    public void TryPresentReward(int barId, int stageNo)
    {
        // Bar ids rise in the order in which the bars are played, so a higher id than the active
        // one is still locked. With bar 1 active, bar 2 is refused here, while bars 0 and 1 go on
        // to the next tests. The order of the tests decides which message the player sees, and
        // only an achieved, untaken stage reaches the reward.
        if (barId > activeProgressBar.id)
            rewardPresenter.ShowRewardLocked();
        else if (!progress.StageAchieved(barId, stageNo))
            rewardPresenter.ShowRewardNotAchieved();
        else if (progress.StageRewardApplied(barId, stageNo))
            rewardPresenter.ShowRewardAlreadyTaken();
        else
        {
            // Read now and kept for the callback, because the presenter may call back later, when
            // another run of the event may have begun. LockReward thus gets the run in which the
            // reward was asked for.
            int run = progress.activationOrderNumber;
            // A reward that can't be created is skipped silently; otherwise the bar could never be completed.
            if (progress.GetReward(barId, stageNo) is { } reward)
                rewardPresenter.ApplyReward(reward, gameEventNameId, () => RewardApplied(barId, stageNo, run));
            else
                RewardApplied(barId, stageNo, run);
        }
    }

    public bool HasPendingRewards() => progress.HasActivePendingRewards();

    public IReadOnlyList<IReward> GetPendingRewards() => progress.GetActivePendingRewards();

    public void ClearPendingRewards()
    {
        progress.ClearActivePendingRewards();
        // One call stands for all the cleared rewards, with -1 for bar and stage. Listeners must
        // not use these numbers as an index.
        OnProgressStageRewardTaken?.Invoke(progress.eventId, -1, -1);
    }

    /// <summary>
    /// Does nothing for an event without payments.
    /// </summary>
    public void DoExpenses() => expenses?.Perform();

    public void Release() => progress.Release();

    /// <summary>
    /// The order matters. The reward is locked first, so that a listener which asks for RewardTaken
    /// finds it taken. The bar is switched last, so that listeners are told about the stage before
    /// the next bar takes over. Runs from the presenter's callback, or directly when there is no
    /// reward to show.
    /// </summary>
    private void RewardApplied(int barId, int stageNo, int activationOrderNumber)
    {
        progress.LockReward(barId, stageNo, activationOrderNumber);
        OnProgressStageRewardTaken?.Invoke(progress.eventId, barId, stageNo);
        if (progress.allRewardsTaken)
            progress.SwitchProgressBar();
    }

    private void CounterReset() => expenses?.ClearGatheredObjects(progress.eventId);
}

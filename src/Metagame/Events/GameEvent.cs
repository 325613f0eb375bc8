using Viruzurive.Metagame.Events.Progress;
using Viruzurive.Player.Events;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Metagame.Events;

public enum GameEventState
{
    /// <summary>The event's first run is still to come.</summary>
    Locked = 0,
    Active = 1,
    WaitingRepeat = 2,

    /// <summary>The event won't come again.</summary>
    Finished = 3,
}

public delegate void GameEventTimeTillNextStateChangedDelegate(int secondsLeftTillNextState);

public delegate void GameEventDetailsWatchedDelegate(string eventId);

public delegate void GameEventStateChangedDelegate();

/// <summary>A game event: it goes on in the land for a few days, and what the player does meanwhile brings rewards.</summary>
public interface IGameEvent : IReleasable
{
    event GameEventAchievedValueChangedDelegate OnAchievedValueChanged;

    /// <summary>Raised once a second, and a last time when there is no next state any more.</summary>
    event GameEventTimeTillNextStateChangedDelegate OnTimeTillNextStateChanged;
    event GameEventProgressStageRewardTakenDelegate OnProgressStageRewardTaken;
    event GameEventDetailsWatchedDelegate OnDetailsWatched;
    event GameEventStateChangedDelegate OnStateChanged;

    string id { get; }
    string nameId { get; }
    string descriptionId { get; }
    GameEventHeaderColor headerColor { get; }
    string details1Id { get; }
    string details2Id { get; }
    string details3Id { get; }
    GameEventState currentState { get; }

    /// <summary>The seconds until the event's next state; the largest number when there is none.</summary>
    int timeTillNextState { get; }
    int progressValue { get; }

    /// <summary>Whether the bar is full: nothing more counts until its rewards are taken.</summary>
    bool counterLimitAchieved { get; }
    GameEventExpensesType expensesType { get; }
    int expensesAmount { get; }
    GameEventIcon icon { get; }
    IGameEventObjectAmountInfo? expensesObjectsAmount { get; }
    IGameEventProgressBar currentProgressBar { get; }
    bool CanTakeReward(int barId, int stageNo);
    bool RewardReceived(int barId, int stageNo);
    void TakeProgressBarStageReward(int barId, int stageNo);

    /// <summary>Whether rewards of earlier runs haven't been taken yet.</summary>
    bool HasPendingRewards();
    IReadOnlyList<IReward> GetPendingRewards();

    /// <summary>Forgets the pending rewards that <see cref="GetPendingRewards"/> returned last.</summary>
    void ClearPendingRewards();

    /// <summary>Whether a reward can be taken now.</summary>
    bool hasReadyRewards { get; }
    void DoExpenses();

    /// <summary>Whether the player has seen the event's description in this run.</summary>
    bool infoWatched { get; set; }
    IReadOnlyList<IGameEventProgressBar> progressBars { get; }
    int progressLoopsTotal { get; }

    /// <summary>Whether the event runs, or begins soon.</summary>
    bool IsListed(int openTimeTillStart) =>
        currentState == GameEventState.Active || currentState != GameEventState.Finished && timeTillNextState <= openTimeTillStart;
}

/// <summary>The two layers of an event's picture, by their names.</summary>
public sealed record GameEventIcon(string background, string foreground);

/// <summary>Runs an event. Its state follows from the clock alone, so a clock that jumps leads it to the right run.</summary>
public sealed class GameEvent : ListeningObject, IGameEvent
{
    private const int Never = -1;

    private readonly IClock clock;
    private readonly IGameEventTask task;
    private readonly int eventStartDate,
        eventDuration,
        eventRepeatCooldown;
    private SecondHand secondHand;
    private int stateStartTime,
        stateChangeTime;

    public event GameEventAchievedValueChangedDelegate OnAchievedValueChanged
    {
        add => task.OnAchievedValueChanged += value;
        remove => task.OnAchievedValueChanged -= value;
    }
    public event GameEventTimeTillNextStateChangedDelegate? OnTimeTillNextStateChanged;
    public event GameEventProgressStageRewardTakenDelegate OnProgressStageRewardTaken
    {
        add => task.OnProgressStageRewardTaken += value;
        remove => task.OnProgressStageRewardTaken -= value;
    }
    public event GameEventDetailsWatchedDelegate? OnDetailsWatched;
    public event GameEventStateChangedDelegate? OnStateChanged;

    public GameEvent(IGameEventParams config, IClock clock, IGameEventTask task, GameEventIcon icon)
    {
        (this.clock, this.task, this.icon) = (clock, task, icon);
        (id, nameId, descriptionId, headerColor) = (config.eventId, config.nameId, config.descriptionId, config.headerColor);
        (details1Id, details2Id, details3Id) = (config.details1Id, config.details2Id, config.details3Id);
        (eventStartDate, eventDuration, eventRepeatCooldown) = (config.startDate, config.duration, config.repeatCooldown);
        (expensesType, expensesAmount) = (config.expensesType, config.expensesAmount);
        SwitchEventState();
    }

    public string id { get; }
    public string nameId { get; }
    public string descriptionId { get; }
    public GameEventHeaderColor headerColor { get; }
    public string details1Id { get; }
    public string details2Id { get; }
    public string details3Id { get; }
    public GameEventState currentState { get; private set; }
    public int timeTillNextState => stateChangeTime == Never ? int.MaxValue : stateChangeTime - clock.localGameTime;
    public int progressValue => task.counterValue;
    public bool counterLimitAchieved => task.counterLimitAchieved;
    public GameEventExpensesType expensesType { get; }
    public int expensesAmount { get; }
    public GameEventIcon icon { get; }
    public IGameEventObjectAmountInfo? expensesObjectsAmount => task.expensesObjectsAmount;
    public IGameEventProgressBar currentProgressBar => task.activeProgressBar;
    public bool hasReadyRewards => currentState == GameEventState.Active ? task.hasReadyRewards : HasPendingRewards();
    public IReadOnlyList<IGameEventProgressBar> progressBars => task.progressBars;
    public int progressLoopsTotal => task.progressLoopsTotal;

    public bool infoWatched
    {
        get => task.infoWatched;
        set
        {
            task.infoWatched = value;
            if (value)
                OnDetailsWatched?.Invoke(id);
        }
    }

    public bool CanTakeReward(int barId, int stageNo) => task.RewardAvailable(barId, stageNo);

    public bool RewardReceived(int barId, int stageNo) => task.RewardTaken(barId, stageNo);

    public void TakeProgressBarStageReward(int barId, int stageNo) => task.TryPresentReward(barId, stageNo);

    public bool HasPendingRewards() => task.HasPendingRewards();

    public IReadOnlyList<IReward> GetPendingRewards() => task.GetPendingRewards();

    public void ClearPendingRewards() => task.ClearPendingRewards();

    public void DoExpenses() => task.DoExpenses();

    protected override void Released() => task.Release();

    private void SwitchEventState()
    {
        int now = clock.localGameTime;
        if (now < eventStartDate)
        {
            Initialize(GameEventState.Locked, int.MinValue, eventStartDate);
            return;
        }
        bool isRepeated = eventRepeatCooldown >= 0;
        int period = eventDuration + Math.Max(eventRepeatCooldown, 0);
        int run = isRepeated ? (now - eventStartDate) / period : 0;
        int start = eventStartDate + run * period,
            end = start + eventDuration;
        if (now < end)
        {
            task.ActivateCounter(run + 1);
            Initialize(GameEventState.Active, start, end);
        }
        else
        {
            task.DeactivateCounter();
            if (isRepeated)
                Initialize(GameEventState.WaitingRepeat, end, start + period);
            else
                Initialize(GameEventState.Finished, end, Never);
        }
    }

    private void Initialize(GameEventState state, int startTime, int nextStateTime)
    {
        (currentState, stateStartTime, stateChangeTime) = (state, startTime, nextStateTime);
        if (state != GameEventState.Finished)
            Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    private void GameTimeChanged(int newGameTime)
    {
        if (!secondHand.MovesTo(newGameTime))
            return;
        int now = clock.localGameTime;
        bool hasPassed = now < stateStartTime || now >= stateChangeTime;
        if (hasPassed)
        {
            StopListening();
            SwitchEventState();
        }
        // The end is reported at once, so that the player doesn't pay for a run that is over.
        OnTimeTillNextStateChanged?.Invoke(timeTillNextState);
        if (hasPassed)
            OnStateChanged?.Invoke();
    }
}

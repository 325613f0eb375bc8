using Viruzurive.Core.Device;
using Viruzurive.Core.Pictures;
using Viruzurive.Player.Quests.Tasks;

namespace Viruzurive.Player.Quests;

/// <summary>A place for a quest as the window shows it: with one, or waiting for the next.</summary>
public interface IQuestInfo
{
    event Action OnProgressChanged;
    event Action OnCompleted;
    event Action OnRenewStateChanged;

    string title { get; }
    string description { get; }
    ITaskProgress? progress { get; }
    bool letTakeReward { get; }
    IRewardInfo? reward { get; }

    /// <summary>The time until the quest ends; none for a quest without an end.</summary>
    CountDownTimerText? duration { get; }

    /// <summary>Whether the place has no quest to show.</summary>
    bool locked { get; }

    /// <summary>The time until the next quest comes.</summary>
    CountDownTimerText? timeToUpdate { get; }

    /// <summary>Whether the quest can be exchanged now.</summary>
    bool letRenew { get; }
}

public sealed class QuestInfo : ObjectUnderProfiler, IQuestInfo
{
    private ITaskProgress? questProgress;
    private bool completed,
        canRenew;

    public event Action? OnProgressChanged;
    public event Action? OnCompleted;
    public event Action? OnRenewStateChanged;

    public QuestInfo(
        string title,
        string description,
        IRewardInfo reward,
        ITaskProgress progress,
        bool completed,
        CountDownTimerText? duration,
        bool canRenew
    )
    {
        (this.title, this.description, this.reward, this.duration) = (title, description, reward, duration);
        (questProgress, this.completed, this.canRenew) = (progress, completed, canRenew);
    }

    public QuestInfo(CountDownTimerText timeToUpdate) => (this.timeToUpdate, locked, title, description) = (timeToUpdate, true, "", "");

    public string title { get; }
    public string description { get; }
    public bool locked { get; }
    public IRewardInfo? reward { get; set; }
    public CountDownTimerText? duration { get; set; }
    public CountDownTimerText? timeToUpdate { get; set; }

    public ITaskProgress? progress
    {
        get => questProgress;
        set
        {
            questProgress = value;
            OnProgressChanged?.Invoke();
        }
    }

    /// <summary>Whether the reward can be taken. Once true it stays so.</summary>
    public bool letTakeReward
    {
        get => completed;
        set
        {
            if (!value || completed)
                return;
            completed = true;
            OnCompleted?.Invoke();
        }
    }

    public bool letRenew
    {
        get => canRenew;
        set
        {
            if (canRenew == value)
                return;
            canRenew = value;
            OnRenewStateChanged?.Invoke();
        }
    }
}

/// <summary>Shown when the player has finished all quests: more come with an update.</summary>
public sealed class WaitForUpdatesQuestInfo(IInterpreter interpreter) : ObjectUnderProfiler, IQuestInfo
{
    public event Action OnProgressChanged
    {
        add { }
        remove { }
    }
    public event Action OnCompleted
    {
        add { }
        remove { }
    }
    public event Action OnRenewStateChanged
    {
        add { }
        remove { }
    }

    public string title => "";
    public string description { get; } = interpreter.Translate("quests/ID_QUEST_WAIT_FOR_UPDATE_DESC");
    public ITaskProgress? progress => null;
    public bool letTakeReward => false;
    public IRewardInfo? reward => null;
    public CountDownTimerText? duration => null;
    public bool locked => true;
    public CountDownTimerText? timeToUpdate => null;
    public bool letRenew => false;
}

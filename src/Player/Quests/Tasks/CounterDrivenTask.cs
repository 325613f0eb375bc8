using System.Globalization;
using Viruzurive.Common.Texts;

namespace Viruzurive.Player.Quests.Tasks;

/// <summary>A counter's current value, and how to listen to its changes.</summary>
/// <param name="Follow">Takes a method that is then called at each change of the counter.</param>
public sealed record TaskCounter(Func<int> Value, Action<Action> Follow, Action<Action> Leave);

/// <summary>Counts how much something has grown since the start. The start is in the profile, so that a restart changes nothing.</summary>
public class CounterDrivenTask : ObjectUnderProfiler, ITask
{
    private const string Amount = "{amount}";

    private readonly int goalValue;
    private readonly TaskCounter counter;
    private bool following;

    public event Action? OnCompleted;
    public event Action? OnProgressChanged;

    public CounterDrivenTask(string id, string title, string description, int goalValue, ITasksStorage storage, TaskCounter counter)
    {
        string goal = goalValue.ToString(CultureInfo.InvariantCulture);
        (this.id, this.title, this.description) = (id, TextValues.Fill(title, Amount, goal), TextValues.Fill(description, Amount, goal));
        (this.goalValue, taskStorage, this.counter) = (goalValue, storage, counter);
        if (achievedValue >= goalValue)
            return;
        following = true;
        counter.Follow(NotifyProgressChanged);
    }

    public string id { get; }
    public string title { get; }
    public string description { get; }
    public ITaskProgress progress => new TaskProgress(achievedValue, goalValue);
    public bool completed => achievedValue >= goalValue;
    public bool started => taskStorage.IsTaskStarted(id);

    protected ITasksStorage taskStorage { get; }

    private int achievedValue
    {
        get
        {
            if (!started)
                return 0;
            int start = taskStorage.GetTaskCounterInitialValue(id),
                now = counter.Value();
            if (now >= start)
                return Math.Min(now - start, goalValue);
            // The counter has begun anew, and so does the task.
            taskStorage.SetTaskCounterInitialValue(id, now);
            return 0;
        }
    }

    public void Start()
    {
        if (started)
            return;
        taskStorage.StartTask(id);
        taskStorage.SetTaskCounterInitialValue(id, counter.Value());
    }

    public virtual void Finish() => taskStorage.FinishTask(id);

    public void Release()
    {
        if (!following)
            return;
        following = false;
        counter.Leave(NotifyProgressChanged);
    }

    private void NotifyProgressChanged()
    {
        if (!started)
            return;
        OnProgressChanged?.Invoke();
        if (!completed)
            return;
        Release();
        OnCompleted?.Invoke();
    }
}

/*
 * Watches a condition given as a counter, where a value above zero means true. It follows the
 * condition only if that isn't met when the task is made. Check then ignores changes until the
 * condition holds, raises both events and stops following.
 */
namespace Viruzurive.Player.Quests.Tasks;

/// <summary>A task without a counter: its condition is true or not.</summary>
public sealed class SimpleTask : ObjectUnderProfiler, ITask
{
    private readonly TaskCounter condition;
    private bool following;

    public event Action? OnCompleted;
    public event Action? OnProgressChanged;

    public SimpleTask(string id, string title, string description, TaskCounter condition)
    {
        (this.id, this.title, this.description, this.condition) = (id, title, description, condition);
        if (completed)
            return;
        following = true;
        condition.Follow(Check);
    }

    public string id { get; }
    public string title { get; }
    public string description { get; }
    public ITaskProgress progress => new TaskProgress(completed ? 1 : 0, 1);
    public bool completed => condition.Value() > 0;
    public bool started { get; private set; }

    public void Start() => started = true;

    public void Finish() => started = false;

    public void Release()
    {
        // A listener of OnCompleted may release the task before Check does; the second call then
        // ends here.
        if (!following)
            return;
        following = false;
        condition.Leave(Check);
    }

    private void Check()
    {
        if (!completed)
            return;
        OnProgressChanged?.Invoke();
        OnCompleted?.Invoke();
        Release();
    }
}

namespace Viruzurive.Player.Quests.Tasks;

/// <summary>A goal. Whoever made it starts it, is told when it is reached, and finishes it when the player has taken his reward.</summary>
public interface ITask
{
    event Action OnCompleted;
    event Action OnProgressChanged;

    /// <summary>The name under which the goal's state is kept.</summary>
    string id { get; }
    string title { get; }
    string description { get; }
    ITaskProgress progress { get; }
    bool completed { get; }
    void Start();
    bool started { get; }
    void Finish();
    void Release();
}

public interface ITaskProgress
{
    int goalValue { get; }
    int achievedValue { get; }
}

public readonly record struct TaskProgress(int achievedValue, int goalValue) : ITaskProgress;

namespace Viruzurive.Core.Time;

/// <summary>Runs tasks after a delay, counted in scaled seconds.</summary>
public interface ITasksScheduler
{
    /// <summary>A task that was added twice runs twice.</summary>
    void AddTask(IDelayedTask task, float executeInSeconds);
    void CancelTask(IDelayedTask task);
}

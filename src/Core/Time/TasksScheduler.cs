using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Time;

/// <summary>Runs tasks after a delay, counted in scaled seconds.</summary>
public interface ITasksScheduler
{
    /// <summary>A task that was added twice runs twice.</summary>
    void AddTask(IDelayedTask task, float executeInSeconds);
    void CancelTask(IDelayedTask task);
}

public sealed class TasksScheduler : ComponentUnderProfiler, ITasksScheduler
{
    private readonly LinkedList<ScheduledTask> tasks = [];

    public static TasksScheduler Create()
    {
        SceneObject persistent = new("TasksScheduler");
        persistent.world.scenes.SurviveLoads(persistent);
        return persistent.Add<TasksScheduler>();
    }

    public void AddTask(IDelayedTask task, float executeInSeconds) => tasks.AddLast(new ScheduledTask(task, executeInSeconds));

    public void CancelTask(IDelayedTask task)
    {
        foreach (ScheduledTask scheduled in tasks)
            if (scheduled.Is(task))
                scheduled.Cancel();
    }

    protected override void Frame()
    {
        LinkedListNode<ScheduledTask>? next;
        for (LinkedListNode<ScheduledTask>? node = tasks.First; node is not null; node = next)
        {
            next = node.Next;
            if (!node.Value.Passes(world.time.delta))
                continue;
            Execute(node.Value);
            // A task is removed only after it has run. If it was the last one and schedules itself again, the new run then waits for the
            // next frame.
            tasks.Remove(node);
        }
    }

    private static void Execute(ScheduledTask task)
    {
        try
        {
            task.Execute();
        }
        catch (Exception fault)
        {
            Log.Error($"TasksScheduler.Frame ~ a task failed [{task}]", fault);
        }
    }

    private sealed class ScheduledTask(IDelayedTask taskLogic, float secondsTillExec)
    {
        private bool cancelled;

        public bool Is(IDelayedTask task) => ReferenceEquals(taskLogic, task);

        public void Cancel() => cancelled = true;

        /// <returns>Whether the task is due, or will never be needed.</returns>
        public bool Passes(float seconds)
        {
            secondsTillExec -= seconds;
            return cancelled || secondsTillExec <= 0;
        }

        public void Execute()
        {
            if (!cancelled)
                taskLogic.Execute();
        }

        public override string ToString() => taskLogic.GetType().Name;
    }
}

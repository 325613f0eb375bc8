/*
 * Steps a World by hand to see that TasksScheduler runs its tasks by game time, survives a task
 * that throws and drops a cancelled one.
 */
using Viruzurive.Engine.Frames;

namespace Viruzurive.Tests.Core.Time;

public sealed class TasksSchedulerTests : IDisposable
{
    private readonly World world = new();
    private readonly TasksScheduler scheduler = TasksScheduler.Create();
    private readonly List<string> heard = [];

    public void Dispose() => world.Dispose();

    [Fact]
    public void Tasks_run_in_their_time_and_a_cancelled_one_never()
    {
        Task later = new(() => heard.Add("later"));
        Task repeated = null!;
        // The lambda reads the variable only when it runs, and by then the task has been assigned.
        repeated = new(() =>
        {
            heard.Add("again");
            scheduler.AddTask(repeated, 1);
        });
        // This stands before the task it cancels and has the same delay, so it gets its turn
        // first.
        scheduler.AddTask(new Task(() => scheduler.CancelTask(later)), 0);
        scheduler.AddTask(later, 0);
        scheduler.AddTask(new Task(() => throw new InvalidOperationException("broken")), 0);
        scheduler.AddTask(repeated, 1);
        // The 3.5 seconds hold three delays of one second. With the scale at 0 the next seven
        // steps add none.
        for (int i = 0; i < 7; i++)
            world.Step(.5f);
        world.time.scale = 0;
        for (int i = 0; i < 7; i++)
            world.Step(.5f);

        Assert.Equal(["again", "again", "again"], heard);
        Assert.Contains("broken", Assert.Single(LoggedErrors.Take()));
    }

    private sealed class Task(Action action) : IDelayedTask
    {
        public void Execute() => action();
    }
}

/*
 * Checks how a task spreads its steps over frames and how an operation runs several tasks and adds
 * up their progress. The clock is a Stopwatch that only DoSubtask moves on, so the number of
 * frames does not depend on the speed of the machine.
 */
using Viruzurive.Core.Loading.Tasks;

namespace Viruzurive.Tests.Core.Loading;

public sealed class LoadingTasksTests
{
    /// <summary>A frame has room for about two steps of 20 ms.</summary>
    [Theory]
    [InlineData(1, 5, 0)]
    [InlineData(20, 5, 2)]
    [InlineData(30, 3, 3)]
    public void Many_small_steps_share_frames(int milliseconds, int steps, int frames)
    {
        // Five steps of 1 ms fit into one frame without a wait. Five of 20 ms go two to a frame, 2
        // + 2 + 1, which makes 2 waits. A step of 30 ms fills its frame alone, even the last one,
        // so three make 3 waits.
        Steps task = new(milliseconds, steps, failing: false);
        List<float> portions = [];
        task.OnTaskProgress += (_, _, portion) => portions.Add(portion);
        int waited = 0;
        for (IEnumerator run = task.Perform(); run.MoveNext(); )
            waited++;
        Assert.Equal((frames, steps), (waited, portions.Count));
        Assert.Equal(1, portions.Sum(), 3);
    }

    [Fact]
    public void What_fails_is_told_once_and_the_others_go_on()
    {
        Operation operation = new(new Steps(1, 2, failing: false), new Steps(1, 2, failing: true), new Steps(1, 2, failing: false));
        List<string> faults = [];
        float progress = 0;
        operation.OnFailed += faults.Add;
        operation.OnOperationProgress += (_, portion) => progress += portion;
        // Plays the part of the engine: a routine that is handed out is run to its end before the
        // operation goes on.
        for (IEnumerator run = operation.Run(); run.MoveNext(); )
            if (run.Current is IEnumerator task)
                while (task.MoveNext()) { }
        Assert.Equal(["broken"], faults);
        Assert.True(operation.IsFinished);
        // Each of the three tasks is worth a third of .5. The broken one adds nothing, which
        // leaves about .333.
        Assert.Equal(.5f * 2 / 3, progress, 3);
    }

    private sealed class Operation(params ILoadingTask[] all) : LoadingOperation(operationProgressFactor: .5f)
    {
        public bool IsFinished { get; private set; }
        protected override IEnumerable<ILoadingTask> tasks => all;

        protected override void FinishOperation() => IsFinished = true;

        protected override float GetTaskProgressFactor(ILoadingTask task) => 1f / all.Length;
    }

    private sealed class Steps(int milliseconds, int steps, bool failing, Stopwatch watch) : SyncLoadingTask(watch)
    {
        /// <summary>
        /// Makes the single watch that the base class reads and DoSubtask moves on.
        /// </summary>
        public Steps(int milliseconds, int steps, bool failing)
            : this(milliseconds, steps, failing, new()) { }

        protected override int subtasksTotal => steps;

        protected override void DoSubtask(int index)
        {
            watch.Now += milliseconds;
            if (failing && index == 0)
                Fail("broken");
        }

        protected override string GetSubtaskTag(int index) => $"{index}";
    }

    private sealed class Stopwatch : TimeProvider
    {
        public long Now { get; set; }
        /// <summary>
        /// A thousand ticks to the second make Now a count of milliseconds.
        /// </summary>
        public override long TimestampFrequency => 1000;

        public override long GetTimestamp() => Now;
    }
}

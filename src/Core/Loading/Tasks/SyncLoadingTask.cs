using Viruzurive.Common.Routines;

namespace Viruzurive.Core.Loading.Tasks;

/// <summary>A loading task of many small steps. It runs as many in each frame as the player doesn't notice.</summary>
/// <param name="time">The clock to use in place of the real one.</param>
public abstract class SyncLoadingTask(TimeProvider? time = null) : ObjectUnderProfiler, ILoadingTask
{
    private const double MostSecondsOfFrame = .025;

    private readonly TimeProvider time = time ?? WorkTime.clock;

    public event LoadingTaskProgressDelegate? OnTaskProgress;
    public event LoadingTaskFailedDelegate? OnTaskFailed;

    /// <summary>The number of steps; it is read again before each of them.</summary>
    protected abstract int subtasksTotal { get; }

    public IEnumerator Perform()
    {
        Initialize();
        double spent = 0;
        for (int i = 0; i < subtasksTotal; i++)
        {
            long began = time.GetTimestamp();
            DoSubtask(i);
            spent += time.GetElapsedTime(began).TotalSeconds;
            OnTaskProgress?.Invoke(this, GetSubtaskTag(i), 1f / subtasksTotal);
            if (spent <= MostSecondsOfFrame)
                continue;
            spent = 0;
            yield return null;
        }
        ReportResult();
    }

    protected virtual void Initialize() { }

    protected abstract void DoSubtask(int index);
    protected abstract string GetSubtaskTag(int index);

    protected virtual void ReportResult() { }

    protected void Fail(string errorDescription) => OnTaskFailed?.Invoke(this, errorDescription);
}

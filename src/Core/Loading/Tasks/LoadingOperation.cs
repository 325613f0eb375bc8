namespace Viruzurive.Core.Loading.Tasks;

/// <summary>Called with the running task, its tag, and the share of the whole that was done since the last report.</summary>
public delegate void LoadingTaskProgressDelegate(ILoadingTask task, string tag, float portion);
public delegate void LoadingTaskFailedDelegate(ILoadingTask task, string errorDescription);

/// <summary>A part of the loading that reports its progress. The reported portions add up to 1.</summary>
public interface ILoadingTask
{
    event LoadingTaskProgressDelegate OnTaskProgress;
    event LoadingTaskFailedDelegate OnTaskFailed;

    IEnumerator Perform();
}

/// <summary>Runs tasks one after another, each with a weight of its own. One that fails is told, and the others go on.</summary>
public abstract class LoadingOperation(float operationProgressFactor) : ObjectUnderProfiler
{
    public event Action<string, float>? OnOperationProgress;
    public event Action<string>? OnFailed;

    protected abstract IEnumerable<ILoadingTask> tasks { get; }

    public IEnumerator Run()
    {
        foreach (ILoadingTask task in tasks)
        {
            task.OnTaskProgress += TellProgress;
            task.OnTaskFailed += TellFailure;
            yield return task.Perform();
            StopFollowing(task);
        }
        FinishOperation();
    }

    protected abstract void FinishOperation();
    protected abstract float GetTaskProgressFactor(ILoadingTask task);

    private void TellProgress(ILoadingTask task, string tag, float portion) =>
        OnOperationProgress?.Invoke(tag, operationProgressFactor * GetTaskProgressFactor(task) * portion);

    private void TellFailure(ILoadingTask task, string errorDescription)
    {
        StopFollowing(task);
        OnFailed?.Invoke(errorDescription);
    }

    private void StopFollowing(ILoadingTask task)
    {
        task.OnTaskProgress -= TellProgress;
        task.OnTaskFailed -= TellFailure;
    }
}

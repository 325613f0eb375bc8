namespace Viruzurive.Core.Loading;

public abstract class LoadingOperationWithoutFailResult : ObjectUnderProfiler, ILoadingOperation
{
    /// <summary>The event is never raised, so its listeners aren't stored.</summary>
    public event Action OnFailed
    {
        add { }
        remove { }
    }

    public abstract IEnumerator Perform();
}

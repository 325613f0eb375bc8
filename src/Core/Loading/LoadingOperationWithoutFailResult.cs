namespace Viruzurive.Core.Loading;

public abstract class LoadingOperationWithoutFailResult : ObjectUnderProfiler, ILoadingOperation
{
    /// <summary>Never raised, so nobody is kept.</summary>
    public event Action OnFailed
    {
        add { }
        remove { }
    }

    public abstract IEnumerator Perform();
}

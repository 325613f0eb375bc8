namespace Viruzurive.Core.Loading;

/// <summary>A starter: runs the loading operations of a regime one after another, then starts what they have loaded.</summary>
public abstract class DataLoader(IGameServicesProvider servicesProvider, float progressFactor) : ObjectUnderProfiler
{
    /// <summary>
    /// Raised with false as soon as an operation fails, and with true at the end of the list, even after a failure. Whoever needs only the
    /// first outcome has to stop listening then.
    /// </summary>
    public event Action<bool>? OnDataLoaded;

    /// <summary>
    /// Whether memory is tidied after loading. Off where one process plays hundreds of short games, since each would pay for it.
    /// </summary>
    public static bool tidiesMemory { get; set; } = true;

    private Routine? performed;

    protected IGameServicesProvider servicesProvider { get; } = servicesProvider;
    protected float progressFactor { get; } = progressFactor;

    public IEnumerator LoadData()
    {
        if (tidiesMemory)
            GC.Collect();
        yield return Wait.EndOfFrame;
        yield return new Guarded(RunOperations(), ReportError);
        OnDataLoaded?.Invoke(true);
        DoPostLoadDataActions(servicesProvider);
        // What was needed only to load goes back to the system at once: a fifth of the game's memory.
        if (tidiesMemory)
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// Ends the operation that is being performed. Whoever runs <see cref="LoadData"/> stops that first, or it goes on with the next one.
    /// </summary>
    internal void Abandon() => performed?.Stop();

    protected abstract IEnumerable<ILoadingOperation> GetDataLoadingOperations(
        IGameServicesProvider servicesProvider,
        float progressFactor
    );

    protected virtual void DoPostLoadDataActions(IGameServicesProvider provider) { }

    private IEnumerator RunOperations()
    {
        foreach (ILoadingOperation operation in GetDataLoadingOperations(servicesProvider, progressFactor))
            yield return operation.PerformUntilFailed(ReportFailure, started => performed = started);
    }

    private void ReportFailure() => OnDataLoaded?.Invoke(false);

    private void ReportError(Exception fault)
    {
        Log.Error($"DataLoader.LoadData ~ the list of [{GetType().Name}] can't be made", fault);
        ReportFailure();
    }
}

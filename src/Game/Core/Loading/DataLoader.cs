using System.Collections;
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Routines;
using Viruzurive.Game.Core.Services;

namespace Viruzurive.Game.Core.Loading;

/// <summary>A starter: runs the loading operations of a regime one after another, then starts what they have loaded.</summary>
public abstract class DataLoader(IGameServicesProvider servicesProvider, float progressFactor) : ObjectUnderProfiler
{
    /// <summary>
    /// False as soon as an operation fails, true when the list has been run, also after a failure: who needs the first outcome alone stops listening at it.
    /// </summary>
    public event Action<bool>? OnDataLoaded;

    protected IGameServicesProvider servicesProvider { get; } = servicesProvider;
    protected float progressFactor { get; } = progressFactor;

    public IEnumerator LoadData()
    {
        GC.Collect();
        yield return Wait.EndOfFrame;
        yield return new Guarded(RunOperations(), fault => ReportError(GetType(), fault));
        OnDataLoaded?.Invoke(true);
        DoPostLoadDataActions(servicesProvider);
        GC.Collect();
        yield return Wait.EndOfFrame;
    }

    protected abstract IEnumerable<ILoadingOperation> GetDataLoadingOperations(IGameServicesProvider servicesProvider, float progressFactor);

    protected virtual void DoPostLoadDataActions(IGameServicesProvider provider)
    {
    }

    private IEnumerator RunOperations()
    {
        foreach (ILoadingOperation operation in GetDataLoadingOperations(servicesProvider, progressFactor))
        {
            bool failed = false;
            operation.OnFailed += Fail;
            Routine routine = World.current.routines.Start(null, Perform(operation));
            if (!routine.ended && !failed) yield return Wait.Until(() => routine.ended || failed);
            // One that has failed may wait for ever for what it can't get.
            routine.Stop();
            operation.OnFailed -= Fail;

            void Fail()
            {
                failed = true;
                ReportFailure();
            }
        }
    }

    private IEnumerator Perform(ILoadingOperation operation)
    {
        yield return new Guarded(operation.Perform(), fault => ReportError(operation.GetType(), fault));
    }

    private void ReportFailure() => OnDataLoaded?.Invoke(false);

    private void ReportError(Type failed, Exception fault)
    {
        Log.Error($"DataLoader.LoadData ~ [{failed.Name}] failed", fault);
        ReportFailure();
    }
}

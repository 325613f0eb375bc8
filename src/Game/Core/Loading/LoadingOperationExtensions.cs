using System.Collections;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Routines;

namespace Viruzurive.Game.Core.Loading;

public static class LoadingOperationExtensions
{
    /// <summary>Runs an operation to its end, or until it fails: one that has failed may wait for ever for what it can't get.</summary>
    /// <param name="failedCallback">Also called for an error that the operation throws.</param>
    public static IEnumerator PerformUntilFailed(this ILoadingOperation operation, Action failedCallback)
    {
        bool failed = false;
        operation.OnFailed += Fail;
        Routine routine = World.current.routines.Start(null, Guard());
        if (!routine.ended && !failed) yield return Wait.Until(() => routine.ended || failed);
        routine.Stop();
        operation.OnFailed -= Fail;

        void Fail()
        {
            failed = true;
            failedCallback();
        }

        IEnumerator Guard()
        {
            yield return new Guarded(operation.Perform(), fault =>
            {
                Log.Error($"LoadingOperation.Perform ~ [{operation.GetType().Name}] failed", fault);
                Fail();
            });
        }
    }
}

using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Loading;

public static class LoadingOperationExtensions
{
    /// <summary>Runs an operation to its end, or until it fails: one that has failed may wait for ever for what it can't get.</summary>
    /// <param name="failedCallback">Also called for an error that the operation throws, or an answer that comes meanwhile.</param>
    /// <param name="started">Gets what runs the operation. It has to be stopped by whoever stops waiting for it.</param>
    public static IEnumerator PerformUntilFailed(this ILoadingOperation operation, Action failedCallback, Action<Routine>? started = null)
    {
        World world = World.current;
        bool failed = false;
        operation.OnFailed += Fail;
        world.answers.OnFailed += FailWithAnswer;
        Routine routine = world.routines.Start(null, Guard());
        started?.Invoke(routine);
        if (!routine.ended && !failed)
            yield return Wait.Until(() => routine.ended || failed);
        routine.Stop();
        operation.OnFailed -= Fail;
        world.answers.OnFailed -= FailWithAnswer;

        void Fail()
        {
            failed = true;
            failedCallback();
        }

        void FailWithAnswer(Exception fault)
        {
            if (!failed)
                Fail();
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

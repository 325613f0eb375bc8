/*
 * Lends a scene component to code that has none. The constructor makes an object that survives
 * scene loads, and StartCoroutine runs routines on its component, so a change of scene doesn't cut
 * them off.
 */
using Viruzurive.Core.Lifetime;

namespace Viruzurive.Core.Device;

/// <summary>Runs step routines for those who are no scene components.</summary>
public interface ICoroutineStarter
{
    /// <param name="endCallback">Called after the routine's end.</param>
    void StartCoroutine(IEnumerator routine, Action? endCallback);
}

public sealed class CoroutineStarter : ObjectUnderProfiler, ICoroutineStarter
{
    private readonly CoroutineStarterImpl impl;

    public CoroutineStarter()
    {
        SceneObject persistent = new("CoroutineStarter");
        persistent.world.scenes.SurviveLoads(persistent);
        impl = persistent.Add<CoroutineStarterImpl>();
    }

    public void StartCoroutine(IEnumerator routine, Action? endCallback) => impl.StartRoutine(Run(routine, endCallback));

    private static IEnumerator Run(IEnumerator routine, Action? endCallback)
    {
        // Yielding the routine waits for its end, and only then is the callback run.
        yield return routine;
        endCallback?.Invoke();
    }

    /// <summary>
    /// Empty, since it only has to be a component that routines can run on.
    /// </summary>
    private sealed class CoroutineStarterImpl : ComponentUnderProfiler;
}

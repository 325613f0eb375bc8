using System.Collections;

namespace Viruzurive.Common.Routines;

/// <summary>Helps long work to pause, so that frames can be drawn in between.</summary>
public static class WorkTime
{
    private const int MostMinutes = 5;

    /// <summary>
    /// The clock that says when the next frame is due. It is the real one, unless all that happens has to be repeatable: frames must not
    /// depend on how busy the machine is then.
    /// </summary>
    public static TimeProvider clock { get; set; } = TimeProvider.System;

    /// <summary>
    /// Waits until another thread has done its work, and lets frames pass meanwhile. Where all has to be repeatable it is always a single
    /// frame.
    /// </summary>
    public static IEnumerator Until(Func<bool> isDone)
    {
        do
        {
            yield return null;
            if (clock != TimeProvider.System)
                SpinWait.SpinUntil(isDone, TimeSpan.FromMinutes(MostMinutes));
        } while (!isDone());
    }
}

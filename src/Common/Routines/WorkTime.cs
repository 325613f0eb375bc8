using System.Collections;

namespace Viruzurive.Common.Routines;

/// <summary>For work that lets frames through.</summary>
public static class WorkTime
{
    private const int MostMinutes = 5;

    /// <summary>Says when it is time for one. It is the real clock, unless all that happens has to be repeatable: then frames must not depend on how busy the machine is.</summary>
    public static TimeProvider clock { get; set; } = TimeProvider.System;

    /// <summary>Lets frames through until another thread has done its work: one only, where they must not depend on the machine.</summary>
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

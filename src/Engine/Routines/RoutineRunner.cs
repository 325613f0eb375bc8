/*
 * Lists the routines that still have steps to run and goes through them in two kinds of run, one
 * for those that wait for the end of the frame and one for the others. Stopping a routine only
 * marks it as ended, and the next run drops it from the list.
 */
using System.Collections;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Routines;

/// <summary>Resumes the step routines of a world, in the order in which they were started.</summary>
public sealed class RoutineRunner
{
    private readonly FrameTime time;
    private readonly List<Routine> running = [];

    internal RoutineRunner(FrameTime time)
    {
        this.time = time;
    }

    /// <param name="owner">The component with which the routine ends. Without one it runs on over all scenes.</param>
    public Routine Start(Component? owner, IEnumerator steps)
    {
        Routine routine = new(owner, steps, time);
        if (owner is { isActive: false } or { isDestroyed: true })
        {
            Log.Error($"RoutineRunner.Start ~ an inactive object runs no routines [{owner}]");
            routine.Stop();
            return routine;
        }
        // The first step runs within this call, so a routine that never has to wait is over on
        // return and isn't listed.
        routine.Advance();
        if (!routine.ended)
            running.Add(routine);
        return routine;
    }

    public void StopAll(Component owner)
    {
        foreach (Routine routine in running)
            if (routine.owner == owner)
                routine.Stop();
    }

    internal void RunDue() => Run(endOfFrame: false);

    internal void RunEndOfFrame() => Run(endOfFrame: true);

    internal void Clear()
    {
        foreach (Routine routine in running)
            routine.Stop();
        running.Clear();
    }

    private void Run(bool endOfFrame)
    {
        // A step may start routines, which are appended: with 3 listed, a fourth has had its first
        // step in Start and is left to the next run. Ended ones are removed after the loop, so
        // that no index shifts.
        int count = running.Count;
        for (int i = 0; i < count; i++)
            running[i].RunIfDue(endOfFrame);
        running.RemoveAll(static routine => routine.ended);
    }
}

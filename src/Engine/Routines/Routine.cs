using System.Collections;
using Viruzurive.Common.Routines;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Routines;

/// <summary>A running step routine with all that it nests. Yielded by another one, it is waited for.</summary>
public sealed class Routine : IRoutineHandle
{
    private readonly Stack<(IEnumerator Steps, Action<Exception>? OnError)> nested = new();
    private readonly FrameTime time;
    private object? waitsFor;
    private double due;
    private bool dueIsReal;
    private double moment;
    private double realMoment;
    private long steppedInFrame;
    private bool steppedAtItsEnd;
    private bool running;

    internal Routine(Component? owner, IEnumerator steps, FrameTime time)
    {
        (this.owner, this.time) = (owner, time);
        nested.Push((steps, null));
        (moment, realMoment) = (time.now, time.realNow);
    }

    public bool ended { get; private set; }

    /// <summary>The exception that ended the routine before its time. It is passed on to the routine that waits for this one.</summary>
    public Exception? error { get; private set; }

    internal Component? owner { get; }
    private bool WaitsForEndOfFrame => waitsFor is WaitEndOfFrame;

    /// <summary>Ends the routine: nothing of it runs any more, not even what follows in the current step's nested routines.</summary>
    public void Stop() => ended = true;

    /// <param name="endOfFrame">Whether the frame is drawn already.</param>
    internal void RunIfDue(bool endOfFrame)
    {
        if (ended || running || WaitsForEndOfFrame != endOfFrame)
            return;
        if (steppedInFrame == time.frame && (!endOfFrame || steppedAtItsEnd))
            return; // what is yielded takes at least a frame
        bool isDue;
        try
        {
            isDue = IsDue();
        }
        catch (Exception fault)
        {
            waitsFor = null;
            isDue = Unwind(fault);
        }
        if (isDue)
            Advance(endOfFrame);
    }

    /// <summary>Runs the routine until it yields something that takes time.</summary>
    internal void Advance(bool endOfFrame = false)
    {
        running = true;
        (steppedInFrame, steppedAtItsEnd) = (time.frame, endOfFrame);
        try
        {
            while (!ended && nested.TryPeek(out (IEnumerator Steps, Action<Exception>? OnError) top))
            {
                bool more;
                try
                {
                    if (ErrorOf(waitsFor) is { } reason)
                        throw new InvalidOperationException("A routine that was waited for has failed.", reason);
                    waitsFor = null;
                    more = top.Steps.MoveNext();
                }
                catch (Exception fault)
                {
                    waitsFor = null;
                    if (!Unwind(fault))
                        return;
                    continue;
                }
                if (!more)
                {
                    nested.Pop();
                    continue;
                }
                if (ended || Waits(top.Steps.Current))
                    return;
            }
            ended = true;
        }
        finally
        {
            running = false;
        }
    }

    private bool Waits(object? yielded)
    {
        switch (yielded)
        {
            case Guarded guarded:
                nested.Push((guarded.Routine, guarded.OnError));
                return false;
            case Routine { ended: true } or SceneLoading { ended: true }:
                waitsFor = yielded; // its error, if any, is met at the next step
                return false;
            case IRoutineHandle { ended: true }:
                return false;
            case IEnumerator inner:
                nested.Push((inner, null));
                return false;
            case WaitSeconds wait:
                due = (wait.IsReal ? realMoment : moment) + wait.Length;
                dueIsReal = wait.IsReal;
                break;
        }
        waitsFor = yielded;
        return true;
    }

    private static Exception? ErrorOf(object? waitedFor) =>
        waitedFor switch
        {
            Routine routine => routine.error,
            SceneLoading loading => loading.routine?.error,
            _ => null,
        };

    private bool IsDue()
    {
        double nowScaled = time.now,
            nowReal = time.realNow;
        switch (waitsFor)
        {
            case WaitSeconds:
                if ((dueIsReal ? nowReal : nowScaled) < due)
                    return false;
                // The routine goes on from the moment that it waited for, not from the frame that came after it.
                if (dueIsReal)
                    (realMoment, moment) = (due, nowScaled);
                else
                    (moment, realMoment) = (due, nowReal);
                return true;
            case WaitUntil condition when !condition.IsMet:
            case IRoutineHandle { ended: false }:
                return false;
        }
        (moment, realMoment) = (nowScaled, nowReal);
        return true;
    }

    // A guard around a nested routine is told of its error, and the outer routine goes on; without one the whole routine ends.
    private bool Unwind(Exception fault)
    {
        while (nested.TryPop(out (IEnumerator Steps, Action<Exception>? OnError) top))
        {
            if (top.OnError is null)
                continue;
            top.OnError(fault);
            return true;
        }
        error = fault;
        ended = true;
        World.Report(owner as object ?? "Routine", "a routine failed", fault);
        return false;
    }
}

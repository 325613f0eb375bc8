/*
 * Drives step routines by hand, with a stack in place of a scheduler: the top routine takes the
 * steps, a routine that it yields is pushed and runs to its end first, and a finished one is
 * popped so that its caller goes on. One runner finishes within the call, the other is itself a
 * routine that yields when its time is used up.
 */
using System.Collections;
using Viruzurive.Common.Logging;

namespace Viruzurive.Common.Routines;

/// <summary>Runs step routines without a frame loop: at once, or within a budget of time a frame.</summary>
public static class IEnumeratorExtensions
{
    private const string HandleRefused =
        "RunCoroutineWithoutYields can not be used with an IEnumerator that calls StartCoroutine inside itself.";

    /// <param name="maxYields">The most steps that may be taken; 0 sets no limit.</param>
    public static bool RunCoroutineWithoutYields(this IEnumerator enumerator, int maxYields = 0)
    {
        Stack<IEnumerator> stack = new();
        stack.Push(enumerator);
        int steps = 0;
        while (stack.TryPeek(out IEnumerator? routine))
        {
            if (!routine.MoveNext())
            {
                stack.Pop();
                continue;
            }
            Nest(stack, routine.Current);
            // Only yields count, not the ends of routines. With maxYields 3, the third yield stops
            // the run with false, even if nothing was left to do.
            if (maxYields != 0 && ++steps >= maxYields)
            {
                Log.Error("AiNode.CompleteVariants ~ maximum deep exceeded");
                return false;
            }
        }
        return true;
    }

    /// <param name="timeoutDelta">Milliseconds of real time after which a frame is let through.</param>
    public static IEnumerator RunCoroutineWithTimeoutYields(this IEnumerator enumerator, float timeoutDelta)
    {
        Stack<IEnumerator> stack = new();
        stack.Push(enumerator);
        TimeProvider clock = WorkTime.clock;
        long start = clock.GetTimestamp();
        while (stack.TryPeek(out IEnumerator? routine))
        {
            if (!routine.MoveNext())
            {
                stack.Pop();
                continue;
            }
            Nest(stack, routine.Current);
            if (clock.GetElapsedTime(start).TotalMilliseconds <= timeoutDelta)
                continue;
            // The clock restarts before the yield, so the time until the caller resumes counts
            // towards the next budget. A single long step is never interrupted.
            start = clock.GetTimestamp();
            yield return null;
        }
    }

    public static IEnumerator RunCoroutineWithTimeoutYields2(this IEnumerator enumerator, float timeoutDelta) =>
        enumerator.RunCoroutineWithTimeoutYields(timeoutDelta);

    private static void Nest(Stack<IEnumerator> stack, object? yielded)
    {
        // Handles are refused before the nesting test, so one that is also an IEnumerator is not
        // run. Other yielded values are ignored, without any waiting.
        if (yielded is IRoutineHandle)
            throw new InvalidOperationException(HandleRefused);
        if (yielded is IEnumerator nested)
            stack.Push(nested);
    }
}

namespace Viruzurive.Core.Helpers;

public static class RoutineHelpers
{
    /// <summary>Runs the action after some seconds of game time, unless the host is gone by then.</summary>
    public static Routine ExecuteAfterSeconds(this Component host, float seconds, Action action) =>
        host.StartRoutine(AfterSecondsCoroutine(seconds, action));

    public static IEnumerator AfterSecondsCoroutine(float seconds, Action? action)
    {
        if (action is null)
            yield break;
        yield return Wait.Seconds(seconds);
        action();
    }
}

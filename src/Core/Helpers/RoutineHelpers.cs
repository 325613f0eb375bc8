namespace Viruzurive.Core.Helpers;

public static class RoutineHelpers
{
    /// <summary>Seconds of game time. The action never comes once the host is gone.</summary>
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

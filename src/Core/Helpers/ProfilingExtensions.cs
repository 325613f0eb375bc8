using System.Diagnostics;

namespace Viruzurive.Core.Helpers;

/// <summary>Writes into the log how long something took.</summary>
public static class ProfilingExtensions
{
    public static void Profile(this Action action, string name)
    {
        long start = Stopwatch.GetTimestamp();
        action();
        Report(name, start);
    }

    /// <param name="waited">Whatever a step routine can wait for.</param>
    public static IEnumerator Profile(this object waited, string name)
    {
        long start = Stopwatch.GetTimestamp();
        yield return waited;
        Report(name, start);
    }

    private static void Report(string name, long start) =>
        Log.Info($"{name}: {(long)Stopwatch.GetElapsedTime(start).TotalMilliseconds} ms");
}

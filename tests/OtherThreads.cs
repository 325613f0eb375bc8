namespace Viruzurive.Tests;

/// <summary>
/// Waits for other threads, processes and servers. They take real time, and on a busy machine they may not run for many seconds.
/// </summary>
internal static class OtherThreads
{
    /// <summary>A time limit that only something that hangs can exceed.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    /// <param name="meanwhile">What the waiting thread does itself, again and again.</param>
    public static void WaitUntil(Func<bool> isTrue, Action? meanwhile = null)
    {
        bool came = SpinWait.SpinUntil(
            () =>
            {
                if (isTrue())
                    return true;
                meanwhile?.Invoke();
                return false;
            },
            patience
        );
        if (!came)
            throw new TimeoutException($"It did not come true within {patience.TotalMinutes} minutes.");
    }
}

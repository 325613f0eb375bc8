namespace Viruzurive.Tests;

/// <summary>For what other threads, processes and servers do. They have a time of their own, and on a busy machine no turn for many seconds.</summary>
internal static class OtherThreads
{
    /// <summary>Only whatever hangs takes as long.</summary>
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

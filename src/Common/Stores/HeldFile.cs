using System.Diagnostics;

namespace Viruzurive.Common.Stores;

/// <summary>
/// Patience with files that another program holds. On Windows nobody can replace or delete a file that a virus scanner looks at, or that is
/// just being synchronised: it takes them some tenths of a second. For threads that may wait, never within a frame.
/// </summary>
public static class HeldFile
{
    // The error codes of the systems when another program holds a file. A disk that can't be written gives other codes.
    private const int SharingViolation = unchecked((int)0x80070020);
    private const int Locked = 11;
    private const int LockedOnMac = 35;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(1),
        pause = TimeSpan.FromMilliseconds(20);

    public static bool IsReason(IOException refused) => refused.HResult is SharingViolation or Locked or LockedOnMac;

    /// <summary>Does the work, and does it again from the start while another program holds one of its files.</summary>
    public static T Await<T>(Func<T> work)
    {
        for (long start = Stopwatch.GetTimestamp(); ; Task.Delay(pause).Wait())
            try
            {
                return work();
            }
            catch (Exception refused) when (MayPass(refused) && Stopwatch.GetElapsedTime(start) < patience) { }
    }

    /// <inheritdoc cref="Await{T}"/>
    public static void Await(Action work) =>
        Await(() =>
        {
            work();
            return true;
        });

    // Windows only says that access is denied when the file that is held is to be replaced.
    private static bool MayPass(Exception refused) =>
        refused is IOException held && IsReason(held) || refused is UnauthorizedAccessException && OperatingSystem.IsWindows();
}

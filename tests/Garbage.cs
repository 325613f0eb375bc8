namespace Viruzurive.Tests;

/// <summary>What a piece of code leaves to the garbage collector on this thread.</summary>
internal static class Garbage
{
    private const int Tries = 20;

    /// <summary>
    /// The least of several tries: on a busy machine the runtime goes on compiling while the code runs, and that allocates too.
    /// What the code itself leaves, it leaves each time.
    /// </summary>
    public static long Of(Action run)
    {
        long least = long.MaxValue;
        for (int i = 0; i < Tries && least > 0; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            run();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}

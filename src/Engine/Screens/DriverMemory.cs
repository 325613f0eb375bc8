using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Screens;

/// <summary>
/// The memory that the driver and other native libraries take. Elsewhere than on Linux the system looks after it by itself.
/// </summary>
public static partial class DriverMemory
{
    private const int LargestShared = -3,
        MostSpare = -1,
        MostHeaps = -8; // there they are called M_MMAP_THRESHOLD, M_TRIM_THRESHOLD and M_ARENA_MAX
    private const int Megabyte = 1 << 20;

    /// <summary>
    /// Keeps freed memory from staying with the game on Linux. Textures get pages of their own, which go back to the system; otherwise
    /// loading a battle would leave 30 MB of holes. New threads get no heaps of their own, which would leave another 30 MB. So call this
    /// first of all, before there are many threads.
    /// </summary>
    public static void Prepare() =>
        OnLinux(static () =>
        {
            _ = SetOption(MostHeaps, 2);
            _ = SetOption(LargestShared, Megabyte);
            _ = SetOption(MostSpare, Megabyte); // of what was freed, in each of the heaps: .NET has begun half a dozen by now
        });

    /// <summary>Gives freed memory back to the system.</summary>
    internal static void GiveBack() => OnLinux(static () => Trim(0));

    private static void OnLinux(Action action)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            action();
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries than the usual one lack this call, and give memory back by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint spare);
}

using System.Globalization;
using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Screens;

/// <summary>The memory that the driver and other native libraries take. Elsewhere than on Linux the system looks after it by itself.</summary>
public static partial class DriverMemory
{
    private const int LargestShared = -3, MostSpare = -1, MostHeaps = -8;   // there they are called M_MMAP_THRESHOLD, M_TRIM_THRESHOLD and M_ARENA_MAX
    private const int Unneeded = 4;   // MADV_DONTNEED
    private const int Megabyte = 1 << 20;
    private const string Compiler = "libLLVM", Code = " r-xp ";

    /// <summary>
    /// Textures get pages of their own, which go back to the system with them. Otherwise Linux keeps what was freed, and lays the next ones
    /// between what stays: loading a battle would leave 30 MB of holes. All threads share two heaps, too: each that once drew a picture would keep
    /// one of its own, with another 30 MB of holes. So this comes first of all, before there are other threads.
    /// </summary>
    public static void Prepare() => OnLinux(static () =>
    {
        _ = SetOption(MostHeaps, 2);
        _ = SetOption(LargestShared, Megabyte);
        _ = SetOption(MostSpare, 8 * Megabyte);   // or what the driver needs for a frame would go back and come again with each
    });

    /// <summary>
    /// What was freed goes back to the system, and with it the code of the compiler that a software renderer brings along: 50 MB that are read
    /// again if a shader is compiled after all.
    /// </summary>
    internal static void GiveBack() => OnLinux(static () =>
    {
        _ = Trim(0);
        foreach (string area in File.ReadLines("/proc/self/maps"))
        {
            if (!area.Contains(Compiler, StringComparison.Ordinal) || !area.Contains(Code, StringComparison.Ordinal)) continue;
            string[] ends = area[..area.IndexOf(' ', StringComparison.Ordinal)].Split('-');
            (nint from, nint to) = (Address(ends[0]), Address(ends[1]));
            _ = Advise(from, to - from, Unneeded);
        }
    });

    private static nint Address(string text) => nint.Parse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture);

    private static void OnLinux(Action action)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            action();
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries than the usual one do so by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint spare);

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint from, nint length, int advice);
}

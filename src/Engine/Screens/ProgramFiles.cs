using System.Globalization;
using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Screens;

/// <summary>
/// The files that the game runs on. Linux maps them into its memory piece by piece as they are wanted, and leaves them there: half of that is code that ran
/// once, at the start or while something loaded. Elsewhere the system looks after it by itself.
/// </summary>
internal static partial class ProgramFiles
{
    private const int Unneeded = 4; // MADV_DONTNEED
    private const ulong InMemory = 1UL << 63,
        InSwap = 1UL << 62,
        OfFile = 1UL << 61;
    private const string Compiler = "libLLVM";

    /// <summary>They leave the game's memory, not the system's: what is wanted after all is there again at once.</summary>
    /// <param name="all">Otherwise only the compiler that a software renderer brings along: 50 MB that are read again if a shader is compiled after all.</param>
    public static void GiveBack(bool all)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            using FileStream pages = new("/proc/self/pagemap", FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
            foreach (string area in File.ReadLines("/proc/self/maps"))
            {
                // 7f83bf57d000-7f83bfd8f000 r-xp 00001000 fe:00 351013   /usr/lib/libLLVM-15.so.1
                if (!(all ? IsProgram(area) : area.Contains(Compiler, StringComparison.Ordinal)))
                    continue;
                int dash = area.IndexOf('-', StringComparison.Ordinal),
                    space = area.IndexOf(' ', dash);
                if (area[space + 2] == 'w')
                    continue;
                (long from, long to) = (Address(area.AsSpan(0, dash)), Address(area.AsSpan(dash + 1, space - dash - 1)));
                if (IsAsInFile(pages, from, to))
                    _ = Advise((nint)from, (nint)(to - from), Unneeded);
            }
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            // A system that lets nobody look at its pages keeps them.
        }
    }

    // Other files come and go, and something else may lie in their place by now.
    private static bool IsProgram(string area) =>
        area.EndsWith(".dll", StringComparison.Ordinal) || area.Contains(".so", StringComparison.Ordinal);

    /// <summary>Whoever starts a program writes some addresses into it, and they stand nowhere else.</summary>
    private static bool IsAsInFile(FileStream pages, long from, long to)
    {
        Span<ulong> some = stackalloc ulong[512];
        long page = Environment.SystemPageSize,
            last = to / page;
        for (long first = from / page; first < last; )
        {
            Span<ulong> next = some[..(int)Math.Min(some.Length, last - first)];
            pages.Position = first * sizeof(ulong);
            pages.ReadExactly(MemoryMarshal.AsBytes(next));
            foreach (ulong state in next)
                if ((state & InSwap) != 0 || (state & (InMemory | OfFile)) == InMemory)
                    return false;
            first += next.Length;
        }
        return true;
    }

    private static long Address(ReadOnlySpan<char> text) => long.Parse(text, NumberStyles.HexNumber, CultureInfo.InvariantCulture);

    [LibraryImport("libc", EntryPoint = "madvise")]
    private static partial int Advise(nint from, nint length, int advice);
}

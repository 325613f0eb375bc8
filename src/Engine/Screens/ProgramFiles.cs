using System.Globalization;
using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Screens;

/// <summary>
/// The program files that Linux has mapped into the game's memory. They stay there once they were read, though half of that is code that
/// ran only once. Other systems manage this by themselves.
/// </summary>
internal static partial class ProgramFiles
{
    private const int Unneeded = 4; // MADV_DONTNEED
    private const ulong InMemory = 1UL << 63,
        InSwap = 1UL << 62,
        OfFile = 1UL << 61;
    private const string Compiler = "libLLVM";

    /// <summary>
    /// Takes the program files out of the game's memory. The system keeps them at hand, so that what is needed after all is back at once.
    /// </summary>
    /// <param name="all">
    /// Whether all program files go. Otherwise only the compiler of a software renderer does: 50 MB that are read again when the next
    /// shader is compiled.
    /// </param>
    public static void GiveBack(bool all)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            using FileStream pages = new("/proc/self/pagemap", FileMode.Open, FileAccess.Read, FileShare.ReadWrite, bufferSize: 0);
            foreach (string area in File.ReadLines("/proc/self/maps"))
            {
                // An example of a line: 7f83bf57d000-7f83bfd8f000 r-xp 00001000 fe:00 351013 /usr/lib/libLLVM-15.so.1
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
            // Some systems don't let a program look at its pages. The files then stay in memory.
        }
    }

    // Only program files are taken: others come and go, and something else may lie in their place by now.
    private static bool IsProgram(string area) =>
        area.EndsWith(".dll", StringComparison.Ordinal) || area.Contains(".so", StringComparison.Ordinal);

    /// <summary>
    /// Whether the memory is still the same as the file. When a program is started, some addresses are written into its memory that no file
    /// holds.
    /// </summary>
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

using System.Buffers.Text;
using Microsoft.Win32.SafeHandles;

namespace Viruzurive.Engine.Screens;

/// <summary>
/// How much memory the game takes. <see cref="Environment.WorkingSet"/> tells it, too, but on Linux leaves 3 KB of garbage each time, and
/// the game loop asks five times a second.
/// </summary>
internal static class WorkingSet
{
    private const string Pages = "/proc/self/statm"; // such as "112358 13213 4711 …": all pages, then those in the memory

    private static readonly SafeFileHandle? file = Open();

    public static long bytes
    {
        get
        {
            Span<byte> text = stackalloc byte[128];
            if (file is null)
                return Environment.WorkingSet;
            text = text[..RandomAccess.Read(file, text, 0)];
            ReadOnlySpan<byte> inMemory = text[(text.IndexOf((byte)' ') + 1)..];
            return Utf8Parser.TryParse(inMemory, out long pages, out _) ? pages * Environment.SystemPageSize : Environment.WorkingSet;
        }
    }

    private static SafeFileHandle? Open()
    {
        try
        {
            return OperatingSystem.IsLinux() ? File.OpenHandle(Pages, FileMode.Open, FileAccess.Read, FileShare.ReadWrite) : null;
        }
        catch (Exception refused) when (refused is IOException or UnauthorizedAccessException)
        {
            return null; // some systems don't let a program look at its pages
        }
    }
}

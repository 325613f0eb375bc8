using System.Runtime.InteropServices;

namespace Viruzurive.Engine.Screens;

/// <summary>The memory that the driver and other native libraries take.</summary>
internal static partial class NativeHeap
{
    private const int LargestShared = -3, MostSpare = -1;   // there they are called M_MMAP_THRESHOLD and M_TRIM_THRESHOLD
    private const int Megabyte = 1 << 20;

    /// <summary>
    /// Textures get pages of their own, which go back to the system with them. Otherwise Linux keeps what was freed, and lays the next ones
    /// between what stays: loading a battle would leave 30 MB of holes.
    /// </summary>
    public static void KeepTexturesApart()
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = SetOption(LargestShared, Megabyte);
            _ = SetOption(MostSpare, 8 * Megabyte);   // or what the driver needs for a frame would go back and come again with each
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries than the usual one do so by themselves.
        }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}

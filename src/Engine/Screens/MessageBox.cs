using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Viruzurive.Engine.Screens;

/// <summary>The system's own message window, for an error that the game can't show itself because its window is gone.</summary>
public static unsafe partial class MessageBox
{
    private const uint Error = 0x10;

    /// <summary>Shows the message and waits until it was read. Without a display nothing is seen.</summary>
    public static void Show(string title, string text)
    {
        // What lacks may be SDL itself, when somebody has taken the program out of its folder.
        if (OperatingSystem.IsWindows())
            _ = ShowOnWindows(0, text, title, Error);
        else
            try
            {
                SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
            }
            catch (DllNotFoundException)
            {
                Console.Error.WriteLine(text);
            }
    }

    [LibraryImport("user32", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int ShowOnWindows(nint window, string text, string title, uint kind);
}

using SDL;
using static SDL.SDL3;

namespace Viruzurive.Engine.Screens;

/// <summary>The system's own message window, for an error that the game can't show itself because its window is gone.</summary>
public static unsafe class MessageBox
{
    /// <summary>Shows the message and waits until it was read. Without a display nothing is seen.</summary>
    public static void Show(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}

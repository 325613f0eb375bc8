using SDL;
using static SDL.SDL3;

namespace Viruzurive.Engine.Screens;

/// <summary>The system's own window for a sentence, when the game has none any more.</summary>
public static unsafe class MessageBox
{
    /// <summary>Waits until it was read. Without a display nothing is seen.</summary>
    public static void Show(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);
}

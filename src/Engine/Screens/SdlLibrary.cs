using SDL;
using static SDL.SDL3;

namespace Viruzurive.Engine.Screens;

/// <summary>
/// Starts and ends the parts of SDL under a lock: SDL counts their users without one, while tests open sounds and screens on several
/// threads.
/// </summary>
internal static class SdlLibrary
{
    private static readonly Lock gate = new();

    /// <summary>Starts a part of SDL. False when the machine lacks it; SDL's error says why.</summary>
    public static bool Start(SDL_InitFlags part)
    {
        lock (gate)
        {
            SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
            return SDL_InitSubSystem(part);
        }
    }

    /// <param name="driver">The driver to ask for; null takes what the machine offers.</param>
    public static bool Start(SDL_InitFlags part, ReadOnlySpan<byte> hint, string? driver)
    {
        lock (gate)
        {
            if (driver is null)
                return Start(part);
            SDL_SetHint(hint, driver);
            bool started = Start(part);
            SDL_ResetHint(hint);
            return started;
        }
    }

    public static void Stop(SDL_InitFlags part)
    {
        lock (gate)
            SDL_QuitSubSystem(part);
    }
}

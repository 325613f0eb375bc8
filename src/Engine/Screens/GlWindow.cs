using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Viruzurive.Engine.Screens;

/// <summary>A window, seen or not, with OpenGL in it. Its driver serves one thread at a time.</summary>
internal sealed unsafe class GlWindow : IDisposable
{
    private readonly SDL_GLContextState* context;

    public GlWindow(WindowSettings settings, bool visible)
    {
        // Linux also draws where there is no display. Elsewhere there always is one, and a hidden window draws as well.
        string? driver = visible || !OperatingSystem.IsLinux() ? null : "offscreen";
        if (!SdlLibrary.Start(SDL_InitFlags.SDL_INIT_VIDEO, SDL_HINT_VIDEO_DRIVER, driver))
            throw Fault("No display was found");
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL;
        flags |= visible
            ? SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            : SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (settings.FullScreen)
            flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        try
        {
            AskForOpenGl();
            (int width, int height) = visible ? Fit(settings.Width, settings.Height) : (settings.Width, settings.Height);
            Handle = SDL_CreateWindow(settings.Title, width, height, flags);
            if (Handle == null)
                throw Fault("No window could be opened");
            if (visible && !settings.FullScreen)
                MakeRoomForBorders(width, height);
            context = SDL_GL_CreateContext(Handle);
            if (context == null)
                throw Fault("This game needs OpenGL 3.3");
            Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public SDL_Window* Handle { get; }
    public GL Gl { get; } = null!;

    /// <summary>Has the driver serve the calling thread from now on.</summary>
    public void Enter()
    {
        if (!SDL_GL_MakeCurrent(Handle, context))
            throw Fault("The driver was lost");
    }

    public void Leave() => SDL_GL_MakeCurrent(Handle, null);

    public void Dispose()
    {
        Gl?.Dispose();
        if (context != null)
            SDL_GL_DestroyContext(context);
        if (Handle != null)
            SDL_DestroyWindow(Handle);
        SdlLibrary.Stop(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    public static ScreenException Fault(string what) => new($"{what}: {SDL_GetError()}.");

    /// <summary>The part of the display that no bar of the desktop covers, or nothing.</summary>
    private static SDL_Rect FindRoom()
    {
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) ? room : default;
    }

    // Windows counts in pixels, however small they are: on a dense display it asks for more of them.
    private static (int Width, int Height) Fit(int width, int height)
    {
        float scale = Math.Max(1, SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()));
        (width, height) = ((int)(width * scale), (int)(height * scale));
        SDL_Rect room = FindRoom();
        return room is { w: > 0, h: > 0 } ? (Math.Min(width, room.w), Math.Min(height, room.h)) : (width, height);
    }

    // The width of the window's borders is only known once the window is there. On most displays they fit.
    private void MakeRoomForBorders(int width, int height)
    {
        int top,
            left,
            bottom,
            right;
        if (!SDL_GetWindowBordersSize(Handle, &top, &left, &bottom, &right))
            return;
        SDL_Rect room = FindRoom();
        (int w, int h) = (Math.Min(width, room.w - left - right), Math.Min(height, room.h - top - bottom));
        if (w <= 0 || h <= 0 || (w, h) == (width, height))
            return;
        SDL_SetWindowSize(Handle, w, h);
        SDL_SetWindowPosition(Handle, room.x + left + (room.w - left - right - w) / 2, room.y + top + (room.h - top - bottom - h) / 2);
        SDL_SyncWindow(Handle);
    }

    private static void AskForOpenGl()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_ALPHA_SIZE, 0);
    }
}

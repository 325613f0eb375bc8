using System.Numerics;
using SDL;
using Silk.NET.OpenGL;
using Viruzurive.Common.Pictures;
using Viruzurive.Engine.Input;
using static SDL.SDL3;

namespace Viruzurive.Engine.Screens;

/// <summary>
/// What the game draws on: a window, or the same pixels without one. A process has one open at a time; whoever opens another waits for it.
/// It belongs to the thread that opened it.
/// </summary>
public sealed unsafe class Screen : IDisposable
{
    private const float PlainDpi = 96;

    private static readonly SemaphoreSlim turn = new(1, 1);
    private static int openedOn;   // the thread of the open screen

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private readonly OffscreenFrame? offscreen;
    private readonly WindowEvents? events;
    private bool isOpen = true;

    private Screen(WindowSettings settings, bool visible)
    {
        SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_OPENGL;
        if (visible) flags |= SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (settings.FullScreen) flags |= SDL_WindowFlags.SDL_WINDOW_FULLSCREEN;
        try
        {
            AskForOpenGl();
            window = SDL_CreateWindow(settings.Title, settings.Width, settings.Height, flags);
            if (window == null) throw Fault("No window could be opened");
            context = SDL_GL_CreateContext(window);
            if (context == null) throw Fault("This game needs OpenGL 3.3");
            Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
            if (visible) events = new(this, window);
            else offscreen = new(Gl, settings.Width, settings.Height);
            Measure();
        }
        catch
        {
            Close();
            throw;
        }
    }

    public PlayerInput input { get; } = new();

    /// <summary>In pixels.</summary>
    public int width { get; private set; }
    public int height { get; private set; }
    public Vector2 size => new(width, height);

    public float dpi => offscreen is null ? PlainDpi * SDL_GetWindowDisplayScale(window) : PlainDpi;

    /// <summary>Pictures a second that the display can show.</summary>
    public float refreshRate
    {
        get
        {
            SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
        }
    }

    public string title { get => SDL_GetWindowTitle(window) ?? ""; set => SDL_SetWindowTitle(window, value); }

    public bool isFullScreen
    {
        get => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(window, value);
    }

    public string clipboard { get => SDL_GetClipboardText() ?? ""; set => SDL_SetClipboardText(value); }

    internal GL Gl { get; } = null!;

    /// <summary>OpenGL's number of what the screen shows.</summary>
    internal uint Frame => offscreen?.Id ?? 0;

    public static Screen OpenWindow(WindowSettings settings) => Open(settings, visible: true);

    /// <summary>For tests and for pictures of the game.</summary>
    public static Screen OpenOffscreen(int width, int height) => Open(new("", width, height), visible: false);

    private static Screen Open(WindowSettings settings, bool visible)
    {
        int thread = Environment.CurrentManagedThreadId;
        if (openedOn == thread) throw new InvalidOperationException("This thread has a screen open already: it would wait for itself.");
        turn.Wait();
        openedOn = thread;
        if (!SdlLibrary.Start(SDL_InitFlags.SDL_INIT_VIDEO, SDL_HINT_VIDEO_DRIVER, visible ? null : "offscreen"))
        {
            ScreenException fault = Fault("No display was found");
            Leave();
            throw fault;
        }
        return new(settings, visible);
    }

    /// <summary>Begins a frame: all that happened since the last one becomes its input.</summary>
    public void TakeInput()
    {
        events?.Collect();
        input.Advance();
    }

    /// <summary>Shows what was drawn. Afterwards the picture can't be read any more.</summary>
    public void Show()
    {
        if (offscreen is null) SDL_GL_SwapWindow(window);
    }

    /// <summary>Gives the screen another size, as a player does who pulls at the window's edge.</summary>
    public void Resize(int newWidth, int newHeight)
    {
        if (offscreen is null)
        {
            SDL_SetWindowSize(window, newWidth, newHeight);
            return;
        }
        offscreen.Resize(newWidth, newHeight);
        Measure();
        input.Post(InputRecord.Resized(size));
    }

    public void SetIcon(PixelSheet picture)
    {
        SDL_Surface* surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, picture.Pixels, picture.Stride);
        if (surface == null) throw Fault("The window's icon is broken");
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>In the player's browser. Without a window nothing opens.</summary>
    public bool OpenLink(string address) => offscreen is not null || SDL_OpenURL(address);

    /// <summary>The picture as it is drawn so far, before it is shown.</summary>
    public PixelSheet Read()
    {
        PixelSheet sheet = new(width, height);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Frame);
        // The driver counts rows from below, a sheet from above.
        for (int y = 0; y < height; y++) Gl.ReadPixels(0, height - 1 - y, (uint)width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)sheet.At(0, y));
        return sheet;
    }

    public void Save(string pngFile)
    {
        using PixelSheet sheet = Read();
        PngFile.Write(sheet, pngFile);
    }

    public void Dispose()
    {
        if (!isOpen) return;
        isOpen = false;
        Close();
    }

    internal void Measure()
    {
        if (offscreen is not null)
        {
            (width, height) = (offscreen.Width, offscreen.Height);
            return;
        }
        int w, h;
        SDL_GetWindowSizeInPixels(window, &w, &h);
        (width, height) = (Math.Max(1, w), Math.Max(1, h));   // a minimised window may have none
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

    private void Close()
    {
        events?.Dispose();
        Gl?.Dispose();
        if (context != null) SDL_GL_DestroyContext(context);
        if (window != null) SDL_DestroyWindow(window);
        SdlLibrary.Stop(SDL_InitFlags.SDL_INIT_VIDEO);
        Leave();
    }

    private static void Leave()
    {
        openedOn = 0;
        turn.Release();
    }

    private static ScreenException Fault(string what) => new($"{what}: {SDL_GetError()}.");
}

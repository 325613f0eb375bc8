using System.Runtime.InteropServices;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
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
    private static int openedOn; // the thread of the open screen
    private static GlWindow? unseen; // outlives its screens: a driver takes a tenth of a second to start, and tests open hundreds

    private readonly GlWindow window;
    private readonly OffscreenFrame? offscreen;
    private readonly WindowEvents? events;
    private bool isOpen = true;
    private bool isWaiting;

    private Screen(GlWindow window, WindowSettings? hidden)
    {
        this.window = window;
        window.Enter();
        if (hidden is null)
            events = new(this, window.Handle);
        else
            offscreen = new(Gl, hidden.Width, hidden.Height);
        Measure();
        SDL_GL_SetSwapInterval(0);
        waitsForDisplay = true;
    }

    /// <summary>Raised when the player has switched to full screen or back, with whether he wants it.</summary>
    public event Action<bool>? OnFullScreenSwitched;

    /// <summary>Raised when the driver is about to forget whatever belongs to this screen.</summary>
    internal event Action? OnClosing;

    /// <summary>Runs a frame when one is due while the player holds the window and <see cref="TakeInput"/> therefore doesn't return.</summary>
    public Action? whileHeld { get; set; }

    public PlayerInput input { get; } = new();

    /// <summary>The screen's size in pixels.</summary>
    public int width { get; private set; }
    public int height { get; private set; }
    public Vector2 size => new(width, height);

    public float dpi => offscreen is null ? PlainDpi * SDL_GetWindowDisplayScale(window.Handle) : PlainDpi;

    /// <summary>Pictures a second that the display can show.</summary>
    public float refreshRate
    {
        get
        {
            SDL_DisplayMode* mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window.Handle));
            return mode != null && mode->refresh_rate > 0 ? mode->refresh_rate : 60;
        }
    }

    public string title
    {
        get => SDL_GetWindowTitle(window.Handle) ?? "";
        set => SDL_SetWindowTitle(window.Handle, value);
    }

    public bool isFullScreen
    {
        get => (SDL_GetWindowFlags(window.Handle) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(window.Handle, value);
    }

    /// <summary>
    /// Whether <see cref="Show"/> waits for the display, so that no picture is torn. Whoever loads something has no time for that.
    /// </summary>
    public bool waitsForDisplay
    {
        get => isWaiting;
        set
        {
            if (value == isWaiting || offscreen is not null)
                return;
            isWaiting = value;
            SDL_GL_SetSwapInterval(value ? 1 : 0); // a driver that can't wait draws all the same
        }
    }

    /// <summary>Whether the display is kept from going dark while the player only looks.</summary>
    public bool staysAwake
    {
        get => !SDL_ScreenSaverEnabled();
        set
        {
            if (value == staysAwake)
                return;
            if (value)
                SDL_DisableScreenSaver();
            else
                SDL_EnableScreenSaver();
        }
    }

    /// <summary>The languages that the player has set his system to, the preferred one first: "en", "ru".</summary>
    public IReadOnlyList<string> preferredLanguages
    {
        get
        {
            int count = 0;
            SDL_Locale** locales = offscreen is null ? SDL_GetPreferredLocales(&count) : null;
            string[] languages = new string[count];
            for (int i = 0; i < count; i++)
                languages[i] = Marshal.PtrToStringUTF8((nint)locales[i]->language) ?? "";
            SDL_free(locales);
            return languages;
        }
    }

    public string clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    internal GL Gl => window.Gl;

    /// <summary>OpenGL's number of what the screen shows.</summary>
    internal uint Frame => offscreen?.Id ?? 0;

    public static Screen OpenWindow(WindowSettings settings) =>
        Open(() =>
        {
            unseen?.Dispose();
            unseen = null;
            return new(new GlWindow(settings, visible: true), hidden: null);
        });

    /// <summary>Opens a screen without a window, for tests and for pictures of the game.</summary>
    public static Screen OpenOffscreen(int width, int height) =>
        Open(() => new(unseen ??= new(new("", 1, 1), visible: false), new("", width, height)));

    private static Screen Open(Func<Screen> open)
    {
        int thread = Environment.CurrentManagedThreadId;
        if (openedOn == thread)
            throw new InvalidOperationException("This thread has a screen open already: it would wait for itself.");
        turn.Wait();
        openedOn = thread;
        try
        {
            return open();
        }
        catch
        {
            PassOn();
            throw;
        }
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
        if (offscreen is null)
            SDL_GL_SwapWindow(window.Handle);
    }

    /// <summary>Frees the memory that the driver only needed to get ready. This takes a part of a frame.</summary>
    /// <param name="isElsewhere">Whether the game has just gone somewhere else, and runs on other code than before.</param>
    public void Tidy(bool isElsewhere)
    {
        if (Gl.IsExtensionPresent("GL_ARB_ES2_compatibility"))
            Gl.ReleaseShaderCompiler();
        SKGraphics.PurgeAllCaches();
        DriverMemory.GiveBack();
        ProgramFiles.GiveBack(isElsewhere);
    }

    /// <summary>Fills the display with the game, or gives it a window again.</summary>
    public void SwitchFullScreen()
    {
        bool wanted = !isFullScreen;
        isFullScreen = wanted;
        OnFullScreenSwitched?.Invoke(wanted);
    }

    /// <summary>Gives the screen another size, as a player does who pulls at the window's edge.</summary>
    public void Resize(int newWidth, int newHeight)
    {
        if (offscreen is null)
        {
            SDL_SetWindowSize(window.Handle, newWidth, newHeight);
            return;
        }
        offscreen.Resize(newWidth, newHeight);
        FollowSize();
    }

    public void SetIcon(PixelSheet picture)
    {
        SDL_Surface* surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, picture.Pixels, picture.Stride);
        if (surface == null)
            throw GlWindow.Fault("The window's icon is broken");
        SDL_SetWindowIcon(window.Handle, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Opens an address in the player's browser. Without a window nothing is opened.</summary>
    public bool OpenLink(string address) => offscreen is not null || SDL_OpenURL(address);

    /// <summary>Marks the window in the desktop's bar until the player turns to it.</summary>
    public void AskForAttention()
    {
        if (offscreen is null)
            SDL_FlashWindow(window.Handle, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    /// <summary>The picture as it is drawn so far, before it is shown.</summary>
    public PixelSheet Read()
    {
        PixelSheet sheet = new(width, height);
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Frame);
        // The driver counts rows from below, a sheet from above.
        for (int y = 0; y < height; y++)
            Gl.ReadPixels(0, height - 1 - y, (uint)width, 1, PixelFormat.Rgba, PixelType.UnsignedByte, (void*)sheet.At(0, y));
        return sheet;
    }

    public void Save(string pngFile)
    {
        using PixelSheet sheet = Read();
        PngFile.Save(sheet, pngFile);
    }

    public void Dispose()
    {
        if (!isOpen)
            return;
        isOpen = false;
        OnClosing?.Invoke();
        events?.Dispose();
        offscreen?.Dispose();
        window.Leave();
        if (window != unseen)
            window.Dispose();
        PassOn();
    }

    internal void FollowSize()
    {
        Measure();
        input.Post(InputRecord.Resized(size));
    }

    private void Measure()
    {
        if (offscreen is not null)
        {
            (width, height) = (offscreen.Width, offscreen.Height);
            return;
        }
        int w,
            h;
        SDL_GetWindowSizeInPixels(window.Handle, &w, &h);
        (width, height) = (Math.Max(1, w), Math.Max(1, h)); // a minimised window may have none
    }

    private static void PassOn()
    {
        openedOn = 0;
        turn.Release();
    }
}

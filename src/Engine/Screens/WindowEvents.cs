/*
 * Polls SDL once a frame and posts what it hears to the screen's input, with places in pixels
 * counted from below and fingers numbered from 0. On Windows the polling can block while the
 * player holds the window; a watch called from inside it then runs the screen's whileHeld, which
 * may lead back into the collecting. Signals that ask the program to end only set a flag, which
 * the next collecting turns into a record.
 */
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using Viruzurive.Engine.Input;
using static SDL.SDL3;

namespace Viruzurive.Engine.Screens;

/// <summary>Turns what the system tells about a window into the records that the game knows.</summary>
internal sealed unsafe class WindowEvents : IDisposable
{
    /// <summary>
    /// Static because the native callback gets no object. Collect sets it just before polling;
    /// while it is null the watch does nothing.
    /// </summary>
    private static WindowEvents? polling;

    private readonly Screen screen;
    private readonly SDL_Window* window;
    /// <summary>
    /// A null is a free place. With fingers 7 and 9 at places 0 and 1, lifting 7 leaves null and 9:
    /// finger 12 then gets 0, while 9 keeps its 1.
    /// </summary>
    private readonly List<SDL_FingerID?> fingers = []; // the system's numbers, each at the place of ours
    private readonly PosixSignalRegistration[] signals;
    /// <summary>
    /// Volatile because signal handlers run on another thread than the one that collects.
    /// </summary>
    private volatile bool isEndAsked;
    /// <summary>
    /// True while whileHeld runs inside the polling, so that neither polling nor such a frame
    /// starts a second time within it.
    /// </summary>
    private bool isHeld;
    private ExceptionDispatchInfo? faultWhileHeld;

    public WindowEvents(Screen screen, SDL_Window* window)
    {
        this.screen = screen;
        this.window = window;
        // Fingers come as fingers; made into a mouse as well, each tap would count twice.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        screen.input.hasMouse = SDL_HasMouse();
        signals =
        [
            PosixSignalRegistration.Create(PosixSignal.SIGTERM, AskForEnd),
            PosixSignalRegistration.Create(PosixSignal.SIGINT, AskForEnd),
        ];
        if (OperatingSystem.IsWindows())
            SDL_AddEventWatch(&Watch, 0);
    }

    public void Collect()
    {
        // A frame run by whileHeld gets here when it takes its input, with the outer polling still
        // on the stack.
        if (isHeld)
        {
            // Polling would take the mouse from Windows. All but the size waits until the player lets go.
            screen.FollowSize();
            return;
        }
        // Comes before the polling, so that typing asked for in the last frame already counts for
        // the events collected now.
        SwitchTyping();
        SDL_Event e;
        polling = this;
        while (SDL_PollEvent(&e))
            Take(e);
        polling = null;
        // SDL's native code has returned by now, so an exception caught in a held frame can go on
        // to the caller with its first stack trace.
        faultWhileHeld?.Throw();
        if (!isEndAsked)
            return;
        // Cleared before posting: several signals between two frames make one request to close.
        isEndAsked = false;
        screen.input.Post(new(InputKind.CloseAsked));
    }

    public void Dispose()
    {
        if (OperatingSystem.IsWindows())
            SDL_RemoveEventWatch(&Watch, 0);
        foreach (PosixSignalRegistration signal in signals)
            signal.Dispose();
    }

    // While the player holds the window by its title or its edge, Windows doesn't return from the polling. SDL then asks for a picture again
    // and again, but only a watch hears it.
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint nothing, SDL_Event* e)
    {
        bool isDue = e->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1;
        // Once a fault is kept, no further held frame runs.
        if (isDue && polling is { isHeld: false, faultWhileHeld: null } held)
            held.GoOn();
        return true;
    }

    private void GoOn()
    {
        isHeld = true;
        try
        {
            screen.whileHeld?.Invoke();
        }
        catch (Exception fault)
        {
            faultWhileHeld = ExceptionDispatchInfo.Capture(fault); // it can't pass through SDL
        }
        // Reached after a fault too, since the catch above takes every exception.
        isHeld = false;
    }

    private void Take(in SDL_Event e)
    {
        PlayerInput input = screen.input;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                input.Post(InputRecord.Press(Place(e.button.x, e.button.y), Button(e.button.button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                input.Post(InputRecord.Release(Place(e.button.x, e.button.y), Button(e.button.button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                input.Post(InputRecord.Move(Place(e.motion.x, e.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                input.Post(InputRecord.Wheel(Place(e.wheel.mouse_x, e.wheel.mouse_y), new(e.wheel.x, e.wheel.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_ADDED or SDL_EventType.SDL_EVENT_MOUSE_REMOVED:
                input.hasMouse = SDL_HasMouse();
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                input.Post(InputRecord.Press(Place(e.tfinger), Finger(e.tfinger)));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                input.Post(InputRecord.Move(Place(e.tfinger), Finger(e.tfinger)));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                input.Post(InputRecord.Release(Place(e.tfinger), Lift(e.tfinger)));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                input.Post(InputRecord.Cancel(Place(e.tfinger), Lift(e.tfinger)));
                break;

            // Must stand before the plain key case, which would otherwise take these keys. Repeats
            // are swallowed, or holding the keys would switch back and forth.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsForFullScreen(e.key):
                if (!e.key.repeat)
                    screen.SwitchFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                input.Post(InputRecord.KeyDown((Key)e.key.key, e.key.repeat));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                input.Post(InputRecord.KeyUp((Key)e.key.key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                input.Post(InputRecord.Typed(e.text.GetText() ?? ""));
                break;

            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                screen.FollowSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                input.Post(new(InputKind.FocusGained));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                input.Post(new(InputKind.FocusLost));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                input.Post(new(InputKind.Minimised));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                input.Post(new(InputKind.Restored));
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                input.Post(new(InputKind.CloseAsked));
                break;
        }
    }

    // F11 or Alt+Enter, as everywhere. The game itself never hears of them.
    private static bool IsForFullScreen(in SDL_KeyboardEvent key) =>
        (Key)key.key == Key.F11 || (Key)key.key is Key.Enter or Key.KeypadEnter && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    /// <summary>
    /// Compares with SDL's own state and calls it only on a difference, so it is cheap to run every
    /// frame.
    /// </summary>
    private void SwitchTyping()
    {
        bool wanted = screen.input.isTyping;
        if (wanted == SDL_TextInputActive(window))
            return;
        if (wanted)
            SDL_StartTextInput(window);
        else
            SDL_StopTextInput(window);
    }

    // The system names the upper left corner of a pixel, in units that may be larger than pixels; we name its lower left one.
    private Vector2 Place(float x, float y)
    {
        // With density 2 and a screen 600 pixels high, y = 10 becomes 600 - 1 - 20 = 579.
        // Fractions near the lower edge would fall below 0, hence the limit: y = 299.9 gives -0.8,
        // thus 0.
        float density = SDL_GetWindowPixelDensity(window);
        return new(x * density, Math.Max(0, screen.height - 1 - y * density));
    }

    /// <summary>
    /// SDL gives fingers as parts of the window from 0 to 1. On 1280 x 720 the upper left corner
    /// (0, 0) becomes (0, 719), and (1, 1) becomes (1279, 0).
    /// </summary>
    private Vector2 Place(in SDL_TouchFingerEvent finger) => new Vector2(finger.x, 1 - finger.y) * (screen.size - Vector2.One);

    /// <summary>
    /// Further buttons become negative, 4 to -4, which keeps them apart from the finger numbers.
    /// </summary>
    private static int Button(byte button) =>
        button switch
        {
            1 => Pointer.Left,
            2 => Pointer.Middle,
            3 => Pointer.Right,
            _ => -button,
        };

    /// <summary>
    /// Gives a known finger its old number, else the lowest free place; the list only grows when
    /// none is free.
    /// </summary>
    private int Finger(in SDL_TouchFingerEvent finger)
    {
        int at = fingers.IndexOf(finger.fingerID);
        if (at >= 0)
            return at;
        at = fingers.IndexOf(null);
        if (at < 0)
        {
            at = fingers.Count;
            fingers.Add(null);
        }
        fingers[at] = finger.fingerID;
        return at;
    }

    /// <summary>
    /// A finger not seen before still gets a valid number here, and its place is free again at
    /// once.
    /// </summary>
    private int Lift(in SDL_TouchFingerEvent finger)
    {
        int at = Finger(finger);
        fingers[at] = null;
        return at;
    }

    private void AskForEnd(PosixSignalContext context)
    {
        // Keeps the system from ending the process at once, so that the game can close by itself.
        context.Cancel = true;
        isEndAsked = true;
    }
}

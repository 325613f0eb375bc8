using Viruzurive.Common.Logging;
using Viruzurive.Engine.Canvas;
using Viruzurive.Engine.Controls;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pictures;
using Viruzurive.Engine.Pointers;
using Viruzurive.Engine.Resources;
using Viruzurive.Engine.Routines;
using Viruzurive.Engine.Screens;
using Viruzurive.Engine.Text;
using Viruzurive.Engine.Tweens;

namespace Viruzurive.Engine.Frames;

/// <summary>
/// One running game: its objects, routines, tweens and time. Whoever holds it steps the frames: the window's loop, or a test that plays ten
/// minutes in a second.
/// </summary>
public sealed class World : IDisposable
{
    [ThreadStatic]
    private static World? running;

    private readonly ComponentLists components = new();
    private readonly DestructionQueue destruction;
    private readonly List<Camera> seeing = [];
    private Fonts? faces;

    /// <param name="input">What the player does on a screen; a world without one is fed by hand.</param>
    public World(PlayerInput? input = null)
    {
        running = this;
        this.input = input ?? new();
        destruction = new(this);
        tweens = new(time);
        routines = new(time);
        scenes = new(this);
        canvases = new(this);
        pointers = new(this);
        keyboard = new(this);
        resources = new(answers);
    }

    /// <summary>The world that lives on this thread, for the few places that nobody can hand it to.</summary>
    public static World current => running ?? throw new InvalidOperationException("No world lives on this thread.");

    public FrameTime time { get; } = new();
    public View view { get; } = new();
    public PlayerInput input { get; }
    public Answers answers { get; } = new();
    public RoutineRunner routines { get; }
    public TweenRunner tweens { get; }
    public Scenes scenes { get; }
    public ResourceLibrary resources { get; }

    /// <summary>The faces of all texts, read when the first text is written.</summary>
    public Fonts fonts => faces ??= new(resources.content);

    /// <summary>The pictures that can stand between letters. Their owner sets this.</summary>
    public IInlinePictures? inlinePictures { get; set; }

    /// <summary>All that is seen in the world, in the order in which it is drawn.</summary>
    public RenderList renderers { get; } = new();
    public IReadOnlyList<Camera> cameras => seeing;

    /// <summary>The canvases, which lie over the world, and the dispatcher that passes mouse, fingers and keys on.</summary>
    public CanvasList canvases { get; }
    public PointerDispatcher pointers { get; }
    public Keyboard keyboard { get; }
    public IClipboard clipboard { get; set; } = new OwnClipboard();

    /// <summary>The moments of a frame at which those parts of the engine are called that are no scene objects.</summary>
    public FrameHooks hooks { get; } = new();

    /// <summary>
    /// Grows whenever an object joins, leaves, is switched on or off, or changes its place among its siblings: a sorted list of objects is
    /// out of date when this has changed.
    /// </summary>
    public int hierarchyVersion { get; internal set; }

    internal List<Camera> Cameras => seeing;
    internal ComponentLists Components => components;
    internal DestructionQueue Destruction => destruction;

    /// <summary>Whether the game wants to end. Whoever steps the frames stops after this one.</summary>
    public bool isQuitAsked { get; private set; }

    /// <summary>Whether the game's window is minimised or has lost the focus.</summary>
    public bool isPaused { get; private set; }

    public void Quit() => isQuitAsked = true;

    /// <param name="draws">Whether the frame is drawn. Otherwise it is only laid out, as while the game loads.</param>
    public void Step(float seconds, bool draws = true)
    {
        running = this;
        time.Advance(seconds);
        answers.Run();
        hooks.RunInput();
        components.RunFirstFrames();
        components.RunFrames();
        routines.RunDue();
        tweens.Run();
        components.RunLateFrames();
        hooks.RunFlush();
        destruction.Run();
        hooks.RunLayout();
        if (draws)
            hooks.RunDraw();
        routines.RunEndOfFrame();
    }

    /// <summary>
    /// Tells the game that its window was minimised or lost the focus, or that the player came back to it: also when the device has slept
    /// with the game in front.
    /// </summary>
    public void PauseApplication(bool paused)
    {
        isPaused = paused;
        foreach (Component component in components.All())
            component.Run(paused ? Hook.Paused : Hook.Resumed);
    }

    public void Dispose()
    {
        running = this;
        scenes.Clear();
        routines.Clear();
        tweens.KillAll();
        if (running == this)
            running = null;
    }

    internal static void Report(object owner, string what, Exception fault) => Log.Error($"{owner} ~ {what}", fault);
}

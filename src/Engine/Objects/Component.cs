using System.Collections;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Routines;

namespace Viruzurive.Engine.Objects;

/// <summary>
/// A part of a scene object. The hooks do nothing here: an override needs no base call for the engine's sake, since routines, listeners and
/// tweens end with their owner in any case.
/// </summary>
public abstract class Component
{
    private List<Action>? listening;
    private SceneObject? owner;
    private bool enabledSelf = true;
    private bool reportedEnabled;

    public SceneObject sceneObject => owner ?? throw new InvalidOperationException($"{GetType().Name} belongs to no scene object.");
    public Transform transform => sceneObject.transform;
    public World world => sceneObject.world;
    public bool isDestroyed { get; private set; }

    /// <summary>Whether the component's object has been put together whole. Until then setters only keep their values.</summary>
    internal bool isAwake => owner is { isAssembling: false };

    /// <summary>
    /// Whether the component is switched on and its object active with all its parents: only then it lives through frames, is drawn and
    /// touched.
    /// </summary>
    public bool isActive => enabledSelf && owner is { activeInHierarchy: true };

    public bool enabled
    {
        get => enabledSelf;
        set
        {
            enabledSelf = value;
            if (isAwake)
                ReportActivity();
        }
    }

    /// <summary>
    /// Runs inside the call that made the component, before the caller sets anything on it. Parents come before their children.
    /// </summary>
    protected virtual void Created() { }

    protected virtual void Enabled() { }

    /// <summary>Called once, before the component's first frame.</summary>
    protected virtual void FirstFrame() { }

    protected virtual void Frame() { }

    protected virtual void LateFrame() { }

    protected virtual void Disabled() { }

    protected virtual void Destroyed() { }

    protected virtual void ApplicationPaused(bool paused) { }

    /// <summary>Runs the routine at once up to its first yield. It ends with this component.</summary>
    public Routine StartRoutine(IEnumerator routine) => world.routines.Start(this, routine);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => world.routines.StopAll(this);

    /// <summary>
    /// Subscribes until this component is destroyed: <c>Listen(() => clock.OnChanged += Redraw, () => clock.OnChanged -= Redraw)</c>.
    /// </summary>
    public void Listen(Action add, Action remove)
    {
        add();
        (listening ??= []).Add(remove);
    }

    public T? Find<T>()
        where T : class => sceneObject.Find<T>();

    public T Get<T>()
        where T : class => sceneObject.Get<T>();

    public override string ToString() => owner is null ? GetType().Name : $"{owner.path}:{GetType().Name}";

    internal void Attach(SceneObject to) => owner = to;

    internal void Run(Hook hook)
    {
        try
        {
            Call(hook);
        }
        catch (Exception fault)
        {
            World.Report(this, hook.ToString(), fault);
        }
    }

    /// <summary>Tells the component when it has become active or inactive since the last time.</summary>
    internal void ReportActivity()
    {
        bool now = !isDestroyed && isActive;
        if (now == reportedEnabled)
            return;
        reportedEnabled = now;
        Run(now ? Hook.Enabled : Hook.Disabled);
        if (!now)
            world.routines.StopAll(this);
    }

    internal void End()
    {
        if (isDestroyed)
            return;
        if (reportedEnabled)
        {
            reportedEnabled = false;
            Run(Hook.Disabled);
        }
        Run(Hook.Destroyed);
        isDestroyed = true;
        world.routines.StopAll(this);
        world.tweens.Kill(this);
        foreach (Action stopListening in listening ?? [])
            stopListening();
        listening = null;
        world.Components.Remove();
    }

    private void Call(Hook hook)
    {
        switch (hook)
        {
            case Hook.Created:
                Created();
                break;
            case Hook.Enabled:
                Enabled();
                break;
            case Hook.FirstFrame:
                FirstFrame();
                break;
            case Hook.Frame:
                Frame();
                break;
            case Hook.LateFrame:
                LateFrame();
                break;
            case Hook.Disabled:
                Disabled();
                break;
            case Hook.Destroyed:
                Destroyed();
                break;
            case Hook.Paused:
                ApplicationPaused(true);
                break;
            case Hook.Resumed:
                ApplicationPaused(false);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(hook));
        }
    }
}

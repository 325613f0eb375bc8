using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Engine.Controls;

/// <summary>
/// Which control has the keyboard. Tab and the arrows lead from one to the next, as far as the pointer could reach them too;
/// Enter and the space bar press it.
/// </summary>
public sealed class Keyboard
{
    // How much more a distance to the side counts than one ahead when the next control is looked for.
    private const float Aside = 3;

    private readonly World world;
    private double deafUntil; // to Enter
    private Key? taken;

    internal Keyboard(World world)
    {
        this.world = world;
        world.hooks.OnInput += Run;
        world.pointers.OnPressed += FollowPointer;
    }

    /// <summary>
    /// Raised for each key that the control with the keyboard leaves. Whoever answers it, such as a message above a window, takes it, and no
    /// main button below hears of it.
    /// </summary>
    public event Action<Key>? OnPressed;

    /// <summary>Raised for Enter where nothing has the keyboard, and no main button is there to take it.</summary>
    public event Action? OnEnterUnanswered;

    public Control? current { get; private set; }

    /// <summary>Whether the control with the keyboard is marked, because the player has used the keys to get there.</summary>
    public bool isSeen { get; private set; }

    /// <summary>Where hints are shown; the interface brings it.</summary>
    public HintBubble? hints { get; internal set; }

    /// <summary>Whether the key, when it went down last, was for somebody. Coming up, it is for nobody else then.</summary>
    public bool HasTaken(Key key) => taken == key;

    /// <summary>Keeps a key that has just gone down for whoever has answered it, such as a speech bubble.</summary>
    public void Take(Key key) => taken = key;

    /// <summary>Ignores Enter for a moment, so that it presses no button that nobody has seen yet.</summary>
    public void IgnoreEnter(double seconds) => deafUntil = Math.Max(deafUntil, world.time.seenNow + seconds);

    public void Give(Control? to, bool seen = false)
    {
        isSeen = seen && to is not null;
        if (to == current)
            return;
        Control? before = current;
        current = to;
        before?.KeyboardLeft();
        to?.KeyboardCame();
        world.input.isTyping = current is TextField { readOnly: false };
        if (isSeen)
            CustomScrollRect.Reveal(to!);
    }

    /// <summary>Takes the keyboard from a control that can't be used any more.</summary>
    internal void Forget(Control control)
    {
        if (current == control)
            Give(null);
        hints?.Hide(control);
    }

    private void FollowPointer(SceneObject? pressed, PointerEventData data)
    {
        Control? control = null;
        for (Transform? at = pressed?.transform; at is not null && control is null; at = at.parent)
            control = at.sceneObject.Find<Control>();
        // A button that was clicked must not be pressed again by the next key.
        Give(control is TextField { interactable: true } ? control : null);
    }

    private void Run()
    {
        foreach (ref readonly InputRecord record in world.input.records)
            if (record.Kind == InputKind.KeyDown)
            {
                // As a click does, Enter counts for what the player has seen.
                if (record.Key is not (Key.Enter or Key.KeypadEnter) || world.time.seenNow >= deafUntil && !world.pointers.ignoresPresses)
                    Press(record.Key, record.IsRepeated);
            }
            else if (record is { Kind: InputKind.Text, Text: { } text })
                current?.TextTyped(text);
    }

    private void Press(Key key, bool isRepeated)
    {
        if (current is not null && !IsReachable(current))
            Give(null);
        taken = null;
        if (current is not null && current.KeyPressed(key, isRepeated))
        {
            taken = key;
            return;
        }
        if (!isRepeated)
            OnPressed?.Invoke(key);
        if (taken == key)
            return;
        switch (key)
        {
            case Key.Tab:
                StepOn(world.input.keys.IsHeld(Key.LeftShift) || world.input.keys.IsHeld(Key.RightShift) ? -1 : 1);
                break;
            case Key.Left:
                Step(new(-1, 0));
                break;
            case Key.Right:
                Step(new(1, 0));
                break;
            case Key.Up:
                Step(new(0, 1));
                break;
            case Key.Down:
                Step(new(0, -1));
                break;
            case Key.Enter or Key.KeypadEnter when !isRepeated:
                world.canvases.LayOut(); // a click in the same slow frame may have brought the main button
                if (Reachable(evenOff: true).OfType<Button>().FirstOrDefault(button => button.isDefault) is { } main)
                    main.Click();
                else
                    OnEnterUnanswered?.Invoke();
                break;
        }
    }

    private void StepOn(int by)
    {
        List<Control> all = Reachable();
        if (all.Count == 0)
            return;
        int at = current is null ? -1 : all.IndexOf(current);
        Give(
            all[
                at < 0
                    ? by > 0
                        ? 0
                        : all.Count - 1
                    : (at + by + all.Count) % all.Count
            ],
            seen: true
        );
    }

    // The arrows move on only once the keyboard is in use: before that they belong to the game.
    private void Step(Vector2 direction)
    {
        if (current is null || !isSeen)
            return;
        Vector2 from = Middle(current);
        Control? best = null;
        float least = float.PositiveInfinity;
        foreach (Control other in Reachable())
        {
            Vector2 way = Middle(other) - from;
            float ahead = Vector2.Dot(way, direction),
                far = ahead + Aside * (way - direction * ahead).Length();
            if (other != current && ahead > 1 && far < least)
                (best, least) = (other, far);
        }
        if (best is not null)
            Give(best, seen: true);
    }

    private List<Control> Reachable(bool evenOff = false) =>
        [
            .. world
                .canvases.inDrawingOrder.SelectMany(canvas => canvas.sceneObject.FindAll<Control>())
                .Where(control => IsReachable(control, evenOff)),
        ];

    /// <summary>Whether the player could use the control now: a window that has opened above it keeps him away.</summary>
    internal bool IsReachable(Control control, bool evenOff = false)
    {
        if (!control.isActive || !(control.interactable || evenOff) || !control.takesKeyboard)
            return false;
        Vector2 point = Middle(control);
        Transform within = control.transform;
        // A control that has to be scrolled to is looked for at the place of its list.
        if (CustomScrollRect.Around(control) is { } list && !list.viewport.Contains(point))
            (point, within) = (Middle(list), list.transform);
        return world.pointers.HitAt(point) is { isOpen: true, target: { } target } && target.transform.IsWithin(within);
    }

    private static Vector2 Middle(Component component) => component.sceneObject.rectangle.worldMiddle;
}

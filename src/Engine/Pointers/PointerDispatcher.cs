using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Objects;

namespace Viruzurive.Engine.Pointers;

/// <summary>Turns what the mouse and the fingers do into events of the objects under them, in the order in which it happened.</summary>
public sealed class PointerDispatcher
{
    // How far a pressed pointer moves before a drag begins, as a share of the screen's width. Gestures of the game that tell a drag by
    // themselves begin theirs at twice this.
    private const float DragThreshold = 1 / 160f;

    // The longest time between the two halves of a double click.
    private const double SecondHalfSeconds = .4;

    private readonly World world;
    private readonly HitFinder finder;
    private readonly List<PointerEventData> pointers = [];
    private Vector2? pressedInterfaceAt;
    private (SceneObject? Target, Vector2 Position) rest; // what lay under the mouse in the last picture that the player has seen
    private (SceneObject? Target, Vector2 Position, double Time) lastClick = (null, default, double.NegativeInfinity);
    private double deafUntil;
    private long? unseenFrame;

    internal PointerDispatcher(World world)
    {
        this.world = world;
        finder = new(world, Areas);
        world.hooks.OnInput += Run;
    }

    /// <summary>Raised after a press, once its object has heard of it. The object is null when nothing lay under the pointer.</summary>
    public event Action<SceneObject?, PointerEventData>? OnPressed;

    internal List<HitArea> Areas { get; } = [];

    public PointerEventData Get(int pointerId)
    {
        foreach (PointerEventData known in pointers)
            if (known.pointerId == pointerId)
                return known;
        PointerEventData made = new(pointerId);
        pointers.Add(made);
        return made;
    }

    public Hit HitAt(Vector2 screenPoint) => finder.Find(screenPoint);

    /// <summary>
    /// Whether the interface lies under the point. A window that a quick click has closed within this frame still counts: the click was
    /// meant for it.
    /// </summary>
    public bool IsOverInterface(Vector2 screenPoint) => pressedInterfaceAt == screenPoint || finder.Find(screenPoint).isInterface;

    public bool ignoresPresses =>
        world.time.seenNow < deafUntil || world.time.frame == unseenFrame || world.time.hasWaited && world.time.frame == unseenFrame + 1;

    /// <summary>Ignores presses for a moment, because something has appeared by itself: the player meant what was there before.</summary>
    public void IgnorePresses(double seconds) => deafUntil = Math.Max(deafUntil, world.time.seenNow + seconds);

    /// <summary>
    /// Ignores presses until this frame's picture is seen, because something comes up in it. On a slow computer that may take a while, and
    /// the player goes on clicking at what was there before.
    /// </summary>
    public void IgnoreUnseenPresses() => unseenFrame = world.time.frame;

    /// <summary>Ends the presses that go on, since what they were meant for is gone: letting go clicks nothing.</summary>
    public void ForgetPresses()
    {
        foreach (PointerEventData pointer in pointers)
            if (pointer.IsDown)
                pointer.Clickable = null;
    }

    /// <summary>
    /// Called when the object stands for something else from now on, as the shade does that lies beside each window in turn. The second half
    /// of a double click on it was not meant for that.
    /// </summary>
    public void Reassign(SceneObject target)
    {
        if (lastClick.Target == target)
            lastClick.Target = null;
    }

    /// <summary>Whether a click at either point of the screen counts as one at the same place, since a hand trembles.</summary>
    public bool IsNear(Vector2 one, Vector2 other)
    {
        float least = world.view.width * DragThreshold;
        return Vector2.DistanceSquared(one, other) < least * least;
    }

    /// <returns>The object that would get a click there now.</returns>
    public SceneObject? ClickedAt(Vector2 screenPoint)
    {
        SceneObject? clickable = PointerEvents.Click.FindHandler(finder.Find(screenPoint).Receiver);
        return ignoresPresses || IsMeantForAnother(clickable, screenPoint) ? null : clickable;
    }

    private void Run()
    {
        pressedInterfaceAt = null;
        foreach (ref readonly InputRecord record in world.input.records)
            switch (record.Kind)
            {
                case InputKind.Press:
                    Press(Moved(record));
                    break;
                case InputKind.Release:
                    Release(Moved(record), clicks: true);
                    break;
                case InputKind.Cancel:
                    Release(Moved(record), clicks: false);
                    break;
                case InputKind.Move:
                    Move(record);
                    break;
                case InputKind.Wheel:
                    Scroll(Moved(record), record.Amount);
                    break;
            }
        // What lies under a resting mouse changes too.
        if (world.input.hasMouse && Get(Pointer.Left) is { IsDown: false, hovered: not null } mouse)
            Hover(mouse, finder.Find(mouse.position).Receiver);
        rest = (Get(Pointer.Left).hovered, Get(Pointer.Left).position);
    }

    private PointerEventData Moved(in InputRecord record)
    {
        PointerEventData data = Get(record.Pointer);
        data.Renew();
        data.delta = record.Position - data.position;
        data.position = record.Position;
        return data;
    }

    private void Move(in InputRecord record)
    {
        if (Pointer.IsFinger(record.Pointer))
        {
            Move(Moved(record));
            return;
        }
        // A move of the mouse concerns all of its buttons.
        Move(Moved(record));
        for (int i = 0; i < pointers.Count; i++)
            if (pointers[i] is { pointerId: < Pointer.Left, IsDown: true } button)
                Move(Moved(record with { Pointer = button.pointerId }));
    }

    private void Move(PointerEventData data)
    {
        // A finger whose press was ignored isn't there.
        if (data.pointerId == Pointer.Left || Pointer.IsFinger(data.pointerId) && data.IsDown)
            Hover(data, finder.Find(data.position).Receiver);
        if (!data.IsDown || data.dragged is null)
            return;
        if (!data.dragging)
        {
            if (IsNear(data.position, data.pressPosition))
                return;
            BeginDrag(data);
        }
        PointerEvents.Drag.Send(data.dragged, data);
    }

    private static void BeginDrag(PointerEventData data)
    {
        data.dragging = true;
        data.Clickable = null;
        // A button in a list is let go when the list begins to move.
        if (data.pressed != data.dragged)
        {
            PointerEvents.Up.Send(data.pressed, data);
            data.pressed = null;
        }
        PointerEvents.DragBegin.Send(data.dragged, data);
    }

    private void Press(PointerEventData data)
    {
        if (data.IsDown || ignoresPresses)
            return;
        Hit hit = finder.Find(data.position);
        SceneObject? target = hit.Receiver,
            clickable = PointerEvents.Click.FindHandler(target);
        if (IsMeantForAnother(clickable, data.position))
        {
            pressedInterfaceAt = data.position;
            return;
        }
        data.IsDown = true;
        data.OnlyDrags = HasGivenWay(clickable, data.position);
        data.isSecondHalf = !data.isSecondHalf && IsSoonAfterClick(data.position);
        data.pressPosition = data.position;
        if (hit.isInterface)
            pressedInterfaceAt = data.position;
        if (data.pointerId >= Pointer.Left)
            Hover(data, target);
        data.dragged = PointerEvents.DragBegin.FindHandler(target);
        if (!data.OnlyDrags)
        {
            data.Clickable = clickable;
            data.pressed = PointerEvents.Down.FindHandler(target) ?? clickable;
            PointerEvents.Down.Send(data.pressed, data);
        }
        PointerEvents.DragPrepare.Send(data.dragged, data);
        OnPressed?.Invoke(target, data);
    }

    /// <summary>
    /// Whether this is the second half of a double click, and the first has put something else below the pointer. It must not buy what has
    /// just come up there, nor agree to a question that nobody has read.
    /// </summary>
    private bool IsMeantForAnother(SceneObject? clickable, Vector2 position) => clickable != lastClick.Target && IsSoonAfterClick(position);

    /// <summary>
    /// Whether something else has come where the mouse rested until the last picture, for which the player has waited: a list has moved on,
    /// and the card that he clicks on is no longer there. The list itself he may still drag.
    /// </summary>
    private bool HasGivenWay(SceneObject? clickable, Vector2 position) =>
        world.time.hasWaited
        && clickable is not null
        && IsNear(position, rest.Position) // a hand trembles as it clicks
        && rest.Target.Exists()
        && PointerEvents.Click.FindHandler(rest.Target) is { } before
        && before != clickable
        && before != PointerEvents.Click.FindHandler(finder.Find(rest.Position).Receiver);

    private bool IsSoonAfterClick(Vector2 position) =>
        world.time.seenNow - lastClick.Time < SecondHalfSeconds && IsNear(position, lastClick.Position);

    private void Release(PointerEventData data, bool clicks)
    {
        if (!data.IsDown)
            return;
        data.IsDown = false;
        SceneObject? target = finder.Find(data.position).Receiver;
        lastClick =
            !data.OnlyDrags && IsNear(data.position, data.pressPosition)
                ? (data.Clickable, data.position, world.time.seenNow)
                : (null, default, double.NegativeInfinity);
        PointerEvents.Up.Send(data.pressed, data);
        if (clicks && data.Clickable is not null && PointerEvents.Click.FindHandler(target) == data.Clickable)
            PointerEvents.Click.Send(data.Clickable, data);
        if (data.dragging)
            PointerEvents.DragEnd.Send(data.dragged, data);
        (data.dragging, data.dragged, data.pressed, data.Clickable) = (false, null, null, null);
        if (Pointer.IsFinger(data.pointerId))
            Hover(data, null);
    }

    private void Scroll(PointerEventData data, Vector2 notches)
    {
        data.scrollDelta = notches;
        PointerEvents.Scroll.SendUp(finder.Find(data.position).Receiver, data);
        data.scrollDelta = default;
    }

    // First the objects that the pointer leaves are told, from below upwards, then those that it enters. Parents of both are told nothing.
    private static void Hover(PointerEventData data, SceneObject? target)
    {
        SceneObject? before = data.hovered;
        if (before == target)
            return;
        data.hovered = target;
        for (Transform? at = before?.transform; at is not null && !(target is not null && target.transform.IsWithin(at)); at = at.parent)
            PointerEvents.Exit.Send(at.sceneObject, data);
        for (Transform? at = target?.transform; at is not null && !(before.Exists() && before.transform.IsWithin(at)); at = at.parent)
            PointerEvents.Enter.Send(at.sceneObject, data);
    }
}

using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.BattleView.Touch;

/// <summary>
/// Turns the pointer's actions on an object into taps, holds and drags. The <see cref="InputTriggerBatch"/> checks the times once a frame
/// for all triggers. It uses real time, so it also works while the battle stands still.
/// </summary>
public sealed partial class InputTrigger
    : ComponentUnderProfiler,
        IPointerEnterHandler,
        IPointerExitHandler,
        IPointerDownHandler,
        IPointerUpHandler,
        IDragHandler,
        IScrollHandler
{
    public const int INVALID_TAP = int.MinValue;

    private const float DragShare = 1 / 80f; // of the screen's width

    [ThreadStatic]
    private static InputTriggerBatch? inputTriggerBatch;

    private bool drag;
    private bool hold;
    private bool tap;
    private bool isSideTap;
    private bool handsDragOn;
    private int tapId = INVALID_TAP;
    private double tapTs;

    public event Action<InputTrigger, PointerEventData>? EventTapBegin;
    public event Action<InputTrigger>? EventTap;

    /// <summary>A tap with another button of the mouse than the main one, which chooses nothing.</summary>
    public event Action<InputTrigger>? EventSideTap;
    public event Action<InputTrigger>? EventDoubleTap;

    /// <summary>A press that was let go beside the object, by which a player takes it back.</summary>
    public event Action<InputTrigger>? EventLetGoBeside;
    public event Action<InputTrigger>? EventHold;
    public event Action<InputTrigger>? EventHoldEnd;
    public event Action<InputTrigger, PointerEventData>? EventDrag;
    public event Action<InputTrigger, PointerEventData>? EventHoldDrag;
    public event Action<InputTrigger>? EventDragEnd;
    public event Action<InputTrigger, PointerEventData>? EventScroll;
    public event Action<InputTrigger>? EventPointerEnter;
    public event Action<InputTrigger>? EventPointerExit;

    /// <summary>Raised by the trigger that is dragged, with itself and the trigger that the pointer has come over or left.</summary>
    public event Action<InputTrigger, InputTrigger, PointerEventData>? EventDragPointerEnter;
    public event Action<InputTrigger, InputTrigger, PointerEventData>? EventDragPointerExit;

    /// <summary>The batch of the world that runs on this thread; one is made when there is none.</summary>
    public static InputTriggerBatch InputTriggerBatch
    {
        get
        {
            if (inputTriggerBatch.Exists() && inputTriggerBatch.world == Viruzurive.Engine.Frames.World.current)
                return inputTriggerBatch;
            SceneObject? found = Viruzurive.Engine.Frames.World.current.scenes.FindObject(nameof(InputTriggerBatch));
            return inputTriggerBatch = found?.Find<InputTriggerBatch>()
                ?? new SceneObject(nameof(InputTriggerBatch)).Add<InputTriggerBatch>();
        }
    }

    /// <summary>The trigger that is being dragged. There is only one drag at a time.</summary>
    [field: ThreadStatic]
    public static InputTrigger? dragOwner { get; set; }

    public bool dragEnabled { get; set; }
    public bool holdEnabled { get; set; }

    /// <summary>Whether double clicks count. A single tap then waits for a second one.</summary>
    public bool doubleClickEnabled { get; set; }
    public float doubleClickDelay { get; set; } = .3f;
    public float holdDealy { get; set; } = .7f;

    public Vector2? lastTapBeginPosition { get; private set; }

    /// <summary>The pointer as it was in the gesture that is told. In a slow frame it has moved on since.</summary>
    public PointerEventData? tapEventData { get; private set; }

    /// <summary>Whether anything listens to presses.</summary>
    public bool isHeard => EventTapBegin is not null;

    private bool IsTracking => tapId != INVALID_TAP;

    /// <summary>Removes all listeners, before the trigger is handed back for another use.</summary>
    public void DropListeners() =>
        (EventTapBegin, EventTap, EventLetGoBeside, EventHold, EventHoldEnd, EventPointerExit) = (null, null, null, null, null, null);

    public void PointerDown(PointerEventData data)
    {
        if (!Handles(data) || IsTracking)
            return;
        // A slow frame has seen a click and this press. Made elsewhere or with another button, the click counts by itself, otherwise the two
        // are one.
        if (tap && !doubleClickEnabled && (isSideTap == data.isPrimary || !IsNear(data.position, tapEventData!.position)))
            TellTap();
        tap &= doubleClickEnabled;
        if (drag)
            EndDrag(); // it was let go in the same slow frame
        EndRest();
        pressPlace = data.position;
        Take(data);
        EventTapBegin?.Invoke(this, data);
        if (IsTracking)
            return;
        lastTapBeginPosition = data.position;
        (tapId, tapTs) = (data.pointerId, world.time.realNow);
        (drag, hold, dragOwner) = (false, false, null);
        InputTriggerBatch.Register(this);
    }

    public void PointerUp(PointerEventData data)
    {
        if (!Handles(data))
            return;
        data.Use();
        if (data.pointerId != tapId)
            return;
        pressPlace = data.position;
        tapEventData = data.Copy();
        tapId = INVALID_TAP;
        if (hold)
        {
            // A drag during the hold ends with the frame.
            if (!drag)
                InputTriggerBatch.Release(this);
            hold = false;
            EventHoldEnd?.Invoke(this);
        }
        else if (drag)
            return;
        else if (WasLetGoBeside(data))
            EventLetGoBeside?.Invoke(this);
        else if (tap)
        {
            InputTriggerBatch.Release(this);
            tap = false;
            EventDoubleTap?.Invoke(this);
        }
        else
        {
            InputTriggerBatch.Register(this);
            (tap, isSideTap) = (true, !data.isPrimary);
        }
    }

    public void DragBegan(PointerEventData data)
    {
        // A list around this object should scroll when the drag begins here.
        handsDragOn = !dragEnabled && PointerEvents.DragBegin.FindHandler(transform.parent?.sceneObject) is not null;
        if (!handsDragOn)
        {
            data.Use();
            return;
        }
        if (data.pointerId == tapId && !hold)
            tapId = INVALID_TAP;
        PointerEvents.DragBegin.SendUp(transform.parent?.sceneObject, data);
    }

    public void Dragged(PointerEventData data)
    {
        if (handsDragOn)
            PointerEvents.Drag.SendUp(transform.parent?.sceneObject, data);
        if (data.pointerId != tapId || !Handles(data))
            return;
        Take(data);
        if (dragEnabled && !tap && !drag && dragOwner is null && IsFarFromPress(data))
        {
            (drag, dragOwner) = (true, this);
            InputTriggerBatch.Register(this);
        }
        if (!drag)
            return;
        if (hold)
            EventHoldDrag?.Invoke(this, data);
        else
            EventDrag?.Invoke(this, data);
    }

    public void DragEnded(PointerEventData data)
    {
        if (handsDragOn)
            PointerEvents.DragEnd.SendUp(transform.parent?.sceneObject, data);
        handsDragOn = false;
        if (data.pointerId != tapId || !Handles(data))
            return;
        Take(data);
        tapId = INVALID_TAP;
        InputTriggerBatch.Release(this);
        EndDrag();
    }

    public void Scrolled(PointerEventData data)
    {
        if (EventScroll is null)
            PointerEvents.Scroll.SendUp(transform.parent?.sceneObject, data);
        else
            EventScroll(this, data);
    }

    public void PointerEntered(PointerEventData data)
    {
        if (!Handles(data))
            return;
        BeginRest(data);
        if (data.pointerId == tapId)
            EventPointerEnter?.Invoke(this);
        dragOwner?.DragPointerEnter(this, data);
    }

    public void PointerLeft(PointerEventData data)
    {
        if (!Handles(data))
            return;
        EndRest();
        mouse = null;
        if (pressPlace is { } pressed && !IsNear(data.position, pressed))
            pressPlace = null;
        EventPointerExit?.Invoke(this);
        dragOwner?.DragPointerExit(this, data);
    }

    public void DragPointerEnter(InputTrigger entered, PointerEventData data) => EventDragPointerEnter?.Invoke(this, entered, data);

    public void DragPointerExit(InputTrigger left, PointerEventData data) => EventDragPointerExit?.Invoke(this, left, data);

    /// <summary>Decides at the end of a frame which gesture has taken place.</summary>
    /// <returns>True when nothing is left to wait for.</returns>
    public bool ExternalUpdate()
    {
        double pressed = world.time.realNow - tapTs;
        if (IsTracking)
        {
            if (!holdEnabled || hold || drag || pressed <= holdDealy)
                return false;
            hold = true;
            EventHold?.Invoke(this);
            return false;
        }
        if (drag)
        {
            EndDrag();
            return true;
        }
        if (!tap)
            return true;
        if (doubleClickEnabled && pressed <= doubleClickDelay)
            return false;
        TellTap();
        return true;
    }

    protected override void Created()
    {
        InputTriggerBatch.Ping();
        if (Find<Button>() is { } button)
            button.keyed = () => EventTap?.Invoke(this);
    }

    protected override void Enabled()
    {
        (drag, hold, tap) = (false, false, false);
        (tapId, tapTs) = (INVALID_TAP, 0);
    }

    protected override void Disabled()
    {
        // A trigger that is removed takes its tooltip and its drag with it.
        (mouse, rests) = (null, false);
        if (dragOwner == this)
            dragOwner = null;
    }

    // Whether the trigger listens to this pointer. Only the mouse's buttons and the first finger count.
    private static bool Handles(PointerEventData data) => data.pointerId < 1;

    private bool IsFarFromPress(PointerEventData data) =>
        lastTapBeginPosition is { } begin && Vector2.Distance(begin, data.position) > world.view.width * DragShare;

    // Whether the pointer left the button before letting go, which is how a player takes back a press.
    private bool WasLetGoBeside(PointerEventData data) =>
        transform is RectTransform place && !place.Contains(data.position) && IsFarFromPress(data);

    private void TellTap()
    {
        tap = false;
        (isSideTap ? EventSideTap : EventTap)?.Invoke(this);
    }

    private void Take(PointerEventData data)
    {
        tapEventData = data.Copy();
        data.Use();
    }

    private void EndDrag()
    {
        (drag, dragOwner) = (false, null);
        EventDragEnd?.Invoke(this);
    }
}

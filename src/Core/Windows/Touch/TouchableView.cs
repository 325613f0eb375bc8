using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pointers;

namespace Viruzurive.Core.Windows.Touch;

/// <summary>
/// Makes clicks, double clicks, holds and drags of what a pointer does on its object. A drag is no click, and a hold is neither.
/// A single click is told as soon as no second one can follow. Where nobody listens to double clicks, one counts as a single click.
/// </summary>
public class TouchableView : ComponentUnderProfiler, IPointerDownHandler, IPointerUpHandler, IDragHandler
{
    private const float NoClick = -1;

    private ITimeProvider? timeProvider;
    private Routine? clickTimer;
    private Routine? holdTimer;
    private float lastClickTime = NoClick;
    private bool pressed;
    private bool hold;
    private bool drag;
    private bool ignoreClick;

    public event Action<TouchableView>? OnDoubleClicked;
    public event Action<TouchableView>? OnClicked;
    public event Action<TouchableView>? OnHoldStart;
    public event Action<TouchableView>? OnHoldFinish;

    /// <summary>
    /// Raised when a drag begins, with the distance in pixels that the pointer had moved before. The last step follows as the first of
    /// <see cref="OnDragging"/>.
    /// </summary>
    public event Action<TouchableView, Vector2>? OnDragBegin;

    /// <summary>Raised during a drag, with the pointer's movement since the last event.</summary>
    public event Action<TouchableView, Vector2>? OnDragging;
    public event Action<TouchableView, Vector2>? OnDragEnd;

    /// <summary>Raised with the pointer's event itself, so that it can be handed on to a scroll view.</summary>
    public event Action<PointerEventData>? OnScrollBegin;
    public event Action<PointerEventData>? OnScrolling;
    public event Action<PointerEventData>? OnScrollEnd;

    public bool handleDrag { get; set; } = true;
    public bool disabledClick { get; set; }
    public bool disabledHold { get; set; }
    public bool disabledDoubleClick { get; set; }
    public bool isHoldProcessed => hold && !ignoreClick;

    private ITouchThreholdsProvider? Threholds => UIManager.Existing(world);

    // A closed window stays active, so a gesture that began on it would open something over the next window.
    private bool IsGone => CanvasGroup.Hides(transform);

    public void SetTimeProvider(ITimeProvider provider) => timeProvider = provider;

    /// <summary>Drops a click or hold that is still being waited for, without reporting it.</summary>
    public void Reset()
    {
        Stop(ref clickTimer);
        Stop(ref holdTimer);
    }

    public void PointerDown(PointerEventData data)
    {
        if (!data.isPrimary)
            return;
        pressed = true;
        if (!disabledHold && holdTimer is not { ended: false })
            holdTimer = StartRoutine(WaitForHold());
    }

    public void PointerUp(PointerEventData data)
    {
        if (!data.isPrimary || !pressed)
            return;
        pressed = false;
        if (ignoreClick)
        {
            ignoreClick = false;
            return;
        }
        if (!hold)
        {
            Stop(ref holdTimer);
            ProcessClick(data.isSecondHalf);
            return;
        }
        if (disabledHold)
            return;
        OnHoldFinish?.Invoke(this);
        hold = false;
    }

    public void DragBegan(PointerEventData data)
    {
        if (!data.isPrimary || hold || !handleDrag)
            return;
        Reset();
        drag = ignoreClick = true;
        OnDragBegin?.Invoke(this, data.position - data.delta - data.pressPosition);
        OnScrollBegin?.Invoke(data);
    }

    public void Dragged(PointerEventData data)
    {
        if (!data.isPrimary || !drag)
            return;
        OnDragging?.Invoke(this, data.delta);
        OnScrolling?.Invoke(data);
    }

    public void DragEnded(PointerEventData data)
    {
        if (!data.isPrimary || !drag)
            return;
        OnDragEnd?.Invoke(this, data.delta);
        OnScrollEnd?.Invoke(data);
        drag = ignoreClick = false;
    }

    protected override void Created()
    {
        timeProvider ??= new EngineTimeProvider(world.time);
        if (Find<Button>() is { clicked: null } button)
            button.keyed = Click;
    }

    // A disabled object may never learn that the pointer was released, so anything that a hold has opened is closed here.
    protected override void Disabled()
    {
        Reset();
        bool wasHeld = hold && !disabledHold;
        pressed = false;
        hold = false;
        drag = false;
        ignoreClick = false;
        lastClickTime = NoClick;
        if (wasHeld)
            OnHoldFinish?.Invoke(this);
    }

    private static void Stop(ref Routine? timer)
    {
        timer?.Stop();
        timer = null;
    }

    private void ProcessClick(bool isSecondHalf)
    {
        if (lastClickTime >= 0)
        {
            lastClickTime = NoClick;
            if (!disabledDoubleClick)
                OnDoubleClicked?.Invoke(this);
            Stop(ref clickTimer);
        }
        else if (disabledDoubleClick || OnDoubleClicked is null)
        {
            if (!isSecondHalf)
                Click();
        }
        else
        {
            if (clickTimer is not { ended: false })
                clickTimer = StartRoutine(WaitForSecondClick());
            lastClickTime = timeProvider!.time;
        }
    }

    private IEnumerator WaitForHold()
    {
        yield return Wait.Seconds(Threholds?.hold ?? UIManager.DefaultThreshold);
        holdTimer = null;
        if (IsGone)
        {
            pressed = false;
            yield break;
        }
        hold = true;
        if (disabledHold)
            yield break;
        OnHoldStart?.Invoke(this);
        while (hold && !IsGone)
            yield return null;
        if (!hold)
            yield break;
        (pressed, hold) = (false, false);
        OnHoldFinish?.Invoke(this);
    }

    private IEnumerator WaitForSecondClick()
    {
        yield return Wait.Seconds(Threholds?.doubleClick ?? UIManager.DefaultThreshold);
        Stop(ref holdTimer);
        clickTimer = null;
        lastClickTime = NoClick;
        Click();
    }

    private void Click()
    {
        if (!disabledClick && !IsGone)
            OnClicked?.Invoke(this);
    }
}

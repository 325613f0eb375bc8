using Viruzurive.Engine.Pointers;

namespace Viruzurive.BattleView.Touch;

/// <summary>
/// Shows tooltips for the mouse. A finger opens them by holding, a mouse by resting on the object; a press hides the tooltip until the
/// mouse moves on.
/// </summary>
public sealed partial class InputTrigger
{
    private const float TremblingShare = 1 / 160f; // of the screen's width

    /// <summary>The mouse's data while it is over this object.</summary>
    private PointerEventData? mouse;
    private Vector2 restPlace;
    private double restTs;
    private bool rests;
    private bool wasPressed;

    /// <summary>The point at which the last press began or ended.</summary>
    private Vector2? pressPlace;

    /// <summary>How long the mouse rests before it is told something.</summary>
    public float restSeconds { get; init; } = .5f;

    /// <summary>Whether each move of the mouse asks anew. Needed for a wide object with many things in it.</summary>
    public bool restsAtPoints { get; init; }

    /// <summary>Tells a mouse that already rests here once more, since the object has something to say only now.</summary>
    public void TellAnew()
    {
        EndRest();
        (restTs, wasPressed) = (world.time.realNow, false);
    }

    protected override void Frame()
    {
        if (mouse is null)
            return;
        bool moves = !IsNear(mouse.position, restPlace);
        if (moves && (restsAtPoints || !rests))
        {
            EndRest();
            BeginRest(mouse);
        }
        else if (holdEnabled && !rests && !wasPressed && !IsTracking && world.time.realNow - restTs > restSeconds)
        {
            rests = true;
            tapEventData = mouse;
            EventHold?.Invoke(this);
        }
    }

    private void BeginRest(PointerEventData data)
    {
        if (data.pointerId >= 0)
            return;
        // Something that lay over this object may have gone, and the mouse comes back without having moved.
        (mouse, restPlace, restTs, wasPressed) = (
            data,
            data.position,
            world.time.realNow,
            pressPlace is { } pressed && IsNear(data.position, pressed)
        );
    }

    private void EndRest()
    {
        wasPressed = true;
        if (!rests)
            return;
        rests = false;
        EventHoldEnd?.Invoke(this);
    }

    private bool IsNear(Vector2 a, Vector2 b) => Vector2.Distance(a, b) <= world.view.width * TremblingShare;
}

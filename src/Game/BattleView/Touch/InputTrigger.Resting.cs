using Viruzurive.Engine.Pointers;

namespace Viruzurive.Game.BattleView.Touch;

/// <summary>What a finger has to hold to be shown, a mouse is shown for resting there. A press takes it away until the mouse comes anew.</summary>
public sealed partial class InputTrigger
{
    private const float RestSeconds = .5f;
    private const float TremblingShare = 1 / 160f;   // of the screen's width

    /// <summary>Set while one is over this.</summary>
    private PointerEventData? mouse;
    private Vector2 restPlace;
    private double restTs;
    private bool rests;
    private bool wasPressed;

    /// <summary>For a wide place with many things in it: each move asks anew.</summary>
    public bool restsAtPoints { get; init; }

    protected override void Frame()
    {
        if (mouse is null || !holdEnabled) return;
        bool moves = Vector2.Distance(mouse.position, restPlace) > world.view.width * TremblingShare;
        if (moves && (restsAtPoints || !rests && !wasPressed))
        {
            EndRest();
            BeginRest(mouse);
        }
        else if (!rests && !wasPressed && !IsTracking && world.time.realNow - restTs > RestSeconds)
        {
            rests = true;
            tapEventData = mouse;
            EventHold?.Invoke(this);
        }
    }

    private void BeginRest(PointerEventData data)
    {
        if (data.pointerId >= 0) return;
        (mouse, restPlace, restTs, wasPressed) = (data, data.position, world.time.realNow, false);
    }

    private void EndRest()
    {
        wasPressed = true;
        if (!rests) return;
        rests = false;
        EventHoldEnd?.Invoke(this);
    }
}

using Viruzurive.Engine.Pointers;

namespace Viruzurive.Core.Windows.Touch;

/// <summary>Explains itself while it is held, and to a mouse that rests on it.</summary>
public abstract class ExplainedView : TouchableView, IPointerEnterHandler, IPointerExitHandler
{
    private const float RestSeconds = .45f;

    private Routine? rest;
    private bool isExplained;

    /// <summary>The point of this element at which the tooltip hangs, the tooltip's own point there, and the way between them.</summary>
    public Vector2 tooltipAlign { get; init; }
    public Vector2 tooltipPivot { get; init; }
    public Vector2 tooltipOffset { get; init; }

    protected abstract string tooltipText { get; }

    public void PointerEntered(PointerEventData data)
    {
        // Only a mouse can rest on an element: a finger presses as soon as it comes.
        if (data.pointerId >= 0)
            return;
        rest?.Stop();
        rest = StartRoutine(WaitForRest());
    }

    public void PointerLeft(PointerEventData data) => Fall();

    protected abstract void ShowTooltip();

    protected override void Created()
    {
        base.Created();
        OnHoldStart += _ => Explain();
        OnHoldFinish += _ => Fall();
    }

    protected override void Disabled()
    {
        base.Disabled();
        Fall();
    }

    private IEnumerator WaitForRest()
    {
        yield return Wait.Seconds(RestSeconds);
        Explain();
    }

    private void Explain()
    {
        if (isExplained)
            return; // it rested, and now it holds
        isExplained = true;
        ShowTooltip();
    }

    private void Fall()
    {
        rest?.Stop();
        rest = null;
        // Hides only this element's own tooltip, never another one's.
        if (isExplained)
            TooltipWidget.MakeInvisible();
        isExplained = false;
    }
}

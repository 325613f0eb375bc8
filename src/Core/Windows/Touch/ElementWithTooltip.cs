namespace Viruzurive.Core.Windows.Touch;

/// <summary>Explains itself while it is held.</summary>
public abstract class ElementWithTooltip : TouchableView
{
    /// <summary>The point of this element at which the tooltip hangs, the tooltip's own point there, and the way between them.</summary>
    public Vector2 tooltipAlign { get; init; }
    public Vector2 tooltipPivot { get; init; }
    public Vector2 tooltipOffset { get; init; }

    protected abstract string tooltipText { get; }

    protected override void Created()
    {
        base.Created();
        OnHoldStart += _ => TooltipWidget.Show(tooltipText, tooltipAlign, tooltipPivot, tooltipOffset, sceneObject.rectangle);
        OnHoldFinish += _ => TooltipWidget.MakeInvisible();
    }
}

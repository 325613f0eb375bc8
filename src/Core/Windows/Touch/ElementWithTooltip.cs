namespace Viruzurive.Core.Windows.Touch;

/// <summary>The base of elements in windows that explain themselves with a tooltip.</summary>
public abstract class ElementWithTooltip : ExplainedView
{
    protected override void ShowTooltip() =>
        TooltipWidget.Show(tooltipText, tooltipAlign, tooltipPivot, tooltipOffset, sceneObject.rectangle);
}

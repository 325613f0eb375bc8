namespace Viruzurive.Core.Windows.Touch;

/// <summary>What explains itself in a window.</summary>
public abstract class ElementWithTooltip : ExplainedView
{
    protected override void ShowTooltip() =>
        TooltipWidget.Show(tooltipText, tooltipAlign, tooltipPivot, tooltipOffset, sceneObject.rectangle);
}

using Viruzurive.BattleView.Cameras;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.BattleView.Touch;

/// <summary>The base of things on the battlefield that explain themselves with a tooltip.</summary>
public abstract class BattleElementWithTooltip : ExplainedView
{
    protected override void ShowTooltip()
    {
        Vector3 place = transform.position;
        if (world.scenes.Find<IBattleCamera>() is { } battle)
            TooltipWidget.Show(
                tooltipText,
                new(battle.effectCamera.WorldToScreen(new(place.X, place.Y)), 0),
                tooltipAlign,
                tooltipPivot,
                tooltipOffset
            );
    }
}

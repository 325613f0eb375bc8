using Viruzurive.BattleView.Cameras;
using Viruzurive.Core.Windows.Touch;

namespace Viruzurive.BattleView.Touch;

/// <summary>What explains itself on the battlefield.</summary>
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

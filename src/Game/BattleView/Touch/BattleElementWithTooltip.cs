/*
 * Shows a tooltip while an element on the battlefield is held and hides it when the hold ends.
 * Subclasses supply the text, which is read anew at each hold.
 */
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Game.BattleView.Cameras;

namespace Viruzurive.Game.BattleView.Touch;

/// <summary>Explains itself while it is held, on the battlefield.</summary>
public abstract class BattleElementWithTooltip : TouchableView
{
    public Vector2 tooltipAlign { get; init; }
    public Vector2 tooltipPivot { get; init; }
    public Vector2 tooltipOffset { get; init; }

    protected abstract string tooltipText { get; }

    protected override void Created()
    {
        base.Created();
        OnHoldStart += _ => Explain();
        OnHoldFinish += _ => TooltipWidget.MakeInvisible();
    }

    private void Explain()
    {
        Vector3 place = transform.position;
        // The element lies in the world and the tooltip on the screen, so the battle's camera
        // converts the place. Without such a camera nothing is shown.
        if (world.scenes.Find<IBattleCamera>() is { } battle)
            TooltipWidget.Show(tooltipText, new(battle.effectCamera.WorldToScreen(new(place.X, place.Y)), 0), tooltipAlign, tooltipPivot, tooltipOffset);
    }
}

using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Game.BattleScene;
using Viruzurive.Game.BattleScene.Controls;

namespace Viruzurive.Game.BattleView.Grounds;

/// <summary>What the player does on the cell goes on to whoever has the turn. A titan is touched on all cells that it covers.</summary>
public sealed partial class GroundCellView
{
    private SceneContext context => groundView.scene.context;

    /// <summary>Itself, or the cell on which the titan stands that covers this one; none where nobody can be.</summary>
    private GroundCellView? Touched =>
        cell.unitRef is { } titan ? groundView.GetCellView(titan.pos) : cell.IsPassable(true) ? this : null;

    public void EventTap()
    {
        if (Touched is { } touched) context.OnCellClick(touched);
    }

    public void EventPointerEnter()
    {
        if (Touched is { } touched) context.OnCellEnter(touched);
    }

    public void EventPointerExit()
    {
        if (Touched is { } touched) context.OnCellExit(touched);
    }

    public void EventHold()
    {
        if (Touched is not { } touched) return;
        if (IsOnlyWatched) TryCellTooltip();
        else context.OnCellHold(touched);
    }

    public void EventHoldEnd()
    {
        if (IsOnlyWatched) HideUnitTooltip();
        else context.OnCellHoldEnd(Touched ?? this);
    }

    /// <param name="from">Where the drag began.</param>
    public void EventDragPointerEnter(GroundCellView from) => context.OnCellSwipe(from, this);

    public void EventDragEnd() => context.OnDragEnd();

    /// <summary>Whether a drag that begins here leads the active unit or a zone. Any other moves the camera.</summary>
    public bool IsInteractable()
    {
        if (context.control is not ControlPlayer control) return false;
        if (cell.unit is { canMove: true } standing && standing == context.activeUnit) return true;
        return control.state == ControlPlayer.State.SPELL_ZONE
            && context.activeSpell?.inputRule is Zone zone && zone.IsInsideZone(context.activeTargetPos, cell.pos);
    }
}

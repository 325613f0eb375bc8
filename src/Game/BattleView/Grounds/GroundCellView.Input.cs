namespace Viruzurive.Game.BattleView.Grounds;

/// <summary>What the player does on the cell goes on to whoever has the turn. A titan is touched on all cells that it covers.</summary>
public sealed partial class GroundCellView
{
    private ICellListener? Listener => groundView.listener;

    /// <summary>Itself, or the cell on which the titan stands that covers this one; none where nobody can be.</summary>
    private GroundCellView? Touched =>
        cell.unitRef is { } titan ? groundView.GetCellView(titan.pos) : cell.IsPassable(true) ? this : null;

    public void EventTap()
    {
        if (Touched is { } touched) Listener?.OnCellClick(touched);
    }

    public void EventPointerEnter()
    {
        if (Touched is { } touched) Listener?.OnCellEnter(touched);
    }

    public void EventPointerExit()
    {
        if (Touched is { } touched) Listener?.OnCellExit(touched);
    }

    public void EventHold()
    {
        if (Touched is { } touched) Listener?.OnCellHold(touched);
    }

    public void EventHoldEnd() => Listener?.OnCellHoldEnd(Touched ?? this);

    public static void EventDragPointerEnter(GroundCellView? from, GroundCellView? to)
    {
        if (from is not null && to is not null) from.Listener?.OnCellSwipe(from, to);
    }

    public void EventDragEnd() => Listener?.OnDragEnd();

    /// <summary>Whether a drag that begins here is a gesture of the battle. Any other moves the camera.</summary>
    public bool IsInteractable() => Listener?.IsInteractable(cell) == true;
}

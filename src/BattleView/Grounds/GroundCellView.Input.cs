namespace Viruzurive.BattleView.Grounds;

/// <summary>
/// Passes the player's input on the cell to the control that has the turn. A titan can be touched on all cells that it covers.
/// </summary>
public sealed partial class GroundCellView
{
    private IFieldInput input => groundView.scene.input;

    /// <summary>
    /// The cell that a touch here is meant for: this one, or the one on which the titan that covers it stands. None where nobody can be.
    /// </summary>
    private GroundCellView? Touched =>
        cell.unitRef is { } titan ? groundView.GetCellView(titan.pos)
        : cell.IsPassable(true) ? this
        : null;

    public void EventTap()
    {
        if (Touched is { } touched)
            input.OnCellClick(touched);
    }

    public void EventPointerEnter()
    {
        if (Touched is { } touched)
            input.OnCellEnter(touched);
    }

    public void EventPointerExit()
    {
        if (Touched is { } touched)
            input.OnCellExit(touched);
    }

    public void EventHold()
    {
        if (Touched is { } touched)
            input.OnCellHold(touched);
    }

    public void EventHoldEnd() => input.OnCellHoldEnd(Touched ?? this);

    /// <param name="from">Where the drag began.</param>
    public void EventDragPointerEnter(GroundCellView from) => input.OnCellSwipe(from, this);

    public void EventDragEnd() => input.OnDragEnd();

    /// <summary>Whether a drag that begins here leads the active unit or a zone. Any other moves the camera.</summary>
    public bool IsInteractable() => input.IsInteractable(this);
}

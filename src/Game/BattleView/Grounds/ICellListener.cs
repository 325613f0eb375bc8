using Viruzurive.Battle.Rules.Grounds;

namespace Viruzurive.Game.BattleView.Grounds;

/// <summary>Hears what the player does on the cells of the battlefield.</summary>
public interface ICellListener
{
    void OnCellClick(GroundCellView cellView);
    void OnCellHold(GroundCellView cellView);
    void OnCellHoldEnd(GroundCellView cellView);
    void OnCellEnter(GroundCellView cellView);
    void OnCellExit(GroundCellView cellView);
    void OnCellSwipe(GroundCellView from, GroundCellView to);
    void OnDragEnd();

    /// <summary>Whether a drag that begins on the cell leads the active unit or a zone, and doesn't move the camera.</summary>
    bool IsInteractable(GroundCell cell);
}

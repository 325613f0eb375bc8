/*
 * Marks the candidate cells for a book spell and hands a clicked candidate to the chosen callback,
 * which decides what follows; a click on another cell goes back through OnStartWait.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>A book spell waits for a cell: that of the unit that it moves, or its target.</summary>
internal sealed class ChoosingForBook(ControlPlayer control, Spell spell, IReadOnlyList<GroundCell> candidates, Action<GroundCell> chosen)
    : PlayerState(control)
{
    public override ControlPlayer.State kind => ControlPlayer.State.ACTION_COROUTINE_INPUT_CELL;
    public override bool isForBook => true;
    public override Spell? waiting => spell;
    public override IReadOnlyList<GroundCell> targets => candidates;

    public override void Begin() => ShowMarks();

    public override void ShowMarks() => SelectionManager.ShowTargets(control.unit, candidates);

    public override void Leave() => SelectionManager.UnitSelected();

    /// <summary>
    /// Only drops the spell. The time-out is reported again in the next frame, and the waiting
    /// state then answers it with RunOut.
    /// </summary>
    public override void OnTimeOut() => control.OnStartWait();

    public override void OnCellClick(GroundCellView cellView)
    {
        if (candidates.Contains(cellView.cell))
            chosen(cellView.cell);
        else
            control.OnStartWait();
    }
}

using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>The player chooses: a tap or a drawn way walks, a button casts.</summary>
internal sealed class Waiting(ControlPlayer control) : PlayerState(control)
{
    /// <summary>The path drawn by the current drag, without the unit's own cell.</summary>
    private readonly List<GroundCellView> movePath = [];

    public override ControlPlayer.State kind => ControlPlayer.State.WAIT;
    public override bool takesSpells => mayAct;

    /// <summary>
    /// Whether the unit may still act. It may not after its own death or the last enemy's, although the turn ends only in the next frame.
    /// </summary>
    private bool mayAct => control.unit.alive && context.winner is null;

    public override void Leave() => DropPath();

    /// <summary>Ends the turn of a decided battle once the last death has been shown.</summary>
    public override void Update()
    {
        if (context.winner is not null)
        {
            if (!scene.playback.isShowing)
                control.NextRound();
        }
        else if (control.TestAutoTurnEnd())
            control.EndByItself();
    }

    public override void OnTimeOut() => control.RunOut();

    public override void Reset() => DropPath();

    public override bool MayStepTo(GroundCell cell) =>
        mayAct && control.unit is { canMove: true, cell: { } from } && cell.GetDistance(from) == 1 && cell.IsUnitPassable();

    public override void OnCellClick(GroundCellView cellView)
    {
        DropPath();
        if (!mayAct)
            return;
        if (control.allowedMovePath is not null)
            scene.status.ElseTapped();
        else if (MayStepTo(cellView.cell))
            OnMoveAction([cellView]);
    }

    public override void OnCellSwipe(GroundCellView from, GroundCellView to)
    {
        Unit unit = control.unit;
        if (!mayAct || !unit.canMove || from.cell.unit != unit)
            return;
        int known = movePath.IndexOf(to);
        if (to == from && movePath.Count == 1 || known >= 0 && known == movePath.Count - 2)
            StepBack();
        else if (known < 0 && MayExtend(unit, from, to))
        {
            movePath.Add(to);
            to.ShowLongMoveMarker(true);
        }
        scene.groundView.way.Show([from, .. movePath]);
    }

    public override void OnDragEnd() => OnMoveAction([.. movePath]);

    private bool MayExtend(Unit unit, GroundCellView from, GroundCellView to)
    {
        int length = movePath.Count;
        if (control.allowedMovePath is { } allowed && length < allowed.Count && allowed[length] != to.cell.pos)
            return false;
        return length < unit.move && to.cell.GetDistance((length == 0 ? from : movePath[^1]).cell) == 1 && to.cell.IsUnitPassable();
    }

    private void StepBack()
    {
        movePath[^1].ShowLongMoveMarker(false);
        movePath.RemoveAt(movePath.Count - 1);
    }

    private void DropPath()
    {
        while (movePath.Count > 0)
            StepBack();
        scene.groundView.way.Hide();
    }

    private void OnMoveAction(List<GroundCellView> path)
    {
        if (path.Count == 0 || !mayAct)
            return;
        SelectionManager.RemoveMoveMarker();
        SelectionManager.Empty(control.unit);
        if (IsAllowed())
            control.Enter(new Walking(control, [.. path.Select(view => view.cell.pos)]));
        else
            control.OnStartWait();
    }

    /// <summary>
    /// Whether a lesson allows the drawn path. A lesson that prescribes a path wants it drawn, so a tap only tells what is asked.
    /// </summary>
    private bool IsAllowed() => control.allowedMovePath is not { } allowed || allowed.SequenceEqual(movePath.Select(view => view.cell.pos));
}

/*
 * Moves units by clicks: one on an occupied cell selects its unit, the next on a free cell moves
 * it there. Init selects the active unit, so a first click on a free cell moves that one.
 */
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls;

/// <summary>Lets a developer pick up any unit and put it on any free cell.</summary>
public sealed class ControlMoveUnit(SceneManager scene) : Control
{
    private Unit? selectedUnit;

    public override void Init() => SelectUnit(scene.context.activeUnit);

    public override void Release() => SelectionManager.Empty();

    public override void OnCellEnter(GroundCellView cellView) => cellView.ShowMouseOver(true);

    public override void OnCellExit(GroundCellView cellView) => cellView.ShowMouseOver(false);

    public override void OnCellClick(GroundCellView cellView)
    {
        if (cellView.cell.unit is { } unit)
            SelectUnit(unit);
        else if (selectedUnit is { } selected)
            Move(selected, cellView.cell);
    }

    public override void OnUnitPreviewClick(Unit? unit)
    {
        // Choosing a unit by its preview counts as a click on its cell and so selects it.
        if (scene.groundView.GetCellView(unit?.cell) is { } cellView)
            OnCellClick(cellView);
    }

    public void SelectUnit(Unit? unit)
    {
        selectedUnit = unit;
        // Has to come before ShowActive, or it would clear the new mark as well.
        SelectionManager.Empty();
        if (unit is not null)
            scene.groundView.GetCellView(unit.cell)?.ShowActive(true, unit.team.isPlayers);
    }

    private void Move(Unit unit, GroundCell to)
    {
        // The rules carry out the move while it is recorded, and the playback then shows the
        // recorded steps.
        scene.playback.Start(StepRecorder.Record(scene.match, () => GameService.GameControl.MovePlayerLogic(to, unit, pickupToken: true)));
        scene.groundView.GetUnitById(unit)?.SetPos(unit.pos);
        scene.context.ActivateActiveUnitLogic(forceOverride: false);
    }
}

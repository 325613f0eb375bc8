using Viruzurive.Battle.Ai.PathFinder;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Tokens;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Selection;

/// <summary>
/// Draws the marks of the moment on the field and turns the camera to what matters. It keeps nothing: all comes from the battle that runs.
/// </summary>
public static partial class SelectionManager
{
    private const float Usual = 1;
    private const float Aimed = 1.2f;

    private static SceneManager Scene => SceneManager.Get ?? throw new InvalidOperationException("There is no battle on the screen.");

    /// <summary>Removes all marks from the field.</summary>
    public static void Clear()
    {
        foreach (GroundCellView view in Scene.groundView.passableCellViews)
        {
            HideTarget(view);
            view.ShowMoveMarker(false);
            view.HideActive();
            HidePassing(view);
        }
        UpdateTokenTransparency(false);
    }

    /// <summary>Shows the marks while nobody may act: only the sides can be told apart.</summary>
    public static void Empty(Unit? exceptUnit = null)
    {
        SceneManager scene = Scene;
        if (scene.context.previewUnit is not null)
        {
            scene.context.SetPreviewUnit(null);
            scene.uiGameHud.ShowPreviewUnit();
        }
        foreach (GroundCellView view in scene.groundView.passableCellViews)
        {
            HideTarget(view);
            view.ShowMoveMarker(false);
            if (exceptUnit is not null && view.cell == exceptUnit.cell)
                view.HideActive();
            else
                view.ShowActive(false, false);
            HidePassing(view);
        }
        ScaleUnits();
        UpdateTokenTransparency(false);
    }

    /// <summary>Shows the marks for the player's turn.</summary>
    public static void UnitSelected()
    {
        ShowTurn(mayMove: true);
        UpdateTokenTransparency(true);
    }

    /// <summary>Shows the marks for a turn that the player doesn't lead.</summary>
    public static void AiUnitSelected() => ShowTurn(mayMove: false);

    /// <param name="mouseOverUnit">The unit under the mouse. It is shown as if the player inspected it.</param>
    public static void UnitSelectedCell(GroundCellView cellView, Unit? mouseOverUnit)
    {
        SceneContext context = Scene.context;
        Unit? active = context.activeUnit is { alive: true } unit ? unit : null;
        Unit? inspected =
            mouseOverUnit is { alive: true } ? mouseOverUnit
            : context.previewUnit is { alive: true } preview ? preview
            : null;
        bool isEnemy = active is not null && cellView.cell.unit is { team.isPlayers: false };
        bool isActive = active is not null && cellView.cell == active.cell;
        cellView.ShowMoveMarker(
            active is { canMove: true, cell: { } from } && cellView.cell.IsUnitPassable() && cellView.cell.GetDistance(from) == 1
        );
        if (inspected is not null && cellView.cell == inspected.cell && !isActive)
        {
            cellView.HideActive();
            cellView.ShowPreview(true, !isEnemy);
            return;
        }
        cellView.ShowActive(isActive, !isEnemy);
        cellView.ShowPreview(false, false);
    }

    /// <summary>Moves a unit's mark along when it was moved without a walk, until all marks are drawn anew.</summary>
    public static void Follow(Unit unit, IntVector2 from, IntVector2 to)
    {
        SceneManager scene = Scene;
        scene.groundView.GetCellView(from)?.ShowActive(false, false);
        scene.groundView.GetCellView(to)?.ShowActive(unit == scene.context.activeUnit, unit.team.isPlayers);
    }

    public static void RemoveMoveMarker()
    {
        foreach (GroundCellView view in Scene.groundView.passableCellViews)
        {
            view.ShowMoveMarker(false);
            view.ShowActive(false, false);
            view.ShowPreview(false, false);
            view.ShowMouseOver(false);
        }
    }

    /// <summary>Tokens that the active unit can reach in this turn stand out.</summary>
    public static void UpdateTokenTransparency(bool show)
    {
        SceneManager scene = Scene;
        PathArea? reached =
            show && scene.context.activeUnit is { } unit ? Pathfinder.GetPathArea(unit.pos, scene.match.ground, unit.move) : null;
        foreach (TokenView view in scene.groundView.tokens.Values)
            view.UpdateTransparency(reached?.Contains(view.pos) == true);
    }

    private static void ShowTurn(bool mayMove)
    {
        foreach (GroundCellView view in Scene.groundView.passableCellViews)
        {
            UnitSelectedCell(view, mouseOverUnit: null);
            if (!mayMove)
                view.ShowMoveMarker(false);
            view.ShowAttack(false, false);
            HideTarget(view);
            view.ShowMouseOver(false);
        }
        ScaleUnits();
    }

    private static void HideTarget(GroundCellView view)
    {
        view.ShowTargetUnitMarker(false, null, false);
        view.ShowTargetTileMarker(false);
    }

    private static void HidePassing(GroundCellView view)
    {
        view.ShowPreview(false, false);
        view.ShowAttack(false, false);
        view.ShowMouseOver(false);
    }

    private static void ScaleUnits()
    {
        foreach (UnitView view in Scene.groundView.units.Values)
            view.SetScaleMode(Usual);
    }
}

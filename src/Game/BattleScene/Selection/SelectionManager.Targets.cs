/*
 * Turns the rules' answers about a spell into marks on the cell views: its targets, the area it
 * can strike, and the zone the player lays. For a zone, ShowZone comes first and lays it at its
 * default place, MoveZone shifts it, and HideZone clears it and returns to the selected unit. Both
 * laying and moving end in SetActiveZone, which also places the choice panel and decides whether
 * it may be accepted.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Game.BattleView.Grounds;
using Viruzurive.Game.BattleView.Hud;

namespace Viruzurive.Game.BattleScene.Selection;

/// <summary>Whom a spell may be aimed at, how far it reaches, and where its zone lies.</summary>
public static partial class SelectionManager
{
    /// <param name="targets">Asked of the spell once: a random rule would draw others.</param>
    public static void ShowTargets(Unit caster, Spell spell, IReadOnlyList<GroundCell> targets)
    {
        // The marks are set first; the camera then turns to the same list, so both agree on the
        // targets.
        ShowTargets(targets);
        CameraFocus(caster, targets, onDone: null);
    }

    public static void ShowTargets(IReadOnlyList<GroundCell> targets)
    {
        SceneManager scene = Scene;
        // Clears the marks of an earlier call, so that only the new targets stay marked.
        foreach (GroundCellView view in scene.groundView.passableCellViews) HideTarget(view);
        // Comes before the loop, so that the aimed scale given there is the last one set.
        ScaleUnits();
        foreach (GroundCell cell in targets)
        {
            // A cell without a view is passed over.
            if (scene.groundView.GetCellView(cell) is not { } view) continue;
            if (cell.unit is not { } unit)
            {
                view.ShowTargetTileMarker(true);
                continue;
            }
            // Friendly is judged from the team whose turn it is, not from the player's side.
            view.ShowTargetUnitMarker(true, unit, friendly: unit.team == scene.context.activeTeam);
            scene.groundView.GetUnitById(unit)?.SetScaleMode(Aimed);
        }
    }

    /// <param name="spell">None hides what is shown.</param>
    public static void ShowAttackArea(Unit caster, Spell? spell)
    {
        if (spell is null)
        {
            HideAttackArea();
            return;
        }
        // The player's side is team1 of the match; the colour follows the caster, whoever is being
        // struck.
        bool isPlayers = caster.team == caster.team.match.team1;
        // Adds marks without clearing older ones, which lets the overload below lay the areas of
        // several spells over each other.
        foreach (GroundCell cell in spell.GetAffectableCells(caster, spell)) Scene.groundView.GetCellView(cell)?.ShowAttack(true, isPlayers);
    }

    public static void ShowAttackArea(Unit? caster)
    {
        // Without a caster the list is empty, and nothing is shown or hidden.
        foreach (Spell spell in caster?.spellsForUse ?? []) ShowAttackArea(caster!, spell);
    }

    public static void HideAttackArea()
    {
        foreach (GroundCellView view in Scene.groundView.cellViews)
            if (view.cell.IsInsidePassableArea()) view.ShowAttack(false, false);
    }

    /// <summary>Shows where the zone may lie, and lays it there for a start.</summary>
    public static void ShowZone(Unit caster, Spell spell)
    {
        SceneManager scene = Scene;
        RemoveMoveMarker();
        // Only passable cells are offered to the spell's shape, so blocked ones are not shown as
        // possible.
        List<GroundCell> open = [.. scene.match.ground.cells.Where(cell => cell.IsPassable(true))];
        foreach (GroundCell cell in spell.shape.GetInRange(caster, open)) scene.groundView.GetCellView(cell)?.ShowPossibleZoneTile(true);
        List<GroundCell> cells = spell.inputRule.GetDefaultZoneCells(caster, spell);
        // The first default cell stands for the zone's position, so the rule must give at least
        // one.
        scene.context.SetActiveTargetPos(cells[0].pos);
        SetActiveZone(cells);
    }

    /// <summary>
    /// The old cells are restored before the new ones are marked, because the two places may
    /// overlap. If a zone on A and B moves to B and C, B is cleared and then marked again; in the
    /// other order it would end up bare. The context's target position is left as it was.
    /// </summary>
    public static void MoveZone(IntVector2 oldPos, IntVector2 newZonePos, Zone zoneInputRule)
    {
        SceneManager scene = Scene;
        foreach (GroundCell cell in zoneInputRule.GetZoneCellsInPos(scene.match.ground, oldPos))
        {
            if (scene.groundView.GetCellView(cell) is not { } view) continue;
            // A passable cell becomes a possible place again; a blocked one gets no mark.
            view.ShowPossibleZoneTile(cell.IsPassable(true));
            HideZoneTile(view);
        }
        SetActiveZone(zoneInputRule.GetZoneCellsInPos(scene.match.ground, newZonePos));
    }

    /// <summary>
    /// Needs at least one cell, since the panel is placed by the last.
    /// </summary>
    public static void SetActiveZone(IReadOnlyList<GroundCell> activeZoneCells)
    {
        SceneManager scene = Scene;
        bool isOpen = true;
        foreach (GroundCell cell in activeZoneCells)
        {
            if (scene.groundView.GetCellView(cell) is not { } view) continue;
            // Taken away first, as the cell now shows one of the two marks below instead.
            view.ShowPossibleZoneTile(false);
            bool isPassable = cell.IsPassable(true);
            // One blocked cell is enough to bar the whole zone: with three open and one blocked,
            // the accept button is disabled.
            isOpen &= isPassable;
            view.ShowActiveZoneTile(isPassable);
            view.ShowNotPossibleZoneTile(!isPassable);
        }
        ZoneChooseUI panel = scene.uiManager.Notification.zoneChoose;
        if (scene.groundView.GetCellView(activeZoneCells[^1]) is { } last)
            panel.SetWorldPosition(scene.gameCamera.sceneCamera, new(last.downCornerPosition.X, last.downCornerPosition.Y));
        panel.SetAcceptButtonEnabled(isOpen);
    }

    public static void HideZone()
    {
        foreach (GroundCellView view in Scene.groundView.cellViews)
        {
            if (!view.cell.IsInsidePassableArea()) continue;
            view.ShowPossibleZoneTile(false);
            HideZoneTile(view);
        }
        // Comes last, when the zone's marks are gone from the cells.
        UnitSelected();
    }

    private static void HideZoneTile(GroundCellView view)
    {
        view.ShowActiveZoneTile(false);
        view.ShowNotPossibleZoneTile(false);
    }
}

/*
 * Drives the choice of a spell's zone on the field, from the first placing through each move to
 * the clean-up. ShowZone lays out the cells in range and a default zone, MoveZone shifts it from
 * one position to another, and HideZone wipes it and draws the turn's marks again. The first two
 * end in SetActiveZone, which also decides whether the accept button works. Nothing is stored
 * here: moving and hiding read the active spell from the scene's context, and the running effect
 * is found again under the cell that holds it.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Selection;

/// <summary>Marks where a spell's zone may lie and where it lies now. Some spells show an effect there in place of marked cells.</summary>
public static partial class SelectionManager
{
    /// <summary>Lays the zone on the field for a start.</summary>
    public static void ShowZone(Unit caster, Spell spell)
    {
        SceneManager scene = Scene;
        RemoveMoveMarker();
        List<GroundCell> open = [.. scene.match.ground.cells.Where(cell => cell.IsPassable(true))];
        foreach (GroundCell cell in spell.shape.GetInRange(caster, open))
            scene.groundView.GetCellView(cell)?.ShowPossibleZoneTile(true);
        // The first of these cells anchors the zone: the effect plays there, and its position
        // becomes the active target, by which HideZone finds the effect again.
        List<GroundCell> cells = spell.inputRule.GetDefaultZoneCells(caster, spell);
        FxDesc? effect = GetZoneEffect(spell);
        if (effect is not null && scene.groundView.GetUnitById(caster) is { } view && scene.groundView.GetCellView(cells[0]) is { } corner)
            GameService.ParticleManager.Play(view, corner, effect, manuallyDestroy: false);
        scene.context.SetActiveTargetPos(cells[0].pos);
        // Has to follow the loop over the cells in range, since it takes the mark of a possible
        // cell off those that the zone now covers.
        SetActiveZone(cells, showActiveZone: effect is null);
        CameraFocus(caster, cells, onDone: null);
    }

    public static void MoveZone(IntVector2 oldPos, IntVector2 newZonePos, Zone zoneInputRule)
    {
        SceneManager scene = Scene;
        // The old cells are reset before the new ones are marked, because the two may overlap. If
        // a zone on A and B moves to B and C, B is first reset and then marked as active again.
        foreach (GroundCell cell in zoneInputRule.GetZoneCellsInPos(scene.match.ground, oldPos))
        {
            if (scene.groundView.GetCellView(cell) is not { } view)
                continue;
            view.ShowPossibleZoneTile(cell.IsPassable(true));
            HideZoneTile(view);
        }
        List<GroundCell> cells = zoneInputRule.GetZoneCellsInPos(scene.match.ground, newZonePos);
        bool hasEffect = GetZoneEffect(scene.context.activeSpell) is not null;
        if (hasEffect && scene.groundView.GetCellView(oldPos) is { } from && scene.groundView.GetCellView(cells[0]) is { } to)
            MoveZoneChooseParticle(from, to);
        SetActiveZone(cells, showActiveZone: !hasEffect);
    }

    public static void MoveZoneChooseParticle(GroundCellView oldCellView, GroundCellView newCellView)
    {
        if (FindZoneEffect(oldCellView) is not { } effect)
            return;
        // The effect keeps its offset from its parent instead of its place in the world, so it
        // jumps to the new cell along with the change of parent.
        effect.GetOwner().transform.SetParent(newCellView.particleCenter, keepWorldPlace: false);
        effect.SetSortingOrder(newCellView.staticSortingIndex);
    }

    /// <param name="showActiveZone">
    /// Whether the zone's cells are marked. Without marks the player can't see blocked cells, so they don't prevent the cast.
    /// </param>
    public static void SetActiveZone(IReadOnlyList<GroundCell> activeZoneCells, bool showActiveZone)
    {
        SceneManager scene = Scene;
        // One blocked cell is enough to disable the accept button: open, blocked, open gives
        // false. Cells without a view are passed over and don't count.
        bool isOpen = true;
        foreach (GroundCell cell in activeZoneCells)
        {
            if (scene.groundView.GetCellView(cell) is not { } view)
                continue;
            view.ShowPossibleZoneTile(false);
            if (!showActiveZone)
                continue;
            bool isPassable = cell.IsPassable(true);
            isOpen &= isPassable;
            view.ShowActiveZoneTile(isPassable);
            view.ShowNotPossibleZoneTile(!isPassable);
        }
        ZoneChooseUI panel = scene.uiManager.Notification.zoneChoose;
        // The panel hangs at the lower corner of the last cell, so the list must hold at least
        // one.
        if (scene.groundView.GetCellView(activeZoneCells[^1]) is { } last)
            panel.SetWorldPosition(scene.gameCamera.sceneCamera, new(last.downCornerPosition.X, last.downCornerPosition.Y));
        panel.SetAcceptButtonEnabled(isOpen);
    }

    public static void HideZone()
    {
        SceneManager scene = Scene;
        foreach (GroundCellView view in scene.groundView.cellViews)
        {
            if (!view.cell.IsInsidePassableArea())
                continue;
            view.ShowPossibleZoneTile(false);
            HideZoneTile(view);
        }
        // Needs the active spell and target position as they were during the choice. If either
        // were cleared earlier, the effect wouldn't be found and would play on.
        if (
            GetZoneEffect(scene.context.activeSpell) is not null
            && scene.groundView.GetCellView(scene.context.activeTargetPos) is { } corner
        )
            FindZoneEffect(corner)?.Stop();
        // Brings back the marks of the turn that ShowZone removed.
        UnitSelected();
    }

    /// <summary>
    /// Null means that the zone is shown by marked cells: without a spell, without an effect for
    /// choosing, or when that effect isn't valid.
    /// </summary>
    private static FxDesc? GetZoneEffect(Spell? spell) =>
        spell is not null && GameService.CommandManager.GetByIdSilentFail(spell.id).chooseTargetFx is { } effect && effect.IsValid()
            ? effect
            : null;

    private static ParticleDescription? FindZoneEffect(GroundCellView corner) =>
        corner.particleCenter.sceneObject.FindAll<ParticleDescription>().FirstOrDefault();

    private static void HideZoneTile(GroundCellView view)
    {
        view.ShowActiveZoneTile(false);
        view.ShowNotPossibleZoneTile(false);
    }
}

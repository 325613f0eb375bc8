using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Selection;

/// <summary>Whom a spell may be aimed at, how far it reaches, and where its zone lies.</summary>
public static partial class SelectionManager
{
    /// <param name="targets">
    /// The targets that the spell returned. They aren't asked for again, since a random rule would draw others.
    /// </param>
    public static void ShowTargets(Unit caster, Spell spell, IReadOnlyList<GroundCell> targets)
    {
        ShowTargets(caster, targets);
        CameraFocus(caster, targets, onDone: null);
    }

    /// <param name="caster">Whose friends and foes they are. He needn't have the turn: a spell's button tells of it at any time.</param>
    public static void ShowTargets(Unit caster, IReadOnlyList<GroundCell> targets)
    {
        SceneManager scene = Scene;
        foreach (GroundCellView view in scene.groundView.passableCellViews)
            HideTarget(view);
        ScaleUnits();
        foreach (GroundCell cell in targets)
        {
            if (scene.groundView.GetCellView(cell) is not { } view)
                continue;
            if (cell.unit is not { } unit)
            {
                view.ShowTargetTileMarker(true);
                continue;
            }
            view.ShowTargetUnitMarker(true, unit, friendly: unit.team == caster.team);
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
        bool isPlayers = caster.team.isPlayers;
        foreach (GroundCell cell in spell.GetAffectableCells(caster, spell))
            Scene.groundView.GetCellView(cell)?.ShowAttack(true, isPlayers);
    }

    public static void ShowAttackArea(Unit? caster)
    {
        foreach (Spell spell in caster?.spellsForUse ?? [])
            ShowAttackArea(caster!, spell);
    }

    public static void HideAttackArea()
    {
        foreach (GroundCellView view in Scene.groundView.cellViews)
            if (view.cell.IsInsidePassableArea())
                view.ShowAttack(false, false);
    }
}

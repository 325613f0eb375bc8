using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Hud;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls.Player;

/// <summary>The player drags a spell's zone over the field and confirms its place.</summary>
internal sealed class PlacingZone(ControlPlayer control, Spell spell, Zone zone, Action<GroundCell> accepted) : PlayerState(control)
{
    private readonly Unit caster = control.unit;
    private IntVector2 tempDragZonePos;

    public override ControlPlayer.State kind => ControlPlayer.State.SPELL_ZONE;
    public override bool isForBook => isOfBook;
    public override bool isAiming => true;
    public override Spell? aimed => isOfBook ? null : spell;

    public bool isOfBook { get; init; }

    private ZoneChooseUI panel => scene.uiManager.Notification.zoneChoose;

    public override void Begin()
    {
        SelectionManager.ShowZone(caster, spell);
        tempDragZonePos = context.activeTargetPos;
        panel.OnAcceptButtonClicked += OnZoneSpellAccepted;
        panel.OnCancelButtonClicked += control.OnStartWait;
        panel.Show(true);
    }

    public override void Leave()
    {
        panel.OnAcceptButtonClicked -= OnZoneSpellAccepted;
        panel.OnCancelButtonClicked -= control.OnStartWait;
        panel.Show(false);
        Reset();
        SelectionManager.HideZone();
        control.ActivateSpellState(spell, HudSpellState.CHOSEN_TO_READY);
    }

    /// <summary>A unit's spell may still be placed: nobody else waits for it.</summary>
    public override void OnTimeOut()
    {
        if (isOfBook)
            control.OnStartWait();
    }

    public override void OnCellSwipe(GroundCellView from, GroundCellView to)
    {
        if (!zone.IsInsideZone(context.activeTargetPos, from.cell.pos))
            return;
        MoveTo(to.cell.pos + (context.activeTargetPos - from.cell.pos));
    }

    public override void OnDragEnd() => context.SetActiveTargetPos(tempDragZonePos);

    /// <summary>Puts the zone back to its last place when a drag is interrupted.</summary>
    public override void Reset() => MoveTo(context.activeTargetPos);

    private void MoveTo(IntVector2 corner)
    {
        if (corner == tempDragZonePos || !zone.IsPossibleZonePos(caster, spell, corner))
            return;
        SelectionManager.MoveZone(tempDragZonePos, corner, zone);
        tempDragZonePos = corner;
    }

    private void OnZoneSpellAccepted()
    {
        if (scene.match.ground.GetCell(context.activeTargetPos) is { } corner && zone.HasTargets(caster, spell, corner))
        {
            if (zone.AllCellsInZoneArePassable(corner.ground, corner.pos))
                accepted(corner);
            else
                ControlPlayer.ShowOpenGroundPopup();
            return;
        }
        control.ShowNoTargetPopup();
        if (isOfBook)
            control.OnStartWait();
    }
}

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
    public override Spell? waiting => spell;

    public bool isOfBook { get; init; }

    private ZoneChooseUI panel => scene.uiManager.Notification.zoneChoose;

    public override void Begin()
    {
        SelectionManager.ShowZone(caster, spell);
        tempDragZonePos = context.activeTargetPos;
        panel.OnAcceptButtonClicked += OnZoneSpellAccepted;
        panel.OnCancelButtonClicked += control.OnStartWait;
        panel.Show(true);
        ShowMarks();
    }

    /// <summary>Marks whom the spell hits where the zone lies now.</summary>
    public override void ShowMarks()
    {
        if (scene.match.ground.GetCell(tempDragZonePos) is { } corner)
            SelectionManager.ShowTargets(caster, zone.GetTargets(caster, spell, corner));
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

    /// <summary>
    /// Cancels the placing when time is up, but only for a book spell. The zone of a unit's spell may still be placed, since nobody else
    /// waits for it.
    /// </summary>
    public override void OnTimeOut()
    {
        if (isOfBook)
            control.OnStartWait();
    }

    /// <summary>The zone goes to where the player clicks, if it may lie there.</summary>
    public override void OnCellClick(GroundCellView cellView)
    {
        foreach (IntVector2 corner in CornersAround(cellView.cell))
        {
            if (!zone.IsPossibleZonePos(caster, spell, corner) || !zone.AllCellsInZoneArePassable(scene.match.ground, corner))
                continue;
            MoveTo(corner);
            context.SetActiveTargetPos(tempDragZonePos);
            return;
        }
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
        ShowMarks();
    }

    /// <summary>
    /// All places of the zone that hold the cell, the best first. Whoever clicks on somebody wants him hit, and no neighbour spared; a click on
    /// the ground wants the zone's middle there.
    /// </summary>
    private IEnumerable<IntVector2> CornersAround(GroundCell clicked)
    {
        (IntVector2 Pos, int Aside, List<GroundCell> Reached)[] corners =
        [
            .. from x in Enumerable.Range(0, zone.size)
            from y in Enumerable.Range(0, zone.size)
            let corner = clicked.ground.GetCell(clicked.pos + new IntVector2(-x, y))
            where corner is not null
            select (corner.pos, Math.Abs(2 * x - zone.size + 1) + Math.Abs(2 * y - zone.size + 1), zone.GetTargets(caster, spell, corner)),
        ];
        bool isForSomebody = Array.Exists(corners, corner => corner.Reached.Contains(clicked));
        return corners
            .OrderByDescending(corner => isForSomebody ? corner.Reached.Count : 0)
            .ThenBy(static corner => corner.Aside)
            .ThenByDescending(static corner => corner.Reached.Count)
            .ThenBy(corner => corner.Pos != tempDragZonePos)
            .Select(static corner => corner.Pos);
    }

    private void OnZoneSpellAccepted()
    {
        if (scene.match.ground.GetCell(context.activeTargetPos) is { } corner && zone.HasTargets(caster, spell, corner))
        {
            accepted(corner);
            return;
        }
        control.ShowNoTargetPopup();
        if (isOfBook)
            control.OnStartWait();
    }
}

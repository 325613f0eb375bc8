using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Grounds;
using Control = Viruzurive.BattleScene.Controls.Control;

namespace Viruzurive.BattleScene;

/// <summary>The context of a battle on screen: what the player looks at and aims with, and who takes the turn's input.</summary>
public sealed class SceneContext(SceneManager scene) : Context, IFieldInput
{
    /// <summary>A unit that the player inspects.</summary>
    public Unit? previewUnit;

    /// <summary>The spell that is being aimed.</summary>
    public Spell? activeSpell;

    /// <summary>The left upper corner of the zone that is being placed.</summary>
    public IntVector2 activeTargetPos;

    /// <summary>Whether the player only watches a battle between others, in which neither side is his own.</summary>
    public static bool isOnlyWatched => BattleInjection.current?.GetBattleType() == BattleType.Gladiator;

    public event Action<Control>? OnActiveControlChanged;

    /// <summary>The player's last turn, and whether it ended without his press.</summary>
    public (int Turn, bool ByItself)? endedTurn;

    /// <summary>The control that takes the turn's input; none while nobody may act.</summary>
    public Control? control { get; private set; }

    /// <summary>The chance in percent that the unit dodges the spell that the player aims at it; 0 while none is aimed at it.</summary>
    public int GetDodgeChance(Unit target) =>
        control is ControlPlayer { aimed.canBeEvaded: true } player && target.cell is { } cell && player.targets.Contains(cell)
            ? target.evadeChance
            : 0;

    public void SetActiveSpell(Spell? spell) => activeSpell = spell;

    public void SetPreviewUnit(Unit? unit) => previewUnit = unit;

    public void SetActiveTargetPos(IntVector2 pos) => activeTargetPos = pos;

    public void ActivateControl(Control? c)
    {
        ReleaseControl();
        control = c;
        if (c is null)
            return;
        c.Init();
        OnActiveControlChanged?.Invoke(c);
        GameService.DoSave();
    }

    /// <param name="forceOverride">Whether to take the turn even from a lesson.</param>
    public void ActivateActiveUnitLogic(bool forceOverride)
    {
        if (activeUnit is not { } unit || control is { overrideMode: true } && !forceOverride)
            return;
        ActivateControl(ChooseControl(unit));
    }

    public void Update() => control?.Update();

    public void OnCellEnter(GroundCellView cellView) => control?.OnCellEnter(cellView);

    public void OnCellExit(GroundCellView cellView) => control?.OnCellExit(cellView);

    public void OnCellClick(GroundCellView cellView) => control?.OnCellClick(cellView);

    public void OnCellHold(GroundCellView cellView)
    {
        control?.OnCellHold(cellView);
        // Where nobody else answers, holding a cell only explains it.
        if (control is null && isOnlyWatched)
            cellView.TryCellTooltip();
    }

    // The tooltip is closed here and not by the control that opened it, since that one may have lost the turn meanwhile.
    public void OnCellHoldEnd(GroundCellView cellView) => cellView.HideUnitTooltip();

    public void OnCellSwipe(GroundCellView from, GroundCellView to) => control?.OnCellSwipe(from, to);

    public void OnDragEnd() => control?.OnDragEnd();

    public void OnUseSpell(Unit unit, Spell spell) => control?.OnUseSpell(unit, spell);

    public void OnUnitPreviewClick(Unit? unit) => control?.OnUnitPreviewClick(unit);

    public bool IsInteractable(GroundCellView cellView)
    {
        if (control is not ControlPlayer player)
            return false;
        if (cellView.cell.unit is { canMove: true } standing && standing == activeUnit)
            return true;
        return player.state == ControlPlayer.State.SPELL_ZONE
            && activeSpell?.inputRule is Zone zone
            && zone.IsInsideZone(activeTargetPos, cellView.cell.pos);
    }

    public void OnCancelBookSpell() => control?.OnCancelBookSpell();

    public void OnUseBookSpell(Team team, Spell spell)
    {
        if (team.spellBook?.CanUseSpell(spell) == true)
            control?.OnUseBookSpell(spell);
    }

    public void ReleasePreview()
    {
        if (previewUnit is not null)
            control?.OnUnitPreviewClick(null);
    }

    public void OnUserEvent(ControlUserEvent e)
    {
        if (e.eventType == ControlUserEvent.Type.CHEAT_MOVE_UNIT)
            ActivateControl(new ControlMoveUnit(scene));
        else
            control?.OnUserEvent(e);
    }

    public void Release() => ReleaseControl();

    protected override void OnActiveUnitCleared() => ReleaseControl();

    private Control ChooseControl(Unit unit)
    {
        if (autoBattleEnabled)
            return new ControlAiAutoBattle(scene);
        if (aiEnabled && unit.team.tutorialController)
            return new ControlTutorial();
        if (aiEnabled && unit is { isBot: true, aiNode: not null })
            return new ControlAi(scene);
        return new ControlPlayer(scene);
    }

    // The control is removed before its release, so that code called from there finds no control in charge.
    private void ReleaseControl()
    {
        Control? released = control;
        control = null;
        released?.Release();
    }
}

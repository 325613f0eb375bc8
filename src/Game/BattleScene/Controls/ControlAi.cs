/*
 * Plays one computer-led turn as a routine on the ground view. Update starts the routine as soon
 * as a unit is active; it lets FirstBot act, waits for the HUD's resource animations and ends the
 * turn through NextRound. Release stops it.
 */
using System.Collections;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Routines;
using Viruzurive.Game.BattleScene.Selection;
using Viruzurive.Game.BattleScene.Sequences;
using Viruzurive.Game.BattleView.Grounds;

namespace Viruzurive.Game.BattleScene.Controls;

/// <summary>The turn of a unit that the computer leads.</summary>
public sealed class ControlAi(SceneManager scene) : Control
{
    /// <summary>
    /// Stays set after the routine has ended, so that Update starts no second turn on this control.
    /// </summary>
    private Routine? aiCoroutine;

    public override void Init()
    {
        SelectionManager.AiUnitSelected();
        scene.uiStats.SynchAll();
    }

    public override void Release() => aiCoroutine?.Stop();

    public override void Update()
    {
        if (aiCoroutine is null && scene.context.activeUnit is { } unit) aiCoroutine = scene.groundView.StartRoutine(AIPlayer(unit));
    }

    public override void OnCellHold(GroundCellView cellView) => cellView.TryCellTooltip();
    public override void OnCellHoldEnd(GroundCellView cellView) => cellView.HideUnitTooltip();

    private IEnumerator AIPlayer(Unit unit)
    {
        yield return null;
        SelectionManager.LookAtUnit(unit);
        // A dead unit skips its moves but still comes to NextRound, which hands the turn on.
        if (unit.alive) yield return new Guarded(FirstBot.Play(scene, unit), fault => Log.Error($"ControlAi.AIPlayer ~ [{unit.name}] ends its turn", fault));
        yield return scene.uiGameHud.WaitResourceConsumptionAnimationsEnd();
        NextRound();
    }

    private void NextRound()
    {
        SceneContext context = scene.context;
        // Another control may have taken over during the waits; then the turn is no longer this
        // one's to end.
        if (context.control != this) return;
        if (context.deadUnits.Count > 0)
        {
            Unit[] dead = [.. context.deadUnits];
            // Emptied before the sequence starts, because that calls NextRound again: a full list
            // would show the same deaths once more.
            context.deadUnits.Clear();
            new UnitDeathSequence(dead, NextRound).Start();
            return;
        }
        context.ActivateControl(null);
        scene.uiGameHud.TurnEndInstant();
    }
}

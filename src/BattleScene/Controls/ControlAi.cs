/*
 * Plays the whole turn of a computer-led unit in one coroutine, which the first Update with an
 * active unit starts. Think takes step after step until the turn is over or auto battle is
 * switched on, and NextRound then shows the waiting deaths and passes the battle on. Release stops
 * the coroutine and the turn.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleScene.Sequences;
using Viruzurive.BattleScene.Tools;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleScene.Controls;

/// <summary>The turn of a unit that the computer leads.</summary>
public sealed class ControlAi(SceneManager scene) : Control
{
    /// <summary>
    /// Never set back to null, so one control starts at most one turn.
    /// </summary>
    private Routine? aiCoroutine;
    private AiTurn? turn;

    public override void Init()
    {
        SelectionManager.AiUnitSelected();
        scene.uiStats.SynchAll();
    }

    public override void Release()
    {
        aiCoroutine?.Stop();
        turn?.Release();
        AiDebugLayer.Clear();
    }

    public override void Update()
    {
        if (aiCoroutine is null && scene.context.activeUnit is { } unit)
            aiCoroutine = scene.groundView.StartRoutine(AIPlayer(unit));
    }

    public override void OnCellHold(GroundCellView cellView) => cellView.TryCellTooltip();

    private IEnumerator AIPlayer(Unit unit)
    {
        yield return null;
        // After a fault the unit just ends its turn, so that the battle doesn't stand still.
        yield return new Guarded(Think(unit), fault => Log.Error($"ControlAi.AIPlayer ~ [{unit.name}] ends its turn", fault));
        NextRound();
    }

    private IEnumerator Think(Unit unit)
    {
        turn = new(unit, new ShownAiService(scene).InitWithContext(scene.context));
        // Auto battle is looked at between steps only; a step that has begun is played to its end.
        while (turn.goesOn && !scene.context.autoBattleEnabled)
        {
            SelectionManager.AiUnitSelected();
            SelectionManager.LookAtUnit(unit);
            yield return turn.Step();
            if (turn.debugNode is { } step)
                AiDebugLayer.AdvanceNode(step);
            while (!AiDebugLayer.GetNextNodeStatus())
                yield return null;
            yield return scene.playback.Watch(scene.uiGameHud.WaitResourceConsumptionAnimationsEnd());
        }
    }

    private void NextRound()
    {
        SceneContext context = scene.context;
        // NextRound also arrives as the callback of the death sequence, when another control may
        // have taken over.
        if (context.control != this)
            return;
        if (context.deadUnits.Count > 0)
        {
            // Copied and cleared before the sequence starts, because the sequence calls NextRound
            // again: with the list still full, the same deaths would be shown over and over.
            Unit[] dead = [.. context.deadUnits];
            context.deadUnits.Clear();
            new UnitDeathSequence(dead, NextRound).Start();
            return;
        }
        // The player has stopped watching, so the rest of the battle is simulated out of sight.
        if (context is { autoBattleEnabled: true, winner: null, teamToRevive: null, activeUnit.alive: true })
        {
            context.ActivateActiveUnitLogic(forceOverride: false);
            return;
        }
        context.ActivateControl(null);
        scene.uiGameHud.TurnEndInstant();
    }
}

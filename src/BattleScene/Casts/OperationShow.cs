using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Casts;

/// <summary>Replays what one operation has done to one target: numbers move, units are dragged or stand elsewhere.</summary>
internal sealed class OperationShow(SceneManager scene, CastChanges changes)
{
    private const float GlideSpeed = 9;
    private const float LongestFrame = .05f;

    /// <summary>The share of the way to the next cell after which that cell's effects are shown.</summary>
    private const float Arrival = .6f;

    public IEnumerator ExecuteShow(Operation operation, SpellOperationAction action)
    {
        List<StepEvent> own = changes.Take(action.changes);
        if (action is SpellOperationActionPull { target: { } pulled } && scene.groundView.GetUnitById(pulled) is { } view)
            yield return Drag(view, own);
        else
            yield return Play(own);
        if (operation.deferred || action.target is not { } target)
            yield break;
        switch (action)
        {
            case SpellOperationActionStat { stat: Stat.Hp, value: < 0, armor: not 0 and int armor }:
                UnitViewHelper.ShowArmorEffect(target, armor);
                break;
            case SpellOperationActionStat { stat: Stat.Hp, delta: > 0 }:
                GameService.RandomSpeechManager.OnHeal(action.caster, target);
                break;
            case SpellOperationActionPull { isHeld: true }:
                UnitViewHelper.ShowHeld(target);
                break;
            case SpellOperationActionStatFreeze frozen:
                scene.uiStats.Get(target).SetFreeze(frozen.stat, true);
                break;
            case SpellOperationActionStatRefresh:
                UnitViewHelper.ShowRefresh(action.caster);
                break;
        }
    }

    /// <summary>Shows a teleport at once, without the effects of the new cell.</summary>
    public void VisualExecute(SpellOperationActionTeleport leap)
    {
        if (scene.groundView.GetUnitById(leap.caster) is not { } view)
            return;
        view.SetPosVisual(leap.to);
        SelectionManager.Follow(view.unit, leap.from, leap.to);
    }

    public IEnumerator ShowDeath(Unit unit) =>
        Play(
            changes.Take(change =>
                change is StepEvent.GraveLaid grave && grave.unit == unit.id || change is StepEvent.UnitDied death && death.unit == unit.id
            )
        );

    private IEnumerator Play(List<StepEvent> seen)
    {
        foreach (StepEvent change in seen)
            yield return scene.playback.Play(change);
    }

    /// <summary>Drags a unit from cell to cell. The token and the effects of each cell are shown when the unit gets there.</summary>
    private IEnumerator Drag(UnitView view, List<StepEvent> own)
    {
        for (int i = 0; i < own.Count; )
        {
            int end = EndOfStep(own, i);
            List<StepEvent> step = own[i..end];
            i = end;
            if (step.Find(change => change is StepEvent.UnitMoved) is not StepEvent.UnitMoved move)
            {
                yield return Play(step);
                continue;
            }
            step.Remove(move);
            yield return DoMove2(view, move, step);
        }
    }

    /// <summary>
    /// Finds the end of one step of a dragged unit. A step begins with the token that the unit crushes, or with the move itself.
    /// </summary>
    private static int EndOfStep(List<StepEvent> own, int start)
    {
        bool moved = own[start] is StepEvent.UnitMoved;
        int end = start + 1;
        for (; end < own.Count; end++)
        {
            if (moved && own[end] is StepEvent.UnitMoved or StepEvent.TokenGone)
                break;
            moved |= own[end] is StepEvent.UnitMoved;
        }
        return end;
    }

    private IEnumerator DoMove2(UnitView view, StepEvent.UnitMoved move, List<StepEvent> onArrival)
    {
        if (scene.groundView.GetCellView(move.from) is not { } from || scene.groundView.GetCellView(move.to) is not { } to)
            yield break;
        bool arrived = false;
        for (float way = 0; way < 1; )
        {
            way = Math.Min(way + GlideSpeed * Math.Min(scene.world.time.delta, LongestFrame), 1);
            if (way > Arrival && !arrived)
            {
                arrived = true;
                to.ApplyStaticObjectSortingIndex();
                SelectionManager.Follow(view.unit, move.from, move.to);
                yield return Play(onArrival);
            }
            view.transform.position = Vector3.Lerp(UnitView.GetUnitPosition(from), UnitView.GetUnitPosition(to), way);
            yield return null;
        }
        view.SetPosVisual(move.to);
    }
}

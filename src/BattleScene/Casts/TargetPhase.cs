/*
 * Shows the operation blocks of a decided cast in their order. Show waits while the battle is
 * held, then plays all operations of a block side by side and goes on when the last is over.
 * FindTarget decides whether an operation is shown by ShowOnUnit or, without a unit's view, by
 * ShowOnCell. Both leave the change itself to OperationShow and add the delay, effects, sound and
 * particles around it. Show doesn't call TurnTargets, so whoever plays a cast calls it first if
 * the targets are to face the blow.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Casts;

/// <summary>Shows what a cast does to its targets: one operation after the other, each on all its targets at once.</summary>
/// <param name="byBook">Whether the spell comes from a book; its sound is then played on empty cells too.</param>
internal sealed class TargetPhase(SceneManager scene, Command scenario, CastChanges changes, bool byBook = false)
{
    private const float PauseSeconds = .5f;

    private readonly OperationShow operations = new(scene, changes);

    public IEnumerator Show(SpellAction action)
    {
        foreach (SpellOperationBlock block in action.operationBlocks)
        {
            yield return scene.status.WaitWhileLocked();
            yield return OerationCoroutine(action, block);
        }
    }

    /// <summary>Turns all targets before the spell hits them, so that they face the blow.</summary>
    public void TurnTargets(SpellAction action)
    {
        // The caster is in the set from the start, so it is never turned here. A unit hit by
        // several operations takes the direction of the first one. Add stands last in the
        // condition, so a unit that is skipped because it walks isn't marked as turned.
        HashSet<Unit> turned = [action.caster];
        foreach (SpellOperationBlock block in action.operationBlocks)
        foreach (SpellOperationAction one in block.operations)
            if (FindTarget(action, block.operation, one) is { deathIsShown: false, isWalking: false } view && turned.Add(view.unit))
                view.SetDir(one.targetDir);
    }

    /// <summary>Shows a unit's death with its grave. Each death is shown only once.</summary>
    public IEnumerator ShowDeath(Unit unit) => operations.ShowDeath(unit);

    public void VisualExecute(SpellOperationActionTeleport leap) => operations.VisualExecute(leap);

    private IEnumerator OerationCoroutine(SpellAction action, SpellOperationBlock block) =>
        scene.ShowTogether(block.operations.Select(one => OerationTargetCoroutine(action, block.operation, one)));

    /// <summary>
    /// The view is looked up when the block begins and not when the cast does, so what earlier
    /// blocks have shown counts.
    /// </summary>
    private IEnumerator OerationTargetCoroutine(SpellAction action, Operation operation, SpellOperationAction one)
    {
        FxDesc fx = scenario.GetFxByIndex(operation.index);
        return FindTarget(action, operation, one) is { } enemyView
            ? ShowOnUnit(action, operation, one, fx, enemyView)
            : ShowOnCell(action, operation, one, fx);
    }

    /// <returns>The unit on which the operation is shown; none when the spell changes a zone's cells, whoever stands on them.</returns>
    private UnitView? FindTarget(SpellAction action, Operation operation, SpellOperationAction one) =>
        operation.targetRule.id == "target_cell" && action.spell.inputRule.isZone ? null : scene.groundView.GetUnitById(one.target);

    private IEnumerator ShowOnUnit(SpellAction action, Operation operation, SpellOperationAction one, FxDesc fx, UnitView enemyView)
    {
        // TurnTargets used only the first direction for each unit; a later operation may come from
        // another side.
        enemyView.SetDir(one.targetDir);
        yield return Wait.Seconds(fx.delay);
        // Without a change of stats there is no blow to show, so the flinch, the standstill and
        // the slow motion are left out together.
        if (one.targetStatsChanged && fx.playTargetAnimation)
        {
            enemyView.ShowHit(one.caster, null);
            Standstill.Hold(enemyView, scene.groundView.GetUnitById(one.caster));
            if (one.targetDeath && scene.context.winner is not null)
                LastBlow.Slow(scene, enemyView);
        }
        yield return operations.ExecuteShow(operation, one);
        // The doubled number needs luck on the cast and on this very operation, and a change of
        // health other than 0.
        if (
            action.casterLuck
            && operation.casterLuck
            && one is SpellOperationActionStat { stat: Stat.Hp, value: not 0, target: { } struck }
        )
            UnitViewHelper.ShowDoubled(struck);
        UnitViewHelper.ShowEffects(fx, one.target, one.effect);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.SpellHitSound(action.spell, operation));
        GameService.ParticleManager.Play(enemyView, fx, manuallyDestroy: true, scene.groundView.GetUnitById(one.caster));
        // Death comes after the change, the sound and the particles, so that the blow is seen
        // before the unit falls.
        if (one is { targetDeath: true, target: { } victim })
            yield return ShowDeath(victim);
        // Keeps the block open a little longer. With two targets delayed by .2 and .6 s, the next
        // block begins after 1.1 s at the earliest, because the slower one counts.
        yield return Wait.Seconds(PauseSeconds);
    }

    private IEnumerator ShowOnCell(SpellAction action, Operation operation, SpellOperationAction one, FxDesc fx)
    {
        yield return Wait.Seconds(fx.delay);
        yield return operations.ExecuteShow(operation, one);
        UnitViewHelper.ShowEffects(fx, one.target, one.effect);
        if (byBook)
            GameService.AudioPlayer.PlaySound(NameAudioHelper.SpellHitSound(action.spell, operation));
        // The particles need a unit's view as their source. If the operation's caster has none,
        // the active unit's is used; without either of them, or without a view of the cell, no
        // particles appear.
        UnitView? caster = scene.groundView.GetUnitById(one.caster) ?? scene.groundView.GetUnitById(scene.context.activeUnit);
        if (caster is not null && scene.groundView.GetCellView(one.cell) is { } cellView)
            GameService.ParticleManager.Play(caster, cellView, fx, manuallyDestroy: true);
    }
}

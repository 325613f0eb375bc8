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

/// <summary>What a cast does to its targets: one operation after the other, each on all whom it reaches at once.</summary>
/// <param name="byBook">Whether the spell comes from a book; its sound is then played on empty cells too.</param>
internal sealed class TargetPhase(SceneManager scene, Command scenario, CastChanges changes, bool byBook = false)
{
    private const float PauseSeconds = .5f;

    private readonly OperationShow operations = new(scene, changes);

    public IEnumerator Show(SpellAction action)
    {
        foreach (SpellOperationBlock block in action.operationBlocks)
            yield return OerationCoroutine(action, block);
    }

    /// <summary>Shows a unit's death with its grave. Each death is shown only once.</summary>
    public IEnumerator ShowDeath(Unit unit) => operations.ShowDeath(unit);

    public void VisualExecute(SpellOperationActionTeleport leap) => operations.VisualExecute(leap);

    private IEnumerator OerationCoroutine(SpellAction action, SpellOperationBlock block) =>
        scene.ShowTogether(block.operations.Select(one => OerationTargetCoroutine(action, block.operation, one)));

    private IEnumerator OerationTargetCoroutine(SpellAction action, Operation operation, SpellOperationAction one)
    {
        FxDesc fx = scenario.GetFxByIndex(operation.index);
        bool isForCell = operation.targetRule.id == "target_cell" && action.spell.inputRule.isZone;
        UnitView? enemyView = isForCell ? null : scene.groundView.GetUnitById(one.target);
        return enemyView is null ? ShowOnCell(action, operation, one, fx) : ShowOnUnit(action, operation, one, fx, enemyView);
    }

    private IEnumerator ShowOnUnit(SpellAction action, Operation operation, SpellOperationAction one, FxDesc fx, UnitView enemyView)
    {
        enemyView.SetDir(one.targetDir);
        yield return Wait.Seconds(fx.delay);
        if (one.targetStatsChanged && fx.playTargetAnimation)
        {
            enemyView.ShowHit(one.caster, null);
            Standstill.Hold(enemyView, scene.groundView.GetUnitById(one.caster));
        }
        yield return operations.ExecuteShow(operation, one);
        if (
            action.casterLuck
            && operation.casterLuck
            && one is SpellOperationActionStat { stat: Stat.Hp, value: not 0, target: { } struck }
        )
            UnitViewHelper.ShowDoubled(struck);
        UnitViewHelper.ShowEffects(fx, one.target, one.effect);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.SpellHitSound(action.spell, operation));
        GameService.ParticleManager.Play(enemyView, fx, manuallyDestroy: true, scene.groundView.GetUnitById(one.caster));
        if (one is { targetDeath: true, target: { } victim })
            yield return ShowDeath(victim);
        yield return Wait.Seconds(PauseSeconds);
    }

    private IEnumerator ShowOnCell(SpellAction action, Operation operation, SpellOperationAction one, FxDesc fx)
    {
        yield return Wait.Seconds(fx.delay);
        yield return operations.ExecuteShow(operation, one);
        UnitViewHelper.ShowEffects(fx, one.target, one.effect);
        if (byBook)
            GameService.AudioPlayer.PlaySound(NameAudioHelper.SpellHitSound(action.spell, operation));
        UnitView? caster = scene.groundView.GetUnitById(one.caster) ?? scene.groundView.GetUnitById(scene.context.activeUnit);
        if (caster is not null && scene.groundView.GetCellView(one.cell) is { } cellView)
            GameService.ParticleManager.Play(caster, cellView, fx, manuallyDestroy: true);
    }
}

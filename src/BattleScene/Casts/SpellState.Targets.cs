using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Casts;

/// <summary>Shows a spell on its way from the caster's hand to the targets.</summary>
public abstract partial class SpellState
{
    private const float SecondsWithoutBullet = .5f;

    protected virtual IEnumerator SpellInternalCoroutine(UnitView casterView, bool showBullets)
    {
        yield return Held();
        if (showBullets)
        {
            BulletPackCoroutine(casterView, spellAction.bulletTargets);
            yield return missiles.Land();
            // The ground shakes when the spell hits it, however long the caster has swung and the bullets have flown.
            if (!spellAction.targetLuck)
                UnitViewHelper.ApplyScenarioEffects(scenario.effects);
        }
        yield return Held();
        yield return spell.inputRule.isUnitTarget ? SpellCoroutineUnit(casterView) : SpellCoroutineCell(casterView);
    }

    /// <summary>Lets the bullets fly to all targets at the same time.</summary>
    private void BulletPackCoroutine(UnitView casterView, IReadOnlyList<GroundCell> enemies)
    {
        missiles.Throw(enemies.Select(cell => BulletCoroutineBase(casterView, cell)));
        if (scenario.scenario == CommandPlayScenario.meteor)
            missiles.FallInDusk();
    }

    private IEnumerator BulletCoroutineBase(UnitView casterView, GroundCell targetCell)
    {
        UnitView? targetView = scene.groundView.GetUnitById(FindTarget(targetCell));
        SceneObject? goal = targetView?.sceneObject ?? scene.groundView.GetCellView(targetCell)?.unitRoot;
        if (goal is not null)
            yield return BulletCoroutine(casterView, goal, targetView);
    }

    /// <param name="viewGo">The object to which the bullet flies.</param>
    /// <param name="targetView">The unit at which the bullet flies; none for an empty cell.</param>
    protected virtual IEnumerator BulletCoroutine(UnitView casterView, SceneObject viewGo, UnitView? targetView)
    {
        yield return null;
    }

    protected virtual IEnumerator SpellCoroutineUnit(UnitView casterView)
    {
        if (spellAction.targetLuck && scene.groundView.GetUnitById(spellAction.target) is { } evading)
        {
            yield return evading.ShowSpellEvadeEffect();
            scene.status.OnSpellEvade?.Invoke();
            yield break;
        }
        yield return targets.Show(spellAction);
        yield return ChampionTest();
    }

    protected virtual IEnumerator SpellCoroutineCell(UnitView casterView)
    {
        // When there are targets, bullets have already flown to them; only an empty cell still needs one.
        if (spellAction.bulletTargets.Count == 0 && scene.groundView.GetCellView(inputCell) is { } cellView)
            yield return BulletCoroutine(casterView, cellView.unitRoot, null);
        if (spellAction.targetLuck)
            yield break;
        yield return targets.Show(spellAction);
        yield return ChampionTest();
    }

    /// <returns>None for a spell that throws nothing that can be seen.</returns>
    protected ParticleDescription? Throw(UnitView from, UnitView? strength)
    {
        GameService.AudioPlayer.PlaySound(NameAudioHelper.SpellBulletSound(spell, spell.main));
        return GameService.ParticleManager.Play(from, scenario.bulletFx!, manuallyDestroy: false, strength);
    }

    protected static IEnumerator WaitWithoutBullet()
    {
        yield return Wait.Seconds(SecondsWithoutBullet);
    }

    /// <summary>How the bullet's place is mirrored with its caster.</summary>
    protected Vector3 Mirroring(UnitView casterView) =>
        ParticleManager.GetOffsetOrientationScale(casterView.animator.isFront, casterView.animator.flipX, scenario.bulletFx!);

    /// <summary>
    /// Finds the unit that was hit on a cell. The rules run ahead of the screen, so the unit may already have been moved away or killed.
    /// </summary>
    private Unit? FindTarget(GroundCell cell)
    {
        if (cell == inputCell)
            return spellAction.target;
        IEnumerable<SpellOperationAction> all = spellAction.operationBlocks.SelectMany(block => block.operations);
        return all.FirstOrDefault(operation => operation.cell == cell && operation.target is not null)?.target ?? cell.unit;
    }
}

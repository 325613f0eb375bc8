/*
 * Plays a book spell as a chain of coroutines in which each stage waits for the one before.
 * ShowSpell plays the cost, moves the camera to the targets, runs the spell's scenario and then
 * waits for the HUD. In a meteor scenario each bullet target gets a missile, and some bare cells
 * of the zone get one for show. The missiles fly side by side, and Land brings them together again
 * before the target phase shows what the spell did.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Inputs;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.BattleScene.Controls;
using Viruzurive.BattleScene.Selection;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Bullets;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Sounds;
using Viruzurive.BattleView.Sounds.Voices;
using Viruzurive.Common.Chance;

namespace Viruzurive.BattleScene.Casts;

/// <summary>Shows one spell of a team's book. It comes from the sky and needs nobody who strikes.</summary>
public sealed class SpellBookService(SceneManager scene, SpellAction spellAction, CastChanges changes)
{
    private const float SecondsWithoutBullet = .5f;

    private readonly Spell spell = spellAction.spell;
    private readonly Command scenario = GameService.CommandManager.GetByIdSilentFail(spellAction.spell.id);
    private readonly Missiles missiles = new(scene);

    public IEnumerator ShowSpell()
    {
        foreach (StepEvent cost in changes.Take(change => change is StepEvent.StatChanged { cause: StatCause.Cost }))
            yield return scene.playback.Play(cost);
        yield return scene.status.WaitWhileLocked();
        yield return FocusCamera();
        scene.uiGameHud.SetSpellBookInteractable(scene.context.control is ControlPlayer); // a round may begin with a spell of its own
        yield return SpellScenarioNormal();
        yield return scene.status.WaitWhileLocked();
        // The cast is over for the caller only when the HUD has no animation left; the count is
        // checked again each frame.
        while (scene.uiGameHud.CountAnimatedOnjects() > 0)
            yield return null;
    }

    private IEnumerator FocusCamera()
    {
        // The camera reports its arrival through a callback, which is turned into a wait here.
        // Without that call the cast would never go on.
        bool arrived = false;
        SelectionManager.CameraFocus(spellAction.mainTargets, () => arrived = true);
        while (!arrived)
            yield return null;
    }

    private IEnumerator SpellScenarioNormal()
    {
        // A caster without a view only loses the voice and the effect; the spell itself goes on.
        if (scene.groundView.GetUnitById(spellAction.caster) is { } casterView)
        {
            GameService.VoiceoverManager.RaiseTrigger(VoiceoverTriggerType.SpellCasted, spellAction.caster.name);
            GameService.ParticleManager.Play(casterView, scenario.casterFx!, manuallyDestroy: true, casterView);
        }
        yield return scene.status.WaitWhileLocked();
        // The call only starts the missiles and returns at once; the waiting is done by Land. In
        // other scenarios nothing has been thrown, so Land ends at its first check.
        if (scenario.scenario == CommandPlayScenario.meteor)
            BulletPackCoroutine();
        yield return missiles.Land();
        UnitViewHelper.ApplyScenarioEffects(scenario.effects);
        yield return scene.status.WaitWhileLocked();
        yield return new TargetPhase(scene, scenario, changes, byBook: true).Show(spellAction);
    }

    private void BulletPackCoroutine()
    {
        // The position is kept beside each target so that the cells added for show can skip those
        // that a missile already aims at.
        List<(IntVector2 Goal, BulletTarget Target)> targets =
        [
            .. spellAction.bulletTargets.Select(cell => (cell.pos, CreateTargetObject(cell))),
        ];
        // What falls between the targets hits nobody and is only seen.
        if (spell.inputRule is Zone zone && spellAction.inputCell is { } aim)
            foreach (GroundCell cell in zone.GetZoneCellsInPos(aim.ground, aim.pos))
                if (IsBare(cell) && !targets.Exists(target => target.Goal == cell.pos) && DoRandomCheck((int)scenario.flyToEmptyCellChance))
                    targets.Add((cell.pos, new CellBulletTarget(cell, scene.groundView)));
        missiles.Throw(targets.Select(target => BulletCoroutineBase(target.Target)));
        // The dusk runs beside this cast and watches the same flights, so it lifts once the last
        // missile is down.
        missiles.FallInDusk();
    }

    private IEnumerator BulletCoroutineBase(BulletTarget target)
    {
        // The delay is part of the flight, so Land also waits for missiles that haven't appeared
        // yet.
        yield return Wait.Seconds(SharedRandomGenerator.self.Get(scenario.bulletDelayMin, scenario.bulletDelayMax));
        yield return MeteorBulletCoroutine(target);
    }

    private IEnumerator MeteorBulletCoroutine(BulletTarget target)
    {
        FxDesc bulletFx = scenario.bulletFx!;
        ParticleDescription? bullet = GameService.ParticleManager.Play(target, bulletFx, manuallyDestroy: false);
        GameService.AudioPlayer.PlaySound(NameAudioHelper.SpellBulletSound(spell, spell.main));
        // With nothing to show or nowhere to fly, a short pause takes the place of the flight, and
        // the impact mark is left out.
        if (bullet is null || target.GetTargetGo() is not { } goal)
        {
            yield return Wait.Seconds(SecondsWithoutBullet);
            yield break;
        }
        bullet.transform.localScale *= target.EffectScale();
        Vector3 sky = Flight.FindSky(
            scene.gameCamera.sceneCamera,
            goal.transform.position,
            bulletFx.GetStartAngle(target.isFront, target.flipX)
        );
        // The start in the sky is worked out once and stays fixed, while the goal's position is
        // read anew at each call, so a target that moves is still met.
        yield return Flight.Fly(
            bullet,
            target.sceneRoot!,
            () => sky,
            () => goal.transform.position + target.CalcOffset(scenario),
            bulletFx.moveSpeed
        );
        // The impact mark comes after the flight, only for targets that want it on the cell and
        // only if the scenario has an effect with index 1.
        if (
            target.effectOnCell
            && scenario.HasFx(1)
            && GameService.ParticleManager.Play(target, scenario.GetFxByIndex(1), manuallyDestroy: true) is { } mark
        )
            mark.transform.localScale *= target.EffectScale();
    }

    private BulletTarget CreateTargetObject(GroundCell x)
    {
        // The spell's record knows which unit stood on the cell when the spell hit; the cell may be empty by now.
        IEnumerable<SpellOperationAction> all = spellAction.operationBlocks.SelectMany(block => block.operations);
        // The first recorded operation on this cell that has a target wins, then the unit standing
        // there now, and only then the cell itself. A unit that has since left the cell is thus
        // still aimed at.
        return (all.FirstOrDefault(operation => operation.cell == x && operation.target is not null)?.target ?? x.unit) is { } unit
            ? new UnitBulletTarget(unit, scene.groundView)
            : new CellBulletTarget(x, scene.groundView);
    }

    /// <summary>
    /// A cell with a unit, a unit reference or a blocking grave is left out, so a missile thrown
    /// for show doesn't seem to hit something.
    /// </summary>
    private static bool IsBare(GroundCell cell) => cell.IsPassable(true) && cell is { unit: null, unitRef: null, graveBlocker: false };

    /// <summary>Rolls a chance in percent. It is only for show, so it never uses the match's random generator.</summary>
    private static bool DoRandomCheck(int w) => SharedRandomGenerator.self.Get(0, 100) < w;
}

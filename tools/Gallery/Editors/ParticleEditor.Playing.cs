/*
 * Runs a cast as a chain of routines. FxAction starts Cast, which plays the caster's movement and
 * effect, waits for Shoot unless the spell is instant, and then lets PlayAllOperationFx start one
 * PlayOperationFx for each operation. The effects are made by PlayFx, which keeps them in
 * activeParticles until they are destroyed, so that StopActiveParticles can reach them.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.BattleView;
using Viruzurive.BattleView.Bullets;
using Viruzurive.BattleView.Effects;

namespace Viruzurive.Gallery.Editors;

/// <summary>Casts a spell as it looks in a battle.</summary>
public sealed partial class ParticleEditor
{
    private const float WaitWithoutBullet = .5f;

    private readonly List<ParticleDescription> activeParticles = [];

    /// <summary>The effects that are playing now.</summary>
    public IReadOnlyList<ParticleDescription> playing => activeParticles;

    /// <summary>Casts the selected spell. While one of its effects is selected, no other one is shown on the target.</summary>
    public void FxAction(UnitDesc by, UnitDesc at)
    {
        if (GameService.CommandManager.GetById(activeSpell) is not { } command || !by.isShown)
            return;
        if (activeSpellFx is not null && activeSpellFx == command.chooseTargetFx)
            PlayFx(by, activeSpellFx);
        else if (command.scenario != CommandPlayScenario.lightning) // no spell is cast like that
            StartRoutine(Cast(command, spellHelper.GetById(activeSpell)!, by, at));
    }

    public void StopActiveParticles()
    {
        // Walks a copy, since an effect that is destroyed by Stop takes itself off the list, and a
        // list can't change while it is walked.
        foreach (ParticleDescription effect in activeParticles.ToArray())
            effect.Stop();
    }

    private ParticleDescription? PlayFx(UnitDesc unit, FxDesc effect)
    {
        ParticleDescription? played = GameService.ParticleManager.SetUpParticle(
            effect,
            unit.animator.Model,
            null,
            UNIT_SORTING_INDEX,
            unit.animator.isFront,
            unit.animator.flipX,
            unit.animator.gameHeight,
            manuallyDestroy: true,
            additionScale: 1
        );
        if (played is null)
            return null;
        played.SetCellSortingOverride();
        played.SetSorting();
        activeParticles.Add(played);
        played.onDestroy += gone => activeParticles.Remove(gone);
        return played;
    }

    private IEnumerator Cast(Command command, SpellSrc spell, UnitDesc by, UnitDesc at)
    {
        by.Play(command.GetSpellAnimation(by.animator.GetActionAnimationName()));
        if (command.casterFx!.delay > 0)
            yield return Wait.Seconds(command.casterFx.delay);
        PlayFx(by, command.casterFx);
        if (command.scenario != CommandPlayScenario.instant)
        {
            yield return Wait.Seconds(command.bulletFx!.delay);
            yield return Shoot(command.bulletFx, by, at, falls: command.scenario == CommandPlayScenario.meteor);
        }
        yield return PlayAllOperationFx(command, spell, at);
    }

    private IEnumerator Shoot(FxDesc effect, UnitDesc by, UnitDesc at, bool falls)
    {
        if (PlayFx(falls ? at : by, effect) is not { } bullet)
        {
            yield return Wait.Seconds(WaitWithoutBullet);
            yield break;
        }
        // The flight runs in the world but the scene is scaled by the zoom: a speed of 100 becomes
        // 200 at zoom 2, so the bullet crosses the scene in the same time.
        float speed = effect.moveSpeed * viewZoom;
        if (!falls)
        {
            yield return Flight.Fly(bullet, sceneRoot, () => by.GetUnitWorldPos(effect), () => at.GetUnitWorldPosHeightOnly(effect), speed);
            yield break;
        }
        // Hangs on the scene, so the start in the sky moves along when the view is dragged or
        // zoomed during the fall.
        Transform start = new SceneObject("start dummy", sceneRoot).transform;
        start.position = Flight.FindSky(
            field.camera,
            at.GetUnitWorldPos(effect),
            effect.GetStartAngle(by.animator.isFront, by.animator.flipX)
        );
        yield return Flight.Fly(bullet, sceneRoot, () => start.position, () => at.GetUnitWorldPos(effect), speed);
        start.sceneObject.Destroy();
    }

    /// <summary>Plays the effects on the target: first all those of order 1 together, and when they are over, those of the next order.</summary>
    private IEnumerator PlayAllOperationFx(Command command, SpellSrc spell, UnitDesc at)
    {
        // Orders have to follow each other without a gap, since the first one without operations
        // ends the loop. Orders 1, 1, 2 give two effects together, then one, and the end at 3.
        for (int order = 1; ; order++)
        {
            List<Routine> together = [];
            for (int i = 0; i < spell.operations.Count; i++)
                if (spell.operations[i].order == order)
                    together.Add(StartRoutine(PlayOperationFx(command.GetFxByIndex(i), at)));
            if (together.Count == 0)
                yield break;
            // A routine ends once its effect has begun, so the next order waits for the longest
            // delay and not for the effects to fade: delays of .2 and .5 give half a second.
            while (together.Exists(static effect => !effect.ended))
                yield return null;
        }
    }

    private IEnumerator PlayOperationFx(FxDesc effect, UnitDesc at)
    {
        // Leaves before the delay, so effects that aren't selected cost no time and cause no hit
        // movement.
        if (activeSpellFx is not null && activeSpellFx != effect)
            yield break;
        yield return Wait.Seconds(effect.delay);
        PlayFx(at, effect);
        if (effect.playTargetAnimation)
            at.Play(at.animator.GetHitAnimationName());
    }
}

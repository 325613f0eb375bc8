/*
 * Drops a bullet onto the target from a point in the sky, which Flight.FindSky derives from the
 * camera, the target's position and the start angle.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Bullets;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Casts;

/// <summary>A bullet falls from the sky onto the target.</summary>
public sealed class SpellStateMeteor(SpellAction spellAction, Command scenario, CastChanges changes)
    : SpellState(spellAction, scenario, changes)
{
    protected override IEnumerator BulletCoroutine(UnitView casterView, SceneObject viewGo, UnitView? targetView)
    {
        FxDesc bulletFx = scenario.bulletFx!;
        // Over an empty cell the caster's view takes the target's place, and no second view is
        // passed.
        ParticleDescription? bullet = Throw(targetView ?? casterView, targetView is null ? null : casterView);
        if (bullet is null)
            return WaitWithoutBullet();
        UnitAnimator animator = casterView.animator;
        // Computed once, so the start stays fixed, while End reads the target's position at each
        // call. End takes its height from the caster's measures.
        Vector3 sky = Flight.FindSky(
            scene.gameCamera.sceneCamera,
            viewGo.transform.position,
            bulletFx.GetStartAngle(animator.isFront, animator.flipX)
        );
        return Flight.Fly(bullet, casterView.groundView.transform, () => sky, End, bulletFx.moveSpeed);

        Vector3 End() =>
            viewGo.transform.position
            + new Vector3(bulletFx.GetHeightOffset(animator.gameHeight) * animator.modelScale, 0) * Mirroring(casterView);
    }
}

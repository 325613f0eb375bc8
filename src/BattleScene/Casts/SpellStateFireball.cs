/*
 * Sends a bullet from the caster to the target. Throw creates it, and Flight.Fly moves it between
 * two points given as functions, which read the positions when they are called.
 */
using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Bullets;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleScene.Casts;

/// <summary>A bullet flies from the caster to the target.</summary>
public sealed class SpellStateFireball(SpellAction spellAction, Command scenario, CastChanges changes)
    : SpellState(spellAction, scenario, changes)
{
    protected override IEnumerator BulletCoroutine(UnitView casterView, SceneObject viewGo, UnitView? targetView)
    {
        FxDesc bulletFx = scenario.bulletFx!;
        ParticleDescription? bullet = Throw(casterView, casterView);
        if (bullet is null)
            return WaitWithoutBullet();
        return Flight.Fly(bullet, casterView.groundView.transform, Start, End, bulletFx.moveSpeed);

        Vector3 Start() =>
            casterView.transform.position
            + new Vector3(bulletFx.GetOffset(casterView.animator.gameHeight, casterView.animator.isFront), 0)
                * casterView.animator.modelScale
                * Mirroring(casterView);

        // The height is measured on the target, or on the caster when no unit stands on the cell.
        Vector3 End()
        {
            UnitAnimator measured = (targetView ?? casterView).animator;
            Vector3 height = new(bulletFx.GetHeightOffset(measured.gameHeight) * measured.modelScale, 0);
            // A titan's factor comes on top of the model scale: an offset of 2 at scale 1.5 and a
            // factor of .5 gives 1.5.
            if (targetView is { unit.hero.titan: true })
                height *= measured.titanHeightMod;
            return viewGo.transform.position + height * Mirroring(casterView);
        }
    }
}

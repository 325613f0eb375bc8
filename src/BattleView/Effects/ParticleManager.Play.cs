using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Bullets;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleView.Effects;

/// <summary>Where effects are played in a battle: on fighters, on cells, and on what bullets fly to.</summary>
public sealed partial class ParticleManager
{
    /// <summary>The size of a model for which effects are drawn.</summary>
    private const float UsualModel = 50;

    /// <param name="manuallyDestroy">Whether a looping effect ends by itself, if its description says so.</param>
    /// <param name="casterUnitView">
    /// The unit that cast the spell: the effect is as large as on it. None for an effect of the fighter's own.
    /// </param>
    public ParticleDescription? Play(UnitView unitView, FxDesc fxDesc, bool manuallyDestroy, UnitView? casterUnitView)
    {
        UnitAnimator target = unitView.animator;
        float scale = (casterUnitView?.animator.modelScale ?? UsualModel) / target.modelScale;
        bool isTitan = unitView.unit.hero.titan,
            byTitan = casterUnitView is { unit.hero.titan: true };
        if (isTitan && !byTitan)
            scale /= target.titanHeightMod;
        if (byTitan && !isTitan)
            scale *= target.titanHeightMod;
        return SetUpParticle(
            fxDesc,
            target.Model,
            unitView.GetCellView(),
            unitView.sortingOrder,
            target.isFront,
            target.flipX,
            target.gameHeight,
            manuallyDestroy,
            scale
        );
    }

    /// <summary>Plays an effect on a cell, as large as it would be on the caster.</summary>
    public ParticleDescription? Play(UnitView caster, GroundCellView cellView, FxDesc fxDesc, bool manuallyDestroy) =>
        SetUpParticle(
            fxDesc,
            cellView.particleCenter,
            cellView,
            cellView.staticSortingIndex,
            front: true,
            flip: false,
            caster.animator.gameHeight,
            manuallyDestroy,
            caster.animator.Model.localScale.X / cellView.particleCenter.lossyScale.X
        );

    public ParticleDescription? Play(BulletTarget targetObj, FxDesc fxDesc, bool manuallyDestroy) =>
        targetObj.particleParent is not { } parent
            ? null
            : SetUpParticle(
                fxDesc,
                parent,
                targetObj.GetCellView(),
                targetObj.sortingOrder,
                targetObj.isFront,
                targetObj.flipX,
                targetObj.gameHeight,
                manuallyDestroy,
                additionScale: 1
            );
}

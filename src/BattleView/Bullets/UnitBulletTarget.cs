/*
 * Aims a bullet at a fighter by reading position, facing, height and sorting from its view each
 * time they are asked for. The view is looked up once, at construction; if there is none, the
 * properties fall back to neutral values, while the cell's position still comes from the unit
 * itself.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleView.Effects;
using Viruzurive.BattleView.Grounds;
using Viruzurive.BattleView.Units;

namespace Viruzurive.BattleView.Bullets;

/// <summary>A bullet's target that is a fighter. The bullet follows it if it moves.</summary>
public sealed class UnitBulletTarget(Unit unit, GroundView ground) : BulletTarget
{
    private readonly UnitView? unitView = ground.GetUnitById(unit);

    public override bool isFront => unitView?.animator.isFront ?? true;
    public override bool flipX => unitView?.animator.flipX ?? false;
    public override float gameHeight => unitView?.animator.gameHeight ?? 0;
    public override int sortingOrder => unitView?.sortingOrder ?? 0;
    public override Transform? particleParent => unitView?.animator.Model;
    public override Transform sceneRoot => ground.transform;
    public override IntVector2 pos => unit.pos;

    public override SceneObject? GetTargetGo() => unitView?.sceneObject;

    public override GroundCellView? GetCellView() => unitView?.GetCellView();

    /// <summary>
    /// Gives zero without a view or a bullet effect. Otherwise the effect's height offset for this
    /// fighter is multiplied by the model's scale and by the factor for its facing and mirroring.
    /// </summary>
    public override Vector3 CalcOffset(Command scenario)
    {
        if (unitView is null || scenario.bulletFx is not { } bullet)
            return Vector3.Zero;
        Vector3 height = new(bullet.GetHeightOffset(gameHeight), 0);
        return height * unitView.animator.modelScale * ParticleManager.GetOffsetOrientationScale(isFront, flipX, bullet);
    }
}

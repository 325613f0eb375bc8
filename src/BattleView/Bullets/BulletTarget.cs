using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleView.Bullets;

/// <summary>The target of a spell book's bullet, where its effects are played. This base class stands for no place at all.</summary>
public class BulletTarget : ObjectUnderProfiler
{
    public virtual bool isFront => true;
    public virtual bool flipX => false;
    public virtual float gameHeight => 0;
    public virtual int sortingOrder => 0;
    public virtual Transform? particleParent => null;

    /// <summary>The parent object of the bullets that fly to the target.</summary>
    public virtual Transform? sceneRoot => null;
    public virtual IntVector2 pos => default;

    /// <summary>The bullet leaves a mark on the ground.</summary>
    public virtual bool effectOnCell => false;

    public virtual SceneObject? GetTargetGo() => null;

    /// <summary>Calculates the distance from the target's own place to the point where it is hit, in the world.</summary>
    public virtual Vector3 CalcOffset(Command scenario) => Vector3.Zero;

    public virtual GroundCellView? GetCellView() => null;

    public virtual float EffectScale() => 1;
}

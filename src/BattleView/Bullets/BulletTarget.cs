using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleView.Bullets;

/// <summary>What a bullet of a spell book flies to, and where its effects are played. This one is nowhere.</summary>
public class BulletTarget : ObjectUnderProfiler
{
    public virtual bool isFront => true;
    public virtual bool flipX => false;
    public virtual float gameHeight => 0;
    public virtual int sortingOrder => 0;
    public virtual Transform? particleParent => null;

    /// <summary>Carries what flies to it.</summary>
    public virtual Transform? sceneRoot => null;
    public virtual IntVector2 pos => default;

    /// <summary>The bullet leaves a mark on the ground.</summary>
    public virtual bool effectOnCell => false;

    public virtual SceneObject? GetTargetGo() => null;

    /// <summary>From the target's own place to where it is hit, in the world.</summary>
    public virtual Vector3 CalcOffset(Command scenario) => Vector3.Zero;

    public virtual GroundCellView? GetCellView() => null;

    public virtual float EffectScale() => 1;
}

using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Grounds;
using Viruzurive.Engine.Clips;

namespace Viruzurive.BattleView.Decals;

/// <summary>A decal that plays clips.</summary>
public abstract class GroundAnimatedDecalView : GroundDecalView
{
    /// <summary>The animator on the decal's own object, unless a template has set another.</summary>
    public Animator _animator { get; set; } = null!;

    public override void Init(GroundCellView cellView, GroundDecal decal)
    {
        base.Init(cellView, decal);
        _animator ??= Get<Animator>();
    }
}

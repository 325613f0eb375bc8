using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.BattleView.Grounds;

namespace Viruzurive.BattleView.Bullets;

/// <summary>A bullet's target that is an empty cell.</summary>
public sealed class CellBulletTarget(GroundCell cell, GroundView ground) : BulletTarget
{
    /// <summary>The model size used for effects on cells, which have no model of their own.</summary>
    private const float ModelScale = 40;

    private readonly GroundCellView? cellView = ground.GetCellView(cell);

    public override int sortingOrder => cellView?.staticSortingIndex ?? 0;
    public override Transform? particleParent => cellView?.unitRoot.transform;
    public override Transform sceneRoot => ground.transform;
    public override IntVector2 pos => cell.pos;
    public override bool effectOnCell => true;

    public override SceneObject? GetTargetGo() => cellView?.unitRoot;

    public override GroundCellView? GetCellView() => cellView;

    public override float EffectScale() => ModelScale;
}

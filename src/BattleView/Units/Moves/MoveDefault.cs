using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>The walk of a fighter who goes at a steady pace.</summary>
public sealed class MoveDefault(List<IntVector2> path, Action onDone) : SteadyMove(path, onDone)
{
    protected override TrackEntry? PlayWalk() => animator.PlayLooped(animator.GetMoveAnimationName());
}

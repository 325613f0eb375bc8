using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>Walks.</summary>
public sealed class MoveDefault(List<IntVector2> path, Action onDone) : SteadyMove(path, onDone)
{
    protected override TrackEntry? PlayWalk() => animator.PlayLooped(animator.GetMoveAnimationName());
}

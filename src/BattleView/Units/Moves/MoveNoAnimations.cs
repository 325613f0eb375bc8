using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>Glides along the way quickly, without steps. It is used while fast moves are on.</summary>
public sealed class MoveNoAnimations(List<IntVector2> path, Action onDone) : SteadyMove(path, onDone)
{
    protected override TrackEntry? PlayWalk()
    {
        animator.PlayIdleAnimation(null);
        return null;
    }

    // However fast it is, no cell is leapt over.
    protected override float Advance(MovePolyLine line, float distance, MovePolyLine.Item p0, MovePolyLine.Item p1)
    {
        line.Get(distance, out MovePolyLine.Item? reached, out _);
        return reached != p0 && reached != p1 && p1.next is { } next ? MathF.BitIncrement(next.length) : distance;
    }
}

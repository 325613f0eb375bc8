/*
 * Adds a start and an end clip around the looped walk by filling in the three hooks that
 * SteadyMove.DoMove calls before, during and after the way.
 */
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>The walk of a fighter with extra movements for setting out and arriving.</summary>
public sealed class MoveDefaultPlus(List<IntVector2> path, Action onDone) : SteadyMove(path, onDone)
{
    private const string Start = "_1",
        Loop = "_2",
        End = "_3";
    private const float MixSeconds = .1f;

    protected override IEnumerator SetOut()
    {
        // Waits MixSeconds less than the clip lasts, so that the loop begins while this clip is
        // still running.
        if (animator.Play(animator.GetMoveAnimationName() + Start, null) is { } start)
            yield return Wait.Seconds(start.animationEnd - MixSeconds);
    }

    protected override TrackEntry? PlayWalk() => animator.PlayLooped(animator.GetMoveAnimationName() + Loop);

    protected override IEnumerator Settle()
    {
        if (animator.Play(animator.GetMoveAnimationName() + End, null) is { } end)
            yield return Wait.Seconds(end.animationEnd);
    }
}

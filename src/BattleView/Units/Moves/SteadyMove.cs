/*
 * Carries the fighter along a MovePolyLine frame by frame: DoMove runs SetOut, the walking loop,
 * Settle and then Arrive, while subclasses supply the clips and may change how far a frame leads.
 * Two cells steer it: reached is the last one entered, and deadEnd is where a refusal or a stop
 * request ends the walk.
 */
using Viruzurive.Engine.Figures;

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>Goes the whole way at one pace. The next cell is entered when the middle between both is passed.</summary>
public abstract class SteadyMove(List<IntVector2> path, Action onDone) : MoveState(path, onDone)
{
    private TrackEntry? track;

    protected sealed override IEnumerator DoMove(MovePolyLine line)
    {
        line.Get(0, out MovePolyLine.Item? p0, out MovePolyLine.Item? p1);
        if (p0 is null)
            yield break;
        MovePolyLine.Item reached = p0;
        MovePolyLine.Item? deadEnd = null;
        animator.SetDirection(p0.dir);
        if (SetOut() is { } start)
            yield return start;
        track = PlayWalk();
        for (float distance = 0; distance < line.length; )
        {
            float share = line.Get(distance, out p0, out p1);
            if (track is not null)
                track.timeScale = animator.GetAnimationSpeed();
            distance = Advance(line, distance + frameStep * animator.GetAnimationSpeed() * animator.GetMovementSpeed(), p0!, p1!);
            if (animator.direction != p0!.dir && deadEnd is null)
            {
                animator.SetDirection(p0.dir);
                // Turning can switch between the front and the back figure, so the track has to be
                // fetched again; otherwise the pace would be set on the old figure's entry.
                track = PlayWalk();
            }
            if (reached != p1 && share > .5f && !EnterUpTo(p1!, ref reached))
                Stop(reached);
            if (deadEnd is null && stopRequested)
                Stop(p1!);
            // Past the limit, line.Get returns deadEnd for both points, which shows that the
            // fighter has come to it.
            if (p0 == deadEnd)
                break;
            unitView.transform.position = Vector3.Lerp(p0.transform.position, p1!.transform.position, share);
            yield return null;
        }
        MovePolyLine.Item end = deadEnd ?? Last(reached);
        // The loop can end before the last middle was seen: on a way of length 3, a step from 2.4
        // to 3.05 skips it, and cell 3 is entered here.
        EnterUpTo(end, ref reached);
        if (animator.direction != end.dir)
            animator.SetDirection(end.dir);
        unitView.transform.position = reached.transform.position;
        if (Settle() is { } finish)
            yield return finish;
        yield return Arrive(reached);

        void Stop(MovePolyLine.Item at)
        {
            deadEnd = at;
            line.SetLimit(at);
        }
    }

    protected virtual IEnumerator? SetOut() => null;

    protected virtual IEnumerator? Settle() => null;

    /// <returns>The walking movement, whose pace follows the fighter's speed; none when its pace is its own.</returns>
    protected abstract TrackEntry? PlayWalk();

    /// <param name="distance">The distance that the walk would reach in this frame.</param>
    protected virtual float Advance(MovePolyLine line, float distance, MovePolyLine.Item p0, MovePolyLine.Item p1) => distance;

    private static MovePolyLine.Item Last(MovePolyLine.Item from)
    {
        while (from.next is { } next)
            from = next;
        return from;
    }
}

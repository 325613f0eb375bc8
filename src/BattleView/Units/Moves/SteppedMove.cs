namespace Viruzurive.BattleView.Units.Moves;

/// <summary>The base of walks that play a whole movement for each cell.</summary>
public abstract class SteppedMove(List<IntVector2> path, Action onDone) : MoveState(path, onDone)
{
    protected sealed override IEnumerator DoMove(MovePolyLine line)
    {
        line.GetByIndex(0, out MovePolyLine.Item? at, out _);
        if (at is null)
            yield break;
        animator.SetDirection(at.dir);
        while (at.next is { } next && !stopRequested)
        {
            bool goesOn = true;
            animator.SetDirection(at.dir);
            yield return Step(at, next, () => goesOn = Enter(next));
            at = next;
            if (!goesOn)
                break;
        }
        yield return Arrive(at);
    }

    /// <param name="enter">Has to be called once, when the view comes into the next cell.</param>
    protected abstract IEnumerator Step(MovePolyLine.Item p0, MovePolyLine.Item p1, Action enter);

    protected static Wait Wait(float seconds) => Viruzurive.Engine.Routines.Wait.Seconds(seconds);
}

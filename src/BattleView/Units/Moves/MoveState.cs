using Viruzurive.BattleView.Units.States;

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>
/// The base of all walks. When the fighter enters a cell on the screen, the rules take the step and say whether the walk goes on. It always
/// ends on the last cell that they allowed.
/// </summary>
public abstract class MoveState(List<IntVector2> path, Action onDone) : UnitViewState
{
    private const float LongestFrame = .05f;

    private bool done;

    protected bool stopRequested { get; private set; }
    protected UnitAnimator animator => unitView.animator;

    /// <summary>The time since the last frame, with an upper limit: after a slow frame the fighter doesn't leap.</summary>
    protected float frameStep => Math.Min(unitView.world.time.delta, LongestFrame);

    public sealed override void Enable(UnitViewStateMachine stateMachine)
    {
        base.Enable(stateMachine);
        MovePolyLine line = new();
        line.Init([.. path.Select(FindPlace)], path);
        unitView.groundView.StartRoutine(Walk(line));
    }

    public sealed override void RequestStop() => stopRequested = true;

    public sealed override bool Update()
    {
        if (done)
            onDone();
        return done;
    }

    protected abstract IEnumerator DoMove(MovePolyLine line);

    /// <returns>Whether the walk may go on from that cell.</returns>
    protected bool Enter(MovePolyLine.Item next) => unitView.OnCellEnter(next.pos);

    /// <summary>Enters all cells up to this one that haven't been entered yet.</summary>
    /// <param name="reached">The last cell that has been entered.</param>
    /// <returns>Whether the walk may go on from that cell.</returns>
    protected bool EnterUpTo(MovePolyLine.Item to, ref MovePolyLine.Item reached)
    {
        while (reached.index < to.index && reached.next is { } next)
        {
            reached = next;
            if (!Enter(next))
                return false;
        }
        return true;
    }

    /// <summary>Ends the walk on this cell: the fighter falls if the way has killed it, and stands idle otherwise.</summary>
    protected IEnumerator Arrive(MovePolyLine.Item end)
    {
        animator.FlashAnimation();
        if (unitView.unit.dead)
        {
            animator.ShowHit(null);
            yield return unitView.ShowDeathCoroutine("");
        }
        else
            unitView.PlayIdleAnimation();
        yield return unitView.groundView.scene.WaitWhileLocked();
    }

    private IEnumerator Walk(MovePolyLine line)
    {
        yield return new Guarded(DoMove(line), fault => Log.Error($"MoveState.DoMove ~ the walk ends here [{unitView}]", fault));
        done = true;
    }

    private Transform FindPlace(IntVector2 pos) =>
        unitView.groundView.GetCellView(pos)?.tokenRoot.transform
        ?? throw new InvalidOperationException($"{unitView} can't walk over {pos}: there is no cell.");
}

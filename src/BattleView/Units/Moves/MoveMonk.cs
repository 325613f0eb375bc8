namespace Viruzurive.BattleView.Units.Moves;

/// <summary>The walk of a fighter who hops from cell to cell.</summary>
public sealed class MoveMonk(List<IntVector2> path, Action onDone) : SteppedMove(path, onDone)
{
    protected override IEnumerator Step(MovePolyLine.Item p0, MovePolyLine.Item p1, Action enter)
    {
        if (animator.PlayMoveAnimation(null) is not { } hop)
            yield break;
        hop.timeScale = animator.GetAnimationSpeed() * animator.GetMovementSpeed();
        float total = hop.animation.duration / hop.timeScale;
        bool entered = false;
        // The unit changes its cell in the middle of the hop; its look is still on the way.
        for (float gone = 0; gone < total; gone += unitView.world.time.delta)
        {
            float share = gone / total;
            if (share >= .5f && !entered)
            {
                entered = true;
                enter();
                unitView.SetPosVisual(p1.pos);
            }
            unitView.visual.transform.position = Vector3.Lerp(p0.transform.position, p1.transform.position, share);
            yield return null;
        }
        if (!entered)
            enter();
        unitView.SetPosVisual(p1.pos);
        unitView.visual.transform.localPosition = default;
        animator.FlashAnimation();
    }
}

namespace Viruzurive.BattleView.Units.Moves;

/// <summary>The walk of a fighter who winds up and slides from cell to cell.</summary>
public sealed class MoveRogue(List<IntVector2> path, Action onDone) : SteppedMove(path, onDone)
{
    protected override IEnumerator Step(MovePolyLine.Item p0, MovePolyLine.Item p1, Action enter)
    {
        if (animator.PlayMoveAnimation(null) is not { } slide)
            yield break;
        slide.timeScale = animator.GetAnimationSpeed();
        float total = slide.animation.duration / slide.timeScale;
        double end = unitView.world.time.now + total;
        yield return Wait(animator.moveDelay * total);

        slide.timeScale = animator.GetAnimationSpeed() * animator.GetMovementSpeed();
        bool entered = false;
        for (float w = 0; w < 1; )
        {
            w = Math.Clamp(w + frameStep * animator.GetMovementSpeed(), 0, 1);
            unitView.transform.position = Vector3.Lerp(p0.transform.position, p1.transform.position, w);
            // Fast moves can carry it over the middle and to the end within a frame.
            if (w > .5f && !entered)
            {
                entered = true;
                enter();
            }
            yield return null;
        }
        unitView.SetPosVisual(p1.pos);
        animator.FlashAnimation();
        while (unitView.world.time.now < end)
            yield return null;
    }
}

/*
 * Moves the unit from one cell to the next in an arc that lasts as long as its hop animation. Step
 * runs once per frame, and calls enter when half the way is done.
 */
using System.Collections;

namespace Viruzurive.Game.BattleView.Units.Moves;

/// <summary>Hops.</summary>
public sealed class MoveMonk(List<IntVector2> path, Action onDone) : SteppedMove(path, onDone)
{
    private const float HopHeight = 46;

    protected override IEnumerator Step(MovePolyLine.Item p0, MovePolyLine.Item p1, Action enter)
    {
        if (animator.PlayMoveAnimation(null) is not { } hop) yield break;
        hop.timeScale = animator.GetAnimationSpeed() * animator.GetMovementSpeed();
        // A clip of .6 seconds at a time scale of 2 gives a hop of .3.
        float total = hop.animation.duration / hop.timeScale;
        bool entered = false;
        // The unit changes its cell in the middle of the hop; only its look is in the air.
        for (float gone = 0; gone < total; gone += unitView.world.time.delta)
        {
            float share = gone / total;
            if (share >= .5f && !entered)
            {
                entered = true;
                enter();
                unitView.SetPosVisual(p1.pos);
            }
            // A straight line between the cells plus half a sine wave: no height at either end, 46
            // units in the middle.
            Vector3 place = Vector3.Lerp(p0.transform.position, p1.transform.position, share) + new Vector3(0, MathF.Sin(share * MathF.PI) * HopHeight, 0);
            unitView.visual.transform.position = place;
            yield return null;
        }
        // A long frame can jump from before the middle past the end, and the cell must be entered
        // all the same.
        if (!entered) enter();
        unitView.SetPosVisual(p1.pos);
        // The loop placed the visual in world space; this sets it back onto its unit.
        unitView.visual.transform.localPosition = default;
        animator.FlashAnimation();
    }
}

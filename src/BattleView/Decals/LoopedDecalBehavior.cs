namespace Viruzurive.BattleView.Decals;

/// <summary>
/// A decal with three clips: it starts to move, loops for a while, and comes to rest. The first clip must lead to the loop.
/// </summary>
public sealed class LoopedDecalBehavior : SimpleDecalBehavior
{
    private bool loopCbFlag;
    private Routine? loopCoroutine;

    public string StartAnimationName { get; init; } = "";
    public string LoopAnimationName { get; init; } = "";
    public string EndAnimationName { get; init; } = "";

    /// <summary>Seconds for which the loop goes on.</summary>
    public float loopTime { get; init; } = 5;

    public override bool isManaged => true;
    public override bool isCooldown => base.isCooldown || loopCoroutine is not null;

    public override void Play(float cooldown)
    {
        if (loopCoroutine is not null)
            Log.Warning("LoopedDecalBehavior.Play ~ already playing");
        else
            loopCoroutine = StartRoutine(DoAnimationCycle(cooldown));
    }

    /// <summary>Called by the loop's clip at the end of each round.</summary>
    public void OnLoopCb() => loopCbFlag = true;

    private IEnumerator DoAnimationCycle(float cooldown)
    {
        loopCbFlag = false;
        SetOrientation();
        _animator.speed = speed;
        _animator.Play(StartAnimationName);
        double end = world.time.now + _animator.stateLength + loopTime;
        while (!loopCbFlag || world.time.now <= end)
        {
            loopCbFlag = false;
            yield return null;
        }
        _animator.Play(EndAnimationName);
        loopCoroutine = null;
        _cooldownTs = world.time.now + cooldown;
    }
}

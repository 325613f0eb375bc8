/*
 * Reads the value once when the tween begins, then writes a blend of start and goal for whatever
 * share it is told to show. In an incremental loop a later round sets off from the last goal.
 */
namespace Viruzurive.Engine.Tweens;

/// <summary>Moves one value, read and written through its owner, towards an end.</summary>
internal sealed class ValueTween<T>(
    Func<T> get,
    Action<T> set,
    T end,
    float seconds,
    Func<T, T, float, T> between,
    Func<T, T, T, T> further
) : Tween
{
    private T start = end;
    private T goal = end;

    internal override float duration => seconds;

    protected override void Begin() => start = get();

    /// <summary>
    /// If further adds the last stretch again, 2 to 5 is followed by 5 to 8.
    /// </summary>
    protected override void BeginRound(LoopKind kind, int round)
    {
        if (kind != LoopKind.Incremental)
            return;
        (start, goal) = (goal, further(goal, start, goal));
    }

    protected override void Show(float share) => set(between(start, goal, share));
}

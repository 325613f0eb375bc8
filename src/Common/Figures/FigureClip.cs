namespace Viruzurive.Common.Figures;

/// <summary>A movement: a few poses and how one comes to the next. The last pose of one that repeats is its first.</summary>
public sealed class FigureClip(string clipName, bool isLoop, params PoseKey[] keys)
{
    public string name => clipName;
    public bool repeats => isLoop;
    public ReadOnlySpan<PoseKey> Keys => keys;
    public Mark[] Marks { get; init; } = [];
    public float duration => keys[^1].Seconds;

    public Pose At(float seconds)
    {
        int next = 1;
        while (next < keys.Length - 1 && keys[next].Seconds <= seconds)
            next++;
        (PoseKey from, PoseKey to) = (keys[next - 1], keys[next]);
        float t = Math.Clamp((seconds - from.Seconds) / (to.Seconds - from.Seconds), 0, 1);
        return to.Ease switch
        {
            Ease.Hard => Pose.Mix(from.Pose, to.Pose, t * t * t),
            Ease.Late => Pose.Mix(from.Pose, to.Pose, 1 - (1 - t) * (1 - t) * (1 - t)),
            Ease.Through => Through(next, t),
            _ => Pose.Mix(from.Pose, to.Pose, t * t * (3 - 2 * t)),
        };
    }

    // The curve that passes each pose in the direction of its neighbours.
    private Pose Through(int next, float t)
    {
        Pose before =
                keys[
                    next > 1 ? next - 2
                    : isLoop ? ^2
                    : 0
                ].Pose,
            from = keys[next - 1].Pose,
            to = keys[next].Pose;
        Pose after = keys[
            next < keys.Length - 1 ? next + 1
            : isLoop ? 1
            : next
        ].Pose;
        float t2 = t * t,
            t3 = t2 * t;
        return before * (-.5f * t3 + t2 - .5f * t)
            + from * (1.5f * t3 - 2.5f * t2 + 1)
            + to * (-1.5f * t3 + 2 * t2 + .5f * t)
            + after * (.5f * t3 - .5f * t2);
    }
}

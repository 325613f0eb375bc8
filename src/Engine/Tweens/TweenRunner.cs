/*
 * Holds the tweens of a world in one list and advances them by the frame's time whenever Run is
 * called. The factory methods only add a tween, so its delay, easing and loops can still be
 * chained on before the first step reads any value. Tweens taken into a sequence are passed over
 * here, since the sequence moves them, and Run drops them along with the ended ones.
 */
using Viruzurive.Common.Logging;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Engine.Tweens;

/// <summary>Makes the tweens of a world and steps them. They start at once; without an easing they slow down towards their end.</summary>
public sealed class TweenRunner
{
    private readonly FrameTime time;
    private readonly List<Tween> running = new(64);

    internal TweenRunner(FrameTime time)
    {
        this.time = time;
    }

    /// <summary>
    /// Tweens that have ended or joined a sequence still count until the next Run removes them.
    /// </summary>
    public int count => running.Count;

    public Tween To(Func<float> get, Action<float> set, float end, float seconds) =>
        Add(new ValueTween<float>(get, set, end, seconds, static (a, b, t) => a + (b - a) * t, static (from, a, b) => from + b - a));

    public Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        Add(new ValueTween<Vector2>(get, set, end, seconds, Vector2.Lerp, static (from, a, b) => from + b - a));

    public Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        Add(new ValueTween<Vector3>(get, set, end, seconds, Vector3.Lerp, static (from, a, b) => from + b - a));

    /// <summary>Changes a colour: red, green, blue, opacity.</summary>
    public Tween To(Func<Vector4> get, Action<Vector4> set, Vector4 end, float seconds) =>
        Add(new ValueTween<Vector4>(get, set, end, seconds, Vector4.Lerp, static (from, a, b) => from + b - a));

    public Tween Along(Func<Vector3> get, Action<Vector3> set, Vector3[] through, float seconds, int resolution = 10) =>
        Add(new PathTween(get, set, through, seconds, resolution));

    public Sequence Sequence() => (Sequence)Add(new Sequence());

    /// <summary>Ends all tweens that were made for this owner.</summary>
    public void Kill(object owner, bool complete = false)
    {
        int count = running.Count;
        // Completing a tween runs its callbacks, which may add tweens or clear the list: added
        // ones lie beyond the first count and are spared, and the second check stops at a
        // shortened list.
        for (int i = 0; i < count && i < running.Count; i++)
            if (running[i].target == owner && !running[i].belongs)
                running[i].Kill(complete);
    }

    public void KillAll()
    {
        // Without completion no callback runs, so the list can't change during this loop.
        foreach (Tween tween in running)
            tween.Kill();
        running.Clear();
    }

    internal void Run()
    {
        // Tweens that callbacks add during this loop get their first step in the next Run.
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            Tween tween = running[i];
            if (tween.belongs || tween.ended)
                continue;
            try
            {
                tween.Advance(time.delta);
            }
            catch (Exception fault)
            {
                // A tween that throws is ended without its callbacks, so it doesn't fail again
                // each frame, and the others still get their step.
                tween.Kill();
                Log.Error($"TweenRunner.Run ~ a tween failed [{tween.target}]", fault);
            }
        }
        running.RemoveAll(static tween => tween.ended || tween.belongs);
    }

    private Tween Add(Tween tween)
    {
        running.Add(tween);
        return tween;
    }
}

using Viruzurive.Common.Routines;

namespace Viruzurive.Engine.Tweens;

/// <summary>
/// Something that changes over time: one value, or a sequence of such changes. Yielded by a routine, its end is waited for.
/// </summary>
public abstract class Tween : IRoutineHandle
{
    public const int Endless = -1;

    private Easing easing = Easing.OutQuad;
    private Func<float, float>? curve;
    private int loops = 1;
    private LoopKind loopKind;
    private float elapsed;
    private int round;
    private bool begun;

    public event Action? OnCompleted;

    public bool ended { get; private set; }
    public bool paused { get; set; }

    internal object? target { get; private set; }

    /// <summary>Whether the tween is part of a sequence, which steps it.</summary>
    internal bool belongs { get; set; }

    /// <summary>Seconds of one round, without the delay.</summary>
    internal abstract float duration { get; }
    internal float wait { get; private set; }
    internal float wholeDuration => wait + (loops == Endless ? float.PositiveInfinity : duration * loops);

    public Tween Ease(Easing with) => Set(() => (easing, curve) = (with, null));

    /// <param name="with">Turns the share of time that has passed into the share of the way.</param>
    public Tween Ease(Func<float, float> with) => Set(() => curve = with);

    public Tween Delay(float seconds) => Set(() => wait = seconds);

    public Tween Loops(int count, LoopKind kind = LoopKind.Restart) => Set(() => (loops, loopKind) = (count, kind));

    public Tween Then(Action action) => Set(() => OnCompleted += action);

    /// <summary>
    /// Names the tween's owner, for whom all of its tweens can be ended at once. A component's and a scene object's tweens end with it.
    /// </summary>
    public Tween For(object owner) => Set(() => target = owner);

    /// <param name="complete">
    /// Whether the tween jumps to its end and runs its callbacks within the call; otherwise all stays as it is and nobody is told.
    /// </param>
    public void Kill(bool complete = false)
    {
        if (ended)
            return;
        if (complete)
            MoveTo(loops == Endless ? elapsed : wholeDuration, complete: true);
        else
            ended = true;
    }

    internal void Advance(float seconds)
    {
        if (!ended && !paused)
            MoveTo(elapsed + seconds);
    }

    /// <summary>Prepares the tween for the next round of its sequence.</summary>
    internal void Rewind(LoopKind kind)
    {
        (ended, elapsed, round) = (false, 0, 0);
        if (begun)
            BeginRound(kind, 0);
    }

    /// <summary>Puts the values where they are after so many seconds, delay included, and ends the tween when that was all.</summary>
    internal void MoveTo(float seconds, bool complete = false)
    {
        elapsed = seconds;
        if (seconds < wait)
            return;
        if (!begun)
        {
            begun = true;
            Begin();
        }
        float length = duration,
            inside = seconds - wait;
        int done = length <= 0 ? Math.Max(loops, 1) : (int)MathF.Min(inside / length, int.MaxValue / 2f);
        bool over = complete || loops != Endless && (done >= loops || seconds >= wholeDuration);
        if (over && loops != Endless)
            (done, inside) = (loops - 1, length * loops);
        while (round < done)
        {
            Show(Eased(EndOfRound(round)));
            round++;
            BeginRound(loopKind, round);
        }
        float share = length <= 0 ? 1 : Math.Clamp((inside - done * length) / length, 0, 1);
        Show(Eased(loopKind == LoopKind.BackAndForth && round % 2 == 1 ? 1 - share : share));
        if (!over)
            return;
        ended = true;
        OnCompleted?.Invoke();
    }

    /// <summary>Called at the first moment after the delay, when the values are read.</summary>
    protected abstract void Begin();
    protected abstract void BeginRound(LoopKind kind, int round);
    protected abstract void Show(float share);

    private float EndOfRound(int finished) => loopKind == LoopKind.BackAndForth && finished % 2 == 1 ? 0 : 1;

    private float Eased(float share) => curve is null ? easing.Of(share) : curve(share);

    private Tween Set(Action set)
    {
        set();
        return this;
    }
}

/*
 * Plays its parts on one timeline, kept sorted by start time. Show turns the share into seconds,
 * starts each part whose time has come and moves the started ones, while next marks the first part
 * still waiting. A new round sets next back and rewinds the tweens, so calls run again in each
 * round.
 */
namespace Viruzurive.Engine.Tweens;

/// <summary>Tweens and calls one after another, or side by side.</summary>
public sealed class Sequence : Tween
{
    private readonly List<(float At, Tween? Tween, Action? Call)> parts = [];
    private float length;
    private float lastStart;
    private int next;

    internal Sequence()
    {
        // The share is multiplied into seconds of the timeline, so the default OutQuad would
        // distort the pace of all parts.
        Ease(Easing.Linear);
    }

    internal override float duration => length;

    /// <summary>Adds a tween after all that is in the sequence.</summary>
    public Sequence Append(Tween tween) => Insert(length, tween);

    /// <summary>Adds a tween that starts together with the one that was appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence AppendDelay(float seconds)
    {
        // A Join after a delay starts with the delay, not after it: after one second of tweens and
        // a delay of 2, it starts at 1.
        lastStart = length;
        length += seconds;
        return this;
    }

    public Sequence AppendCall(Action call) => Put(length, null, call);

    public Sequence Insert(float atSeconds, Tween tween)
    {
        if (float.IsPositiveInfinity(tween.wholeDuration))
            throw new ArgumentException("An endless tween has no place in a sequence.");
        tween.belongs = true;
        lastStart = atSeconds;
        // The tween's length is read here, so its delay and loops must be set before it is
        // inserted.
        length = MathF.Max(length, atSeconds + tween.wholeDuration);
        return Put(atSeconds, tween, null);
    }

    protected override void Begin() { }

    protected override void BeginRound(LoopKind kind, int round)
    {
        if (kind == LoopKind.BackAndForth)
            throw new InvalidOperationException("A sequence can't run backwards: its calls have no way back.");
        next = 0;
        foreach ((_, Tween? tween, _) in parts)
            tween?.Rewind(kind);
    }

    protected override void Show(float share)
    {
        bool whole = share >= 1;
        float shown = whole ? length : share * length;
        while (next < parts.Count && parts[next].At <= shown)
        {
            // A part is finished before what comes after it begins, however long the frame was.
            (float at, _, Action? call) = parts[next++];
            // With parts at 0 and 1, each one second long, a jump to 1.5 first moves the first to
            // its end and the second to its start, which then reads the values that the first
            // left; only afterwards does the second go on to .5.
            MoveParts(at, whole: false);
            call?.Invoke();
        }
        MoveParts(shown, whole);
    }

    private void MoveParts(float shown, bool whole)
    {
        for (int i = 0; i < next; i++)
            if (parts[i].Tween is { ended: false } tween)
                tween.MoveTo(whole ? tween.wholeDuration : shown - parts[i].At, complete: whole);
    }

    private Sequence Put(float at, Tween? tween, Action? call)
    {
        int place = parts.Count;
        // Parts with the same start keep the order in which they were added.
        while (place > 0 && parts[place - 1].At > at)
            place--;
        parts.Insert(place, (at, tween, call));
        return this;
    }
}

using Viruzurive.Common.Figures;
using Viruzurive.Common.Routines;

namespace Viruzurive.Engine.Figures;

/// <summary>
/// One playing of a movement. Its events carry it, so that a late one of an older playing is recognised. Yielded by a routine, its end is waited for.
/// </summary>
public sealed class TrackEntry(FigureClip animation, bool loop) : IRoutineHandle
{
    /// <summary>With the first update.</summary>
    public event Action<TrackEntry>? Start;

    /// <summary>Another one was set before this one was over.</summary>
    public event Action<TrackEntry>? Interrupt;

    /// <summary>At the end of the movement, and of every round of a loop.</summary>
    public event Action<TrackEntry>? Complete;

    /// <summary>Once, and always the last: it will never move the figure again.</summary>
    public event Action<TrackEntry>? End;

    /// <summary>A marked moment has passed, such as the blow that lands.</summary>
    public event Action<TrackEntry, string>? Event;

    private bool started;

    public FigureClip animation { get; } = animation;
    public bool loop { get; set; } = loop;
    public float timeScale { get; set; } = 1;

    /// <summary>Seconds over which it grows out of the pose that was seen before.</summary>
    public float mixDuration { get; set; } = .1f;

    /// <summary>Where the movement stops or begins anew, in its own seconds.</summary>
    public float animationEnd { get; set; } = animation.duration;
    public float trackTime { get; private set; }
    public bool isEnded { get; private set; }
    bool IRoutineHandle.ended => isEnded;

    /// <summary>Moves on, and reports in order whatever it passes. It stops as soon as a listener has put something else in its place.</summary>
    internal void Advance(float seconds)
    {
        if (!started)
        {
            started = true;
            Start?.Invoke(this);
        }
        float step = seconds * timeScale;
        while (!isEnded)
        {
            float from = trackTime;
            trackTime = Math.Min(from + step, animationEnd);
            bool isOver = trackTime >= animationEnd;
            ReportMarks(from, isOver);
            if (!isOver || isEnded)
                return;
            Complete?.Invoke(this);
            if (isEnded)
                return;
            if (!loop || animationEnd <= 0)
            {
                Finish();
                return;
            }
            step -= trackTime - from;
            trackTime = 0;
        }
    }

    internal void Replace()
    {
        if (isEnded)
            return;
        Interrupt?.Invoke(this);
        Finish();
    }

    internal void Finish()
    {
        if (isEnded)
            return;
        isEnded = true;
        End?.Invoke(this);
    }

    private void ReportMarks(float from, bool isOver)
    {
        foreach (Mark mark in animation.Marks)
            if (mark.Seconds >= from && (mark.Seconds < trackTime || isOver && mark.Seconds == trackTime) && !isEnded)
                Event?.Invoke(this, mark.Name);
    }
}

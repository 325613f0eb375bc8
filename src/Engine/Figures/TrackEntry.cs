using Viruzurive.Common.Figures;
using Viruzurive.Common.Routines;

namespace Viruzurive.Engine.Figures;

/// <summary>
/// One playing of a movement. Its events pass it along, so that a late event of an older playing can be told apart. A routine that yields
/// it waits for its end.
/// </summary>
public sealed class TrackEntry(FigureClip animation, bool loop) : IRoutineHandle
{
    /// <summary>Raised with the first update.</summary>
    public event Action<TrackEntry>? Start;

    /// <summary>Raised when another movement replaces this one before its end.</summary>
    public event Action<TrackEntry>? Interrupt;

    /// <summary>Raised at the end of the movement, and after every round of a loop.</summary>
    public event Action<TrackEntry>? Complete;

    /// <summary>Raised once and always last: this playing will never move the figure again.</summary>
    public event Action<TrackEntry>? End;

    /// <summary>Raised at a marked moment of the movement, such as the blow that lands.</summary>
    public event Action<TrackEntry, string>? Event;

    private bool started;

    public FigureClip animation { get; } = animation;
    public bool loop { get; set; } = loop;
    public float timeScale { get; set; } = 1;

    /// <summary>Seconds over which the movement grows out of the pose that was seen before.</summary>
    public float mixDuration { get; set; } = .1f;

    /// <summary>Where the movement stops or begins anew, in its own seconds.</summary>
    public float animationEnd { get; set; } = animation.duration;
    public float trackTime { get; private set; }
    public bool isEnded { get; private set; }
    bool IRoutineHandle.ended => isEnded;

    /// <summary>
    /// Moves the playing on and raises the events of all moments that were passed, in order. It stops as soon as a listener has started
    /// another movement.
    /// </summary>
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

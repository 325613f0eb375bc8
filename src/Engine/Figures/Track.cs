using Viruzurive.Common.Figures;

namespace Viruzurive.Engine.Figures;

/// <summary>Plays one movement at a time and grows out of the pose that is seen into the next.</summary>
public sealed class Track
{
    private Pose before;
    private bool hasBefore;
    private float mixed;

    public TrackEntry? current { get; private set; }
    public Pose pose { get; private set; }

    public TrackEntry Set(FigureClip clip, bool loop)
    {
        TrackEntry? old = current;
        TrackEntry entry = current = new(clip, loop);
        (before, hasBefore, mixed) = (pose, old is not null, 0);
        old?.Replace();
        return entry;
    }

    /// <summary>Ends the movement. The next one then begins at once, without blending.</summary>
    public void Clear()
    {
        TrackEntry? old = current;
        current = null;
        old?.Finish();
    }

    /// <summary>Moves the figure on. With zero seconds it only finds the current pose.</summary>
    public void Update(float seconds)
    {
        current?.Advance(seconds);
        if (current is not { } entry)
            return; // a listener may have changed it
        mixed += seconds;
        Pose goal = entry.animation.At(entry.trackTime);
        pose = !hasBefore || mixed >= entry.mixDuration ? goal : Pose.Mix(before, goal, mixed / entry.mixDuration);
    }
}

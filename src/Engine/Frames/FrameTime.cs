using Viruzurive.Common.Lifetime;

namespace Viruzurive.Engine.Frames;

/// <summary>The time of the frame that runs. It stands still until the next one.</summary>
public sealed class FrameTime : ObjectUnderProfiler
{
    // As long as a frame takes that the player still sees as one of many.
    private const float MostSeenSeconds = .1f;

    /// <summary>Seconds since the start, scaled.</summary>
    public double now { get; private set; }
    public double realNow { get; private set; }

    /// <summary>
    /// Real seconds in which something could be seen to happen. While a frame takes long nothing moves, so hardly any pass: whatever the
    /// player does then, he does to what was there before.
    /// </summary>
    public double seenNow { get; private set; }

    /// <summary>Whether the player has waited for the last picture: what he did meanwhile, he did to the one before.</summary>
    public bool hasWaited => realDelta > MostSeenSeconds;
    public float delta { get; private set; }
    public float realDelta { get; private set; }
    public long frame { get; private set; }

    /// <summary>How fast scaled time passes: 1 as on the wall, 0 not at all.</summary>
    public float scale { get; set; } = 1;

    internal void Advance(float seconds)
    {
        frame++;
        realDelta = seconds;
        delta = seconds * scale;
        realNow += seconds;
        seenNow += Math.Min(seconds, MostSeenSeconds);
        now += (double)seconds * scale;
    }
}

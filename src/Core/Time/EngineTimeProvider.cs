using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Time;

public interface ITimeProvider
{
    /// <summary>Seconds since the game started, as of the start of this frame.</summary>
    float time { get; }
}

public sealed class EngineTimeProvider(FrameTime frame) : ObjectUnderProfiler, ITimeProvider
{
    public float time => (float)frame.now;
}

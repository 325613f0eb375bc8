using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Time;

public sealed class EngineTimeProvider(FrameTime frame) : ObjectUnderProfiler, ITimeProvider
{
    public float time => (float)frame.now;
}

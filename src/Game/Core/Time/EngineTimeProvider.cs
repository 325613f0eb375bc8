/*
 * Gives the game's time from the frame's clock, cast to float at each read.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Game.Core.Time;

public sealed class EngineTimeProvider(FrameTime frame) : ObjectUnderProfiler, ITimeProvider
{
    public float time => (float)frame.now;
}

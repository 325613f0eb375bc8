using Viruzurive.Common.Chance;

namespace Viruzurive.Core.Device;

public sealed class FloatRandom(RandomGenerator random) : ObjectUnderProfiler, IRandom<float>
{
    // Both bounds are possible, so the share is drawn from whole numbers that include both ends.
    private const int Steps = 1 << 24;

    public float Range(float min, float max) => min + (max - min) * (random.Get(0, Steps + 1) / (float)Steps);
}

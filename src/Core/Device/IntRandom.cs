/*
 * Adapts a RandomGenerator to IRandom<int>, the form that WeightedChance.Draw needs for its picks.
 */
using Viruzurive.Common.Chance;

namespace Viruzurive.Core.Device;

public sealed class IntRandom(RandomGenerator random) : ObjectUnderProfiler, IRandom<int>
{
    /// <summary>The upper bound is excluded.</summary>
    public int Range(int min, int max) => random.Get(min, max);
}

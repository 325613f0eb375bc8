using Viruzurive.Common.Lifetime;

namespace Viruzurive.Common.Chance;

/// <summary>One entry of a weighted choice and its range on the scale of the total weight.</summary>
public sealed class RelativeProbabilityDesc<T> : ObjectUnderProfiler
{
    public RelativeProbability<T>? owner;
    public int id = -1;
    public T? data;
    public int probability = 1;
    public string? userData;
    public int from;
    public int to;

    public float absProbability => owner is null || owner.totalProbability == 0 ? 1 : (float)(to - from) / owner.totalProbability;
}

using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Fog;

/// <summary>What a hole takes out of the fog.</summary>
public sealed class HoleMask : ComponentUnderProfiler
{
    public required FogHole cut { get; init; }

    /// <summary>All holes are one in the end, so it only tells designers which they meant to come first.</summary>
    public int renderingOrder { get; set; }

    /// <summary>From closed to burnt, 0 to 1.</summary>
    public float openness
    {
        get => cut.openness;
        set => cut.openness = value;
    }

    public void Take(HoleShape shape) => (cut.from, cut.bites) = (shape.from, shape.bites);

    /// <summary>It stays as it is.</summary>
    public void Bake() => openness = 1;
}

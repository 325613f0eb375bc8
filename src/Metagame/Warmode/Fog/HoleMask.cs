using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Pictures;

namespace Viruzurive.Metagame.Warmode.Fog;

/// <summary>The part of the fog that a hole removes.</summary>
public sealed class HoleMask : ComponentUnderProfiler
{
    public required FogHole cut { get; init; }

    /// <summary>The order of the holes in the designers' files. It doesn't affect the picture.</summary>
    public int renderingOrder { get; set; }

    /// <summary>How far the hole has burnt open, from 0 (closed) to 1.</summary>
    public float openness
    {
        get => cut.openness;
        set => cut.openness = value;
    }

    public void Take(HoleShape shape) => (cut.from, cut.bites) = (shape.from, shape.bites);

    /// <summary>Leaves the hole open for good.</summary>
    public void Bake() => openness = 1;
}

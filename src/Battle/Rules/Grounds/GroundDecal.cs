using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Rules.Grounds;

/// <summary>A picture painted on a cell.</summary>
public sealed class GroundDecal(string id, IntVector2 offset, GroundCell cell) : ObjectUnderProfiler
{
    private const string WaterPrefix = "WATER_DECAL_";

    public string id { get; } = id;
    public IntVector2 offset { get; private set; } = offset;

    /// <summary>A number that no other decal of the ground has.</summary>
    public uint uniq { get; private set; } = cell.ground.nextDecal++;
    public bool isWaterDecal { get; } = id.StartsWith(WaterPrefix, StringComparison.Ordinal);

    public void SetOffset(IntVector2 offset) => this.offset = offset;

    public void SetUniq(uint uniq) => this.uniq = uniq;
}

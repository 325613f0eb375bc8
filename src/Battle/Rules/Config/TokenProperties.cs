using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Config;

/// <summary>A kind of token, which lies on a cell until a unit takes it.</summary>
public sealed record TokenProperties
{
    public static readonly IReadOnlyList<int> allResources = [Stat.Fire, Stat.Air, Stat.Earth, Stat.Water];

    public required string id { get; init; }
    public string image { get; init; } = "";
    public string prefab { get; init; } = "";
    public IReadOnlyList<TokenEntry> resources { get; init; } = [];
}

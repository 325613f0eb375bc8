namespace Viruzurive.Battle.Ai.Config;

/// <summary>One behaviour: the nodes by which a unit plays its turn.</summary>
public sealed record AiScheme
{
    public required string id { get; init; }
    public required IReadOnlyList<AiSchemeNode> nodes { get; init; }
}

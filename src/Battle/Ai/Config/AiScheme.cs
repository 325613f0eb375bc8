namespace Viruzurive.Battle.Ai.Config;

/// <summary>One way to play a turn.</summary>
public sealed record AiScheme
{
    public required string id { get; init; }
    public required IReadOnlyList<AiSchemeNode> nodes { get; init; }
}

namespace Viruzurive.Battle.Ai.Config;

/// <summary>One setting of a node: its key and its numbers.</summary>
public sealed record AiNodeKeyValue
{
    public required string key { get; init; }
    public required IReadOnlyList<int> values { get; init; }
}

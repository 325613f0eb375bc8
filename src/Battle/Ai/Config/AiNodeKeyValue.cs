namespace Viruzurive.Battle.Ai.Config;

/// <summary>One setting.</summary>
public sealed record AiNodeKeyValue
{
    public required string key { get; init; }
    public required IReadOnlyList<int> values { get; init; }
}

namespace Viruzurive.Battle.Ai.Config;

/// <summary>How a kind of node is set where a scheme says nothing else, or one of the groups that are no node.</summary>
public sealed record AiNodeDesc
{
    public required string id { get; init; }
    public required IReadOnlyList<AiNodeKeyValue> config { get; init; }
}

namespace Viruzurive.Battle.Ai.Config;

/// <summary>
/// A node of a scheme, with the names of the nodes that follow each of its answers. Where a name is missing, the turn ends.
/// </summary>
public sealed record AiSchemeNode
{
    public required string name { get; init; }
    public required string id { get; init; }
    public string yes { get; init; } = "";
    public string no { get; init; } = "";
    public string done { get; init; } = "";
    public IReadOnlyList<AiNodeVariantSrc> variants { get; init; } = [];
}

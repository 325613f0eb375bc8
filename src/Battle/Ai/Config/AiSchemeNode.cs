namespace Viruzurive.Battle.Ai.Config;

/// <summary>A node of a scheme, and by name what follows each of its answers. Without a name the turn ends there.</summary>
public sealed record AiSchemeNode
{
    public required string name { get; init; }
    public required string id { get; init; }
    public string yes { get; init; } = "";
    public string no { get; init; } = "";
    public string done { get; init; } = "";
    public IReadOnlyList<AiNodeVariantSrc> variants { get; init; } = [];
}

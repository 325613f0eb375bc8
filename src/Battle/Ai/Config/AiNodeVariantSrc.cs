namespace Viruzurive.Battle.Ai.Config;

/// <summary>How one node of a scheme is set for one character of play.</summary>
public sealed record AiNodeVariantSrc
{
    public required string variant { get; init; }
    public required IReadOnlyList<AiNodeKeyValue> config { get; init; }
}

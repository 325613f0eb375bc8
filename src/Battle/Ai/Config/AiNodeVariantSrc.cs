namespace Viruzurive.Battle.Ai.Config;

/// <summary>The settings of one node of a scheme for one variant of the behaviour.</summary>
public sealed record AiNodeVariantSrc
{
    public required string variant { get; init; }
    public required IReadOnlyList<AiNodeKeyValue> config { get; init; }
}

/*
 * Wraps the default node settings as the list AiNodesManager takes.
 */
namespace Viruzurive.Battle.Ai.Config;

public sealed record AiNodesConfig
{
    public required IReadOnlyList<AiNodeDesc> nodes { get; init; }
}

/*
 * Wraps the behaviours as the list AiSchemesManager searches by id.
 */
namespace Viruzurive.Battle.Ai.Config;

public sealed record AiSchemesConfig
{
    public required IReadOnlyList<AiScheme> scheme { get; init; }
}

/*
 * Wraps the required list of token kinds and has no logic.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record TokenPropertiesConfig
{
    public required IReadOnlyList<TokenProperties> tokens { get; init; }
}

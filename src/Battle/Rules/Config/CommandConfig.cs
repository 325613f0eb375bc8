/*
 * Gives the commands' file its shape; the list must be present, though it may be empty.
 */
namespace Viruzurive.Battle.Rules.Config;

public sealed record CommandConfig
{
    public required IReadOnlyList<Command> commands { get; init; }
}

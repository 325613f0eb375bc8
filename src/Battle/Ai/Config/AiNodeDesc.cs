namespace Viruzurive.Battle.Ai.Config;

/// <summary>
/// The default settings of one kind of node, for whatever a scheme leaves out. A few records hold other settings of the bots instead, such
/// as the values of cells on a way.
/// </summary>
public sealed record AiNodeDesc
{
    public required string id { get; init; }
    public required IReadOnlyList<AiNodeKeyValue> config { get; init; }
}

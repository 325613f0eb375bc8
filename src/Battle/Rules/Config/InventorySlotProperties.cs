namespace Viruzurive.Battle.Rules.Config;

public sealed record InventorySlotProperties
{
    public required InventorySlotId id { get; init; }

    /// <summary>The hero's level at which the slot opens.</summary>
    public int unlockLevel { get; init; }
}

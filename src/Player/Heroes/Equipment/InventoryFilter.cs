using Viruzurive.Battle.Rules.Config;

namespace Viruzurive.Player.Heroes.Equipment;

public enum FilterStatus
{
    Enabled = 0,
    Disabled = 1,

    /// <summary>The state of a filter that the player can't use.</summary>
    Locked = 2,
}

public interface IInventoryFiltersInfo
{
    FilterStatus GetFilterStatus(InventoryRarity rarity);
    FilterStatus GetFilterStatus(InventorySlotId slot);
}

/// <summary>What a list of equipment shows. An empty row of switches lets everything through.</summary>
public sealed class InventoryFilter : ObjectUnderProfiler, IInventoryFilter
{
    private readonly List<InventorySlotId> slots = [];
    private readonly List<InventoryRarity> rarities = [];

    /// <summary>The slot for which something is looked for; None for any.</summary>
    public InventorySlotId primarySlot { get; private set; }

    /// <summary>The hero for whom the player chooses an item.</summary>
    public IHero? destinationHero { get; private set; }

    public IInventoryFiltersInfo GetInfo() =>
        new InventoryFiltersInfo(slots, rarities, unlockSlotsFilters: primarySlot == InventorySlotId.None);

    public void Lock(InventorySlotId primarySlot, IHero? destinationHero) =>
        (this.primarySlot, this.destinationHero) = (primarySlot, destinationHero);

    public void Apply(InventorySlotId slot) => Switch(slots, slot);

    public void Apply(InventoryRarity rarity) => Switch(rarities, rarity);

    public void Clear()
    {
        slots.Clear();
        rarities.Clear();
        Lock(InventorySlotId.None, null);
    }

    public bool Satisfy(IInventory inventory) =>
        (slots.Count == 0 || slots.Contains(inventory.type))
        && (rarities.Count == 0 || rarities.Contains(inventory.rarity))
        && (primarySlot == InventorySlotId.None || primarySlot == inventory.type)
        && (destinationHero is not { } hero || inventory.userId.Length == 0 && inventory.CanAttachTo(hero));

    private static void Switch<T>(List<T> list, T value)
    {
        if (!list.Remove(value))
            list.Add(value);
    }

    /// <param name="unlockSlotsFilters">Whether the player can filter by slot. He can't while he chooses an item for one slot.</param>
    public sealed class InventoryFiltersInfo(List<InventorySlotId> slots, List<InventoryRarity> rarities, bool unlockSlotsFilters)
        : IInventoryFiltersInfo
    {
        public FilterStatus GetFilterStatus(InventoryRarity rarity) =>
            rarities.Contains(rarity) ? FilterStatus.Enabled : FilterStatus.Disabled;

        public FilterStatus GetFilterStatus(InventorySlotId slot) =>
            !unlockSlotsFilters ? FilterStatus.Locked
            : slots.Contains(slot) ? FilterStatus.Enabled
            : FilterStatus.Disabled;
    }
}

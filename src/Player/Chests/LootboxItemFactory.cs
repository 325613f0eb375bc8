/*
 * Draws how many copies of a configured thing come out of a chest, and wraps them in an item that
 * can be given to the player.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Chests;

public interface ILootboxItemFactory
{
    ILootboxItem CreateItem(ILootboxItemConfig lootboxItemConfig);
}

public sealed class LootboxItemFactory(IInventoryRepository inventoryRepository, IRandom<int> random)
    : ObjectUnderProfiler,
        ILootboxItemFactory
{
    public ILootboxItem CreateItem(ILootboxItemConfig lootboxItemConfig)
    {
        // The limit is raised by 1 so that the greatest number can be drawn as well: 2 to 5 copies
        // asks for Range(2, 6).
        int copies = random.Range(lootboxItemConfig.minCopiesNumber, lootboxItemConfig.maxCopiesNumber + 1);
        return lootboxItemConfig.type == LootboxItemType.Inventory
            ? new InventoryLootboxItem(lootboxItemConfig, copies, inventoryRepository)
            : throw new ArgumentException($"Unknown lootbox item type {lootboxItemConfig.type}.");
    }
}

public sealed class InventoryLootboxItem(ILootboxItemConfig config, int amount, IInventoryRepository inventoryRepository)
    : LootboxItem(config.id, config.type, amount)
{
    /// <summary>
    /// Set while the item is made, so an id without equipment throws before this item can be given.
    /// </summary>
    public override ILootboxItemRenderer lootboxItemPortrait { get; } =
        inventoryRepository.GetInventory(config.id)?.renderResource.ToLootboxItemRenderer()
        ?? throw new ArgumentException($"There is no equipment {config.id}.");

    public override void AddToUser() => inventoryRepository.IncreaseInventoryQuantity(id, amount);
}

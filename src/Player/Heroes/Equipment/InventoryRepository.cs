/*
 * Holds the items in the order in which they were added, and changes their saved amounts and
 * levels through the storage. Items and sale prices have to be registered before copies arrive.
 * New copies are stored up to the item's limit and the surplus goes to Sell, which only announces
 * the income by an event, so a listener has to credit it. Upgrading spends stored copies and
 * raises the level by one.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes.Equipment;

public sealed class InventoryRepository(IInventoryStorage storage, IAnalyticsTracker analyticsTracker)
    : ObjectUnderProfiler,
        IInventoryRepository,
        IReleasable
{
    private readonly OrderedDictionary<string, IInventory> inventories = new(StringComparer.Ordinal);
    private readonly Dictionary<InventoryRarity, IIncome> salePrices = [];

    public event Action? OnInventoriesQuantityChanged;
    public event Action? OnInventoryReceived;
    public event Action<IInventory, IUpgradedInventoryInfo>? OnInventoryUpgraded;
    public event Action<IInventory, IIncome>? OnInventorySold;
    public event Action<IInventory, int>? OnInventoryEntitiesFound;

    public IEnumerable<string> availableInventories => inventories.Keys;

    public void AddInventory(IInventory inventory) => inventories.Add(inventory.id, inventory);

    /// <summary>
    /// The first price for a rarity stays and later ones are ignored, whereas AddInventory throws
    /// on a repeated id.
    /// </summary>
    public void SetRaritySalePrice(InventoryRarity rarity, IIncome price) => salePrices.TryAdd(rarity, price);

    public IInventory? GetInventory(string inventoryId) => inventories.GetValueOrDefault(inventoryId);

    /// <summary>Adds copies. Those that no level can use any more are sold at once.</summary>
    public void IncreaseInventoryQuantity(string inventoryId, int amount)
    {
        if (GetInventory(inventoryId) is not { } item)
        {
            Log.Error($"InventoryRepository.IncreaseInventoryQuantity ~ there is no [{inventoryId}]");
            return;
        }
        // Raised before the new amount is saved, and with the full amount, including copies that
        // are about to be sold.
        OnInventoryEntitiesFound?.Invoke(item, amount);
        if (!storage.GetInventoryReceived(inventoryId))
        {
            storage.SetInventoryReceived(inventoryId, true);
            OnInventoryReceived?.Invoke();
        }
        int total = storage.GetInventoryAmount(inventoryId) + amount,
            usable = Math.Min(total, item.maxAllowedAmount);
        // With 8 stored, 5 added and a limit of 10, total is 13 and usable 10: 10 is saved and 3
        // are sold. With 10 already stored, the amount stays as it is, so the write and the
        // quantity event are skipped and only the sale of 3 follows.
        if (total == usable || storage.GetInventoryAmount(inventoryId) != usable)
        {
            storage.SetInventoryAmount(inventoryId, usable);
            OnInventoriesQuantityChanged?.Invoke();
        }
        if (total > usable)
            Sell(item, total - usable);
    }

    public bool CanUpgradeInventory(string inventoryId) =>
        GetInventory(inventoryId) is { } item && item.currentLevel < item.levelsTotal && item.quantity >= item.nextLevelAmount;

    /// <summary>
    /// Callers must ask CanUpgradeInventory first; copies and level limit aren't checked here.
    /// </summary>
    public void UpgradeInventory(string inventoryId)
    {
        if (GetInventory(inventoryId) is not { } item)
            return;
        // Built before the storage is changed, so that the level and the next level's bonuses are
        // worked out from the state before the upgrade.
        UpgradedInventoryInfo info = new(
            item.nameId,
            item.renderResource,
            item.currentLevel + 1,
            item.GetBonusesInfo(showNextLevelInfo: true)
        );
        storage.SetInventoryAmount(inventoryId, item.quantity - item.nextLevelAmount);
        storage.SetInventoryLevel(inventoryId, info.level);
        if (info.level == item.levelsTotal)
            analyticsTracker.TrackEvent("ItemMaxLevel", new Dictionary<string, object> { ["inventoryId"] = inventoryId });
        OnInventoryUpgraded?.Invoke(item, info);
        OnInventoriesQuantityChanged?.Invoke();
    }

    /// <summary>
    /// Items never received are left out before the filter is asked. The result is a new list in
    /// the order of adding.
    /// </summary>
    public List<IInventory> SelectInventories(IInventoryFilter filter) =>
        [.. inventories.Values.Where(item => item.received && filter.Satisfy(item))];

    public void SetInventoryInfoWatched(string inventoryId, bool watched) => storage.SetInventoryInfoWatched(inventoryId, watched);

    /// <returns>
    /// Whether the player has looked at the item. Also true for one that he has never had, so that only new items count as unseen.
    /// </returns>
    public bool GetInventoryInfoWatched(string inventoryId) =>
        !storage.GetInventoryReceived(inventoryId) || storage.GetInventoryInfoWatched(inventoryId);

    public void Release() => salePrices.Clear();

    private void Sell(IInventory item, int copies)
    {
        // Without a price for the rarity no sale is announced. After Release this holds for all
        // rarities until prices are set again.
        if (salePrices.TryGetValue(item.rarity, out IIncome? price))
            OnInventorySold?.Invoke(item, UniversalIncome.Multiply(price, copies));
    }

    public sealed record UpgradedInventoryInfo(string name, IInventoryResource inventoryResource, int level, IInventoryBonusInfo[] bonuses)
        : IUpgradedInventoryInfo;
}

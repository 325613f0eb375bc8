using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Heroes.Equipment;

public interface IInventoriesContainer
{
    /// <returns>The piece of equipment; none for an unknown id.</returns>
    IInventory? GetInventory(string inventoryId);
}

/// <summary>All equipment there is, and the one place where the player gains copies of it.</summary>
public interface IInventoryRepository : IInventoriesContainer
{
    event Action OnInventoriesQuantityChanged;
    event Action OnInventoryReceived;
    event Action<IInventory, IUpgradedInventoryInfo> OnInventoryUpgraded;

    /// <summary>Copies of this item that nobody could use were sold for this income.</summary>
    event Action<IInventory, IIncome> OnInventorySold;
    event Action<IInventory, int> OnInventoryEntitiesFound;

    IEnumerable<string> availableInventories { get; }
    void IncreaseInventoryQuantity(string inventoryId, int amount);
    bool CanUpgradeInventory(string inventoryId);
    void UpgradeInventory(string inventoryId);
    List<IInventory> SelectInventories(IInventoryFilter filter);
    void SetInventoryInfoWatched(string inventoryId, bool watched);
    bool GetInventoryInfoWatched(string inventoryId);
}

public interface IInventoryFilter
{
    bool Satisfy(IInventory inventory);
}

public interface IUpgradedInventoryInfo
{
    string name { get; }
    IInventoryResource inventoryResource { get; }
    int level { get; }
    IInventoryBonusInfo[] bonuses { get; }
}

using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Duels.Heroes;

/// <summary>What somebody else's hero wears.</summary>
public sealed class PvpHeroInventoriesContainer : ObjectUnderProfiler, IInventoriesContainer
{
    private readonly Dictionary<string, IInventory> inventories = new(StringComparer.Ordinal);

    public void AddInventory(IInventory inventory) => inventories.TryAdd(inventory.id, inventory);

    public IInventory? GetInventory(string inventoryId) => inventories.GetValueOrDefault(inventoryId);
}

public interface IPvpHeroInventoriesContainerFactory
{
    IInventoriesContainer CreateContainer(IEnumerable<IPvpOpponentHeroInventoryData>? remoteInventoriesData);
}

/// <summary>
/// Creates another player's equipment from the game's own, each piece at its owner's level. Pieces that this version of the game doesn't
/// have are left out.
/// </summary>
public sealed class PvpHeroInventoriesContainerFactory(IInventoriesContainer commonInventoriesContainer)
    : ObjectUnderProfiler,
        IPvpHeroInventoriesContainerFactory
{
    public IInventoriesContainer CreateContainer(IEnumerable<IPvpOpponentHeroInventoryData>? remoteInventoriesData)
    {
        PvpHeroInventoriesContainer container = new();
        foreach (IPvpOpponentHeroInventoryData worn in remoteInventoriesData ?? [])
            if (worn.inventoryId is { Length: > 0 } id && commonInventoriesContainer.GetInventory(id) is { } common)
                container.AddInventory(common.CloneWith(new PvpInventoriesStorage(worn)));
        return container;
    }
}

/// <summary>Another player's level and copies of one item. They can't be changed.</summary>
public sealed class PvpInventoriesStorage(IPvpOpponentHeroInventoryData inventoryData) : ObjectUnderProfiler, IInventoryStorage
{
    public bool GetInventoryReceived(string inventoryId) => true;

    public bool GetInventoryInfoWatched(string inventoryId) => true;

    public int GetInventoryAmount(string inventoryId) => inventoryData.amount;

    public int GetInventoryLevel(string inventoryId) => inventoryData.level;

    public void SetInventoryReceived(string inventoryId, bool received) { }

    public void SetInventoryInfoWatched(string inventoryId, bool watched) { }

    public void SetInventoryAmount(string inventoryId, int amount) { }

    public void SetInventoryLevel(string inventoryId, int level) { }
}

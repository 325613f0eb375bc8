/*
 * Keeps what the player has of each item, keyed by item id; Inventory holds no copy of these
 * values but asks again on each read, so changes show at once.
 */
namespace Viruzurive.Player.Heroes.Equipment;

public interface IInventoryStorage
{
    void SetInventoryReceived(string inventoryId, bool received);
    bool GetInventoryReceived(string inventoryId);
    void SetInventoryInfoWatched(string inventoryId, bool watched);
    bool GetInventoryInfoWatched(string inventoryId);
    void SetInventoryAmount(string inventoryId, int amount);
    int GetInventoryAmount(string inventoryId);
    void SetInventoryLevel(string inventoryId, int level);

    /// <returns>1 for an item never stored.</returns>
    int GetInventoryLevel(string inventoryId);
}

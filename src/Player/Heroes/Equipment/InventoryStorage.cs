/*
 * Keeps an item's received flag, watched flag, amount and level under its id plus a suffix. The
 * suffixes belong to the saved format: after a change to one, values saved earlier would no longer
 * be found.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Heroes.Equipment;

public sealed class InventoryStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IInventoryStorage
{
    public const string STORAGE_ID = "inventories";

    public void SetInventoryReceived(string inventoryId, bool received) => SetFlag(inventoryId + "_IR", received);

    public bool GetInventoryReceived(string inventoryId) => GetFlag(inventoryId + "_IR");

    public void SetInventoryInfoWatched(string inventoryId, bool watched) => SetFlag(inventoryId + "_IW", watched);

    public bool GetInventoryInfoWatched(string inventoryId) => GetFlag(inventoryId + "_IW");

    public void SetInventoryAmount(string inventoryId, int amount) => SetInt(inventoryId + "_AM", amount);

    public int GetInventoryAmount(string inventoryId) => GetInt(inventoryId + "_AM");

    public void SetInventoryLevel(string inventoryId, int level) => SetInt(inventoryId + "_L", level);

    /// <summary>
    /// The fallback of 1 makes an item without a saved level start at the first level, not at 0.
    /// </summary>
    public int GetInventoryLevel(string inventoryId) => GetInt(inventoryId + "_L", 1);
}

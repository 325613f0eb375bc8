/*
 * Collects the equipment of a reward under its ids and lets callers read it by index, from 0 to
 * inventoriesTotal - 1.
 */
namespace Viruzurive.Player.Rewards;

/// <summary>Equipment of a reward, each thing once with its copies.</summary>
public interface IInventoriesPresent
{
    int inventoriesTotal { get; }
    string GetInventoryIdAt(int index);
    int GetInventoryAmountAt(int index);
}

public sealed class InventoriesPresent : ObjectUnderProfiler, IInventoriesPresent
{
    private readonly OrderedDictionary<string, int> amounts = new(StringComparer.Ordinal);

    public int inventoriesTotal => amounts.Count;

    /// <summary>
    /// A repeated id keeps its first place and the amounts add up: Y with 2, then Y with 3, gives
    /// one entry of 5.
    /// </summary>
    public void AddInventory(string id, int amount) => amounts[id] = amounts.GetValueOrDefault(id) + amount;

    public string GetInventoryIdAt(int index) => amounts.GetAt(index).Key;

    public int GetInventoryAmountAt(int index) => amounts.GetAt(index).Value;
}

/*
 * Keeps the chests of a reward in the order they were added and reads their details from the
 * stored chests by index, from 0 to lootboxesTotal - 1.
 */
using Viruzurive.Player.Chests;

namespace Viruzurive.Player.Rewards;

/// <summary>Chests of a reward, one entry for each.</summary>
public interface ILootboxesPresent
{
    int lootboxesTotal { get; }
    string GetLootboxIdAt(int lootboxIndex);
    ILootbox GetLootboxAt(int lootboxIndex);
    string GetLootboxNameIdAt(int lootboxIndex);
    string GetLootboxDescriptionAt(int lootboxIndex);
    LootboxType GetLootboxTypeAt(int lootboxIndex);
    int GetLootboxesAmountWithId(string lootboxId);
}

public sealed class LootboxPresent : ObjectUnderProfiler, ILootboxesPresent
{
    private readonly List<ILootbox> lootboxes = [];

    public int lootboxesTotal => lootboxes.Count;

    /// <summary>
    /// Equal ids aren't merged, unlike in InventoriesPresent: two chests with the id X stay two
    /// entries.
    /// </summary>
    public void AddLootbox(ILootbox lootbox) => lootboxes.Add(lootbox);

    public string GetLootboxIdAt(int lootboxIndex) => lootboxes[lootboxIndex].id;

    public ILootbox GetLootboxAt(int lootboxIndex) => lootboxes[lootboxIndex];

    public string GetLootboxNameIdAt(int lootboxIndex) => lootboxes[lootboxIndex].nameId;

    public string GetLootboxDescriptionAt(int lootboxIndex) => lootboxes[lootboxIndex].descriptionId;

    public LootboxType GetLootboxTypeAt(int lootboxIndex) => lootboxes[lootboxIndex].type;

    /// <summary>
    /// Counts by scanning the list: after X, Y, X it gives 2 for X, and 0 for an id that isn't
    /// there.
    /// </summary>
    public int GetLootboxesAmountWithId(string lootboxId) => lootboxes.Count(lootbox => lootbox.id == lootboxId);
}

/*
 * Reads and writes the saved numbers about chests as integers under string keys in one storage of
 * the profile. One class serves two interfaces, so that the code for mystic chests sees only the
 * numbers it needs. The keys join a fixed prefix or suffix with the ids; a getter and its setter
 * must build the same key, and a changed key no longer finds what a profile already holds.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Chests;

public interface IMysticLootboxesStorage
{
    int GetMysticLootboxOpenedTimes(string lootboxId);
    void SetMysticLootboxOpenedTimes(string lootboxId, int times);
    /// <summary>
    /// The value of the opened counter when this chest last came, not a number of times: the weight
    /// in MysticLootbox grows with the distance between the two.
    /// </summary>
    int GetMysticChestOpenedAt(string lootboxId, string chestId);
    void SetMysticChestOpenedAt(string lootboxId, string chestId, int times);

    /// <summary>What opened chests still owe the player.</summary>
    int GetOwedBonus(string currencyId);
    /// <summary>
    /// Replaces the whole sum for the currency, so OwedBonus reads the old sum first when it adds
    /// to it or takes a part off.
    /// </summary>
    void SetOwedBonus(string currencyId, int amount);
}

public interface ILootboxesStorage
{
    int GetPendingLootboxesTotal(string lootboxId);
    void SetPendingLootboxesTotal(string lootboxId, int total);
    int lastLootboxesNotificationAmount { get; set; }
    int GetPurchasedLootboxesTotal(string lootboxId);
    void SetPurchasedLootboxesTotal(string lootboxId, int total);
}

public sealed class LootboxesStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        ILootboxesStorage,
        IMysticLootboxesStorage
{
    public const string STORAGE_ID = "lootboxes";

    private const int MostPending = 99_999;

    public int lastLootboxesNotificationAmount
    {
        get => GetInt("LLNA");
        set => SetInt("LLNA", value);
    }

    /// <summary>The number is capped, so that a damaged profile can't bring more chests than the game could count.</summary>
    public int GetPendingLootboxesTotal(string lootboxId) => Math.Clamp(GetInt(lootboxId + "_PA"), 0, MostPending);

    /// <summary>
    /// Written without the cap, which works on reading only: 100000 is saved as it is and comes
    /// back as 99999.
    /// </summary>
    public void SetPendingLootboxesTotal(string lootboxId, int total) => SetInt(lootboxId + "_PA", total);

    public int GetPurchasedLootboxesTotal(string lootboxId) => GetInt("PLT_" + lootboxId);

    public void SetPurchasedLootboxesTotal(string lootboxId, int total) => SetInt("PLT_" + lootboxId, total);

    public int GetMysticLootboxOpenedTimes(string lootboxId) => GetInt("ML_" + lootboxId);

    public void SetMysticLootboxOpenedTimes(string lootboxId, int times) => SetInt("ML_" + lootboxId, times);

    public int GetMysticChestOpenedAt(string lootboxId, string chestId) => GetInt($"MLC_{lootboxId}_{chestId}");

    public void SetMysticChestOpenedAt(string lootboxId, string chestId, int times) => SetInt($"MLC_{lootboxId}_{chestId}", times);

    public int GetOwedBonus(string currencyId) => GetInt("MOB_" + currencyId);

    public void SetOwedBonus(string currencyId, int amount) => SetInt("MOB_" + currencyId, amount);
}

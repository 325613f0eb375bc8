/*
 * Keeps how often each mystic chest was opened, a number for each pair of mystic and inner chest,
 * and owed bonuses by currency.
 */
namespace Viruzurive.Player.Chests;

public interface IMysticLootboxesStorage
{
    int GetMysticLootboxOpenedTimes(string lootboxId);
    void SetMysticLootboxOpenedTimes(string lootboxId, int times);
    int GetMysticChestOpenedAt(string lootboxId, string chestId);
    void SetMysticChestOpenedAt(string lootboxId, string chestId, int times);

    /// <summary>What opened chests still owe the player.</summary>
    int GetOwedBonus(string currencyId);
    void SetOwedBonus(string currencyId, int amount);
}

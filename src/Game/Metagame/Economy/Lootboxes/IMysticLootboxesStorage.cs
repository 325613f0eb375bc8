/*
 * Keeps two kinds of counts by id: how often a lootbox was opened, and a number of times for each
 * chest within a lootbox.
 */
namespace Viruzurive.Game.Metagame.Economy.Lootboxes;

public interface IMysticLootboxesStorage
{
    int GetMysticLootboxOpenedTimes(string lootboxId);
    void SetMysticLootboxOpenedTimes(string lootboxId, int times);
    int GetMysticChestOpenedAt(string lootboxId, string chestId);
    void SetMysticChestOpenedAt(string lootboxId, string chestId, int times);
}

/*
 * Keeps the numbers of unopened and of purchased chests by chest id, and one notification amount
 * for all chests.
 */
namespace Viruzurive.Player.Chests;

public interface ILootboxesStorage
{
    int GetPendingLootboxesTotal(string lootboxId);
    void SetPendingLootboxesTotal(string lootboxId, int total);
    int lastLootboxesNotificationAmount { get; set; }
    int GetPurchasedLootboxesTotal(string lootboxId);
    void SetPurchasedLootboxesTotal(string lootboxId, int total);
}

using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Chests;

/// <summary>All kinds of chests, and those that the player hasn't opened yet.</summary>
public interface ILootboxesRepository
{
    event Action OnPendingLootboxAdded;

    IEnumerable<string> availableLootboxes { get; }
    ILootbox GetLootbox(string lootboxId);
    int pendingLootboxesTotal { get; }
    void AddPendingLootbox(string lootboxId);
    ILootbox GetPendingLootboxAt(int index);

    /// <summary>Opens the player's first chest of this type.</summary>
    /// <returns>What was in the chest; null when the player has no such chest.</returns>
    IOpenedLootbox? OpenLootbox(LootboxType type);

    /// <summary>Opens one of the player's unopened chests with this id.</summary>
    /// <returns>What was in the chest; null when the player has no such chest.</returns>
    IOpenedLootbox? OpenPendingLootbox(string lootboxId);

    /// <summary>Opens a chest that the player has just bought or been given. His unopened chests aren't touched.</summary>
    IOpenedLootbox OpenLootbox(string lootboxId);
    ILootboxResource GetLootboxResource(LootboxType type);
    string GetLootboxTypeNameId(LootboxType type);
}

public interface ILootboxesSpritesProvider
{
    Sprite? GetLootboxSprite(LootboxType type, IconPurpose purpose);

    /// <summary>The tag that shows the chest's icon in texts.</summary>
    string GetLootboxTextSprite(LootboxType type);
}

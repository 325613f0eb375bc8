namespace Viruzurive.Player.Chests;

/// <summary>How a chest looks. Several may look alike.</summary>
public enum LootboxType
{
    Wood = 0,
    Stones = 1,
    Silver = 2,
    Gold = 3,
    Black = 4,
    Azure = 5,
    Iron = 6,
    Purple = 7,
    Metallic = 8,
    Golden = 9,
    Mystic = 10,
}

/// <summary>A kind of chest.</summary>
public interface ILootbox
{
    string id { get; }
    LootboxType type { get; }
    string nameId { get; }
    string descriptionId { get; }
    ILootboxContentInfo contentInfo { get; }

    /// <summary>Draws the contents of one chest of this kind, and gives them to the player.</summary>
    IOpenedLootbox Open();
}

/// <summary>What may be in a chest.</summary>
public interface ILootboxContentInfo
{
    int itemsSlotsTotal { get; }
    IEnumerable<string> possibleInventoriesIds { get; }
    int GetMinItemsAmount(string itemId);
    int GetMaxItemsAmount(string itemId);

    /// <summary>The chests into which a mystic chest may turn.</summary>
    IEnumerable<string> possibleChestsIds { get; }
    string currencyId { get; }
    int minCurrencyAmount { get; }
    int maxCurrencyAmount { get; }
}

using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Pictures;

namespace Viruzurive.Player.Chests;

/// <summary>A chest as the market shows it.</summary>
public interface IPremiumChestInfo
{
    string id { get; }
    string nameId { get; }
    ILootboxResource avatar { get; }
    Sprite? priceIcon { get; }
    int price { get; }

    /// <summary>The usual price while a discount is active; otherwise 0.</summary>
    int oldPrice { get; }

    /// <summary>The currency of the price; empty for a chest that isn't sold.</summary>
    string priceCurrency { get; }

    /// <summary>Seconds until the chest can be opened; -1 for a chest that always can.</summary>
    int timeToUnlock { get; }
    ProductLabel label { get; }
    PremiumChestType type { get; }

    /// <summary>The key of the button's text; none where the button shows a price.</summary>
    string? actionNameId { get; }
    bool chestUnlocked { get; }
}

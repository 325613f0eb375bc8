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

    /// <summary>What it costs as a rule, while it is cheaper; else 0.</summary>
    int oldPrice { get; }

    /// <summary>Empty for what isn't sold.</summary>
    string priceCurrency { get; }

    /// <summary>Seconds; -1 for a chest that is always there.</summary>
    int timeToUnlock { get; }
    ProductLabel label { get; }
    PremiumChestType type { get; }

    /// <summary>What its button says; none where it says a price.</summary>
    string? actionNameId { get; }
    bool chestUnlocked { get; }
}

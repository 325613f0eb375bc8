namespace Viruzurive.Player.Shop;

/// <summary>Whose picture stands behind a parcel.</summary>
public enum PackType
{
    Universal = 0,
    Winter = 1,
    Spring = 2,
    Summer = 3,
    Fall = 4,
    Air = 5,
    Earth = 6,
    Water = 7,
    Fire = 8,
}

/// <summary>How many times over a parcel is worth the gold that costs as much.</summary>
public enum PackProfit
{
    X2 = 0,
    X3 = 1,
    X4 = 2,
    X5 = 3,
    X6 = 4,
    X7 = 5,
    X8 = 6,
    X9 = 7,
    X10 = 8,
}

/// <summary>Three things in one parcel, which is there from some moment of the game on, and sold so many times.</summary>
public interface IPack
{
    event Action<IPack> OnUnlocked;

    string id { get; }
    PackType type { get; }
    string nameId { get; }
    int productMarketIndex { get; }
    PackProfit profit { get; }
    IPackProduct firstProduct { get; }
    IPackProduct secondProduct { get; }
    IPackProduct thirdProduct { get; }

    /// <summary>Its moment has come.</summary>
    bool triggerEventRaised { get; }
    int purchasingLimit { get; }
    void Release();
}

/// <summary>The market's parcels. Those for which the store has no price are treated as if they weren't there.</summary>
public interface IPacksProvider
{
    event Action<IPacksProvider>? OnReleased;
    event Action<IPack>? OnPackUnlocked;
    event Action<string>? OnPackInfoWatched;

    /// <summary>A payment has begun or failed.</summary>
    event Action<string, bool>? OnPackPurchasingStateChanged;

    /// <summary>The player has got what is in the pack. With true he can't buy it again.</summary>
    event Action<string, bool>? OnPackApplied;

    /// <summary>All that can still be bought, now or later.</summary>
    int packsTotal { get; }
    bool hasUnlockedPacks { get; }
    IEnumerable<IPack> unlockedPacks { get; }

    /// <summary>The player hasn't looked at them yet.</summary>
    IEnumerable<IPack> newPacks { get; }

    /// <returns>Also one that can't be bought any more; none without a price.</returns>
    IPack? GetPack(string packId);
    void SetPackInfoWatched(string packId);

    /// <param name="discount">The number of the store's cheaper variant; 0 for none.</param>
    void BuyPack(string packId, int discount);

    /// <summary>1 for the first of all, and so on.</summary>
    int GetPackUnlockedOrder(string packId);

    /// <summary>Gives what is in it.</summary>
    /// <param name="notifyPurchasing">Counts as bought for whoever listens to the seller.</param>
    void ApplyPack(string packId, bool notifyPurchasing);
}

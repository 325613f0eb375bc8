namespace Viruzurive.Player.Shop;

/// <summary>Which picture is shown behind a pack.</summary>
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

/// <summary>How many times more a pack is worth than gold for the same price.</summary>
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

/// <summary>A pack of three products. It is unlocked by an event in the game, and can be bought a limited number of times.</summary>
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

    /// <summary>Whether the event that unlocks the pack has happened.</summary>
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

    /// <summary>Raised when a payment for a pack has begun or failed.</summary>
    event Action<string, bool>? OnPackPurchasingStateChanged;

    /// <summary>
    /// Raised when the player has received what is in a pack. The second argument is true when he can't buy the pack again.
    /// </summary>
    event Action<string, bool>? OnPackApplied;

    /// <summary>The number of packs that can still be bought, now or later.</summary>
    int packsTotal { get; }
    bool hasUnlockedPacks { get; }
    IEnumerable<IPack> unlockedPacks { get; }

    /// <summary>The packs that the player hasn't looked at yet.</summary>
    IEnumerable<IPack> newPacks { get; }

    /// <returns>The pack, even if it can't be bought any more; none when the store has no price for it.</returns>
    IPack? GetPack(string packId);
    void SetPackInfoWatched(string packId);

    /// <param name="discount">The number of the store's cheaper variant; 0 for none.</param>
    void BuyPack(string packId, int discount);

    /// <summary>The pack's place in the order of unlocking; 1 for the first.</summary>
    int GetPackUnlockedOrder(string packId);

    /// <summary>Gives the pack's contents to the player.</summary>
    /// <param name="notifyPurchasing">Whether the seller's listeners are told of it as a purchase.</param>
    void ApplyPack(string packId, bool notifyPurchasing);
}

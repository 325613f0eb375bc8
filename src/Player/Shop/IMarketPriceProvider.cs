namespace Viruzurive.Player.Shop;

/// <summary>The store's prices, all written alike; empty for what it doesn't sell.</summary>
public interface IMarketPriceProvider
{
    string GetMarketPrice(int productIndex);

    /// <param name="discount">The number under which the store knows the discount.</param>
    string GetMarketPrice(int productIndex, int discount);

    /// <summary>The product's price multiplied by a factor, to be shown for comparison.</summary>
    string GetMarketPrice(int productIndex, double priceMultiplier);

    /// <summary>Why nothing can be bought at the moment, as a text's key; empty while the store is open. All buttons say so beforehand.</summary>
    string refusalId => "";

    /// <summary>The seconds until the store opens again; 0 while it is open.</summary>
    int secondsToWait => 0;

    /// <summary>Whether the store takes money. The players' own store gives presents.</summary>
    bool takesMoney { get; }

    /// <summary>What a player has to read wherever there are prices in money, as a text's key; empty for a store like any other.</summary>
    string noticeId { get; }
}

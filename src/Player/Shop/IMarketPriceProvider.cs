namespace Viruzurive.Player.Shop;

/// <summary>The store's prices, all written alike; empty for what it doesn't sell.</summary>
public interface IMarketPriceProvider
{
    string GetMarketPrice(int productIndex);

    /// <param name="discount">The number under which the store knows the discount.</param>
    string GetMarketPrice(int productIndex, int discount);

    /// <summary>The product's price multiplied by a factor, to be shown for comparison.</summary>
    string GetMarketPrice(int productIndex, double priceMultiplier);

    /// <param name="discount">The number under which the store knows the discount; 0 for none.</param>
    /// <returns>Why this can't be bought at the moment, as a text's key; empty when it can. Its button says so beforehand.</returns>
    string GetRefusalId(int productIndex, int discount);

    /// <summary>Whether there are prices, by which products can be compared.</summary>
    bool takesMoney { get; }

    /// <summary>What a player has to read wherever there are prices in money, as a text's key; empty for a store like any other.</summary>
    string noticeId { get; }
}

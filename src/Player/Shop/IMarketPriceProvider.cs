namespace Viruzurive.Player.Shop;

/// <summary>Prices as the store writes them; empty for what it doesn't sell.</summary>
public interface IMarketPriceProvider
{
    string GetMarketPrice(int productIndex);

    /// <param name="discount">The store's number of it.</param>
    string GetMarketPrice(int productIndex, int discount);

    /// <summary>For comparison: what something so many times as dear would cost.</summary>
    string GetMarketPrice(int productIndex, double priceMultiplier);
}

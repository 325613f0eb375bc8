namespace Viruzurive.Player.Shop;

public interface IMarketPriceProvider
{
    /// <returns>As the store writes it; empty for what it doesn't sell.</returns>
    string GetMarketPrice(int productIndex);
}

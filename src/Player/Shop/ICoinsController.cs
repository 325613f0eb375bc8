namespace Viruzurive.Player.Shop;

/// <summary>The stall with gold and silver.</summary>
public interface ICoinsController
{
    /// <summary>Raised when the player has left the coins' shop, so that whoever opened it can continue.</summary>
    event Action OnDeactivated;

    /// <returns>Whether the market has any of this currency.</returns>
    bool Sells(string currencyId);

    /// <param name="discountMultiplier">The store's number of the discount.</param>
    /// <param name="saleEndTime">When the sale ends, in seconds of the game clock.</param>
    void AddSale(string packId, int discountMultiplier, int saleEndTime);
    void ClearSales();

    /// <param name="currencyId">The currency, or the pack's id, that is shown first; empty for none.</param>
    void Activate(string currencyId);
}

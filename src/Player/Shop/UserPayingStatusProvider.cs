/*
 * Tells whether the player has bought anything, worked out from the shop storage's counters on
 * each read, and passes the seller's purchase event on to its own listeners.
 */
namespace Viruzurive.Player.Shop;

public delegate void UserPayingStatusChanged();

public interface IUserPayingStatusProvider
{
    event UserPayingStatusChanged OnUserPayingStatusChanged;

    /// <summary>Whether the player has ever bought something for money.</summary>
    bool userHasPurchases { get; }
}

public sealed class UserPayingStatusProvider : ListeningObject, IUserPayingStatusProvider
{
    private readonly IShopStorage shopStorage;

    public event UserPayingStatusChanged? OnUserPayingStatusChanged;

    public UserPayingStatusProvider(ISeller seller, IShopStorage shopStorage)
    {
        this.shopStorage = shopStorage;
        Listen(() => seller.OnProductBought += Tell, () => seller.OnProductBought -= Tell);
    }

    public bool userHasPurchases => shopStorage.totalInAppPurchases > 0;

    /// <summary>
    /// Fires after each purchase that the seller reports, not only after the first one, which
    /// changes userHasPurchases.
    /// </summary>
    private void Tell(int productIndex) => OnUserPayingStatusChanged?.Invoke();
}

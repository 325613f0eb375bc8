using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Profile.Cloud;

/// <summary>Stands in for the seller while the player is asked whether to continue an old game, since no shop is loaded yet.</summary>
public sealed class EmptySeller : ObjectUnderProfiler, ISeller
{
    public event Action<int> OnProductBought
    {
        add { }
        remove { }
    }

    public bool hasCompletedPayments => false;
    public bool purchasesAvailable => false;

    public bool BuyProduct(int productIndex, int discountMultiplier) => false;

    public void Register(IPurchaseEventsListener listener) { }

    public void Unregister(IPurchaseEventsListener listener) { }

    public bool HasCompletedPaymentsFor(int productIndex) => false;

    public void NotifyProductPurchased(int productIndex) { }
}

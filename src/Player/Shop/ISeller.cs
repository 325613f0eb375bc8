namespace Viruzurive.Player.Shop;

public interface ISeller
{
    /// <summary>Gets the product's index.</summary>
    event Action<int> OnProductBought;

    /// <returns>Whether a payment was started.</returns>
    bool BuyProduct(int productIndex, int discountMultiplier);
    void Register(IPurchaseEventsListener listener);
    void Unregister(IPurchaseEventsListener listener);
    bool hasCompletedPayments { get; }
    bool HasCompletedPaymentsFor(int productIndex);
    void NotifyProductPurchased(int productIndex);
    bool purchasesAvailable { get; }
}

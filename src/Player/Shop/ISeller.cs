namespace Viruzurive.Player.Shop;

/// <summary>Sells for money, whatever store there is.</summary>
public interface ISeller
{
    /// <summary>Raised when the player has received what he bought. The argument is the product's index.</summary>
    event Action<int> OnProductBought;

    /// <summary>Asks the player what the store wants to be asked before a purchase. Whoever sells something calls this first.</summary>
    /// <param name="goods">What the player gets, in his language. The question names it.</param>
    /// <param name="agreed">Called when the player wants it, or at once where there is nothing to ask. Buys the product.</param>
    void Ask(int productIndex, int discountMultiplier, string goods, Action agreed) => agreed();

    /// <param name="discountMultiplier">The store's number of a discount, 0 for none.</param>
    /// <returns>Whether a payment was started. Its end comes later, to the <see cref="IPurchaseEventsListener"/> who sells this.</returns>
    bool BuyProduct(int productIndex, int discountMultiplier);

    /// <summary>The listener also gets what was paid before he came.</summary>
    void Register(IPurchaseEventsListener listener);
    void Unregister(IPurchaseEventsListener listener);
    bool hasCompletedPayments { get; }
    bool HasCompletedPaymentsFor(int productIndex);

    /// <summary>Reports a product that was given without a payment.</summary>
    void NotifyProductPurchased(int productIndex);
    bool purchasesAvailable { get; }
}

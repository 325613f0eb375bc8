namespace Viruzurive.Player.Shop;

/// <summary>The store that takes the money. It never answers within the call that starts a payment.</summary>
public interface IMarketService
{
    /// <summary>A payment has ended, or one of an earlier run is still to be delivered.</summary>
    event Action<IPaymentTransaction> OnTransactionFinished;

    bool canMakePayments { get; }
    bool supportsCustomEmailReceipts { get; }
    bool userNeedsCustomEmailReceipts { get; }
    void SwitchUserNeedsReceiptsState();

    /// <param name="connectedCallback">Called once the store can be asked.</param>
    void Connect(Action? connectedCallback);
    void Disconnect();

    /// <returns>The price as the store writes it; none for a product that the store doesn't sell.</returns>
    string? GetProductPrice(string productId);
    IMarketProduct? GetProductById(string productId);
    void AddPayment(string productId);

    /// <summary>The player has what he paid for: the store closes the payment.</summary>
    void FinishTransaction(IPaymentTransaction transaction);

    /// <returns>None while the store has no prices.</returns>
    string? GetCurrencyIsoCode();

    /// <summary>
    /// What a player has to know of this store wherever something is sold for money, as a text's key; empty for a store like any other.
    /// </summary>
    string noticeId => "";

    /// <summary>Whether there are prices, by which products can be compared.</summary>
    bool takesMoney => true;

    /// <param name="discount">The number under which the store knows the discount; 0 for none.</param>
    /// <returns>
    /// What the game asks before a purchase, as the key of a text with a place for the goods; empty for a store that asks by itself.
    /// </returns>
    string GetQuestionId(int discount) => "";

    /// <param name="discount">The number under which the store knows the discount; 0 for none.</param>
    /// <returns>Why this can't be bought at the moment, as a text's key; empty when it can.</returns>
    string GetRefusalId(int productIndex, int discount) => "";
}

public interface IMarketProduct
{
    string id { get; }
    string priceString { get; }
    decimal price { get; }

    /// <summary>The code of the price's currency, by ISO 4217.</summary>
    string priceCurrencyCode { get; }
}

public enum PaymentTransactionState
{
    Purchased = 0,
    Failed = 2,
}

public interface IPaymentTransaction
{
    string id { get; }

    /// <summary>The id of the bought product. If there was a discount, it includes the discount's ending.</summary>
    string productId { get; }
    PaymentTransactionState state { get; }
    string receiptBase64Data { get; }
    string analyticsReceipt { get; }
    string? signature { get; }
}

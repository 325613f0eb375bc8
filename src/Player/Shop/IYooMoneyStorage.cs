namespace Viruzurive.Player.Shop;

/// <summary>Payments that the player has got the goods for, while the payment server still lists them as open.</summary>
public interface IYooMoneyStorage
{
    string yooMoneyPayUserId { get; set; }
    int totalYooMoneyPayConsumedProducts { get; }
    void AddYooMoneyConsumedProduct(string sku, string paymentId);

    /// <summary>
    /// Whether the goods were delivered. Payments that the server has closed are remembered too, in case it opens them again.
    /// </summary>
    bool IsPaymentDelivered(string paymentId);
    bool YooMoneyProductConsumed(string sku, string paymentId);
    (string sku, string paymentId) GetYooMoneyConsumedProductAt(int index);
    void RemoveYooMoneyConsumedProductAt(int index);
    string usersEmail { get; set; }
    bool userNeedsEmailReceipts { get; set; }
}

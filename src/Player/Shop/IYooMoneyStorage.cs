namespace Viruzurive.Player.Shop;

/// <summary>Payments that were delivered to the player and that their server still takes for open.</summary>
public interface IYooMoneyStorage
{
    string yooMoneyPayUserId { get; set; }
    int totalYooMoneyPayConsumedProducts { get; }
    void AddYooMoneyConsumedProduct(string sku, string paymentId);

    /// <summary>Also one that its server takes for closed: it may change its mind.</summary>
    bool IsPaymentDelivered(string paymentId);
    bool YooMoneyProductConsumed(string sku, string paymentId);
    (string sku, string paymentId) GetYooMoneyConsumedProductAt(int index);
    void RemoveYooMoneyConsumedProductAt(int index);
    string usersEmail { get; set; }
    bool userNeedsEmailReceipts { get; set; }
}

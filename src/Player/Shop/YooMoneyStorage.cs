/*
 * Remembers payments whose goods were handed over. AddYooMoneyConsumedProduct writes two lists:
 * products, which are taken out again by index, and delivered payment ids, which stay after that
 * and go on answering IsPaymentDelivered. The products are read from the profile once, then
 * changed in the cache and written back whole, while the delivered ids are read anew each time.
 */
using Viruzurive.Player.Storage;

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

public sealed class YooMoneyStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        IYooMoneyStorage
{
    public const string STORAGE_ID = "yoomoney";

    private const string ProductsKey = "YM_PL",
        DeliveredKey = "YM_DP";
    /// <summary>
    /// Limits the delivered ids: with 200 stored, the next one pushes out the oldest, which then no
    /// longer counts as delivered.
    /// </summary>
    private const int MostRemembered = 200;

    /// <summary>
    /// Null until the first read; an empty list means that nothing was stored. A change to the list
    /// lasts only if SetJson follows.
    /// </summary>
    private List<YooMoneyProduct>? cachedConsumedProducts;

    public string yooMoneyPayUserId
    {
        get => GetKey("YMP_UUI", "");
        set => SetKey("YMP_UUI", value);
    }
    public string usersEmail
    {
        get => GetKey("YMP_UE", "");
        set => SetKey("YMP_UE", value);
    }
    public bool userNeedsEmailReceipts
    {
        get => GetFlag("YMP_UNR");
        set => SetFlag("YMP_UNR", value);
    }
    public int totalYooMoneyPayConsumedProducts => Products.Count;

    private string[] Delivered => GetJson<string[]>(DeliveredKey) ?? [];

    private List<YooMoneyProduct> Products
    {
        get
        {
            if (cachedConsumedProducts is not null)
                return cachedConsumedProducts;
            // The cache must be set before LogProducts, which reads Products again and would
            // otherwise call this getter without end.
            cachedConsumedProducts = GetJson<List<YooMoneyProduct>>(ProductsKey) ?? [];
            LogProducts();
            return cachedConsumedProducts;
        }
    }

    public void AddYooMoneyConsumedProduct(string sku, string paymentId)
    {
        Products.Add(new(sku, paymentId));
        SetJson(ProductsKey, Products);
        // Keeps an id only once, so that repeated calls don't push older ids out of the limited
        // list. The products above have no such check.
        if (!IsPaymentDelivered(paymentId))
            SetJson(DeliveredKey, Delivered.Append(paymentId).TakeLast(MostRemembered).ToArray());
    }

    public bool IsPaymentDelivered(string paymentId) => Delivered.Contains(paymentId);

    /// <summary>
    /// Records compare by value, so a new one is found when both the sku and the payment id match.
    /// </summary>
    public bool YooMoneyProductConsumed(string sku, string paymentId) => Products.Contains(new(sku, paymentId));

    public (string sku, string paymentId) GetYooMoneyConsumedProductAt(int index) => (Products[index].sku, Products[index].paymentId);

    public void RemoveYooMoneyConsumedProductAt(int index)
    {
        Log.Info($"===> Try remove consumed product at {index}");
        // The entries behind this one move down by a place, so indexes read earlier no longer fit.
        // The delivered ids stay untouched.
        Products.RemoveAt(index);
        SetJson(ProductsKey, Products);
        LogProducts();
    }

    private void LogProducts() =>
        Log.Info("===> Cached consumed products " + string.Join(",", Products.Select(product => $"{product.sku}:{product.paymentId}")));

    private sealed record YooMoneyProduct(string sku, string paymentId);
}

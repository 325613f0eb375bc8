namespace Viruzurive.PlayerView.Shop.Payments.DeviceStore;

/// <summary>The store of a phone, as the game needs it. All its answers come on the main thread.</summary>
public interface IDeviceStore
{
    /// <summary>The format of the store's receipts.</summary>
    DeviceStoreKind kind { get; }

    /// <param name="products">The products to sell. Each of them can be bought again and again.</param>
    void Initialize(IEnumerable<DeviceStoreProduct> products, IDeviceStoreListener listener);
}

public enum DeviceStoreKind
{
    Other,
    GooglePlay,
    AppleAppStore,
}

/// <param name="id">The product's id, which is the same in every store.</param>
public sealed record DeviceStoreProduct(string name, string id);

public interface IDeviceStoreController
{
    /// <summary>The items that the store sells, in its own order.</summary>
    IEnumerable<IDeviceStoreItem> items { get; }

    void StartPurchase(IDeviceStoreItem item);

    /// <summary>Confirms that the player has the goods. Until then, the store hands out the purchase again at each start.</summary>
    void ConfirmPurchase(IDeviceStoreItem item);
}

public interface IDeviceStoreItem
{
    string id { get; }
    string localizedPriceString { get; }
    decimal localizedPrice { get; }
    string isoCurrencyCode { get; }
    string transactionId { get; }
    string receipt { get; }
}

public interface IDeviceStoreListener
{
    void Initialized(IDeviceStoreController controller);
    void InitializationFailed(string reason);

    /// <returns>Whether the purchase is finished. Otherwise, it stays open until it is confirmed.</returns>
    bool PurchaseProcessed(IDeviceStoreItem item);
    void PurchaseFailed(IDeviceStoreItem item, string reason);
}

/*
 * Sells the catalogue through an IDeviceStore and turns the store's answers into transactions for
 * the listeners of OnTransactionFinished. Connect hands over the products; the store answers
 * through the listener methods, which keep the controller or record the failure and then call the
 * waiting callback. AddPayment starts a purchase, and its result, good or bad, leaves through End.
 * A bought item stays open in the store until FinishTransaction confirms it, so the player must
 * have the goods before that call.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments.DeviceStore;

/// <summary>Sells through the store of a phone.</summary>
public sealed class MobileMarketService(IDeviceStore store) : ObjectUnderProfiler, IMarketService, IDeviceStoreListener
{
    /// <summary>
    /// Null until the store has initialized. Until then no product is found, no price or currency
    /// is known, and a confirmation does nothing.
    /// </summary>
    private IDeviceStoreController? storeController;
    private Action? initializedCallback;
    private IWaitDialog? waitDialog;

    public event Action<IPaymentTransaction>? OnTransactionFinished;

    /// <summary>The only instance, since a phone has one store.</summary>
    public static MobileMarketService? instance { get; private set; }

    public bool canMakePayments { get; private set; } = true;
    public bool supportsCustomEmailReceipts => false;
    public bool userNeedsCustomEmailReceipts => false;

    public static MobileMarketService Create(IDeviceStore store, IWaitDialog waitDialog)
    {
        // The store of the first call stays in use. A later call gets the same object, with its
        // controller and listeners, and replaces just the wait dialog.
        instance ??= new(store);
        instance.waitDialog = waitDialog;
        return instance;
    }

    public void SwitchUserNeedsReceiptsState() { }

    public void Connect(Action? connectedCallback)
    {
        // Set before Initialize, so that an answer given within that call still finds it.
        initializedCallback = connectedCallback;
        store.Initialize(
            MarketProducts.storeCatalogue.Select(static product => new DeviceStoreProduct(product.name, product.productId)),
            this
        );
    }

    public void Disconnect() { }

    public string? GetProductPrice(string productId) => FindItem(productId)?.localizedPriceString;

    public IMarketProduct? GetProductById(string productId) => FindItem(productId) is { } item ? new MobileProduct(item) : null;

    /// <summary>
    /// Null before the store has initialized, or when no item has a code.
    /// GeoLocationDependentMarket then goes by the player's country.
    /// </summary>
    public string? GetCurrencyIsoCode() =>
        storeController?.items.Select(static item => item.isoCurrencyCode).FirstOrDefault(static code => code.Length > 0);

    public void AddPayment(string productId)
    {
        // Opened before the purchase starts, because End closes it and the answer might come
        // within StartPurchase.
        waitDialog?.Open();
        if (FindItem(productId) is { } item)
            storeController!.StartPurchase(item);
        else
            World.current.routines.Start(null, Refuse(productId));
    }

    public void FinishTransaction(IPaymentTransaction transaction)
    {
        // A failed payment has nothing to confirm, and a transaction of another type carries no
        // item to pass on.
        if (transaction is MobileTransaction { state: PaymentTransactionState.Purchased } payment)
            storeController?.ConfirmPurchase(payment.item);
    }

    void IDeviceStoreListener.Initialized(IDeviceStoreController controller)
    {
        Log.Info("====> Store initialized");
        storeController = controller;
        TellConnected();
    }

    void IDeviceStoreListener.InitializationFailed(string reason)
    {
        Log.Warning($"MobileMarketService.InitializationFailed ~ the store can't be used [{reason}]");
        canMakePayments = false;
        // The callback runs after a failure too, since the caller would otherwise wait forever;
        // canMakePayments tells it how things went.
        TellConnected();
    }

    bool IDeviceStoreListener.PurchaseProcessed(IDeviceStoreItem item)
    {
        End(new MobileTransaction(item, PaymentTransactionState.Purchased, store.kind));
        // False keeps the purchase open until FinishTransaction confirms it. If the game ends
        // before that, the store hands it out again at the next start, so a purchase can arrive
        // here without a call of AddPayment in this run.
        return false;
    }

    void IDeviceStoreListener.PurchaseFailed(IDeviceStoreItem item, string reason)
    {
        Log.Info($"MobileMarketService.PurchaseFailed ~ {item.id} wasn't bought [{reason}]");
        End(new MobileTransaction(item, PaymentTransactionState.Failed, store.kind));
    }

    private IDeviceStoreItem? FindItem(string productId) => storeController?.items.FirstOrDefault(item => item.id == productId);

    private void TellConnected()
    {
        // The field is cleared before the call. A callback that connects again thus keeps its new
        // callback, and a second answer from the store doesn't run the old one twice.
        Action? connected = initializedCallback;
        initializedCallback = null;
        connected?.Invoke();
    }

    // The refusal comes a frame later, so that the buyer hears first that the payment has begun.
    private IEnumerator Refuse(string productId)
    {
        yield return null;
        End(new UnknownProductTransaction(productId));
    }

    private void End(IPaymentTransaction transaction)
    {
        // Closed before the listeners hear of it: one that starts the next payment opens the
        // dialog anew, and closing it afterwards would hide it too early.
        waitDialog?.Close();
        OnTransactionFinished?.Invoke(transaction);
    }

    private sealed class MobileProduct(IDeviceStoreItem item) : IMarketProduct
    {
        public string id => item.id;
        public string priceString => item.localizedPriceString;
        public decimal price => item.localizedPrice;
        public string priceCurrencyCode => item.isoCurrencyCode;
    }

    /// <summary>The receipt is an object whose "Payload" is a text; what that holds depends on the store.</summary>
    private sealed class MobileTransaction(IDeviceStoreItem item, PaymentTransactionState state, DeviceStoreKind kind) : IPaymentTransaction
    {
        public IDeviceStoreItem item { get; } = item;
        public PaymentTransactionState state { get; } = state;
        public string id => item.transactionId;
        public string productId => item.id;

        /// <summary>
        /// Google Play's receipt is JSON in three layers: {"Payload": P}, where P is the text
        /// {"json": J, "signature": S} and J holds "purchaseToken". Payload gives P, Signed("json")
        /// gives J, and the outer Read takes the token from J.
        /// </summary>
        public string receiptBase64Data =>
            kind switch
            {
                DeviceStoreKind.GooglePlay => Read(Signed("json"), "purchaseToken"),
                DeviceStoreKind.AppleAppStore => Payload,
                _ => "",
            };

        public string analyticsReceipt =>
            kind switch
            {
                DeviceStoreKind.GooglePlay => Signed("json"),
                DeviceStoreKind.AppleAppStore => Payload,
                _ => "",
            };

        public string? signature => kind == DeviceStoreKind.GooglePlay ? Signed("signature") : null;

        private string Payload => Read(item.receipt, "Payload");

        private string Signed(string member) => Read(Payload, member);

        /// <returns>The member's text; empty when the receipt can't be read.</returns>
        private static string Read(string json, string member)
        {
            // An empty text isn't valid JSON, so a failure in an outer layer passes through the
            // inner reads as an empty text. A member that is missing or isn't a text gives the
            // same without an exception.
            try
            {
                return
                    JsonNode.Parse(json) is JsonObject receipt && receipt[member] is JsonValue value && value.TryGetValue(out string? text)
                    ? text
                    : "";
            }
            catch (JsonException)
            {
                return "";
            }
        }
    }

    private sealed record UnknownProductTransaction(string productId) : IPaymentTransaction
    {
        public string id => "";
        public PaymentTransactionState state => PaymentTransactionState.Failed;
        public string receiptBase64Data => "";
        public string analyticsReceipt => "";
        public string? signature => null;
    }
}

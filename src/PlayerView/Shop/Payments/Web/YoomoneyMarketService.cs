using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Core.Regimes;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments.Web;

/// <summary>
/// The store where players pay in a browser. Its server keeps every paid order open until it hears that the player has the goods; what was
/// delivered and not yet confirmed stands in the profile, in the same save as the goods. So each order is delivered once, whoever repeats,
/// refuses or falls silent.
/// </summary>
public sealed class YoomoneyMarketService : ListeningObject, IMarketService
{
    private const string Currency = "RUB";
    private const float SecondsUntilNextTry = 10;

    private readonly IYooMoneyStorage storage;
    private readonly IApplicationPausedEventHandler pausedEventHandler;
    private readonly IWaitDialog waitDialog;
    private readonly IInputDialog inputDialog;
    private readonly YoomoneyCore core;
    private readonly IDeviceIdProvider deviceIdProvider;
    private readonly ICoroutineStarter routines;
    private readonly Dictionary<string, ProductInfo> productsInfos = new(StringComparer.Ordinal);
    private bool consumingProducts;
    private bool isReleased;

    public event Action<IPaymentTransaction>? OnTransactionFinished;

    public YoomoneyMarketService(
        IYooMoneyStorage storage,
        IApplicationPausedEventHandler pausedEventHandler,
        IWaitDialog waitDialog,
        IInputDialog inputDialog,
        YoomoneyCore core,
        IDeviceIdProvider deviceIdProvider,
        ICoroutineStarter routines
    )
    {
        (this.storage, this.pausedEventHandler, this.waitDialog, this.inputDialog) = (storage, pausedEventHandler, waitDialog, inputDialog);
        (this.core, this.deviceIdProvider, this.routines) = (core, deviceIdProvider, routines);
    }

    public bool canMakePayments => true;
    public bool supportsCustomEmailReceipts => true;
    public bool userNeedsCustomEmailReceipts => storage.userNeedsEmailReceipts;

    private string User => storage.yooMoneyPayUserId;

    public void SwitchUserNeedsReceiptsState() => storage.userNeedsEmailReceipts = !storage.userNeedsEmailReceipts;

    public void Connect(Action? connectedCallback)
    {
        Log.Info("===> Connect to yoomoney.");
        if (User.Length == 0)
            storage.yooMoneyPayUserId = deviceIdProvider.deviceId;
        ConsumeProducts(storage.totalYooMoneyPayConsumedProducts - 1, () => core.GetShopItems(
                Currency,
                items =>
                {
                    foreach (YoomoneyCore.ShopItemData item in items)
                        AddProduct(item);
                    RestorePayments(connectedCallback);
                },
                static error => LogFailure("GetShopItems: ", error)
            ));
    }

    public void Disconnect()
    {
        isReleased = true;
        Release();
    }

    public string? GetProductPrice(string productId) => GetProductById(productId)?.priceString;

    public IMarketProduct? GetProductById(string productId) =>
        productsInfos.TryGetValue(productId, out ProductInfo? info) ? new MobileProduct(productId, info.price) : null;

    public string GetCurrencyIsoCode() => Currency;

    public void AddPayment(string productId)
    {
        if (!productsInfos.ContainsKey(productId))
            routines.StartCoroutine(LaterFrame(), () => Fail(productId, "nobody sells this"));
        else if (!storage.userNeedsEmailReceipts)
            Pay(productId, "");
        else
            inputDialog.Show("shop/ID_SHOP_ECHECK_QUESTION", storage.usersEmail, (accepted, email) =>
            {
                if (accepted)
                    Pay(productId, storage.usersEmail = email);
                else
                    Tell(new("", productId, PaymentTransactionState.Failed));
            });
    }

    public void FinishTransaction(IPaymentTransaction transaction)
    {
        Log.Info($"===> Finish transaction with product {transaction.productId} and id {transaction.id}");
        if (transaction.state != PaymentTransactionState.Purchased)
            return;
        Confirm(transaction.productId, transaction.id);
    }

    private static IEnumerator LaterFrame()
    {
        yield return null;
    }

    private static void LogFailure(string step, string error) => Log.Warning($"===> YooMoney FAILED {step} with error '{error}'");

    private void AddProduct(YoomoneyCore.ShopItemData item)
    {
        if (decimal.TryParse(item.price, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal price))
            productsInfos[item.item_id] = new(price);
        else
            Log.Warning($"YoomoneyMarketService.Connect ~ a product has no price [{item.item_id}]");
    }

    /// <summary>Delivers payments that were made while the game wasn't running.</summary>
    private void RestorePayments(Action? connectedCallback)
    {
        core.GetInventory(User, Restore, TryAgain);

        void Restore(IReadOnlyList<YoomoneyCore.InventoryItemData> payments)
        {
            if (isReleased)
                return;
            foreach (YoomoneyCore.InventoryItemData payment in payments)
                if (IsDue(payment))
                    Tell(new(payment.payment_id, payment.item_id, PaymentTransactionState.Purchased));
                else if (payment.status == YoomoneyCore.Success && !storage.YooMoneyProductConsumed(payment.item_id, payment.payment_id))
                    Confirm(payment.item_id, payment.payment_id); // it has forgotten
            Log.Info("===> Yoomoney notify connected.");
            connectedCallback?.Invoke();
        }

        void TryAgain(string error)
        {
            LogFailure("GetInventory: ", error);
            if (!isReleased)
                core.RepeatGetInventory(User, Restore, TryAgain, SecondsUntilNextTry);
        }
    }

    /// <summary>
    /// Whether a payment must still be delivered. A late answer may list payments that were delivered and confirmed since.
    /// </summary>
    private bool IsDue(YoomoneyCore.InventoryItemData payment) =>
        payment.status == YoomoneyCore.Success
        && !storage.IsPaymentDelivered(payment.payment_id)
        && !storage.YooMoneyProductConsumed(payment.item_id, payment.payment_id);

    private void Confirm(string productId, string paymentId)
    {
        storage.AddYooMoneyConsumedProduct(productId, paymentId);
        if (!consumingProducts)
            ConsumeProducts(storage.totalYooMoneyPayConsumedProducts - 1, null);
    }

    /// <summary>
    /// Confirms the delivered payments to the server. It starts with the latest, so that the indices of the others stay valid.
    /// </summary>
    private void ConsumeProducts(int index, Action? postCallback)
    {
        consumingProducts = index >= 0;
        if (index < 0)
        {
            postCallback?.Invoke();
            return;
        }
        (string sku, string paymentId) = storage.GetYooMoneyConsumedProductAt(index);
        core.ConsumeItem(
            User,
            paymentId,
            sku,
            _ =>
            {
                if (isReleased)
                    return;
                storage.RemoveYooMoneyConsumedProductAt(index);
                ConsumeProducts(index - 1, postCallback);
            },
            error =>
            {
                LogFailure($"cannot consume product {sku}", error);
                if (!isReleased)
                    ConsumeProducts(index - 1, postCallback);
            }
        );
    }

    private void Pay(string productId, string email)
    {
        waitDialog.Open();
        core.PurchaseItem(
            User,
            productId,
            Currency,
            (_, _) => LookForPayment(productId),
            (_, error) => Fail(productId, error),
            (_, _) => LookOnReturn(productId),
            email
        );
    }

    /// <summary>Checks the payment when the player returns from the payment page, whether he has paid or not.</summary>
    private void LookOnReturn(string productId)
    {
        StopListening();
        Listen(() => pausedEventHandler.OnApplicationPaused += Look, () => pausedEventHandler.OnApplicationPaused -= Look);

        void Look(bool paused)
        {
            if (paused)
                return;
            StopListening();
            LookForPayment(productId);
        }
    }

    private void LookForPayment(string productId) =>
        core.GetInventory(
            User,
            payments =>
            {
                string paymentId = payments.FirstOrDefault(payment => payment.item_id == productId && IsDue(payment))?.payment_id ?? "";
                Complete(
                    new(paymentId, productId, paymentId.Length > 0 ? PaymentTransactionState.Purchased : PaymentTransactionState.Failed)
                );
            },
            error => Fail(productId, error)
        );

    private void Fail(string productId, string error)
    {
        LogFailure("===> Yoomoney PurchaseProduct", error);
        Complete(new("", productId, PaymentTransactionState.Failed));
    }

    private void Complete(PaymentTransaction transaction)
    {
        waitDialog.Close();
        Tell(transaction);
    }

    /// <summary>Reports nothing once this object is released: after a reload, its successor asks the server and delivers.</summary>
    private void Tell(PaymentTransaction transaction)
    {
        if (!isReleased)
            OnTransactionFinished?.Invoke(transaction);
    }

    private sealed record ProductInfo(decimal price);

    private sealed record MobileProduct(string id, decimal price) : IMarketProduct
    {
        public string priceString => string.Create(CultureInfo.CurrentCulture, $"{price} ₽");
        public string priceCurrencyCode => Currency;
    }

    private sealed record PaymentTransaction(string id, string productId, PaymentTransactionState state) : IPaymentTransaction
    {
        public string receiptBase64Data => "";
        public string analyticsReceipt => "";
        public string signature => "";
    }
}

/*
 * Runs purchases that are paid outside the game, where the only proof of payment is the server's
 * inventory. AddPayment leads to Pay, which orders the product and opens a wait dialog; when the
 * player returns, LookForPayments fetches the inventory and Deliver reports what is paid. The
 * listener gives the goods and calls FinishTransaction, which stores the delivery and confirms it
 * to the server through ConsumeProducts. Connect must come first, since it sets the user id, loads
 * the prices and delivers earlier payments. After Disconnect, late answers report nothing more.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments.Web;

/// <summary>
/// The store where players pay in a browser. Its server keeps every paid order open until the game confirms the delivery. Deliveries that
/// aren't confirmed yet are stored in the profile, in the same save as the goods, so that each order is delivered exactly once.
/// </summary>
public sealed class YoomoneyMarketService : ListeningObject, IMarketService
{
    private const string Currency = "RUB";
    private const float SecondsUntilNextTry = 10;

    private readonly IYooMoneyStorage storage;
    private readonly IWaitDialog waitDialog;
    private readonly IInputDialog inputDialog;
    private readonly IMessageDialog messageDialog;
    private readonly YoomoneyCore core;
    private readonly IDeviceIdProvider deviceIdProvider;
    private readonly ICoroutineStarter routines;
    /// <summary>
    /// Filled by Connect with the products whose price could be read. AddPayment refuses ids that
    /// aren't in it.
    /// </summary>
    private readonly Dictionary<string, ProductInfo> productsInfos = new(StringComparer.Ordinal);
    /// <summary>
    /// Ids of orders that may still be paid. They are kept in memory only, and after a restart the
    /// set fills again from the pending entries that the server lists.
    /// </summary>
    private readonly HashSet<string> openOrders = [];
    /// <summary>
    /// The product for which the wait dialog is open, or null. Pay sets it, and EndWait clears it
    /// together with the dialog.
    /// </summary>
    private string? awaited;
    /// <summary>
    /// True while ConsumeProducts works through the stored deliveries. It keeps Confirm from
    /// starting a second run, whose removals would shift the indices of the first.
    /// </summary>
    private bool consumingProducts,
        isReleased;

    public event Action<IPaymentTransaction>? OnTransactionFinished;

    public YoomoneyMarketService(
        IYooMoneyStorage storage,
        IApplicationPausedEventHandler pausedEventHandler,
        IWaitDialog waitDialog,
        IInputDialog inputDialog,
        IMessageDialog messageDialog,
        YoomoneyCore core,
        IDeviceIdProvider deviceIdProvider,
        ICoroutineStarter routines
    )
    {
        (this.storage, this.waitDialog, this.inputDialog) = (storage, waitDialog, inputDialog);
        (this.messageDialog, this.core, this.deviceIdProvider, this.routines) = (messageDialog, core, deviceIdProvider, routines);
        Listen(() => pausedEventHandler.OnApplicationPaused += Returned, () => pausedEventHandler.OnApplicationPaused -= Returned);
    }

    public bool canMakePayments => true;
    public bool supportsCustomEmailReceipts => true;
    public bool userNeedsCustomEmailReceipts => storage.userNeedsEmailReceipts;

    private string User => storage.yooMoneyPayUserId;

    public void SwitchUserNeedsReceiptsState() => storage.userNeedsEmailReceipts = !storage.userNeedsEmailReceipts;

    public void Connect(Action? connectedCallback)
    {
        Log.Info("===> Connect to yoomoney.");
        // The id is taken from the device once and then kept in the profile. The server files
        // orders under it, so a changed id would no longer find the earlier ones.
        if (User.Length == 0)
            storage.yooMoneyPayUserId = deviceIdProvider.deviceId;
        // Runs in three steps: confirm stored deliveries, load the products, restore payments. The
        // prices come before the payments because Seller looks the product up when it tracks a
        // delivered one.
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
        // Requests under way aren't cancelled, so the flag is set first and their callbacks check
        // it when they arrive.
        isReleased = true;
        Release();
    }

    public string? GetProductPrice(string productId) => GetProductById(productId)?.priceString;

    public IMarketProduct? GetProductById(string productId) =>
        productsInfos.TryGetValue(productId, out ProductInfo? info) ? new MobileProduct(productId, info.price) : null;

    public string GetCurrencyIsoCode() => Currency;

    public void AddPayment(string productId)
    {
        // An unknown product fails one frame later, so that BuyProduct has returned to its caller
        // before the failure is reported.
        if (!productsInfos.ContainsKey(productId))
            routines.StartCoroutine(LaterFrame(), () => Fail(productId, "nobody sells this"));
        else if (!storage.userNeedsEmailReceipts)
            Pay(productId, "");
        else
            inputDialog.Show("shop/ID_SHOP_ECHECK_QUESTION", storage.usersEmail, (accepted, email) =>
            {
                // The address is stored for the next purchase and used for this one. If the player
                // declines, nothing was ordered and no wait has begun, so the failure is reported
                // without Fail and its log entry.
                if (accepted)
                    Pay(productId, storage.usersEmail = email);
                else
                    Tell(new("", productId, PaymentTransactionState.Failed));
            });
    }

    /// <summary>
    /// Called by Seller after the goods are given. A failed payment has nothing to confirm, and its
    /// id may be empty.
    /// </summary>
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
        // Reads the price with a decimal point whatever the player's language. A price such as
        // "1,000" can't be read in this style, so that product is logged and isn't for sale.
        if (decimal.TryParse(item.price, NumberStyles.Float, CultureInfo.InvariantCulture, out decimal price))
            productsInfos[item.item_id] = new(price);
        else
            Log.Warning($"YoomoneyMarketService.Connect ~ a product has no price [{item.item_id}]");
    }

    /// <summary>Delivers payments that were made while the game wasn't running.</summary>
    private void RestorePayments(Action? connectedCallback)
    {
        // Asks again 10 seconds after each failure until an answer comes or the object is
        // released. The callback therefore runs once, after the first answer has been delivered.
        core.GetInventory(User, Restore, TryAgain);

        void Restore(IReadOnlyList<YoomoneyCore.InventoryItemData> payments)
        {
            if (isReleased)
                return;
            Deliver(payments);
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
        // Stored before the server is asked, so a delivery whose confirmation is cut off is still
        // known at the next start. If a run is already going, the entry waits until a later
        // Confirm or Connect starts another.
        storage.AddYooMoneyConsumedProduct(productId, paymentId);
        if (!consumingProducts)
            ConsumeProducts(storage.totalYooMoneyPayConsumedProducts - 1, null);
    }

    /// <summary>
    /// Confirms the delivered payments to the server. It starts with the latest, so that the indices of the others stay valid.
    /// </summary>
    private void ConsumeProducts(int index, Action? postCallback)
    {
        // With three deliveries the indices run 2, 1, 0, and removing 2 leaves 1 and 0 in place.
        // Index -1 ends the run, which is also how an empty list goes straight to the callback.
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
                // Removed only once the server has accepted it. After an error the entry stays for
                // a later run, and this one goes on with the next lower index.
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

    private void Deliver(IReadOnlyList<YoomoneyCore.InventoryItemData> payments)
    {
        foreach (YoomoneyCore.InventoryItemData payment in payments)
        {
            // Keeps openOrders in step with the server. An order that is no longer pending is
            // dropped, so it gives no further reason to ask when the player returns.
            if (payment.status == YoomoneyCore.Pending)
                openOrders.Add(payment.payment_id);
            else
                openOrders.Remove(payment.payment_id);
            // A paid order is handled in one of three ways. If it is new, it is reported. If it
            // was delivered but is no longer in the stored list, the server still shows it as open
            // and it is confirmed again. If it is in that list, its confirmation is already due
            // and nothing happens.
            if (IsDue(payment))
            {
                // The wait ends before the report, so that LookForPayments finds no awaited
                // product afterwards and doesn't report the purchase as failed.
                if (payment.item_id == awaited)
                    EndWait();
                Tell(new(payment.payment_id, payment.item_id, PaymentTransactionState.Purchased));
            }
            else if (payment.status == YoomoneyCore.Success && !storage.YooMoneyProductConsumed(payment.item_id, payment.payment_id))
                Confirm(payment.item_id, payment.payment_id); // it has forgotten
        }
    }

    private void Pay(string productId, string email)
    {
        awaited = productId;
        waitDialog.Open();
        // An item that is paid already isn't delivered from this answer but through the inventory,
        // so that IsDue checks each payment. If the page opens, the dialog stays until the player
        // returns.
        core.PurchaseItem(
            User,
            productId,
            Currency,
            (_, _) => LookForPayments(),
            (_, error) => Fail(productId, error),
            (_, paymentId) => openOrders.Add(paymentId),
            _ =>
            {
                Fail(productId, "the payment page can't be opened");
                if (!isReleased)
                    messageDialog.ShowMessageId("shop/ID_PAYMENT_PAGE_CLOSED", null);
            },
            email
        );
    }

    /// <summary>
    /// Handles the player's return from the payment page. He may come back several times before he has paid, but only has to wait the first
    /// time.
    /// </summary>
    private void Returned(bool paused)
    {
        if (!paused && openOrders.Count > 0)
            LookForPayments();
    }

    private void LookForPayments() =>
        core.GetInventory(
            User,
            payments =>
            {
                if (isReleased)
                    return;
                Deliver(payments);
                // Still set when Deliver didn't find the product paid. Fail closes the dialog, but
                // a pending order stays in openOrders: a first return without payment reports a
                // failure, and a later one after paying still delivers the goods.
                if (awaited is { } unpaid)
                    Fail(unpaid, "it isn't paid yet");
            },
            error =>
            {
                if (awaited is { } unknown)
                    Fail(unknown, error);
            }
        );

    private void Fail(string productId, string error)
    {
        LogFailure("PurchaseProduct", error);
        // Only the awaited product ends the wait, so a failure of another one leaves the dialog
        // open.
        if (productId == awaited)
            EndWait();
        Tell(new("", productId, PaymentTransactionState.Failed));
    }

    private void EndWait()
    {
        awaited = null;
        waitDialog.Close();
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
        /// <summary>
        /// Follows the player's culture, unlike the reading in AddProduct: "99.90" from the server
        /// is shown as 99,90 ₽ where the comma is the decimal sign.
        /// </summary>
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

/*
 * Connects the features that sell products with the store that takes payment for them. Ask settles
 * whether a sale may go ahead, BuyProduct starts the payment, and its result arrives later through
 * the store's OnTransactionFinished, which leads to Process. Process looks for a listener that
 * supports the product, and Hand then gives the goods and finishes the payment. A payment without
 * such a listener waits in uncompletedPayments until Register brings one. Create connects the
 * store only after the constructor has subscribed to it, so results reported while connecting are
 * received as well.
 */
using System.Globalization;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// Sends payments to the store, and passes paid products to the feature that sells them. If none sells a product at the moment, its payment
/// stays open, even over a restart, until it can be delivered.
/// </summary>
public sealed class Seller : ListeningObject, ISeller, IMarketPriceProvider
{
    private const float SECONDS_IN_DAY = 86400;

    private static readonly int[] daysForTracking = [3, 7, 28, 60];

    /// <summary>
    /// Indexed by product index. Hand sets an entry when goods are given, and a new seller starts
    /// with all entries false, so the flags cover only the purchases that this object has handed
    /// over.
    /// </summary>
    private readonly bool[] completedPayments = new bool[MarketProducts.productsList.Count];
    private readonly List<IPurchaseEventsListener> listeners = [];
    private readonly List<IPaymentTransaction> uncompletedPayments = [];
    private readonly IMarketService marketService;
    private readonly IClock clock;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IMessageDialog messageDialog;
    private readonly IQuestionDialog questionDialog;

    public event Action<int>? OnProductBought;

    public Seller(
        IMarketService marketService,
        IClock clock,
        IAnalyticsTracker analyticsTracker,
        IMessageDialog messageDialog,
        IQuestionDialog questionDialog
    )
    {
        this.marketService = marketService;
        this.clock = clock;
        this.analyticsTracker = analyticsTracker;
        this.messageDialog = messageDialog;
        this.questionDialog = questionDialog;
        Listen(() => marketService.OnTransactionFinished += Process, () => marketService.OnTransactionFinished -= Process);
    }

    public bool hasCompletedPayments => Array.Exists(completedPayments, static completed => completed);
    public bool purchasesAvailable => marketService.canMakePayments;
    public bool takesMoney => marketService.takesMoney;
    public string noticeId => marketService.noticeId;
    public string refusalId => marketService.refusalId;
    public int secondsToWait => marketService.secondsToWait;

    /// <summary>Creates the seller without waiting for the store's connection.</summary>
    public static void Create(
        IMarketService marketService,
        IClock clock,
        IAnalyticsTracker analyticsTracker,
        IMessageDialog messageDialog,
        IQuestionDialog questionDialog,
        Action<Seller> createdCallback
    )
    {
        Seller seller = new(marketService, clock, analyticsTracker, messageDialog, questionDialog);
        marketService.Connect(null);
        createdCallback(seller);
    }

    /// <summary>
    /// Calls agreed at once when the store has no question for the product, and otherwise only
    /// after a yes. A refusal shows its message and ends the call, and a no ends it silently, so
    /// callers must not count on agreed being run.
    /// </summary>
    public void Ask(int productIndex, int discountMultiplier, string goods, Action agreed)
    {
        if (refusalId.Length > 0)
        {
            messageDialog.ShowMessageId(refusalId, null);
            return;
        }
        // FindId picks the same variant here as in BuyProduct, so the question concerns the id
        // that will be paid. The goods take the place of {0} in the question.
        string question = Sells(productIndex) ? marketService.GetQuestion(FindId(productIndex, discountMultiplier)) : "";
        if (question.Length == 0)
        {
            agreed();
            return;
        }
        questionDialog.ShowQuestion(string.Format(CultureInfo.InvariantCulture, question, $"<b>{goods}</b>"), yes =>
        {
            if (yes)
                agreed();
        });
    }

    /// <summary>
    /// True means that the payment was passed to the store, not that it succeeded. The outcome
    /// reaches the listener through Process and Hand.
    /// </summary>
    public bool BuyProduct(int productIndex, int discountMultiplier)
    {
        if (!marketService.canMakePayments)
        {
            messageDialog.ShowMessageId("default/ID_PLATFORM_MARKET_DISABLED", null);
            return false;
        }
        if (!Sells(productIndex))
            return false;
        marketService.AddPayment(FindId(productIndex, discountMultiplier));
        return true;
    }

    public void Register(IPurchaseEventsListener listener)
    {
        listeners.Add(listener);
        // Runs backwards because RemoveAt shifts the later entries: after entry 2 is removed,
        // entries 1 and 0 are still where the loop expects them.
        for (int i = uncompletedPayments.Count - 1; i >= 0; i--)
        {
            IPaymentTransaction payment = uncompletedPayments[i];
            int productIndex = MarketProducts.FindIndex(payment.productId);
            if (!listener.IsProductSupported(productIndex))
                continue;
            // Leaves the list before Hand runs, so the payment no longer counts as waiting while
            // the listener and the event handlers do their work.
            uncompletedPayments.RemoveAt(i);
            Hand(listener, productIndex, payment);
        }
    }

    public void Unregister(IPurchaseEventsListener listener) => listeners.Remove(listener);

    public bool HasCompletedPaymentsFor(int productIndex) => completedPayments[productIndex];

    /// <summary>
    /// Raises the event alone. The product isn't marked as completed, and neither the store nor the
    /// analytics hear of it.
    /// </summary>
    public void NotifyProductPurchased(int productIndex) => OnProductBought?.Invoke(productIndex);

    public string GetMarketPrice(int productIndex) => GetMarketPrice(productIndex, discount: 0);

    public string GetMarketPrice(int productIndex, int discount) => Write(productIndex, discount, 1);

    public string GetMarketPrice(int productIndex, double priceMultiplier) => Write(productIndex, 0, priceMultiplier);

    protected override void Released() => marketService.Disconnect();

    /// <summary>
    /// Guards the upper end of the product list. With 40 products, index 40 gets an empty price and
    /// BuyProduct returns false for it.
    /// </summary>
    private static bool Sells(int productIndex) => productIndex < MarketProducts.productsList.Count;

    // A sale may name a variant that the store doesn't have. Then the usual price is shown, and paid.
    private string FindId(int productIndex, int discount) =>
        MarketProducts.GetId(productIndex, GetMarketPrice(productIndex, discount).Length > 0 ? discount : 0);

    /// <summary>
    /// A text from WritePrice wins, even an empty one, because only null leads on to the plain
    /// price. That price is then multiplied by MarketPrice.Of, and a missing or empty one gives an
    /// empty text, which FindId reads as a variant that the store lacks.
    /// </summary>
    private string Write(int productIndex, int discount, double multiplier)
    {
        if (!Sells(productIndex))
            return "";
        string id = MarketProducts.GetId(productIndex, discount);
        return marketService.WritePrice(id, multiplier)
            ?? (marketService.GetProductPrice(id) is { Length: > 0 } price ? MarketPrice.Of(price, multiplier) : "");
    }

    private void Process(IPaymentTransaction payment)
    {
        Log.Info($"Process transaction {payment.productId} => {payment.state}");
        // A store may report a payment again while it waits. Removing the entry with the same id
        // first keeps the newer state and prevents a second delivery when a listener registers.
        uncompletedPayments.RemoveAll(waiting => waiting.id == payment.id);
        int productIndex = MarketProducts.FindIndex(payment.productId);
        if (listeners.Find(listener => listener.IsProductSupported(productIndex)) is { } owner)
            Hand(owner, productIndex, payment);
        else
            uncompletedPayments.Add(payment);
    }

    // The goods and the end of the payment are given in one step, so that a single save holds both.
    private void Hand(IPurchaseEventsListener listener, int productIndex, IPaymentTransaction payment)
    {
        if (payment.state == PaymentTransactionState.Purchased)
        {
            listener.OnProductBought(productIndex);
            completedPayments[productIndex] = true;
            Track(payment);
            OnProductBought?.Invoke(productIndex);
        }
        else
            listener.OnProductPaymentFailed(productIndex);
        // Comes after the goods for both outcomes. If the listener throws, this call isn't reached
        // and the payment isn't finished at the store.
        marketService.FinishTransaction(payment);
    }

    private void Track(IPaymentTransaction payment)
    {
        // Without product data there is no price to report, so tracking is skipped, while Hand
        // still finishes the payment.
        if (marketService.GetProductById(payment.productId) is not { } product)
            return;
        analyticsTracker.TrackRevenueEvent(
            product.id,
            (float)product.price,
            product.priceCurrencyCode,
            payment.id,
            payment.analyticsReceipt,
            payment.signature ?? ""
        );
        // Counts started days, because the float divisor keeps the fraction and Ceiling rounds it
        // up: 90000 seconds are 1.04 days and give day 2.
        int day = (int)MathF.Ceiling((clock.gameTime - clock.gameStartTime) / SECONDS_IN_DAY);
        // Sends an event for each period that hasn't run out yet. A purchase on day 5 counts for
        // d7, d28 and d60 but not for d3, and one after day 60 sends none.
        foreach (int mark in daysForTracking)
            if (mark >= day)
                analyticsTracker.TrackSocialPurchaseEvent(
                    string.Create(CultureInfo.InvariantCulture, $"d{mark}"),
                    MarketProducts.productsValues[product.id]
                );
    }
}

using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// A store that lives in the game itself and takes no money. Purchases that it hasn't delivered when the game ends are delivered at the next
/// start, whichever of these stores is open then.
/// </summary>
public abstract class DesktopStore : ComponentUnderProfiler, IMarketService
{
    private const string Owed = "PaymentTransaction";

    private readonly List<MarketTransaction> runningTransactions = [];

    public event Action<IPaymentTransaction>? OnTransactionFinished;

    public required IPreferences preferences { get; init; }
    public required TimeProvider deviceTime { get; init; }

    public bool canMakePayments => true;
    public virtual bool supportsCustomEmailReceipts => false;
    public virtual bool userNeedsCustomEmailReceipts => false;
    public abstract bool takesMoney { get; }
    public abstract string noticeId { get; }
    public virtual string refusalId => "";
    public virtual int secondsToWait => 0;

    /// <summary>The seconds until a purchase is delivered. It never comes within the call that starts it.</summary>
    protected virtual float secondsToDeliver => 0;

    public virtual void SwitchUserNeedsReceiptsState() { }

    public void Connect(Action? connectedCallback)
    {
        connectedCallback?.Invoke();
        // Payments that are still running arrive by themselves.
        foreach (string owed in ReadOwed())
            if (owed.Split('-') is [string id, string productId] && !runningTransactions.Exists(running => running.id == id))
                Finish(new(id, productId, PaymentTransactionState.Purchased, 0));
    }

    public void Disconnect() { }

    public string? GetProductPrice(string productId) => GetProductById(productId)?.priceString;

    public abstract IMarketProduct? GetProductById(string productId);

    public abstract string? GetCurrencyIsoCode();

    public virtual string? WritePrice(string productId, double multiplier) => null;

    public virtual string GetQuestion(string productId) => "";

    public void AddPayment(string productId)
    {
        bool isRefused = GetProductById(productId) is null || refusalId.Length > 0;
        MarketTransaction payment = new(
            NewId(),
            productId,
            isRefused ? PaymentTransactionState.Failed : PaymentTransactionState.Purchased,
            secondsToDeliver
        );
        runningTransactions.Add(payment);
        if (isRefused)
            return;
        Count(productId);
        WriteOwed([.. ReadOwed(), payment.Record]);
    }

    public void FinishTransaction(IPaymentTransaction transaction)
    {
        List<string> owed = [.. ReadOwed()];
        if (transaction is MarketTransaction payment && owed.Remove(payment.Record))
            WriteOwed(owed);
    }

    /// <summary>Takes what the store asks in place of money. This happens with the click, in the same save as the payment.</summary>
    protected virtual void Count(string productId) { }

    protected override void Frame()
    {
        if (runningTransactions.Count == 0)
            return;
        foreach (MarketTransaction running in runningTransactions)
            running.duration -= world.time.realDelta;
        // The list is copied first, since a delivered purchase may start the next one at once.
        MarketTransaction[] arrived = [.. runningTransactions.Where(static running => running.duration <= 0)];
        foreach (MarketTransaction payment in arrived)
        {
            runningTransactions.Remove(payment);
            Finish(payment);
        }
    }

    private void Finish(MarketTransaction payment) => OnTransactionFinished?.Invoke(payment);

    private string[] ReadOwed() => preferences.GetText(Owed).Split(';', StringSplitOptions.RemoveEmptyEntries);

    private void WriteOwed(IEnumerable<string> owed) => preferences.SetText(Owed, string.Join(';', owed));

    private string NewId()
    {
        long ticks = deviceTime.GetLocalNow().Ticks;
        while (Array.Exists(ReadOwed(), owed => owed.StartsWith($"{ticks}-", StringComparison.Ordinal)))
            ticks++;
        return ticks.ToString(CultureInfo.InvariantCulture);
    }

    protected sealed record MarketProduct(string id, string priceString, string priceCurrencyCode) : IMarketProduct
    {
        public decimal price => 0;
    }

    private sealed class MarketTransaction(string id, string productId, PaymentTransactionState state, float duration) : IPaymentTransaction
    {
        /// <summary>The seconds until the purchase is delivered.</summary>
        public float duration { get; set; } = duration;

        public string id { get; } = id;
        public string productId { get; } = productId;
        public PaymentTransactionState state { get; } = state;
        public string receiptBase64Data => "Emulator Receipt";
        public string analyticsReceipt => "";
        public string? signature => null;

        internal string Record => $"{id}-{productId}";
    }
}

using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Core.Lifetime;
using Viruzurive.Engine.Frames;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Payments;

/// <summary>
/// The test store, which serves as the market on a desktop. It takes no money, and answers after some seconds as a real store does.
/// Purchases that it hasn't delivered when the game ends are delivered at the next start.
/// </summary>
public sealed class EditorMarketService : ComponentUnderProfiler, IMarketService
{
    private const string Owed = "PaymentTransaction";
    private const float Shortest = .5f,
        Longest = 5;

    private static readonly MarketProduct[] productsList =
    [
        .. MarketProducts.productsList.Select(static (id, index) => new MarketProduct(id, MarketProducts.GetTestPrice(index))),
    ];

    private readonly List<MarketTransaction> runningTransactions = [];

    public event Action<IPaymentTransaction>? OnTransactionFinished;

    public required IRandom<float> random { get; init; }
    public required IPreferences preferences { get; init; }
    public required TimeProvider deviceTime { get; init; }

    /// <summary>The limits on what the store gives. They belong to the player's profile.</summary>
    public required TestStoreRules rules { get; set; }

    public bool canMakePayments => true;
    public bool supportsCustomEmailReceipts => false;
    public bool userNeedsCustomEmailReceipts => false;
    public string noticeId => "shop/ID_TEST_STORE";

    /// <returns>The existing store, if there is one. It gets the rules of the current profile.</returns>
    public static EditorMarketService Create(IRandom<float> random, IPreferences preferences, TimeProvider deviceTime, TestStoreRules rules)
    {
        if (World.current.scenes.Find<EditorMarketService>() is { } existing)
        {
            existing.rules = rules;
            return existing;
        }
        SceneObject persistent = new("Market");
        persistent.world.scenes.SurviveLoads(persistent);
        return persistent.Add(
            new EditorMarketService
            {
                random = random,
                preferences = preferences,
                deviceTime = deviceTime,
                rules = rules,
            }
        );
    }

    public void SwitchUserNeedsReceiptsState() { }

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

    public IMarketProduct? GetProductById(string productId) => Array.Find(productsList, product => product.id == productId);

    public string GetRefusalId(int productIndex) => rules.GetRefusalId(productIndex);

    public string GetCurrencyIsoCode() => "USD";

    public void AddPayment(string productId)
    {
        int product = MarketProducts.FindIndex(productId);
        bool isRefused = GetProductById(productId) is null || GetRefusalId(product).Length > 0;
        MarketTransaction payment = new(
            NewId(),
            productId,
            isRefused ? PaymentTransactionState.Failed : PaymentTransactionState.Purchased,
            random.Range(Shortest, Longest)
        );
        runningTransactions.Add(payment);
        if (isRefused)
            return;
        rules.Take(product);
        WriteOwed([.. ReadOwed(), payment.Record]);
    }

    public void FinishTransaction(IPaymentTransaction transaction)
    {
        List<string> owed = [.. ReadOwed()];
        if (transaction is MarketTransaction payment && owed.Remove(payment.Record))
            WriteOwed(owed);
    }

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

    public sealed class MarketTransaction(string id, string productId, PaymentTransactionState state, float duration) : IPaymentTransaction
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

    private sealed record MarketProduct(string id, string priceString) : IMarketProduct
    {
        public decimal price => 0;
        public string priceCurrencyCode => "USD";
    }
}

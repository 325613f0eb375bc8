/*
 * Decides which resources can be exchanged, at what rate and how many times, and carries the
 * exchange out. The rates are read from the config once, when the model is made, and grouped by
 * the spent resource; RatesOf and FindRate look them up there. The amounts held are asked of the
 * currency repository at each call, so the answers follow what the player has at that moment.
 * TryExchange makes its own checks before anything is paid, and so doesn't depend on what the
 * window last showed.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Shop.Exchange;

public interface IResourcesShopModel
{
    bool shopUnlocked { get; }
    void ShowShopLockedNotification();

    /// <summary>Whether the player has visited the shop. Also true while it is locked.</summary>
    bool shopInfoWatched { get; set; }

    /// <summary>The number of resources that the player can give.</summary>
    int resourcesTotal { get; }
    /// <summary>
    /// The index runs from 0 to resourcesTotal - 1, in the order in which the spent resources first
    /// come in the config.
    /// </summary>
    IAvailableResourceInfo GetAvailableResourceInfoAt(int resourceIndex);
    IEnumerable<IResourceExchangeRateInfo> GetExchangeRatesFor(string resourceId);

    /// <summary>The exchange for the first resource of which the player has enough.</summary>
    IResourcesExchangeInfo GetFirstResourceToExchange(string resourceId);
    /// <summary>
    /// Gives a result for an unknown pair too: one that is unavailable and names the received
    /// resource.
    /// </summary>
    IResourcesExchangeInfo GetExchangeInfo(string spendResource, string receiveResource);
    (int spendAmount, int receiveAmount) GetExchangeAmounts(string spendResource, string receiveResource, int exchangeMultiplier);

    /// <returns>Whether the exchange was made. If not, the player has been told why.</returns>
    bool TryExchange(string spendResource, string receiveResource, int exchangeMultiplier);
}

/// <summary>A resource that the player can give, and how much of it he has.</summary>
public interface IAvailableResourceInfo
{
    string resourceId { get; }
    int resourceAmount { get; }
}

/// <summary>The resource that the player gets in an exchange, and its rate.</summary>
public interface IResourceExchangeRateInfo
{
    string resourceId { get; }
    int amountSpend { get; }
    int amountReceive { get; }
}

public interface IResourcesExchangeInfo
{
    bool exchangeAvailable { get; }

    /// <summary>The reason as a text's key; none when the exchange is possible.</summary>
    string? exchangeUnavailableReason { get; }
    string receiveResourceId { get; }

    /// <summary>The number of exchanges that the player can pay for at once.</summary>
    int maxSliderValue { get; }
}

public interface IResourcesShopUnlockCondition
{
    bool satisfied { get; }
}

/// <summary>Unlocks the shop when the first chapter is complete.</summary>
public sealed class ResourcesShopUnlockCondition(IWarmodeStorage warmodeStorage) : ObjectUnderProfiler, IResourcesShopUnlockCondition
{
    /// <summary>
    /// Chapters count from 0, so the shop is locked at 0 and opens at 1.
    /// </summary>
    public bool satisfied => warmodeStorage.currentChapter > 0;
}

/// <summary>Exchanges one resource for another, in whole multiples of the rate.</summary>
public sealed class ResourcesShopModel(
    IResourcesExchangeConfig config,
    IResourcesShopUnlockCondition unlockCondition,
    IShopStorage shopStorage,
    IResourcesCollector resourcesCollector,
    ICurrencyRepository currencyRepository,
    IMessageDialog messageDialog,
    IAnalyticsTracker analyticsTracker
) : ObjectUnderProfiler, IResourcesShopModel
{
    private const string NoSuchSwap = "default/ID_RESOURCE_EXCHANGE_NOT_AVAILABLE",
        TooLittle = "default/ID_RESOURCE_EXCHANGE_NO_ENOUGH_RESOURCES",
        TooMuch = "default/ID_RESOURCES_EXCHANGE_LIMITS_ACHIEVED";

    /// <summary>
    /// GroupBy keeps the order of first appearance, and a group's place is its resource's index.
    /// The rates A for B, C for A and A for C give two groups: A with two rates, then C with one.
    /// </summary>
    private readonly IGrouping<string, ResourceExchangeRateInfo>[] exchangeRates =
    [
        .. Enumerable
            .Range(0, config.exchangeRatesTotal)
            .Select(config.GetExchangeRateAt)
            .GroupBy(
                static rate => rate.spendCurrency,
                static rate => new ResourceExchangeRateInfo(rate.receivedCurrency, rate.spendCurrencyAmount, rate.receiveCurrencyAmount)
            ),
    ];

    public bool shopUnlocked => unlockCondition.satisfied;
    public bool shopInfoWatched
    {
        // The stored flag counts once the shop is unlocked. The setter writes it without looking
        // at the lock, so a value set earlier would show up then.
        get => !shopUnlocked || shopStorage.resourcesShopWatched;
        set => shopStorage.resourcesShopWatched = value;
    }
    public int resourcesTotal => exchangeRates.Length;

    public void ShowShopLockedNotification() => messageDialog.ShowMessageId("shop/ID_RESOURCES_SHOP_UNLOCK_CONDITION", null);

    public IAvailableResourceInfo GetAvailableResourceInfoAt(int resourceIndex) =>
        new AvailableResourceInfo(exchangeRates[resourceIndex].Key, currencyRepository.GetCurrencyAmount(exchangeRates[resourceIndex].Key));

    public IEnumerable<IResourceExchangeRateInfo> GetExchangeRatesFor(string resourceId) => RatesOf(resourceId);

    public IResourcesExchangeInfo GetFirstResourceToExchange(string resourceId)
    {
        ResourceExchangeRateInfo[] rates = [.. RatesOf(resourceId)];
        // Without a rate there is no resource to receive, so the spent one is named in its place.
        if (rates.Length == 0)
            return new ResourcesExchangeInfo(resourceId, NoSuchSwap);
        int held = currencyRepository.GetCurrencyAmount(resourceId);
        // Takes the first rate that can be paid at least once: with 30 held and rates that cost 50
        // and 20, the second. If none can be paid, the first rate is described, with too little as
        // the reason.
        return Describe(resourceId, Array.Find(rates, rate => held >= rate.amountSpend) ?? rates[0]);
    }

    public IResourcesExchangeInfo GetExchangeInfo(string spendResource, string receiveResource) =>
        FindRate(spendResource, receiveResource) is { } rate
            ? Describe(spendResource, rate)
            : new ResourcesExchangeInfo(receiveResource, NoSuchSwap);

    /// <summary>
    /// Multiplies both sides of the rate: 4 batches at 10 for 3 give (40, 12). An unknown pair
    /// gives (0, 0), which TryExchange refuses.
    /// </summary>
    public (int spendAmount, int receiveAmount) GetExchangeAmounts(string spendResource, string receiveResource, int exchangeMultiplier) =>
        FindRate(spendResource, receiveResource) is { } rate
            ? (exchangeMultiplier * rate.amountSpend, exchangeMultiplier * rate.amountReceive)
            : (0, 0);

    public bool TryExchange(string spendResource, string receiveResource, int exchangeMultiplier)
    {
        (int spent, int received) = GetExchangeAmounts(spendResource, receiveResource, exchangeMultiplier);
        UniversalIncome income = UniversalIncome.Of(receiveResource, received);
        // The first failing check names the reason. A spent amount of 0 comes from a pair without
        // a rate or from a multiplier of 0. The room for the income is checked last, so a player
        // who has too little hears about that first.
        string? refusal =
            spent <= 0 ? NoSuchSwap
            : currencyRepository.GetCurrencyAmount(spendResource) < spent ? TooLittle
            : !resourcesCollector.CanFullyCollect(income) ? TooMuch
            : null;
        if (refusal is not null)
        {
            messageDialog.ShowMessageId(refusal, null);
            return false;
        }
        // The refusals have returned by now, before anything was added or paid.
        currencyRepository.AddIncome(income, notify: true, playSound: true);
        currencyRepository.PayBill(UniversalBill.Of(currencyRepository.GetCurrencyName(spendResource), spent));
        // Reached after a completed exchange. The amount recorded is the total spent, not the
        // number of batches.
        analyticsTracker.TrackEvent(
            "ResourcesExchange",
            new Dictionary<string, object>
            {
                ["receivedResource"] = receiveResource,
                ["spendResource"] = spendResource,
                ["spentAmount"] = spent,
            }
        );
        return true;
    }

    /// <summary>
    /// Each key has one group, so the first match holds all the rates of that resource. Without a
    /// match the sequence is empty, which spares the callers a check for null.
    /// </summary>
    private IEnumerable<ResourceExchangeRateInfo> RatesOf(string spendResource) =>
        Array.Find(exchangeRates, rates => rates.Key == spendResource) ?? Enumerable.Empty<ResourceExchangeRateInfo>();

    /// <summary>
    /// Null when the pair has no rate. The config loader refuses repeated pairs, so there is no
    /// choice between several matches.
    /// </summary>
    private ResourceExchangeRateInfo? FindRate(string spendResource, string receiveResource) =>
        RatesOf(spendResource).FirstOrDefault(rate => rate.resourceId == receiveResource);

    private ResourcesExchangeInfo Describe(string spendResource, ResourceExchangeRateInfo rate)
    {
        // The division drops the rest: 25 held at a cost of 10 gives 2 batches, and 9 gives 0,
        // which is reported as too little. The config loader ensures that the divisor is at least
        // 1.
        int batches = currencyRepository.GetCurrencyAmount(spendResource) / rate.amountSpend;
        return batches > 0 ? new(rate.resourceId, null, batches) : new(rate.resourceId, TooLittle);
    }

    private sealed record AvailableResourceInfo(string resourceId, int resourceAmount) : IAvailableResourceInfo;

    /// <summary>
    /// The id is that of the received resource; the spent one is the key of the group.
    /// </summary>
    private sealed record ResourceExchangeRateInfo(string resourceId, int amountSpend, int amountReceive) : IResourceExchangeRateInfo;

    /// <summary>
    /// Availability follows from the reason, so the two can't disagree. Results with a reason are
    /// made without a maximum, which leaves it at 0.
    /// </summary>
    private sealed record ResourcesExchangeInfo(string receiveResourceId, string? exchangeUnavailableReason, int maxSliderValue = 0)
        : IResourcesExchangeInfo
    {
        public bool exchangeAvailable => exchangeUnavailableReason is null;
    }
}

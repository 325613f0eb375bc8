/*
 * Sells a subscription through the store and, while it is active, pays a fixed sum of silver and
 * gold at most once per day of the player. CheckIncomeTime pays what is due when it is called, and
 * OnProductBought pays for purchases made after the first such check; both rely on isIncomeDue and
 * ApplyDailyReward. Days turn at four in the morning local time, which GetNextDaySince works out,
 * and the subscriber's chest follows the same turn. The expiry date and the times of payment and
 * chest are kept in IShopStorage, the running payment in IPaymentsStorage.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Premium;

/// <summary>The subscription that gives the player silver and gold every morning.</summary>
public interface IPremiumSubscription
{
    /// <summary>
    /// Raised once the new expiry date is stored, so handlers can already read the new state, but
    /// before a reward for the same purchase is paid.
    /// </summary>
    event Action? OnActivated;

    bool activated { get; }
    IIncome dailyIncome { get; }

    /// <summary>Pays this morning's silver and gold, once.</summary>
    /// <param name="checkedCallback">
    /// Called when the player has closed the message about the payment, or at once when there was nothing to pay.
    /// </param>
    void CheckIncomeTime(Action? checkedCallback);

    void Activate();
    void ResetPremiumChestTime();
    bool trialSubscriptionPeriodAvailable { get; }
    bool paymentRunning { get; }
    string marketPrice { get; }

    /// <returns>Seconds until the subscriber's next chest; -1 for everybody else.</returns>
    int GetUnlockTime();
}

/// <summary>The state of a subscription, as the store knows it.</summary>
/// <param name="expiredDate">The end of the subscription, in seconds since 1970 UTC.</param>
public sealed record SubscriptionState(bool trialCompleted, int expiredDate);

public sealed class PremiumSubscription : ObjectUnderProfiler, IPremiumSubscription, IPurchaseEventsListener
{
    public const int DAILY_REWARD_RESET_HOUR = 4;

    /// <summary>
    /// The key under which the shop storage counts purchases. The store knows the product by its
    /// index, MarketProducts.BATTLE_PASS.
    /// </summary>
    private const string Product = "Premium";
    private const int Hour = 60 * 60,
        Day = 24 * Hour;

    private readonly IMarketPriceProvider marketPriceProvider;
    private readonly ISeller seller;
    private readonly IPaymentsStorage paymentsStorage;
    private readonly IMessageDialog messageDialog;
    private readonly ICurrencyRepository currencyRepository;
    private readonly IInterpreter interpreter;
    private readonly IClock clock;
    private readonly IShopStorage shopStorage;
    private readonly ISystemInfoStorage systemInfoStorage;
    private readonly IAudioPlayer audioPlayer;
    private readonly Func<SubscriptionState?> askStore;

    // A payment may be pending from the start: a subscription that was bought during loading pays when the player has arrived.
    private bool pending = true;

    public event Action? OnActivated;

    /// <param name="askStore">Asks the store for the subscription's state; it gives none where the store has no subscriptions.</param>
    public PremiumSubscription(IGameServicesProvider services, IPremiumSubscriptionConfig config, Func<SubscriptionState?> askStore)
    {
        marketPriceProvider = services.Require<IMarketPriceProvider>();
        seller = services.Require<ISeller>();
        paymentsStorage = services.Require<IPaymentsStorage>();
        messageDialog = services.Require<IMessageDialog>();
        interpreter = services.Require<IInterpreter>();
        audioPlayer = services.Require<IAudioPlayer>();
        (currencyRepository, clock) = (services.Require<ICurrencyRepository>(), services.Require<IClock>());
        (shopStorage, systemInfoStorage) = (services.Require<IShopStorage>(), services.Require<ISystemInfoStorage>());
        this.askStore = askStore;
        UniversalIncome income = new();
        income.AddCurrency(CurrencyIds.Silver, config.silverTotal);
        income.AddCurrency(CurrencyIds.Gold, config.goldTotal);
        dailyIncome = income;
    }

    public IIncome dailyIncome { get; }
    /// <summary>
    /// The second of expiry still counts: with an expiry date of 1000 the subscription is active at
    /// 1000 and over at 1001.
    /// </summary>
    public bool activated => shopStorage.subscriptionExpiredDate >= clock.date;
    public bool trialSubscriptionPeriodAvailable => shopStorage.subscriptionTrialPeriodAvailable;
    public bool paymentRunning => paymentsStorage.isPremiumSubscriptionPaymentRunning;
    /// <summary>
    /// The price, the question, the purchase and IsProductSupported must all use the same product
    /// index; otherwise OnProductBought would ignore the purchase that Activate began.
    /// </summary>
    public string marketPrice => marketPriceProvider.GetMarketPrice(MarketProducts.BATTLE_PASS);

    /// <summary>
    /// The turn must have passed, not just been reached: after a payment at 14400 in zone 0 the
    /// next turn is 100800, and the next payment is due from 100801.
    /// </summary>
    private bool isIncomeDue => activated && GetNextDaySince(shopStorage.lastPremiumSubscriptionIncomeTakeTime) < clock.gameTime;

    public void CheckIncomeTime(Action? checkedCallback)
    {
        // From now on OnProductBought pays by itself. Until this call it leaves the payment to
        // this method.
        pending = false;
        if (isIncomeDue)
            ApplyDailyReward(checkedCallback);
        else
            checkedCallback?.Invoke();
    }

    public void Activate()
    {
        if (paymentRunning)
            return;
        // The flag takes BuyProduct's result, so false leaves the way open for another try. After
        // true, OnProductBought or OnProductPaymentFailed clears it.
        seller.Ask(MarketProducts.BATTLE_PASS, 0, interpreter.Translate("shop/ID_PREMIUM_TITLE"), () =>
            paymentsStorage.isPremiumSubscriptionPaymentRunning = seller.BuyProduct(MarketProducts.BATTLE_PASS, 0)
        );
    }

    public void ResetPremiumChestTime() => shopStorage.premiumChestTakenTime = clock.gameTime;

    /// <summary>
    /// For a chest taken at 14400 in zone 0 the next turn is 100800: at 90000 this gives 10800, and
    /// from 100800 on it stays 0.
    /// </summary>
    public int GetUnlockTime() => activated ? Math.Max(0, GetNextDaySince(shopStorage.premiumChestTakenTime) - clock.gameTime) : -1;

    public bool IsProductSupported(int productIndex) => productIndex == MarketProducts.BATTLE_PASS;

    public void OnProductBought(int productIndex)
    {
        if (!IsProductSupported(productIndex))
            return;
        // Cleared before the store is asked, so that the payment ends even when the store gives no
        // state and the method stops there.
        paymentsStorage.isPremiumSubscriptionPaymentRunning = false;
        if (askStore() is not { } state)
            return;
        (shopStorage.subscriptionTrialPeriodAvailable, shopStorage.subscriptionExpiredDate) = (!state.trialCompleted, state.expiredDate);
        shopStorage.SetPurchasedInappTotal(Product, shopStorage.GetPurchasedInappTotal(Product) + 1);
        OnActivated?.Invoke();
        // Needs the expiry date stored above, since isIncomeDue reads it through activated. A
        // renewal on a day that is already paid gives nothing more.
        if (!pending && isIncomeDue)
            ApplyDailyReward(null);
    }

    public void OnProductPaymentFailed(int productIndex)
    {
        if (IsProductSupported(productIndex))
            paymentsStorage.isPremiumSubscriptionPaymentRunning = false;
    }

    private void ApplyDailyReward(Action? checkedCallback)
    {
        string reward = string.Join(
            ", ",
            dailyIncome.currenciesMix.Select(currency =>
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{dailyIncome.GetCurrencyAmount(currency)} <sprite=\"currencies\" index={currencyRepository.GetCurrencyTextIcon(currency)}>"
                )
            )
        );
        currencyRepository.AddIncome(dailyIncome, notify: true, playSound: true);
        // Stored before the message appears, so the day counts as paid however long the message
        // stays open.
        shopStorage.lastPremiumSubscriptionIncomeTakeTime = clock.gameTime;
        messageDialog.ShowMessage(
            string.Format(CultureInfo.InvariantCulture, interpreter.Translate("shop/ID_PREMIUMS_SUBSCRIPTION_INCOME_REWARD"), reward),
            checkedCallback
        );
        audioPlayer.PlaySound("store_purchase");
    }

    /// <summary>The next time after the given one at which it is four in the morning for the player.</summary>
    private int GetNextDaySince(int gameTime)
    {
        long zone = systemInfoStorage.timezoneOffset == int.MaxValue ? 0 : systemInfoStorage.timezoneOffset; // not measured yet
        const long Turn = DAILY_REWARD_RESET_HOUR * Hour;
        // Counts days that begin at four, local time. The added day makes the result the next
        // turn: in zone 0, 14399 gives days = 0 and the turn at 14400, while 14400 gives days = 1
        // and the turn at 100800. The sum is made in long, so it can't overflow an int.
        long days = (gameTime + zone - Turn + Day) / Day;
        // Turns local time back into game time: in zone 3600, 10800 is four in the morning, and
        // the next turn comes out as 97200.
        return (int)(days * Day + Turn - zone);
    }
}

/// <summary>
/// Passes OnEventShown as the callback, so it is reached both after a payment's message and when
/// nothing was due.
/// </summary>
public sealed class PremiumSubcriptionDailyRewardAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IPremiumSubscription subscription)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent() => subscription.CheckIncomeTime(OnEventShown);
}

/*
 * Lets the player learn of double experience, see how long its phases last and pay to skip the
 * wait. Activate passes on the time provider's events and unlocks the feature once its trigger is
 * raised. A touch leads to a message or to the offer, and a successful payment switches the
 * provider to the active phase. The phase and its remaining time belong to the time provider; the
 * controller only derives price and text from them. The introduction is told either after a
 * payment or by the auto event, and both check and set x2ExpIntroShown so that it isn't repeated.
 */
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Money;
using Viruzurive.Player.Money.Payments;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.Metagame.Warmode.DoubleExperience;

/// <summary>What the player knows of double experience, and may pay for.</summary>
public interface IX2ExpAnnouncementController
{
    /// <summary>Raised with whether double experience is unlocked, whether it is active, and the seconds until that changes.</summary>
    event Action<bool, bool, int> OnChanged;

    bool IsAvailable();
    void Activate();
    void OnX2ExpTouched();
}

/// <param name="skipCurrencyIcon">The icon of the currency with which the player can skip the wait.</param>
public sealed class X2ExpAnnouncementController(
    IX2ExpConfigProvider config,
    IShopStorage shopStorage,
    IClock clock,
    IInGamePaymentTransaction paymentTransaction,
    IX2ExpAnnouncementUnlockTrigger unlockTrigger,
    IX2ExpAnnouncementTimeProvider timeProvider,
    IMessageDialog messageDialog,
    IAudioPlayer audioPlayer,
    IInterpreter interpreter,
    IAnalyticsTracker analyticsTracker,
    Sprite? skipCurrencyIcon
) : ListeningObject, IX2ExpAnnouncementController
{
    /// <summary>
    /// With less than this left the skip is free: 59 seconds cost nothing, 60 are charged by the
    /// formula in GetSkipCost.
    /// </summary>
    private const int FreeSeconds = 60;

    public event Action<bool, bool, int>? OnChanged;
    public event Action? OnModeChanged;

    public bool IsAvailable() => timeProvider.isAvailable && shopStorage.x2ExpUnlocked;

    public void Activate()
    {
        // Drops the subscriptions of an earlier call, so that activating again doesn't report each
        // change twice.
        StopListening();
        Listen(() => timeProvider.OnChanged += TellChange, () => timeProvider.OnChanged -= TellChange);
        Listen(() => timeProvider.OnModeChanged += TellMode, () => timeProvider.OnModeChanged -= TellMode);
        // A trigger that is already raised may not raise its event again, so in that case Unlock
        // is called directly.
        if (!unlockTrigger.raised)
            Listen(() => unlockTrigger.OnRaised += Unlock, () => unlockTrigger.OnRaised -= Unlock);
        else
            Unlock();
    }

    public void OnX2ExpTouched()
    {
        // This must be asked first. Without a synchronized clock isAvailable is false even in the
        // active phase, and a player who already has double experience would be offered the skip.
        if (!clock.synchronizedWithExternalClock)
            messageDialog.ShowMessageId("default/ID_INTERNET_CONNECTION_FAILED_MESSAGE", closedCallback: null);
        else if (IsAvailable())
            messageDialog.ShowMessageId("default/ID_X2EXP_INFO", closedCallback: null);
        else
            paymentTransaction.PerformPayment(
                new SkipDelayPayment(GetSkipPrice, () =>
                    new ViewContent(
                        clock,
                        IsAvailable,
                        paymentTransaction.Hide,
                        DescribeSkip,
                        GetSkipCost,
                        config.skipCurrencyName,
                        skipCurrencyIcon
                    )
                ),
                result =>
                {
                    // Without success nothing changes and the wait goes on.
                    if (result.success)
                        BeginAtOnce(result.spentCurrencies);
                }
            );
    }

    private void BeginAtOnce(IBill? spent)
    {
        // A missing or zero amount doesn't match the pattern, so a skip that cost nothing isn't
        // tracked.
        if (spent.FirstAmount() is > 0 and int amount)
            analyticsTracker.TrackEvent("XpGold", new Dictionary<string, object> { ["goldSpent"] = amount });
        // Begins a full active phase now, whatever was left of the wait. It comes before the check
        // of IsAvailable below, which depends on it.
        timeProvider.SetMode(true);
        audioPlayer.PlaySound("heal_hero_battle");
        if (shopStorage.x2ExpIntroShown || !IsAvailable())
            return;
        // Marked before the dialog opens, so that X2ExpAnnouncementAutoEvent finds it set and
        // doesn't tell the same again.
        shopStorage.x2ExpIntroShown = true;
        messageDialog.ShowMessageId("default/ID_X2EXP_INTRO", closedCallback: null);
    }

    /// <summary>Unlocks double experience, which begins with a first wait.</summary>
    private void Unlock()
    {
        // SetMode starts a phase from the present moment, so without this check each later
        // Activate would begin the first wait anew.
        if (shopStorage.x2ExpUnlocked)
            return;
        shopStorage.x2ExpUnlocked = true;
        timeProvider.SetMode(false);
    }

    private int GetSkipCost()
    {
        int left = timeProvider.GetTimeLeft(),
            whole = IsAvailable() ? config.config.duration : config.config.delay;
        // The price is the share of the phase that is left, rounded down: with a full cost of 100
        // and a wait of 3600 seconds, 1800 seconds left cost 50, and 900 cost 25. The product is
        // formed as a long because cost times seconds can exceed an int.
        return left < FreeSeconds ? 0 : (int)((float)((long)config.skipCost * left) / whole);
    }

    private UniversalBill GetSkipPrice() => UniversalBill.Of(config.skipCurrencyName, GetSkipCost());

    /// <summary>
    /// The remaining time is always given with two units, the length of the active phase may be
    /// shortened to one. Both are worked out on each call, so the text follows the clock.
    /// </summary>
    private string DescribeSkip() =>
        interpreter
            .Translate("default/ID_X2EXP_COOLDOWN")
            .Replace("{[LEFT]}", SecondsToString(accurate: true, timeProvider.GetTimeLeft()), StringComparison.Ordinal)
            .Replace("{[TIME]}", SecondsToString(accurate: false, config.config.duration), StringComparison.Ordinal);

    private void TellChange(bool available, int timeLeft) => OnChanged?.Invoke(unlockTrigger.raised, available, timeLeft);

    private void TellMode() => OnModeChanged?.Invoke();

    /// <summary>
    /// Picks the text by size, below an hour, below a day, or longer, and fills in whole units.
    /// With accurate set, 7200 seconds give hours and minutes with 2 and 0; 90 seconds give minutes
    /// and seconds with 1 and 30 either way.
    /// </summary>
    private string SecondsToString(bool accurate, int seconds)
    {
        TimeSpan time = TimeSpan.FromSeconds(seconds);
        (string key, object[] parts) = time switch
        {
            { TotalHours: < 1 } => ("time/MINUTES_AND_SECONDS", new object[] { time.Minutes, time.Seconds }),
            { TotalDays: < 1 } => accurate || time.Seconds != 0
                ? ("time/HOURS_AND_MINUTES", [time.Hours, time.Minutes])
                : ("time/HOURS_ONLY", [time.Hours]),
            _ => accurate || time.Hours != 0 || time.Seconds != 0
                ? ("time/DAY_AND_HOURS", [time.Days, time.Hours])
                : ("time/DAY_ONLY", [time.Days]),
        };
        return string.Format(CultureInfo.InvariantCulture, interpreter.Translate(key), parts).Replace(' ', '\u00A0'); // stays on one line
    }

    /// <summary>The payment that skips the wait. The price falls the longer the player has waited.</summary>
    private sealed class SkipDelayPayment(Func<IBill> price, Func<IInGamePaymentViewContent> content) : ObjectUnderProfiler, IInGamePayment
    {
        /// <summary>
        /// Worked out on each reading, so the bill matches the time left at that moment and not
        /// when the offer was opened.
        /// </summary>
        public IBill bill => price();
        public bool hasViewContent => true;
        public Placement adsPlacement => Placement.None;
        public IInGamePaymentViewContent viewContent => content();

        public bool SupportMethod(InGamePaymentMethodType type) => type is InGamePaymentMethodType.Paid or InGamePaymentMethodType.Ads;
    }

    /// <summary>
    /// The contents of the offer while it is open. Text and price are computed whenever they are
    /// read, and the clock only announces that they have moved on, or closes the offer when there
    /// is nothing left to skip.
    /// </summary>
    private sealed class ViewContent : ListeningObject, IInGamePaymentViewContent
    {
        private readonly Func<string> describe;
        private readonly Func<int> price;

        /// <param name="isOver">Whether the wait has ended by itself, so that there is nothing to sell any more.</param>
        public ViewContent(
            IClock clock,
            Func<bool> isOver,
            Action hide,
            Func<string> describe,
            Func<int> price,
            string currency,
            Sprite? currencyIcon
        )
        {
            (this.describe, this.price, this.currency, this.currencyIcon) = (describe, price, currency, currencyIcon);
            // Captured by Tick, so it keeps its state from one tick to the next; ticks that it
            // doesn't count as a move are dropped.
            SecondHand secondHand = default;
            Listen(() => clock.OnGameTimeChanged += Tick, () => clock.OnGameTimeChanged -= Tick);

            void Tick(int now)
            {
                if (!secondHand.MovesTo(now))
                    return;
                // The wait can end while the offer is open. It is then hidden, so that the player
                // doesn't pay for what he already has.
                if (isOver())
                    hide();
                else
                    OnPaymentChanged?.Invoke();
            }
        }

        public event PaymentInfoChangedDelegate? OnPaymentChanged;

        public string paymentDescription => describe();
        public int currencyAmount => price();
        public string currency { get; }
        public Sprite? currencyIcon { get; }
        public bool adsMethodSupported => false;
        public bool dynamicMessageText => true;
    }
}

/// <summary>Tells once what it means that heroes learn twice as much.</summary>
public sealed class X2ExpAnnouncementAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IShopStorage shopStorage,
    IX2ExpAnnouncementTimeProvider timeProvider,
    IMessageDialog messageDialog
) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // Waits for an active phase, since only then does the introduction fit what the player
        // sees. Until then the event finishes without setting the flag, so a later run can still
        // tell it.
        if (shopStorage.x2ExpIntroShown || !shopStorage.x2ExpUnlocked || !timeProvider.isAvailable)
        {
            FinishEvent();
            return;
        }
        shopStorage.x2ExpIntroShown = true;
        messageDialog.ShowMessageId("default/ID_X2EXP_INTRO", OnEventShown);
    }
}

/*
 * Handles the double experience offer: it passes on the state, unlocks the feature and sells the
 * end of the waiting time. Activate has to be called first, as it hooks the controller up to the
 * time provider and the unlock trigger. OnX2ExpTouched answers with a message or starts a payment,
 * for which SkipDelayPayment sets the price and ViewContent keeps the shown text current; a
 * successful payment ends in BeginAtOnce, which switches the mode on. X2ExpAnnouncementAutoEvent
 * gives the introduction when the mode came on without a payment, and shares the x2ExpIntroShown
 * flag with BeginAtOnce.
 */
using Viruzurive.Game.Metagame.AutoEvents;
using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Pictures;
using Viruzurive.Game.Metagame.Ads;
using Viruzurive.Game.Metagame.Economy;
using Viruzurive.Game.Metagame.Economy.Payments;
using Viruzurive.Game.Metagame.Store;

namespace Viruzurive.Game.Metagame.Warmode.DoubleExperience;

/// <summary>What the player knows of double experience, and may pay for.</summary>
public interface IX2ExpAnnouncementController
{
    /// <summary>Whether the city is large enough for it, whether it is on, and the seconds until that changes.</summary>
    event Action<bool, bool, int> OnChanged;

    bool IsAvailable();
    void Activate();
    void OnX2ExpTouched();
}

public sealed class X2ExpAnnouncementController : ListeningObject, IX2ExpAnnouncementController
{
    /// <summary>
    /// With less than this left to wait, skipping costs nothing.
    /// </summary>
    private const int FreeSeconds = 60;

    private readonly IClock clock;
    private readonly IShopStorage shopStorage;
    private readonly IX2ExpConfigProvider config;
    private readonly IInGamePaymentTransaction paymentTransaction;
    private readonly IAudioPlayer audioPlayer;
    private readonly IInterpreter interpreter;
    private readonly IMessageDialog messageDialog;
    private readonly IX2ExpAnnouncementUnlockTrigger unlockTrigger;
    private readonly IX2ExpAnnouncementTimeProvider timeProvider;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly Sprite? skipCurrencyIcon;

    public X2ExpAnnouncementController(IGameServicesProvider services, IX2ExpConfigProvider config)
    {
        this.config = config;
        clock = services.Require<IClock>();
        shopStorage = services.Require<IShopStorage>();
        paymentTransaction = services.Require<IInGamePaymentTransaction>();
        audioPlayer = services.Require<IAudioPlayer>();
        interpreter = services.Require<IInterpreter>();
        messageDialog = services.Require<IMessageDialog>();
        unlockTrigger = services.Require<IX2ExpAnnouncementUnlockTrigger>();
        timeProvider = services.Require<IX2ExpAnnouncementTimeProvider>();
        analyticsTracker = services.Require<IAnalyticsTracker>();
        skipCurrencyIcon = services.Require<ICurrencyRepository>().GetCurrencySprite(config.skipCurrencyName, IconPurpose.BuyRequestPrice);
    }

    public event Action<bool, bool, int>? OnChanged;
    public event Action? OnModeChanged;

    public bool IsAvailable() => timeProvider.isAvailable && shopStorage.x2ExpUnlocked;

    public void Activate()
    {
        // Drops the listeners of an earlier Activate, so that a second call doesn't report each
        // change twice.
        StopListening();
        Listen(() => timeProvider.OnChanged += TellChange, () => timeProvider.OnChanged -= TellChange);
        Listen(() => timeProvider.OnModeChanged += TellMode, () => timeProvider.OnModeChanged -= TellMode);
        // A trigger that was raised earlier may not raise its event again, so Unlock is called
        // directly; it returns early if the work is done.
        if (!unlockTrigger.raised) Listen(() => unlockTrigger.OnRaised += Unlock, () => unlockTrigger.OnRaised -= Unlock);
        else Unlock();
    }

    public void OnX2ExpTouched()
    {
        // The order matters: without a synchronized clock nothing is sold, and while double
        // experience is on there is no wait to skip, so payment comes last.
        if (!clock.synchronizedWithExternalClock) messageDialog.ShowMessageId("default/ID_INTERNET_CONNECTION_FAILED_MESSAGE", closedCallback: null);
        else if (IsAvailable()) messageDialog.ShowMessageId("default/ID_X2EXP_INFO", closedCallback: null);
        else
            paymentTransaction.PerformPayment(new SkipDelayPayment(this), result =>
            {
                // A payment that fails or is called off changes nothing.
                if (result.success) BeginAtOnce(result.spentCurrencies);
            });
    }

    private void BeginAtOnce(IBill? spent)
    {
        // Tracks real spending alone: a missing bill, a bill without currencies and a free skip
        // with amount 0 all pass without an event.
        if (spent?.currenciesNames.FirstOrDefault() is { Length: > 0 } currency && spent.GetCurrencyAmount(currency) is > 0 and var amount)
            analyticsTracker.TrackEvent("XpGold", new Dictionary<string, object> { ["goldSpent"] = amount });
        timeProvider.SetMode(true);
        audioPlayer.PlaySound("heal_hero_battle");
        // Asked after SetMode(true), so that IsAvailable can answer for the mode that has just
        // begun.
        if (shopStorage.x2ExpIntroShown || !IsAvailable()) return;
        shopStorage.x2ExpIntroShown = true;
        messageDialog.ShowMessageId("default/ID_X2EXP_INTRO", closedCallback: null);
    }

    /// <summary>The first wait begins with it.</summary>
    private void Unlock()
    {
        // Keeps a repeated trigger, or another Activate, from setting the mode back to waiting.
        if (shopStorage.x2ExpUnlocked) return;
        shopStorage.x2ExpUnlocked = true;
        timeProvider.SetMode(false);
    }

    private int GetSkipCost()
    {
        // The time left belongs to the current mode, so it is measured against the duration while
        // it is on and against the delay while it is off.
        int left = timeProvider.GetTimeLeft(), whole = IsAvailable() ? config.config.duration : config.config.delay;
        // The cost shrinks in step with the time left and is rounded down: at a cost of 100 and a
        // delay of 3600, 1800 seconds left cost 50, 60 cost 1 and 59 cost 0. The long keeps the
        // product from overflowing an int.
        return left < FreeSeconds ? 0 : (int)((float)((long)config.skipCost * left) / whole);
    }

    /// <summary>
    /// Whether the city is large enough is taken from the trigger, not from the stored unlock that
    /// IsAvailable uses.
    /// </summary>
    private void TellChange(bool available, int timeLeft) => OnChanged?.Invoke(unlockTrigger.raised, available, timeLeft);
    private void TellMode() => OnModeChanged?.Invoke();

    /// <summary>
    /// Picks the text by size: 90 gives 1 minute and 30 seconds either way, while 7200 gives 2
    /// hours and 0 minutes if accurate and plain 2 hours if not. The translated text must hold a
    /// placeholder for each part.
    /// </summary>
    private string SecondsToString(bool accurate, int seconds)
    {
        TimeSpan time = TimeSpan.FromSeconds(seconds);
        (string key, object[] parts) = time switch
        {
            { TotalHours: < 1 } => ("time/MINUTES_AND_SECONDS", new object[] { time.Minutes, time.Seconds }),
            { TotalDays: < 1 } => accurate || time.Seconds != 0 ? ("time/HOURS_AND_MINUTES", [time.Hours, time.Minutes]) : ("time/HOURS_ONLY", [time.Hours]),
            _ => accurate || time.Hours != 0 || time.Seconds != 0 ? ("time/DAY_AND_HOURS", [time.Days, time.Hours]) : ("time/DAY_ONLY", [time.Days]),
        };
        return string.Format(CultureInfo.InvariantCulture, interpreter.Translate(key), parts);
    }

    /// <summary>The longer the player has waited, the less it costs.</summary>
    private sealed class SkipDelayPayment(X2ExpAnnouncementController controller) : ObjectUnderProfiler, IInGamePayment
    {
        /// <summary>
        /// Worked out anew on each read, so the price follows the time left while the window is
        /// open.
        /// </summary>
        public IBill bill
        {
            get
            {
                UniversalBill price = new();
                price.AddCurrency(controller.config.skipCurrencyName, controller.GetSkipCost());
                return price;
            }
        }

        public bool hasViewContent => true;
        public Placement adsPlacement => Placement.None;
        /// <summary>
        /// Each read makes a new ViewContent, which begins to listen to the clock at once.
        /// </summary>
        public IInGamePaymentViewContent viewContent => new ViewContent(controller, this);

        public bool SupportMethod(InGamePaymentMethodType type) => type is InGamePaymentMethodType.Paid or InGamePaymentMethodType.Ads;
    }

    private sealed class ViewContent : ListeningObject, IInGamePaymentViewContent
    {
        private readonly X2ExpAnnouncementController controller;
        private readonly SkipDelayPayment payment;
        private int lastTick;

        public ViewContent(X2ExpAnnouncementController controller, SkipDelayPayment payment)
        {
            (this.controller, this.payment) = (controller, payment);
            Listen(() => controller.clock.OnGameTimeChanged += GameTimeChanged, () => controller.clock.OnGameTimeChanged -= GameTimeChanged);
        }

        public event PaymentInfoChangedDelegate? OnPaymentChanged;

        /// <summary>
        /// The time left is spelled out accurately because it counts down; the duration is a fixed
        /// setting and takes the shorter form.
        /// </summary>
        public string paymentDescription => controller.interpreter.Translate("default/ID_X2EXP_COOLDOWN")
            .Replace("{[LEFT]}", controller.SecondsToString(accurate: true, controller.timeProvider.GetTimeLeft()), StringComparison.Ordinal)
            .Replace("{[TIME]}", controller.SecondsToString(accurate: false, controller.config.config.duration), StringComparison.Ordinal);

        public int currencyAmount => payment.bill.GetCurrencyAmount(controller.config.skipCurrencyName);
        public Sprite? currencyIcon => controller.skipCurrencyIcon;
        public bool adsMethodSupported => false;
        public bool dynamicMessageText => true;

        private void GameTimeChanged(int now)
        {
            // The clock tells every frame.
            if (now == lastTick) return;
            lastTick = now;
            // Once the wait has run out with the window open, there is nothing left to buy and the
            // window goes; until then text and price are refreshed with each new value of the
            // clock.
            if (controller.IsAvailable()) controller.paymentTransaction.Hide();
            else OnPaymentChanged?.Invoke();
        }
    }
}

/// <summary>Tells once what it means that heroes learn twice as much.</summary>
public sealed class X2ExpAnnouncementAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider, IShopStorage shopStorage, IX2ExpAnnouncementTimeProvider timeProvider, IMessageDialog messageDialog) : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        if (shopStorage.x2ExpIntroShown || !shopStorage.x2ExpUnlocked || !timeProvider.isAvailable)
        {
            FinishEvent();
            return;
        }
        // Set before the message opens, so that a payment made later doesn't bring the same
        // introduction again.
        shopStorage.x2ExpIntroShown = true;
        messageDialog.ShowMessageId("default/ID_X2EXP_INTRO", OnEventShown);
    }
}

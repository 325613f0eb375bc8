/*
 * Turns the balance that the offer wall's service holds for the player into gold. A balance is
 * requested by ApplyPendingRewards or when the player leaves the wall, and the answer comes back
 * through the service's events, so one stored callback links a check to its end.
 * HandleGetCurrencyBalanceResponse pays the difference between the balance and Credited, stores
 * the new Credited and then asks the service to deduct it. Credited goes back to 0 only when the
 * service reports the deduction. OfferWallRewardCheckAutoEvent runs such a check as an auto event
 * and passes its own end as the callback.
 */
using System.Globalization;
using Viruzurive.Common.Stores;
using Viruzurive.Core.Device;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Ads;

public delegate void OfferWallRewardsAppliedDelegate();

/// <summary>The offer wall: tasks for other companies, for which the player gets gold.</summary>
public interface IOfferWall
{
    void Show(string placementName);

    /// <param name="finishedCallback">Called with or without a reward.</param>
    void ApplyPendingRewards(OfferWallRewardsAppliedDelegate? finishedCallback);
    bool available { get; }
}

/// <summary>
/// The service behind the offer wall, which keeps the player's balance. There is none on a desktop. All answers come on the main thread,
/// and never within the call.
/// </summary>
public interface IOfferWallService
{
    event Action? OnConnected;
    event Action? OnConnectionFailed;
    event Action<int>? OnBalanceReceived;
    event Action? OnBalanceFailed;

    /// <summary>Raised when the service has deducted a paid amount, with the balance that is left.</summary>
    event Action<int>? OnCurrencySpent;
    event Action<string>? OnSpendFailed;

    /// <summary>The player has left the wall.</summary>
    event Action? OnContentDismissed;

    bool isConnected { get; }
    void RequestBalance();
    void SpendCurrency(int amount);

    /// <param name="receivedCallback">Whether there is anything to show.</param>
    void RequestContent(string placementName, Action<bool> receivedCallback);
    void ShowContent(string placementName);
}

/// <summary>
/// Pays gold for the part of the service's balance that wasn't paid yet. The paid amount is remembered until the service has deducted it,
/// so nothing is paid twice, whenever the game ends.
/// </summary>
public sealed class OfferWall : ListeningObject, IOfferWall
{
    /// <summary>
    /// Must stay the same between versions of the game: under another key, an amount that was paid
    /// but not yet deducted would no longer be found.
    /// </summary>
    private const string SPEND_AMOUNT_KEY = "bjt_xyz";
    /// <summary>
    /// Includes the first request: three failures each lead to another try, the fourth doesn't.
    /// </summary>
    private const int MostSpendTries = 4;

    private readonly IOfferWallService service;
    private readonly ICurrencyRepository currencyRepository;
    private readonly IMessageDialog messageDialog;
    private readonly IInterpreter interpreter;
    private readonly IWaitDialog waitDialog;
    private readonly IAnalyticsTracker analyticsTracker;
    private readonly IPreferences preferences;
    private readonly ITasksScheduler tasksScheduler;
    /// <summary>
    /// The placement that was asked for without a connection. A later request replaces an earlier
    /// one, and empty means that none is waiting.
    /// </summary>
    private string pendingPlacement = "";
    /// <summary>
    /// Set by ApplyPendingRewards until its check has ended. A balance requested because the player
    /// left the wall doesn't set it, which is how the failure handler tells the two cases apart.
    /// </summary>
    private OfferWallRewardsAppliedDelegate? rewardsAppliedCallback;
    private int spendTries;

    public OfferWall(
        IOfferWallService service,
        ICurrencyRepository currencyRepository,
        IMessageDialog messageDialog,
        IInterpreter interpreter,
        IWaitDialog waitDialog,
        IAnalyticsTracker analyticsTracker,
        IPreferences preferences,
        ITasksScheduler tasksScheduler
    )
    {
        this.service = service;
        this.currencyRepository = currencyRepository;
        this.messageDialog = messageDialog;
        this.interpreter = interpreter;
        this.waitDialog = waitDialog;
        (this.analyticsTracker, this.preferences, this.tasksScheduler) = (analyticsTracker, preferences, tasksScheduler);
        // Each Listen pairs a subscription with the action that undoes it. Both must name the same
        // event and handler, or the handler would stay attached.
        Listen(() => service.OnConnected += HandleConnectedSuccess, () => service.OnConnected -= HandleConnectedSuccess);
        Listen(() => service.OnConnectionFailed += HandleConnectedFailure, () => service.OnConnectionFailed -= HandleConnectedFailure);
        Listen(
            () => service.OnBalanceReceived += HandleGetCurrencyBalanceResponse,
            () => service.OnBalanceReceived -= HandleGetCurrencyBalanceResponse
        );
        Listen(
            () => service.OnBalanceFailed += HandleGetCurrencyBalanceResponseFailure,
            () => service.OnBalanceFailed -= HandleGetCurrencyBalanceResponseFailure
        );
        Listen(() => service.OnCurrencySpent += HandleSpendCurrencyResponse, () => service.OnCurrencySpent -= HandleSpendCurrencyResponse);
        Listen(
            () => service.OnSpendFailed += HandleSpendCurrencyResponseFailure,
            () => service.OnSpendFailed -= HandleSpendCurrencyResponseFailure
        );
        Listen(() => service.OnContentDismissed += RequestBalance, () => service.OnContentDismissed -= RequestBalance);
    }

    public bool available => true;

    /// <summary>
    /// Reads and writes go straight to the preferences, so there is no second copy in this object
    /// that could differ from the stored amount.
    /// </summary>
    private int Credited
    {
        get => preferences.GetInt(SPEND_AMOUNT_KEY);
        set => preferences.SetInt(SPEND_AMOUNT_KEY, value);
    }

    public void Show(string placementName)
    {
        if (service.isConnected)
            ShowOfferWall(placementName);
        else
            pendingPlacement = placementName;
    }

    /// <summary>
    /// Without a connection the callback comes at once, within this call, so the caller isn't held
    /// up. Otherwise it waits for the balance, for a failure or, if gold was paid, for the message
    /// about it.
    /// </summary>
    public void ApplyPendingRewards(OfferWallRewardsAppliedDelegate? finishedCallback)
    {
        if (!service.isConnected)
        {
            finishedCallback?.Invoke();
            return;
        }
        rewardsAppliedCallback = finishedCallback;
        RequestBalance();
    }

    private void ShowOfferWall(string placementName)
    {
        waitDialog.Open();
        service.RequestContent(placementName, hasContent =>
        {
            waitDialog.Close();
            if (hasContent)
                service.ShowContent(placementName);
            else
                messageDialog.ShowMessageId("shop/ID_OFFER_WALL_NOT_AVAILABLE", null);
        });
    }

    private void RequestBalance()
    {
        waitDialog.Open();
        service.RequestBalance();
    }

    private void HandleGetCurrencyBalanceResponse(int balance)
    {
        waitDialog.Close();
        if (balance > 0)
            Track("OfferWallBalance", balance);
        spendTries = 0;
        // With a balance of 120 and nothing credited, the reward is 120 and 120 becomes credited.
        // If the deduction fails and the player earns 30 more, the next balance of 150 gives 150 -
        // 120 = 30.
        int reward = balance - Credited;
        if (reward < 1)
        {
            // Nothing new was earned, but an earlier payment may still await its deduction, so it
            // is requested again.
            if (Credited > 0)
                Spend();
            NotifyRewardApplied();
            return;
        }
        Track("OfferWallReward", reward);
        currencyRepository.AddIncome(UniversalIncome.Of("gold", reward), notify: true, playSound: true);
        // The whole balance, not just the reward, since the service still holds the part that was
        // paid earlier. It has to be set before Spend, which reads it.
        Credited = balance;
        Spend();
        messageDialog.ShowMessage(
            string.Format(CultureInfo.InvariantCulture, interpreter.Translate("shop/ID_OFFER_WALL_REWARD"), reward),
            NotifyRewardApplied
        );
    }

    /// <summary>
    /// A check that someone waits for ends silently. After a visit to the wall the player expects
    /// gold, so a message explains why none came.
    /// </summary>
    private void HandleGetCurrencyBalanceResponseFailure()
    {
        waitDialog.Close();
        if (rewardsAppliedCallback is not null)
            NotifyRewardApplied();
        else
            messageDialog.ShowMessageId("shop/ID_OFFER_WALL_REWARD_NOT_AVAILABLE", null);
    }

    private void HandleSpendCurrencyResponse(int balance)
    {
        Track("OfferWallCurrencySpent", balance);
        Credited = 0;
    }

    /// <summary>
    /// Tries again a few times, each time after a longer wait. Then it gives up until the next balance arrives, since the service may
    /// refuse for good.
    /// </summary>
    private void HandleSpendCurrencyResponseFailure(string error)
    {
        Track("OfferWallSpendError", Credited, error);
        // The waits double: 1 << spendTries gives 2, 4 and 8 after the first, second and third
        // failure. The count starts again at 0 with each balance that arrives.
        if (Credited > 0 && ++spendTries < MostSpendTries)
            tasksScheduler.AddTask(new SpendAgain(this), 1 << spendTries);
    }

    /// <summary>
    /// A check that is still waiting goes before a kept placement, which is opened only if there is
    /// no such check.
    /// </summary>
    private void HandleConnectedSuccess()
    {
        if (rewardsAppliedCallback is not null)
            RequestBalance();
        else if (pendingPlacement.Length > 0)
        {
            ShowOfferWall(pendingPlacement);
            pendingPlacement = "";
        }
    }

    private void HandleConnectedFailure()
    {
        waitDialog.Close();
        NotifyRewardApplied();
    }

    private void Spend() => service.SpendCurrency(Credited);

    /// <summary>
    /// The field is cleared before the call, so a callback that starts a new check doesn't lose the
    /// callback of that check, and a second notification does nothing.
    /// </summary>
    private void NotifyRewardApplied()
    {
        OfferWallRewardsAppliedDelegate? callback = rewardsAppliedCallback;
        rewardsAppliedCallback = null;
        callback?.Invoke();
    }

    private void Track(string eventId, int userBalance, string eventError = "")
    {
        Dictionary<string, object> arguments = new() { ["balance"] = userBalance };
        if (eventError.Length > 0)
            arguments["error"] = eventError;
        analyticsTracker.TrackEvent(eventId, arguments);
    }

    /// <summary>
    /// Looks at Credited when it runs, not when it was scheduled: a deduction reported in the
    /// meantime leaves nothing to do, and a newer amount is used as it is then.
    /// </summary>
    private sealed class SpendAgain(OfferWall wall) : IDelayedTask
    {
        public void Execute()
        {
            if (wall.Credited > 0)
                wall.Spend();
        }
    }
}

public sealed class OfferWallRewardCheckAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IOfferWall offerWall)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    /// <summary>
    /// Both branches have to lead to OnEventShown, since that call is what ends the event.
    /// </summary>
    protected override void RunEvent()
    {
        if (offerWall.available)
            offerWall.ApplyPendingRewards(OnEventShown);
        else
            OnEventShown();
    }
}

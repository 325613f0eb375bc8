/*
 * Connects the subscription with its window. The loading operation builds the model, the view
 * loader and the controller, and registers the controller. Activate then shows a message if the
 * subscription is active or being paid for, and the window otherwise. A click in the window goes
 * through the model to IPremiumSubscription, which starts the purchase. The model keeps no
 * subscription state of its own: it reads it from the subscription and from IShopStorage at each
 * call.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;

namespace Viruzurive.PlayerView.Shop.Premium;

public interface IPremiumSubscriptionController
{
    event Action? OnSubscriptionInfoWatched;

    void Activate();
    bool subscriptionInfoWatched { get; }
}

public sealed class PremiumSubscriptionController(
    IPremiumSubscriptionModel model,
    IPremiumSubscriptionViewLoader viewLoader,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IPremiumSubscriptionController
{
    private readonly KeptView<IPremiumSubscriptionView> window = new(viewLoader.LoadView);

    /// <summary>
    /// Raised at each showing of the window, after it has been opened.
    /// </summary>
    public event Action? OnSubscriptionInfoWatched;

    /// <summary>Whether the player has seen the subscription. It is always true, so that no marker ever points to it.</summary>
    public bool subscriptionInfoWatched => true;

    /// <summary>
    /// Buys nothing by itself: the purchase starts only with the view's OnActivateSubscription. An
    /// active subscription is checked first, so its message wins even while a payment is running.
    /// </summary>
    public void Activate()
    {
        if (model.subscriptionActivated)
            messageDialog.ShowMessageId("shop/ID_PREMIUM_SUBSCRIPTION_AVAILABLE", null);
        else if (model.subscriptionPaymentRunning)
            messageDialog.ShowMessageId("shop/ID_PURCHASE_WAITING", null);
        else
            window.Use(ShowView, Connect);
    }

    /// <summary>
    /// Adds a handler that is never removed, so it must run once per view. A second run would make
    /// one click activate twice.
    /// </summary>
    private void Connect(IPremiumSubscriptionView loaded) =>
        loaded.OnActivateSubscription += () =>
        {
            model.ActivateSubscription();
            // Closes whatever came of the activation, since ActivateSubscription returns no
            // result.
            loaded.Close();
        };

    /// <summary>
    /// Fills the window anew at each showing and before it opens, so that the trial line and the
    /// price match the current state.
    /// </summary>
    private void ShowView(IPremiumSubscriptionView shown)
    {
        model.subscriptionInfoWatched = true;
        shown.SetPerDayIncome(model.subscriptionDayIncome);
        shown.ShowForFreeActivation(model.trialSubscriptionPeriodAvailable);
        shown.SetSubscriptionPrice(model.subscriptionPrice);
        shown.Open();
        OnSubscriptionInfoWatched?.Invoke();
    }
}

public interface IPremiumSubscriptionModel
{
    bool trialSubscriptionPeriodAvailable { get; }
    bool subscriptionPaymentRunning { get; }
    string subscriptionPrice { get; }
    IReadOnlyList<PremiumSubscriptionIncomeInfo> subscriptionDayIncome { get; }
    bool subscriptionActivated { get; }
    bool subscriptionInfoWatched { get; set; }
    void ActivateSubscription();
}

public sealed class PremiumSubscriptionModel : ObjectUnderProfiler, IPremiumSubscriptionModel
{
    private readonly IPremiumSubscription subscription;
    private readonly IShopStorage shopStorage;

    public PremiumSubscriptionModel(
        IPremiumSubscription subscription,
        IShopStorage shopStorage,
        IReadOnlyList<PremiumSubscriptionIncomeInfo> subscriptionDayIncome
    )
    {
        (this.subscription, this.shopStorage, this.subscriptionDayIncome) = (subscription, shopStorage, subscriptionDayIncome);
        // Whoever is subscribed already when the model is built counts as having seen the offer.
        if (subscription.activated)
            subscriptionInfoWatched = true;
    }

    /// <summary>
    /// Fixed when the model is built, unlike the properties below, which ask the subscription at
    /// each reading.
    /// </summary>
    public IReadOnlyList<PremiumSubscriptionIncomeInfo> subscriptionDayIncome { get; }
    public bool trialSubscriptionPeriodAvailable => subscription.trialSubscriptionPeriodAvailable;
    public bool subscriptionPaymentRunning => subscription.paymentRunning;
    public string subscriptionPrice => subscription.marketPrice;
    public bool subscriptionActivated => subscription.activated;

    /// <summary>
    /// Goes straight to the shop storage. The controller's property of the same name doesn't read
    /// this value.
    /// </summary>
    public bool subscriptionInfoWatched
    {
        get => shopStorage.subscriptionInfoWatched;
        set => shopStorage.subscriptionInfoWatched = value;
    }

    /// <summary>
    /// Does nothing while a payment is running, because the subscription checks that itself.
    /// </summary>
    public void ActivateSubscription() => subscription.Activate();
}

public interface IPremiumSubscriptionViewLoader
{
    /// <summary>
    /// The callback can receive null in place of a view, so its receiver has to allow for that.
    /// </summary>
    void LoadView(Action<IPremiumSubscriptionView?> loadedCallback);
}

public sealed class PremiumSubscriptionViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IPremiumSubscriptionView>(location, servicesProvider, GameData.CityBuilder),
        IPremiumSubscriptionViewLoader
{
    protected override void Prepare(IPremiumSubscriptionView view)
    {
        // The store's notice belongs to the concrete view and not to its interface, hence the type
        // check; another implementation passes through untouched.
        if (view is PremiumSubscriptionView window)
            window.storeNotice.Connect(servicesProvider);
    }
}

/// <summary>
/// The subscription, the currency repository, the shop storage, the message dialog and the progress
/// indicator must be registered before this runs, as Perform requires them.
/// </summary>
public sealed class PremiumSubscriptionViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    /// <summary>
    /// An iterator, so nothing happens until its first step. That step does all the work, and the
    /// yield comes after the progress has been added.
    /// </summary>
    public override IEnumerator Perform()
    {
        IPremiumSubscription subscription = servicesProvider.Require<IPremiumSubscription>();
        ICurrencyRepository money = servicesProvider.Require<ICurrencyRepository>();
        IIncome income = subscription.dailyIncome;
        // Makes one entry per currency of the daily income. Their order decides which label of the
        // window shows which currency.
        PremiumSubscriptionModel model = new(
            subscription,
            servicesProvider.Require<IShopStorage>(),
            [
                .. income.currenciesMix.Select(currency => new PremiumSubscriptionIncomeInfo(
                    money.GetCurrencySprite(currency, IconPurpose.PremiumSubscription),
                    income.GetCurrencyAmount(currency)
                )),
            ]
        );
        PremiumSubscriptionViewLoader viewLoader = new(componentsLocator.premiumSubscriptionViewPrefabLocation, servicesProvider);
        servicesProvider.Register(
            new PremiumSubscriptionController(model, viewLoader, servicesProvider.Require<IMessageDialog>()),
            GameData.CityBuilder
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

/*
 * Runs the exchange shop between its model and its window, and builds both parts while the game
 * loads. The loading operation makes the model from registered services, then the controller
 * around it, and registers the two. Activate shows either the message about the locked shop or the
 * window, for which it hands ShowView and Connect to the kept view. After that the window's events
 * put questions to the model, and the answers are written back to the window; the controller
 * stores no selection itself.
 */
using Viruzurive.Player.Money;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.Player.Warmode;

namespace Viruzurive.PlayerView.Shop.Exchange;

/// <summary>The shop in which the player exchanges resources.</summary>
public interface IResourcesShopController
{
    /// <summary>
    /// Raised at each showing of the window, not just at the first.
    /// </summary>
    event Action OnResourcesShopWatched;

    bool resourcesShopWatched { get; }
    void Activate();
}

public sealed class ResourcesShopController(IResourcesShopModel model, IResourcesShopViewLoader viewLoader)
    : ObjectUnderProfiler,
        IResourcesShopController
{
    private readonly KeptView<IResourcesShopView> window = new(viewLoader.LoadView);

    public event Action? OnResourcesShopWatched;

    public bool resourcesShopWatched => model.shopInfoWatched;

    public void Activate()
    {
        if (!model.shopUnlocked)
            model.ShowShopLockedNotification();
        else
            window.Use(ShowView, Connect);
    }

    /// <summary>
    /// Must run once for a view: the handlers are added and not removed, so a second run would make
    /// one click exchange twice.
    /// </summary>
    private void Connect(IResourcesShopView loaded)
    {
        loaded.OnSpendResourceSelected += spend =>
        {
            // The view has blanked its rates before raising this event, so resources without a
            // rate keep the blank sign.
            foreach (IResourceExchangeRateInfo rate in model.GetExchangeRatesFor(spend))
                loaded.SetExchangeRate(rate);
            // Picks the resource on the right. If it can be exchanged, the view sets its slider to
            // 1 and asks for the amounts through OnExchangeAmountChanged.
            loaded.SetExchangeInfo(model.GetFirstResourceToExchange(spend));
        };
        loaded.OnReceiveResourceSelected += (spend, receive) => loaded.SetExchangeInfo(model.GetExchangeInfo(spend, receive));
        loaded.OnExchangeAmountChanged += (spend, receive, batches) =>
        {
            (int spent, int received) = model.GetExchangeAmounts(spend, receive, batches);
            loaded.SetExchangeAmounts(spent, received);
        };
        loaded.OnTryExchange += (spend, receive, batches) =>
        {
            if (!model.TryExchange(spend, receive, batches))
                return;
            // The swap has changed the amounts held, so the limit is worked out anew. With 25 held
            // at a rate of 10 it was 2, and after one batch it is 1.
            ShowAmounts(loaded);
            loaded.SetExchangeInfo(model.GetExchangeInfo(spend, receive));
        };
    }

    private void ShowView(IResourcesShopView shown)
    {
        ShowAmounts(shown);
        // Raises OnSpendResourceSelected, so the handlers from Connect must already be in place,
        // or the rates would stay blank.
        shown.SelectFirstResourcesToExchange();
        shown.Open();
        // Set before the event, so that a listener who asks for resourcesShopWatched finds it
        // true.
        model.shopInfoWatched = true;
        OnResourcesShopWatched?.Invoke();
    }

    private void ShowAmounts(IResourcesShopView shown)
    {
        for (int i = 0; i < model.resourcesTotal; i++)
            shown.SetResourceAmount(model.GetAvailableResourceInfoAt(i));
    }
}

public interface IResourcesShopViewLoader
{
    void LoadView(Action<IResourcesShopView?> loadedCallback);
}

public sealed class ResourcesShopViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IResourcesShopView>(location, servicesProvider, GameData.CityBuilder),
        IResourcesShopViewLoader
{
    /// <summary>
    /// ShowIcons isn't part of the interface, so the icons are set when the view is the concrete
    /// window.
    /// </summary>
    protected override void Prepare(IResourcesShopView view)
    {
        if (view is ResourcesShopView window)
            window.ShowIcons(servicesProvider.Require<ICurrencyRepository>());
    }
}

public sealed class ResourcesShopLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The services required here must be registered before this operation runs. The config is
        // read at once, as the model groups the rates while it is being made.
        ResourcesShopModel model = new(
            servicesProvider.Require<IConfigsRepository>().GetConfig<IResourcesExchangeConfig>("")!,
            new ResourcesShopUnlockCondition(servicesProvider.Require<IWarmodeStorage>()),
            servicesProvider.Require<IShopStorage>(),
            servicesProvider.Require<IResourcesCollector>(),
            servicesProvider.Require<ICurrencyRepository>(),
            servicesProvider.Require<IMessageDialog>(),
            servicesProvider.Require<IAnalyticsTracker>()
        );
        servicesProvider.Register(model, GameData.CityBuilder);
        servicesProvider.Register(
            new ResourcesShopController(
                model,
                new ResourcesShopViewLoader(componentsLocator.resourcesShopViewPrefabLocation, servicesProvider)
            ),
            GameData.CityBuilder
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

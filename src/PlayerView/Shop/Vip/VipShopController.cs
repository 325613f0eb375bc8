/*
 * Connects the album's model to its window and loads both into the game. Activate gets the window
 * through KeptView: Connect ties the window's events to the model and the model's events to the
 * window, and ShowView picks the page, shows the stamps and opens it. VipShopLoadingOperation
 * creates the model first and then the controller that needs it.
 */
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.PlayerView.Shop.Vip;

/// <summary>The stamp album, a shop in which every purchase earns stamps.</summary>
public interface IVipShopController
{
    /// <summary>
    /// Raised on each showing of the window, not only on the first visit.
    /// </summary>
    event Action OnVipShopWatched;

    void Activate();

    /// <summary>Whether the player has visited the album.</summary>
    bool vipShopWatched { get; }
}

public sealed class VipShopController(IVipShopModel model, IVipShopViewLoader viewLoader) : ObjectUnderProfiler, IVipShopController
{
    private readonly KeptView<IVipShopView> window = new(viewLoader.LoadView);

    public event Action? OnVipShopWatched;

    public bool vipShopWatched => model.shopWatched;

    public void Activate() => window.Use(ShowView, Connect);

    /// <summary>
    /// Must run just once for a window. Nothing is unsubscribed, so a second run would make one
    /// click buy twice.
    /// </summary>
    private void Connect(IVipShopView loaded)
    {
        loaded.OnBuyProduct += productId => model.BuyProduct(productId);
        loaded.OnShowProductInfo += model.ShowProductInfo;
        loaded.OnMovePreviousVipSection += model.MovePreviousSection;
        loaded.OnMoveNextVipSection += model.MoveNextSection;
        // Only now does the model tell others of the new total, when the player has seen the
        // stamps arrive.
        loaded.OnVipPointsAnimationFinished += model.NotifyVipPointsChanged;
        // These three events all carry the whole page that is shown, so a changed price redraws it
        // in full.
        model.OnActiveSectionChanged += loaded.FillWith;
        model.OnProductDiscountActivated += loaded.FillWith;
        model.OnProductDiscountDeactivated += loaded.FillWith;
        model.OnProductDiscountTimeChanged += loaded.SetDiscountTime;
        // The number of stamps changes only after the product has flown to its place.
        model.OnProductBought += product =>
            loaded.AnimateProductPurchase(product.vipProductId, () => loaded.SetVipPointsAmount(model.vipPointsTotal, animate: true));
    }

    private void ShowView(IVipShopView shown)
    {
        // Reaches the window through OnActiveSectionChanged, so Connect must have run before, or
        // the page would stay unfilled.
        model.MoveMaxUnlockedSection();
        shown.SetVipPointsAmount(model.vipPointsTotal, animate: false);
        // Set before the event, so that a handler which reads vipShopWatched gets true.
        model.shopWatched = true;
        OnVipShopWatched?.Invoke();
        shown.Open();
    }
}

public interface IVipShopViewLoader
{
    void LoadView(Action<IVipShopView?> loadedCallback);
}

public sealed class VipShopViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IVipShopView>(location, servicesProvider, GameData.CityBuilder),
        IVipShopViewLoader
{
    protected override void Prepare(IVipShopView view)
    {
        // Only VipShopView has a place for the animator; another view passes through unchanged.
        if (view is VipShopView window)
            window.resourceCollectAnimator = servicesProvider.Get<IResourceCollectAnimator>();
    }
}

public sealed class VipShopLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The model's constructor requires many services at once, so this operation has to run
        // after they are registered.
        VipShopModel model = new(servicesProvider, servicesProvider.Require<IConfigsRepository>().GetConfig<IVipShopConfig>("")!);
        servicesProvider.Register(model, GameData.CityBuilder);
        servicesProvider.Register(
            new VipShopController(model, new VipShopViewLoader(componentsLocator.vipShopViewPrefabLocation, servicesProvider)),
            GameData.CityBuilder
        );
        // Adds its share instead of setting a value, so that the shares of several operations sum
        // up.
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }
}

/*
 * Opens the market's window and ties it to its model. ShopLoadingOperation builds the model and
 * registers it, then the controller with its view loader; later ShowView plays the sound and has
 * the kept window connected and shown. Clicks go from the view to the model, and changed shop info
 * comes back the other way.
 */
using Viruzurive.Metagame.City.Actions;
using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.Metagame.City.Market;

/// <summary>Opens the row of stalls for a player who enters the market.</summary>
public sealed class ShopController(IShopModel model, IShopViewLoader viewLoader, IAudioPlayer audioPlayer)
    : ObjectUnderProfiler,
        ICityBuilderActionController
{
    private readonly KeptView<IShopView> window = new(viewLoader.LoadView);

    public CityBuilderAction action => CityBuilderAction.Shop;

    public void ShowView(string sourceName)
    {
        audioPlayer.PlaySound("open_shop_citybuilder");
        window.Use(Show, Connect);
    }

    /// <summary>
    /// Has to run once for each loaded view: a second run would add each handler again, and one
    /// click would then open a stall twice.
    /// </summary>
    private void Connect(IShopView loaded)
    {
        loaded.OnOpenChests += model.OpenChests;
        loaded.OnOpenInventories += model.OpenInventories;
        loaded.OnOpenPremium += model.OpenPremium;
        loaded.OnOpenVIP += model.OpenVIP;
        loaded.OnOpenSpecialOffers += model.OpenSpecialOffers;
        loaded.OnOpenCoinsPacks += model.OpenCoinsPacks;
        loaded.OnOpenProductsPacks += model.OpenProductsPacks;
        loaded.OnOpenResourcesPacks += model.OpenResourcesPacks;
        model.OnShopInfoChanged += loaded.FillWith;
    }

    /// <summary>
    /// Filled before it opens, since changes from before the connection never reached this view.
    /// </summary>
    private void Show(IShopView shown)
    {
        shown.FillWith(model.GetInfo());
        shown.Open();
    }
}

public interface IShopViewLoader
{
    void LoadView(Action<IShopView?> loadedCallback);
}

public sealed class ShopViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IShopView>(location, servicesProvider, GameData.CityBuilder),
        IShopViewLoader
{
    /// <summary>
    /// The cast makes ShopView the only kind of view that this loader can prepare.
    /// </summary>
    protected override void Prepare(IShopView view) => servicesProvider.AddSaleLabels((ShopView)view);
}

public sealed class ShopLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        // The model asks for the stalls' controllers in its constructor, so they must be
        // registered before this step runs.
        ShopModel model = new(servicesProvider, servicesProvider.AddMarkerToHouse(CityBuilderAction.Shop, "ShopMarker"));
        servicesProvider.Register(model, GameData.CityBuilder);
        servicesProvider.Register(
            new ShopController(
                model,
                new ShopViewLoader(componentsLocator.shopViewPrefabLocation, servicesProvider),
                servicesProvider.Require<IAudioPlayer>()
            ),
            GameData.CityBuilder
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }
}

/*
 * Builds the offer feature as one loading step: it fetches the services, creates the window's
 * controller and registers it for the given game data section. Where a metagame view exists, it
 * also registers the main screen's quick access, which needs that same controller to open the
 * window. The nested loader connects the store notice of a loaded window to the services.
 */
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Offers;

/// <param name="gameDataSection">The section of the town or of the map, since both can open the window.</param>
public sealed class OffersShopViewLoadingOperation(IGameServicesProvider servicesProvider, GameData gameDataSection, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        IOffersProvider offers = servicesProvider.Require<IOffersProvider>();
        IClock clock = servicesProvider.Require<IClock>();
        OfferInfoBuilder infos = new(
            servicesProvider.Require<IProductIconsProvider>(),
            servicesProvider.Require<IShopStorage>(),
            servicesProvider.Require<IProductPriceInfoBuilder>()
        );
        OffersShopController controller = new(
            offers,
            infos,
            new OffersShopViewLoader(new ShopComponentsLocator().offersViewPrefabLocation, servicesProvider, gameDataSection),
            servicesProvider.Require<IMessageDialog>(),
            clock
        );
        servicesProvider.Register(controller, gameDataSection);
        // Asked for with Get and not Require, so without a main screen the step goes on and leaves
        // out only the quick access.
        if (servicesProvider.Get<IMetagameView>() is { } screen)
            servicesProvider.Register(new OffersQuickAccess(offers, controller, screen.GetOffersQuickAccessView(), clock), gameDataSection);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return Wait.EndOfFrame;
    }

    private sealed class OffersShopViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider, GameData gameData)
        : ViewLoader<IOffersShopView>(location, servicesProvider, gameData)
    {
        protected override void Prepare(IOffersShopView view)
        {
            // The cast ties this loader to OffersShopView; another implementation of the interface
            // would throw here.
            OffersShopView window = (OffersShopView)view;
            window.storeNotice.Connect(servicesProvider);
        }
    }
}

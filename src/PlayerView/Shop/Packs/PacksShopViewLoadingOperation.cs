/*
 * Creates the controller of the packs window and registers it for the metagame. It requires the
 * IPacksProvider that PacksLoadingOperation registers, so that operation has to run first. The
 * window itself is not built here: the controller receives a loader for it and uses that loader
 * through its KeptView.
 */
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Products;

namespace Viruzurive.PlayerView.Shop.Packs;

public sealed class PacksShopViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        // Built here and handed to the controller alone; it isn't registered as a service.
        PackInfoFactory infos = new(
            servicesProvider.Require<IProductIconsProvider>(),
            servicesProvider.Require<IProductPriceInfoBuilder>(),
            servicesProvider.Require<IMarketPriceProvider>(),
            servicesProvider.Require<IShopStorage>(),
            PacksLoadingOperation.FindCoats(servicesProvider)
        );
        servicesProvider.Register(
            new PacksShopController(
                servicesProvider.Require<IPacksProvider>(),
                infos,
                new PacksShopViewLoader(new ShopComponentsLocator().packsViewPrefabLocation, servicesProvider),
                servicesProvider.Require<IMessageDialog>(),
                servicesProvider.Require<IClock>()
            ),
            GameData.Metagame
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private sealed class PacksShopViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
        : ViewLoader<IPacksShopView>(location, servicesProvider, GameData.Metagame)
    {
        protected override void Prepare(IPacksShopView view)
        {
            // The loader is typed by the interface, which doesn't expose the store notice, so the
            // view has to be cast. Any other implementation of IPacksShopView would throw here.
            PacksShopView window = (PacksShopView)view;
            window.storeNotice.Connect(servicesProvider);
        }
    }
}

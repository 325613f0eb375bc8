/*
 * Puts the shop of coins together while the game loads: the repository of packs, the model and the
 * controller, each registered for the metagame. They are made in this order because each takes the
 * one before. The window isn't built here: the controller gets a CoinsViewLoader, whose Prepare
 * connects the view with the services it needs.
 */
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Pictures;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storehouse;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Shop.Coins;

public sealed class CoinsViewLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly ShopComponentsLocator componentsLocator = new();

    public override IEnumerator Perform()
    {
        ICoinsPacksConfig config = servicesProvider.Require<IConfigsRepository>().GetConfig<ICoinsPacksConfig>("")!;
        ComponentLocator icons = componentsLocator.coinsPacksIconsLocation;
        // The pictures' bundle is looked up only when the first picture is needed. The offer wall
        // is looked for at once: if there is none now, packs paid for with ads stay out of this
        // repository.
        CoinsPacksRepository packs = new(
            config,
            () => new SpritesSheet(servicesProvider.Require<IAssetsProvider>(icons.bundle).LoadAllAssets<Sprite>(icons.path)),
            servicesProvider.Get<IOfferWall>() is not null
        );
        Add(packs);
        CoinsModel model = new(servicesProvider, packs, config);
        Add(model);
        Add(
            new CoinsController(
                model,
                new CoinsViewLoader(componentsLocator.coinsViewPrefabLocation, servicesProvider),
                servicesProvider.Require<IClock>()
            )
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield return null;
    }

    private void Add<T>(T service)
        where T : class => servicesProvider.Register(service, GameData.Metagame);
}

public sealed class CoinsViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ICoinsView>(location, servicesProvider, GameData.Metagame),
        ICoinsViewLoader
{
    protected override void Prepare(ICoinsView view)
    {
        if (view is not CoinsView window)
            return;
        window.storeNotice.Connect(servicesProvider);
        window.resourceCollectAnimator = servicesProvider.Get<IResourceCollectAnimator>();
        // A lookup, not its result, so a screen with counters that comes or changes later is found
        // too. The animator is looked up just once.
        window.findCounters = servicesProvider.Get<IMetagameView>;
    }
}

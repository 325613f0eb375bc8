using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>Shows all packs that are new to the player, side by side. They then count as seen, so that no pack is shown twice.</summary>
public sealed class NewPackAutoEvent(IGameServicesProvider services) : NewGoodsAutoEvent(services)
{
    private readonly IPacksProvider packsProvider = services.Require<IPacksProvider>();
    private readonly IPacksShopController shopController = services.Require<IPacksShopController>();
    private readonly IMarketPriceProvider marketPriceProvider = services.Require<IMarketPriceProvider>();

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(new NewPackAutoEvent(services));

    protected override bool TryShowGoods()
    {
        // Packs that the store can't sell yet aren't shown: their buttons would do nothing.
        string[] forSale =
        [
            .. packsProvider
                .newPacks.Where(pack => marketPriceProvider.GetRefusalId(pack.productMarketIndex, 0).Length == 0)
                .Select(static pack => pack.id),
        ];
        if (forSale.Length == 0)
            return false;
        Listen(() => shopController.OnDeactivated += OnEventShown, () => shopController.OnDeactivated -= OnEventShown);
        shopController.Activate(forSale);
        return true;
    }
}

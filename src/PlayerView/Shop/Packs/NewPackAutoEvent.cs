using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>Shows all packs that are new to the player, side by side. They then count as seen, so that no pack is shown twice.</summary>
public sealed class NewPackAutoEvent(IGameServicesProvider services) : NewGoodsAutoEvent(services)
{
    private readonly IPacksProvider packsProvider = services.Require<IPacksProvider>();
    private readonly IPacksShopController shopController = services.Require<IPacksShopController>();

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(new NewPackAutoEvent(services));

    protected override bool TryShowGoods()
    {
        string[] forSale = [.. packsProvider.newPacks.Select(static pack => pack.id)];
        if (forSale.Length == 0)
            return false;
        Listen(() => shopController.OnDeactivated += OnEventShown, () => shopController.OnDeactivated -= OnEventShown);
        shopController.Activate(forSale);
        return true;
    }
}

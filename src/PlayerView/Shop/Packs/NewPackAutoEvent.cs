using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop.Packs;

/// <summary>
/// Shows the parcels that are new to the player, all side by side. They count as seen then, so nobody is shown one twice.
/// </summary>
public sealed class NewPackAutoEvent(
    IWidgetsStatusProvider widgetsStatusProvider,
    IPacksProvider packsProvider,
    IPacksShopController shopController,
    IMarketPriceProvider marketPriceProvider
) : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Alone;

    public static void AddInto(RegimeEventsAutoRunner runner, IGameServicesProvider services) =>
        runner.AddAutoEvent(
            new NewPackAutoEvent(
                services.Require<IWidgetsStatusProvider>(),
                services.Require<IPacksProvider>(),
                services.Require<IPacksShopController>(),
                services.Require<IMarketPriceProvider>()
            )
        );

    protected override void RunEvent()
    {
        // Packs that the store can't sell yet aren't shown: their buttons would do nothing.
        string[] forSale =
        [
            .. packsProvider
                .newPacks.Where(pack => marketPriceProvider.GetRefusalId(pack.productMarketIndex).Length == 0)
                .Select(static pack => pack.id),
        ];
        if (forSale.Length == 0)
        {
            OnEventShown();
            return;
        }
        Listen(() => shopController.OnDeactivated += OnEventShown, () => shopController.OnDeactivated -= OnEventShown);
        shopController.Activate(forSale);
    }
}

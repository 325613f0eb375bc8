using Viruzurive.Core.Regimes;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Shop;

/// <summary>
/// Shows new goods once. Only players who have visited the market themselves see them, and never on the way home from a battle.
/// </summary>
public abstract class NewGoodsAutoEvent(IGameServicesProvider services) : MetagameAutoEvent(services.Require<IWidgetsStatusProvider>())
{
    private readonly IShopStorage storage = services.Require<IShopStorage>();
    private readonly Journey journey = services.Require<Journey>();

    public sealed override AutoEventKind kind => AutoEventKind.CanWait;

    protected sealed override void RunEvent()
    {
        if (!storage.marketVisited || journey.hasFought || !TryShowGoods())
            OnEventShown();
    }

    /// <returns>False when there is nothing new. Otherwise <see cref="MetagameAutoEvent.OnEventShown"/> has to be called.</returns>
    protected abstract bool TryShowGoods();
}

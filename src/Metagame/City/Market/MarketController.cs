using Viruzurive.Metagame.City.Screen;
using Viruzurive.Player.City;
using Viruzurive.PlayerView.Shop.Chests;

namespace Viruzurive.Metagame.City.Market;

/// <summary>The market sells chests until the shop has more.</summary>
public sealed class MarketController(IChestsShopController chests) : ObjectUnderProfiler, ICityBuilderActionController
{
    public CityBuilderAction action => CityBuilderAction.Shop;

    public void ShowView(string sourceName) => chests.Activate();
}

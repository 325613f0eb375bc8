using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Premium;

namespace Viruzurive.Metagame.City.Market;

/// <summary>Reminds the player in town that a chest can be opened in the market. What is new at its stalls doesn't call him.</summary>
public sealed class MarketErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly ILootboxesRepository chests;
    private readonly IPremiumChestsRepository freeChests;
    private readonly IPremiumSubscription subscription;

    public MarketErrand(IGameServicesProvider services)
    {
        houses = services.Require<ICityBuildingStructure>();
        chests = services.Require<ILootboxesRepository>();
        freeChests = services.Require<IPremiumChestsRepository>();
        subscription = services.Require<IPremiumSubscription>();
        ListenTo(houses);
        ListenTo(services.Require<IClock>()); // free chests come with time
        Listen(() => chests.OnPendingLootboxAdded += TellChange, () => chests.OnPendingLootboxAdded -= TellChange);
    }

    public override bool waits =>
        chests.pendingLootboxesTotal > 0 // they can be opened without a market, too
        || houses.Offers(CityBuilderAction.Shop)
            && (freeChests.GetFreeChestCooldown() == 0 || freeChests.GetAdsChestCooldown() == 0 || subscription.GetUnlockTime() == 0);
}

using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Shop.Premium;

namespace Viruzurive.Metagame.City.Market;

/// <summary>
/// Reminds the player in town that a chest can be opened in the market. Once he has been there, it also tells of what is new at its stalls.
/// </summary>
public sealed class MarketErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly ILootboxesRepository chests;
    private readonly IPremiumChestsRepository freeChests;
    private readonly IPremiumSubscription subscription;
    private readonly IPacksProvider parcels;
    private readonly IOffersProvider offers;
    private readonly IShopStorage shop;
    private readonly IWarmodeChaptersStorage chapters;

    public MarketErrand(IGameServicesProvider services)
    {
        houses = services.Require<ICityBuildingStructure>();
        chests = services.Require<ILootboxesRepository>();
        freeChests = services.Require<IPremiumChestsRepository>();
        subscription = services.Require<IPremiumSubscription>();
        parcels = services.Require<IPacksProvider>();
        offers = services.Require<IOffersProvider>();
        shop = services.Require<IShopStorage>();
        chapters = services.Require<IWarmodeChaptersStorage>();
        ListenTo(houses);
        ListenTo(services.Require<IClock>()); // free chests come with time
        Listen(() => chests.OnPendingLootboxAdded += TellChange, () => chests.OnPendingLootboxAdded -= TellChange);
        Listen(() => shop.OnMarketVisited += TellChange, () => shop.OnMarketVisited -= TellChange);
        Listen(() => parcels.OnPackUnlocked += ParcelCame, () => parcels.OnPackUnlocked -= ParcelCame);
        Listen(() => parcels.OnPackInfoWatched += GoodsChanged, () => parcels.OnPackInfoWatched -= GoodsChanged);
        Listen(() => offers.OnNewOfferAvailable += GoodsChanged, () => offers.OnNewOfferAvailable -= GoodsChanged);
        Listen(() => offers.OnOfferFinished += GoodsChanged, () => offers.OnOfferFinished -= GoodsChanged);
    }

    public override bool waits =>
        chests.pendingLootboxesTotal > 0 // they can be opened without a market, too
        || houses.Offers(CityBuilderAction.Shop)
            && (
                freeChests.GetFreeChestCooldown() == 0
                || freeChests.GetAdsChestCooldown() == 0
                || subscription.GetUnlockTime() == 0
                || shop.marketVisited && hasNews
            );

    private bool hasNews =>
        parcels.newPacks.Any()
        || !offers.offerInfoWatched
        || shop.vipShopUnlocked && !shop.vipShopWatched
        || chapters.currentChapter > 0 && !shop.resourcesShopWatched;

    private void ParcelCame(IPack parcel) => TellChange();

    private void GoodsChanged(string id) => TellChange();
}

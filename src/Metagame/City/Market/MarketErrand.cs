/*
 * Counts what waits for the player at the market, and tells of a change whenever one of the things
 * counted may have changed. The constructor fetches the services and pairs each subscription with
 * its removal; the handlers only pass the news on, and the number is worked out afresh each time
 * amount is read.
 */
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Shop.Premium;

namespace Viruzurive.Metagame.City.Market;

/// <summary>Reminds the player in town of chests that he can open, and of what is new at the market's stalls.</summary>
public sealed class MarketErrand : TownErrand
{
    private readonly ICityBuildingStructure houses;
    private readonly ILootboxesRepository chests;
    private readonly IPremiumChestsRepository freeChests;
    private readonly IPremiumSubscription subscription;
    private readonly IPacksProvider packs;
    private readonly IOffersProvider offers;
    private readonly IShopStorage shop;
    private readonly IWarmodeChaptersStorage chapters;

    public MarketErrand(IGameServicesProvider services)
    {
        houses = services.Require<ICityBuildingStructure>();
        chests = services.Require<ILootboxesRepository>();
        freeChests = services.Require<IPremiumChestsRepository>();
        subscription = services.Require<IPremiumSubscription>();
        (packs, offers) = (services.Require<IPacksProvider>(), services.Require<IOffersProvider>());
        (shop, chapters) = (services.Require<IShopStorage>(), services.Require<IWarmodeChaptersStorage>());
        // Building the market can change whether CountStalls is added at all.
        ListenTo(houses);
        ListenTo(services.Require<IClock>()); // free chests come with time
        Listen(() => chests.OnPendingLootboxAdded += TellChange, () => chests.OnPendingLootboxAdded -= TellChange);
        // Handlers with arguments are named methods, because a lambda written again in the second
        // half wouldn't remove the first.
        Listen(() => packs.OnPackUnlocked += PackUnlocked, () => packs.OnPackUnlocked -= PackUnlocked);
        Listen(() => packs.OnPackInfoWatched += GoodsChanged, () => packs.OnPackInfoWatched -= GoodsChanged);
        Listen(() => packs.OnPackApplied += PackApplied, () => packs.OnPackApplied -= PackApplied);
        Listen(() => offers.OnNewOfferAvailable += GoodsChanged, () => offers.OnNewOfferAvailable -= GoodsChanged);
        Listen(() => offers.OnOfferFinished += GoodsChanged, () => offers.OnOfferFinished -= GoodsChanged);
    }

    /// <summary>
    /// Chests count one by one, the other news as one each. Two pending chests and an unwatched
    /// offer make 3; a free chest that is ready makes it 4, but only if the houses offer the shop.
    /// </summary>
    public override int amount =>
        // These lie in the town itself, whether there is a market or not.
        chests.pendingLootboxesTotal
        + CountIf(!offers.offerInfoWatched)
        + CountIf(packs.newPacks.Any())
        + (houses.Offers(CityBuilderAction.Shop) ? CountStalls() : 0);

    /// <summary>
    /// A cooldown or unlock time of 0 means ready now. News of the resources shop waits until the
    /// current chapter is above 0.
    /// </summary>
    private int CountStalls() =>
        CountIf(freeChests.GetFreeChestCooldown() == 0)
        + CountIf(freeChests.GetAdsChestCooldown() == 0)
        + CountIf(subscription.GetUnlockTime() == 0)
        + CountIf(!shop.vipShopWatched)
        + CountIf(chapters.currentChapter > 0 && !shop.resourcesShopWatched);

    private static int CountIf(bool waits) => waits ? 1 : 0;

    private void PackUnlocked(IPack pack) => TellChange();

    private void PackApplied(string packId, bool locked) => TellChange();

    private void GoodsChanged(string id) => TellChange();
}

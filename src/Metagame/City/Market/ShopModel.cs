/*
 * Gathers the state of the market's stalls into one snapshot and passes the player's choice of a
 * stall on to the controller behind it. Changes at the stalls, purchases and finished houses all
 * lead to EventsAmountChanged, which takes a new snapshot with GetInfo, sets the badge above the
 * house and raises OnShopInfoChanged. The model keeps no counts of its own: they are read from the
 * stalls each time.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Shop;
using Viruzurive.PlayerView.Shop.Chests;
using Viruzurive.PlayerView.Shop.Exchange;
using Viruzurive.PlayerView.Shop.Offers;
using Viruzurive.PlayerView.Shop.Packs;
using Viruzurive.PlayerView.Shop.Vip;

namespace Viruzurive.Metagame.City.Market;

/// <summary>Tells what is new at the market's stalls. Closed stalls don't count.</summary>
public interface IShopInfo
{
    int inventoriesEventsTotal { get; }
    int chestsEventsTotal { get; }
    bool hasUnwatchedOffers { get; }
    bool hasUnwatchedPacks { get; }
    /// <summary>
    /// Turned round against the two flags above: false means that there is news. The same goes for
    /// resourcesShopWatched.
    /// </summary>
    bool vipShopWatched { get; }
    bool resourcesShopWatched { get; }
    bool resourcesShopShut { get; }

    /// <summary>Whether one of the parcels can be had as a present now.</summary>
    bool packsHavePresent { get; }
    bool offerHasPresent { get; }
    bool coinsHavePresent { get; }
}

public interface IShopModel
{
    /// <summary>
    /// Carries a complete snapshot, so a listener can redraw everything from it without asking
    /// again.
    /// </summary>
    event Action<IShopInfo> OnShopInfoChanged;

    void OpenChests();
    void OpenInventories();
    void OpenPremium();
    void OpenVIP();
    void OpenSpecialOffers();
    void OpenCoinsPacks();
    void OpenProductsPacks();
    void OpenResourcesPacks();
    IShopInfo GetInfo();
}

/// <summary>
/// Knows the market's stalls, and how much there is to see at them. The badge above the house shows that number in the town.
/// </summary>
public sealed class ShopModel : ListeningObject, IShopModel
{
    private readonly IInventoriesList inventoriesList;
    private readonly ICoinsController coinsController;
    private readonly IChestsShopController chestsShopController;
    private readonly IOffersShopController offersShopController;
    private readonly IPacksShopController packsShopController;
    private readonly IResourcesShopController resourcesShopController;
    private readonly IResourcesShopModel resourcesShopModel;
    private readonly IVipShopController vipShopController;
    /// <summary>
    /// Its takesMoney and refusalId decide whether presents can be had now.
    /// </summary>
    private readonly IMarketPriceProvider store;
    private readonly IPacksProvider parcels;
    private readonly IOffersProvider offers;
    /// <summary>
    /// Decides whether the badge may show a number at all.
    /// </summary>
    private readonly ICityBuildingStructure houses;
    private readonly IMessageDialog messageDialog;
    private readonly EventMarker? eventMarker;

    public event Action<IShopInfo>? OnShopInfoChanged;

    /// <param name="eventMarker">The badge above the market's roof; null where there is no town.</param>
    public ShopModel(IGameServicesProvider services, EventMarker? eventMarker)
    {
        this.eventMarker = eventMarker;
        inventoriesList = services.Require<IInventoriesList>();
        coinsController = services.Require<ICoinsController>();
        chestsShopController = services.Require<IChestsShopController>();
        (offersShopController, packsShopController) = (services.Require<IOffersShopController>(), services.Require<IPacksShopController>());
        (store, parcels, offers) = (
            services.Require<IMarketPriceProvider>(),
            services.Require<IPacksProvider>(),
            services.Require<IOffersProvider>()
        );
        resourcesShopController = services.Require<IResourcesShopController>();
        resourcesShopModel = services.Require<IResourcesShopModel>();
        vipShopController = services.Require<IVipShopController>();
        houses = services.Require<ICityBuildingStructure>();
        messageDialog = services.Require<IMessageDialog>();
        // Each Listen gets a subscription and its exact opposite. Both must name the same event
        // and handler, or the removal does nothing.
        Listen(
            () => chestsShopController.OnEventsAmountChanged += EventsAmountChanged,
            () => chestsShopController.OnEventsAmountChanged -= EventsAmountChanged
        );
        Listen(
            () => inventoriesList.OnEventsAmountChanged += EventsAmountChanged,
            () => inventoriesList.OnEventsAmountChanged -= EventsAmountChanged
        );
        Listen(
            () => offersShopController.OnUnwatchedOffersAmountChanged += EventsAmountChanged,
            () => offersShopController.OnUnwatchedOffersAmountChanged -= EventsAmountChanged
        );
        Listen(
            () => packsShopController.OnUnwatchedPacksAmountChanged += EventsAmountChanged,
            () => packsShopController.OnUnwatchedPacksAmountChanged -= EventsAmountChanged
        );
        Listen(
            () => vipShopController.OnVipShopWatched += EventsAmountChanged,
            () => vipShopController.OnVipShopWatched -= EventsAmountChanged
        );
        Listen(
            () => resourcesShopController.OnResourcesShopWatched += EventsAmountChanged,
            () => resourcesShopController.OnResourcesShopWatched -= EventsAmountChanged
        );
        // A purchase can change whether the store gives presents, so the snapshot has to be
        // renewed after it.
        ISeller seller = services.Require<ISeller>();
        // the store is closed for a while after each present
        Listen(() => seller.OnProductBought += ProductBought, () => seller.OnProductBought -= ProductBought);
        // The badge stays at 0 until the houses offer the shop, so a finished building may be what
        // lets it show its number.
        Listen(() => houses.OnBuildingUpgradeFinished += HouseBuilt, () => houses.OnBuildingUpgradeFinished -= HouseBuilt);
        // Sets the badge for what is already waiting. It comes last because GetInfo needs all the
        // services fetched above.
        EventsAmountChanged();
    }

    public void OpenChests() => chestsShopController.Activate();

    public void OpenInventories() => inventoriesList.ShowAvailableInventories();

    /// <summary>
    /// Nothing is sold here: the player only gets a message that the feature isn't supported.
    /// </summary>
    public void OpenPremium() => messageDialog.ShowMessageId("default/ID_NOT_SUPPORTED_FEATURE", null);

    public void OpenCoinsPacks() => coinsController.Activate("");

    public void OpenResourcesPacks() => resourcesShopController.Activate();

    public void OpenVIP() => vipShopController.Activate();

    /// <summary>
    /// The snapshot is renewed after the stall has been activated, so that whatever that changes
    /// shows at once.
    /// </summary>
    public void OpenSpecialOffers()
    {
        offersShopController.Activate();
        EventsAmountChanged();
    }

    public void OpenProductsPacks()
    {
        packsShopController.Activate([]);
        EventsAmountChanged();
    }

    public IShopInfo GetInfo()
    {
        // Presents need two things: a store that takes no money, and no reason for refusal, which
        // is an empty refusalId. If either is missing, all three present flags are false.
        bool givesNow = !store.takesMoney && store.refusalId.Length == 0;
        // The arguments go by position, and most of them are bools, so two swapped ones would
        // still compile. Keep them in the order of the record's parameters. An offer has a present
        // only if it is active and at least one of its two products is priced in real money; coins
        // depend on givesNow alone.
        return new ShopInfo(
            inventoriesList.eventsTotal,
            chestsShopController.eventsTotal,
            offersShopController.hasUnwatchedOffers,
            packsShopController.hasUnwatchedPacks,
            vipShopController.vipShopWatched,
            resourcesShopController.resourcesShopWatched,
            !resourcesShopModel.shopUnlocked,
            givesNow && parcels.hasUnlockedPacks,
            givesNow
                && offers.GetActiveOffer() is { } offer
                && (offer.firstProduct?.paymentType == PaymentType.RealMoney || offer.secondProduct?.paymentType == PaymentType.RealMoney),
            givesNow
        );
    }

    private void HouseBuilt(ICityBuilding house) => EventsAmountChanged();

    private void ProductBought(int productIndex) => EventsAmountChanged();

    /// <summary>
    /// The badge and the listeners get the same snapshot, so they can't disagree. Where the houses
    /// don't offer the shop the badge is set to 0, yet the event is still raised with the real
    /// numbers.
    /// </summary>
    private void EventsAmountChanged()
    {
        IShopInfo info = GetInfo();
        eventMarker?.SetEventsTotal(houses.Offers(CityBuilderAction.Shop) ? Count(info) : 0);
        OnShopInfoChanged?.Invoke(info);
    }

    /// <summary>
    /// Chests and things count by number, the four kinds of news as one each. With 2 chests, 1
    /// thing, unwatched offers and an unwatched resources shop the sum is 5. Presents and the shut
    /// resources shop add nothing.
    /// </summary>
    private static int Count(IShopInfo info)
    {
        bool[] news = [info.hasUnwatchedOffers, info.hasUnwatchedPacks, !info.vipShopWatched, !info.resourcesShopWatched];
        return info.chestsEventsTotal + info.inventoriesEventsTotal + news.Count(static isNew => isNew);
    }

    private sealed record ShopInfo(
        int inventoriesEventsTotal,
        int chestsEventsTotal,
        bool hasUnwatchedOffers,
        bool hasUnwatchedPacks,
        bool vipShopWatched,
        bool resourcesShopWatched,
        bool resourcesShopShut,
        bool packsHavePresent,
        bool offerHasPresent,
        bool coinsHavePresent
    ) : IShopInfo;
}

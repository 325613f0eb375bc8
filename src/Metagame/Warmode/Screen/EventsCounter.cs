/*
 * Adds up how many kinds of places in the town have something waiting and hands the total to the
 * button's marker. The constructor fetches the repositories, subscribes to their events through
 * Initialize and makes the first count. Each event ends in UpdateEventsMarker, which reads the
 * current state afresh instead of adding or subtracting, so the events' arguments are ignored and
 * a repeated event does no harm. A place counts once, however many things wait there.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Metagame.City.Obelisk;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Shop.Premium;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Counts the places in the town where the player could do something now, on the button that leads there.</summary>
public sealed class EventsCounter : ListeningObject
{
    private readonly EventMarker marker;
    private readonly ILootboxesRepository lootboxesRepository;
    /// <summary>
    /// Null when premium chests aren't registered; the two cooldown checks in IsMarketWorthAVisit
    /// are then false.
    /// </summary>
    private readonly IPremiumChestsRepository? premiumChestsRepository;
    private readonly IInventoryRepository inventoryRepository;
    private readonly IHeroesRepository heroesRepository;
    private readonly ITowerStorage towerStorage;
    private readonly ITowerFreeEntrance towerFreeEntrance;
    private readonly ICurrencyRepository purse;
    private readonly IObeliskModel obelisk;
    private readonly IShopStorage shopStorage;
    private readonly IPremiumSubscription premiumSubscription;
    private readonly IWarmodeChaptersStorage chaptersStorage;
    private readonly IPacksProvider packsProvider;
    private readonly IOffersProvider offersProvider;
    /// <summary>
    /// Holds just those of the three quest lists that are registered, so the array may be empty.
    /// </summary>
    private readonly IQuestsManager[] quests;
    private readonly ICityBuildingStructure houses;
    private readonly IArenaModeEventsRepository? arenaModeEventsRepository;
    private readonly IGameEventsNotificationMarker gameEvents;
    private readonly IGameEventsModeUnlockCondition gameEventsUnlockCondition;

    /// <param name="services">Where the counted parts of the game are found. A part that isn't registered adds nothing.</param>
    public EventsCounter(EventMarker marker, IGameServicesProvider services)
    {
        this.marker = marker;
        lootboxesRepository = services.Require<ILootboxesRepository>();
        premiumChestsRepository = services.Get<IPremiumChestsRepository>();
        inventoryRepository = services.Require<IInventoryRepository>();
        heroesRepository = services.Require<IHeroesRepository>();
        towerStorage = services.Require<ITowerStorage>();
        towerFreeEntrance = services.Require<ITowerFreeEntrance>();
        (purse, obelisk) = (services.Require<ICurrencyRepository>(), services.Require<IObeliskModel>());
        shopStorage = services.Require<IShopStorage>();
        premiumSubscription = services.Require<IPremiumSubscription>();
        chaptersStorage = services.Require<IWarmodeChaptersStorage>();
        (packsProvider, offersProvider) = (services.Require<IPacksProvider>(), services.Require<IOffersProvider>());
        // Get may give null for a list that isn't registered. OfType drops those nulls, so the
        // loops and checks below need no null test.
        quests =
        [
            .. ((string[])[SubsystemIdentity.LINEAR_QUESTS, SubsystemIdentity.LIMITED_QUESTS, SubsystemIdentity.DAILY_QUESTS])
                .Select(services.Get<IQuestsManager>)
                .OfType<IQuestsManager>(),
        ];
        houses = services.Require<ICityBuildingStructure>();
        arenaModeEventsRepository = services.Get<IArenaModeEventsRepository>();
        (gameEvents, gameEventsUnlockCondition) = (
            services.Require<IGameEventsNotificationMarker>(),
            services.Require<IGameEventsModeUnlockCondition>()
        );
        // Both calls need the fields above. The first count is made by hand, as the marker would
        // otherwise stay unset until some event fires.
        Initialize(services.Require<IHeroInfoDisplay>(), services.Get<IHeroInventoryAttachingHandler>());
        UpdateEventsMarker();
    }

    /// <summary>
    /// Each Listen gets a pair of actions, one that subscribes and one that takes the same handler
    /// off again. Keep both halves equal: a handler missing from the second would leave this object
    /// attached to the event's owner.
    /// </summary>
    private void Initialize(IHeroInfoDisplay heroInfoDisplay, IHeroInventoryAttachingHandler? attachingHandler)
    {
        Listen(
            () => lootboxesRepository.OnPendingLootboxAdded += UpdateEventsMarker,
            () => lootboxesRepository.OnPendingLootboxAdded -= UpdateEventsMarker
        );
        Listen(
            () => heroInfoDisplay.OnHeroInfoWatched += UpdateEventsMarker,
            () => heroInfoDisplay.OnHeroInfoWatched -= UpdateEventsMarker
        );
        Listen(
            () => heroesRepository.OnHeroLevelChanged += HeroLevelChanged,
            () => heroesRepository.OnHeroLevelChanged -= HeroLevelChanged
        );
        Listen(
            () => houses.OnBuildingUpgradeFinished += BuildingUpgradeFinished,
            () => houses.OnBuildingUpgradeFinished -= BuildingUpgradeFinished
        );
        Listen(() => towerFreeEntrance.OnUnlocked += UpdateEventsMarker, () => towerFreeEntrance.OnUnlocked -= UpdateEventsMarker);
        if (attachingHandler is not null)
        {
            Listen(
                () => attachingHandler.OnInventoryAttached += InventoryUsed,
                () => attachingHandler.OnInventoryAttached -= InventoryUsed
            );
            Listen(
                () => attachingHandler.OnInventoryDetached += InventoryUsed,
                () => attachingHandler.OnInventoryDetached -= InventoryUsed
            );
        }
        // Money decides whether building can begin and how many hero errands there are, as both
        // checks get the purse.
        Listen(() => purse.OnCurrencyAmountChanged += MoneyChanged, () => purse.OnCurrencyAmountChanged -= MoneyChanged);
        Listen(() => obelisk.OnAchievementStateChanged += DeedDone, () => obelisk.OnAchievementStateChanged -= DeedDone);
        // The loop variable is new in each round, so each pair of lambdas keeps its own list.
        foreach (IQuestsManager list in quests)
        {
            Listen(() => list.OnQuestChanged += QuestsChanged, () => list.OnQuestChanged -= QuestsChanged);
            Listen(() => list.OnQuestCompleted += QuestsChanged, () => list.OnQuestCompleted -= QuestsChanged);
        }
        Listen(() => packsProvider.OnPackUnlocked += PackUnlocked, () => packsProvider.OnPackUnlocked -= PackUnlocked);
        Listen(() => packsProvider.OnPackInfoWatched += ShopChanged, () => packsProvider.OnPackInfoWatched -= ShopChanged);
        Listen(() => offersProvider.OnNewOfferAvailable += ShopChanged, () => offersProvider.OnNewOfferAvailable -= ShopChanged);
        Listen(() => offersProvider.OnOfferFinished += ShopChanged, () => offersProvider.OnOfferFinished -= ShopChanged);
        Listen(() => gameEvents.OnStateChanged += GameEventsChanged, () => gameEvents.OnStateChanged -= GameEventsChanged);
        foreach (IArenaModeNotificationRegulator regulator in arenaModeEventsRepository?.NotificationRegulators ?? [])
            Listen(
                () => regulator.OnNotificationStatusUpdated += UpdateEventsMarker,
                () => regulator.OnNotificationStatusUpdated -= UpdateEventsMarker
            );
    }

    /// <summary>
    /// Builds one flag per place and counts those that are true, so the total lies between 0 and 8.
    /// With a building ready to begin, three hero errands and five waiting quests, and the town
    /// offering both places, these add 3, not 9. Heroes, quests, the shop and the tower count only
    /// while the town offers them; otherwise &amp;&amp; leaves their own checks out.
    /// </summary>
    private void UpdateEventsMarker() =>
        marker.SetEventsTotal(
            (
                (bool[])
                    [
                        houses.CanBegin(purse),
                        houses.Offers(CityBuilderAction.Heroes) && HeroErrands.Count(heroesRepository, inventoryRepository, purse) > 0,
                        houses.Offers(CityBuilderAction.Quest) && quests.Any(static list => list.pendingEventsTotal > 0),
                        houses.Offers(CityBuilderAction.Shop) && IsMarketWorthAVisit(),
                        obelisk.pendingEventsTotal > 0,
                        houses.Offers(CityBuilderAction.Tower) && (towerStorage.isTowerStarted || towerFreeEntrance.unlocked),
                        gameEvents.visible && gameEventsUnlockCondition.satisfied,
                        arenaModeEventsRepository?.NotificationRegulators.Any(static regulator => regulator.IsSwitchedOn) == true,
                    ]
            ).Count(static waits => waits)
        );

    /// <summary>
    /// One reason is enough, and the checks stop at the first that holds. A missing chests
    /// repository gives null, and null == 0 is false, so it is no reason. In the last two lines
    /// &amp;&amp; binds before ||: the VIP shop must be unlocked and not yet watched, and the
    /// resources shop is left out while currentChapter is 0, even when unwatched.
    /// </summary>
    private bool IsMarketWorthAVisit() =>
        lootboxesRepository.pendingLootboxesTotal > 0
        || premiumChestsRepository?.GetFreeChestCooldown() == 0
        || premiumChestsRepository?.GetAdsChestCooldown() == 0
        || premiumSubscription.GetUnlockTime() == 0
        || packsProvider.newPacks.Any()
        || !offersProvider.offerInfoWatched
        || shopStorage.vipShopUnlocked && !shopStorage.vipShopWatched
        || chaptersStorage.currentChapter > 0 && !shopStorage.resourcesShopWatched;

    private void GameEventsChanged(bool visible) => UpdateEventsMarker();

    private void PackUnlocked(IPack pack) => UpdateEventsMarker();

    /// <summary>
    /// Serves three events of packs and offers that share this signature; the id isn't needed.
    /// </summary>
    private void ShopChanged(string id) => UpdateEventsMarker();

    /// <summary>
    /// The amounts aren't compared: a fall can take a building or an errand off the count just as a
    /// rise can add one.
    /// </summary>
    private void MoneyChanged(string currencyId, int oldAmount, int newAmount, bool playSound) => UpdateEventsMarker();

    private void DeedDone(IAchievementInfo deed) => UpdateEventsMarker();

    private void HeroLevelChanged(IHero hero) => UpdateEventsMarker();

    private void InventoryUsed(IHero hero, IInventory inventory) => UpdateEventsMarker();

    /// <summary>
    /// Serves both changed and completed quests, for each list in quests.
    /// </summary>
    private void QuestsChanged(IQuestsManager list, int slotNo) => UpdateEventsMarker();

    private void BuildingUpgradeFinished(ICityBuilding building) => UpdateEventsMarker();
}

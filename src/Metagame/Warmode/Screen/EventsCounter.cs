using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Events;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.PlayerView.Heroes.Cards;
using Viruzurive.PlayerView.Shop.Premium;

namespace Viruzurive.Metagame.Warmode.Screen;

/// <summary>Counts all that waits for the player in the town, on the button that leads there.</summary>
public sealed class EventsCounter : ListeningObject
{
    private readonly EventMarker marker;
    private readonly ILootboxesRepository lootboxesRepository;
    private readonly IPremiumChestsRepository? premiumChestsRepository;
    private readonly IInventoryRepository inventoryRepository;
    private readonly IHeroesRepository heroesRepository;
    private readonly ITowerStorage towerStorage;
    private readonly ITowerFreeEntrance towerFreeEntrance;
    private readonly IShopStorage shopStorage;
    private readonly IPremiumSubscription premiumSubscription;
    private readonly IPacksProvider packsProvider;
    private readonly IOffersProvider offersProvider;
    private readonly IWarmodeChaptersStorage chaptersStorage;
    private readonly IQuestsManager[] quests;
    private readonly ICityBuildingStructure buildingStructure;
    private readonly IArenaModeEventsRepository? arenaModeEventsRepository;
    private readonly IGameEventsNotificationMarker gameEvents;
    private readonly IGameEventsModeUnlockCondition gameEventsUnlockCondition;

    /// <param name="services">What isn't built yet adds nothing.</param>
    public EventsCounter(EventMarker marker, IGameServicesProvider services)
    {
        this.marker = marker;
        lootboxesRepository = services.Require<ILootboxesRepository>();
        premiumChestsRepository = services.Get<IPremiumChestsRepository>();
        inventoryRepository = services.Require<IInventoryRepository>();
        heroesRepository = services.Require<IHeroesRepository>();
        towerStorage = services.Require<ITowerStorage>();
        towerFreeEntrance = services.Require<ITowerFreeEntrance>();
        shopStorage = services.Require<IShopStorage>();
        premiumSubscription = services.Require<IPremiumSubscription>();
        (packsProvider, offersProvider) = (services.Require<IPacksProvider>(), services.Require<IOffersProvider>());
        chaptersStorage = services.Require<IWarmodeChaptersStorage>();
        quests = [.. ((string[])[SubsystemIdentity.LINEAR_QUESTS, SubsystemIdentity.LIMITED_QUESTS, SubsystemIdentity.DAILY_QUESTS]).Select(services.Get<IQuestsManager>).OfType<IQuestsManager>()];
        buildingStructure = services.Require<ICityBuildingStructure>();
        arenaModeEventsRepository = services.Get<IArenaModeEventsRepository>();
        (gameEvents, gameEventsUnlockCondition) = (services.Require<IGameEventsNotificationMarker>(), services.Require<IGameEventsModeUnlockCondition>());
        Initialize(services.Require<IHeroInfoDisplay>(), services.Get<IHeroInventoryAttachingHandler>());
        UpdateEventsMarker();
    }

    private void Initialize(IHeroInfoDisplay heroInfoDisplay, IHeroInventoryAttachingHandler? attachingHandler)
    {
        Listen(() => lootboxesRepository.OnPendingLootboxAdded += UpdateEventsMarker, () => lootboxesRepository.OnPendingLootboxAdded -= UpdateEventsMarker);
        Listen(() => heroInfoDisplay.OnHeroInfoWatched += UpdateEventsMarker, () => heroInfoDisplay.OnHeroInfoWatched -= UpdateEventsMarker);
        Listen(() => heroesRepository.OnHeroLevelChanged += HeroLevelChanged, () => heroesRepository.OnHeroLevelChanged -= HeroLevelChanged);
        Listen(() => buildingStructure.OnBuildingUpgradeFinished += BuildingUpgradeFinished, () => buildingStructure.OnBuildingUpgradeFinished -= BuildingUpgradeFinished);
        Listen(() => towerFreeEntrance.OnUnlocked += UpdateEventsMarker, () => towerFreeEntrance.OnUnlocked -= UpdateEventsMarker);
        if (attachingHandler is not null)
        {
            Listen(() => attachingHandler.OnInventoryAttached += InventoryUsed, () => attachingHandler.OnInventoryAttached -= InventoryUsed);
            Listen(() => attachingHandler.OnInventoryDetached += InventoryUsed, () => attachingHandler.OnInventoryDetached -= InventoryUsed);
        }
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
            Listen(() => regulator.OnNotificationStatusUpdated += UpdateEventsMarker, () => regulator.OnNotificationStatusUpdated -= UpdateEventsMarker);
    }

    private void UpdateEventsMarker() => marker.SetEventsTotal(
        lootboxesRepository.pendingLootboxesTotal
        + Behind(CityBuilderAction.Shop, CountIf(premiumChestsRepository?.GetFreeChestCooldown() == 0) + CountIf(premiumChestsRepository?.GetAdsChestCooldown() == 0)
            + CountIf(premiumSubscription.GetUnlockTime() == 0) + packsProvider.newPacks.Count() + CountIf(!offersProvider.offerInfoWatched)
            + CountIf(shopStorage.vipShopUnlocked && !shopStorage.vipShopWatched) + CountIf(chaptersStorage.currentChapter > 0 && !shopStorage.resourcesShopWatched))
        + CountIf(towerStorage.isTowerStarted || towerFreeEntrance.unlocked)
        + Behind(CityBuilderAction.Quest, quests.Sum(static list => list.pendingEventsTotal))
        + buildingStructure.availableUpgradesTotal
        + inventoryRepository.availableInventories.Count(id => inventoryRepository.CanUpgradeInventory(id) || !inventoryRepository.GetInventoryInfoWatched(id))
        + heroesRepository.unlockedUserHeroes.Count(hero => !heroesRepository.HeroesInfoWatched(hero.id) || inventoryRepository.SelectInventories(new InventoryFilter(hero)).Count > 0)
        + CountIf(gameEvents.visible && gameEventsUnlockCondition.satisfied)
        + (arenaModeEventsRepository?.NotificationRegulators.Count(static regulator => regulator.IsSwitchedOn) ?? 0));

    /// <summary>What nobody can get at yet calls nobody into the town.</summary>
    private int Behind(CityBuilderAction action, int waiting) => buildingStructure.FindBuildingsForAction(action).Any(static house => house.currentGradeLevel > 0) ? waiting : 0;

    private static int CountIf(bool waits) => waits ? 1 : 0;

    private void GameEventsChanged(bool visible) => UpdateEventsMarker();
    private void PackUnlocked(IPack pack) => UpdateEventsMarker();
    private void ShopChanged(string id) => UpdateEventsMarker();
    private void HeroLevelChanged(IHero hero) => UpdateEventsMarker();
    private void InventoryUsed(IHero hero, IInventory inventory) => UpdateEventsMarker();
    private void QuestsChanged(IQuestsManager list, int slotNo) => UpdateEventsMarker();
    private void BuildingUpgradeFinished(ICityBuilding building) => UpdateEventsMarker();

    /// <summary>What nobody wears, and this hero could at once.</summary>
    private sealed class InventoryFilter(IHero hero) : IInventoryFilter
    {
        public bool Satisfy(IInventory inventory) =>
            string.IsNullOrEmpty(inventory.userId)
            && inventory.CanAttachTo(hero)
            && Enumerable.Range(0, hero.inventorySlotsTotal).Any(slot => hero.IsSlotUnlockedAt(slot) && hero.GetSlotTypeAt(slot) == inventory.type && hero.GetInventoryAt(slot) is null);
    }
}

/*
 * Decides which of the player's things the list shows, in what order, and what choosing one means.
 * ShowAvailableInventories locks the filter to a slot and a hero, or to neither, selects the
 * things and raises OnActivated; MoveForeground ends that when the list closes. The locked hero
 * steers the rest: with a hero, a chosen thing is reported through OnInventorySelected and the
 * list closes, and without one the connector takes over. Repository and info events are turned
 * into the model's own events, from which the list and the news counter are refreshed. Builder
 * collects the services, and ConnectTo makes the model the selector for the hero info.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.PlayerView.Equipment.About;
using Viruzurive.PlayerView.Heroes.Cards;

namespace Viruzurive.PlayerView.Equipment.List;

public interface IInventoriesModel : IInventorySelector
{
    event Action? OnActivated;
    event Action? OnDeactivated;

    /// <summary>A thing in the list was upgraded, so what the list shows of it is out of date.</summary>
    event Action<string>? OnInventoryUpgraded;

    /// <summary>Something has come while the list is open, such as what was paid for in a browser.</summary>
    event Action? OnListChanged;
    event Action<string>? OnInventoryInfoWatched;
    int inventoriesTotal { get; }
    IInventoryShortInfo GetInventoryInfoAt(int index);
    void AttachInventory(string inventoryId);
    IInventoryFiltersNotificationsInfo GetFiltersNotifications();
    void ShowDetailedInfoFor(string inventoryId);
    void ApplyFilter(InventoryRarity rarity);
    void ApplyFilter(InventorySlotId slot);

    /// <summary>Called when the player has closed the list.</summary>
    void MoveForeground();
    IInventoryFiltersInfo GetFiltersInfo();
}

public interface IInventoryFiltersNotificationsInfo
{
    int GetFilterNotification(InventoryRarity rarity);
    int GetFilterNotification(InventorySlotId slot);
}

/// <summary>What the player has, sorted and sifted: to look through, or to choose something for a hero.</summary>
public sealed class InventoriesModel : ListeningObject, IInventoriesModel, IInventoriesList
{
    /// <summary>
    /// Empty bonuses, used as the baseline when the hero wears nothing of the same type, so the
    /// summary then compares the thing with nothing.
    /// </summary>
    private static readonly IInventoryBonuses nothing = new InventoriesConfigLoader.InventoryLevelConfig(new());

    private readonly IInventoryRepository inventoryRepository;
    private readonly IInventoryInfoProvider inventoryInfoProvider;
    private readonly IInventoryConnector inventoryConnector;
    private readonly IMessageDialog messageDialog;
    private readonly InventoryShortInfo.Builder infoBuilder;
    private readonly InventoryFilter filter = new();
    /// <summary>
    /// What the filter let through, in display order; indexes passed to GetInventoryInfoAt refer to
    /// it. It differs from the repository's property of the same name, which gives the ids of
    /// things before filtering.
    /// </summary>
    private List<IInventory> availableInventories = [];
    private HeroFullInfoModel? heroFullInfo;
    /// <summary>
    /// True from a successful ShowAvailableInventories until MoveForeground. It keeps the two
    /// subscriptions made on opening from being added twice.
    /// </summary>
    private bool isOpen;

    private InventoriesModel(
        IInventoryRepository inventoryRepository,
        IInventoryInfoProvider inventoryInfoProvider,
        IInventoryConnector inventoryConnector,
        IMessageDialog messageDialog,
        InventoryShortInfo.Builder infoBuilder
    )
    {
        this.inventoryRepository = inventoryRepository;
        this.inventoryInfoProvider = inventoryInfoProvider;
        this.inventoryConnector = inventoryConnector;
        this.messageDialog = messageDialog;
        this.infoBuilder = infoBuilder;
        Listen(
            () => inventoryRepository.OnInventoriesQuantityChanged += QuantityChanged,
            () => inventoryRepository.OnInventoriesQuantityChanged -= QuantityChanged
        );
        Listen(
            () => inventoryInfoProvider.OnInventoryInfoWatched += InfoWatched,
            () => inventoryInfoProvider.OnInventoryInfoWatched -= InfoWatched
        );
    }

    public event Action? OnActivated;
    public event Action? OnDeactivated;
    public event Action<string>? OnInventorySelected;
    public event Action? OnEventsAmountChanged;
    public event Action<string>? OnInventoryUpgraded;
    public event Action? OnListChanged;
    public event Action<string>? OnInventoryInfoWatched;

    public int inventoriesTotal => availableInventories.Count;
    /// <summary>
    /// Counts over the repository's ids and not the filtered list, so the number doesn't depend on
    /// the filter or on whether the list is open.
    /// </summary>
    public int eventsTotal => inventoryRepository.availableInventories.Count(HasNews);

    public void ConnectTo(HeroFullInfoModel heroFullInfo)
    {
        this.heroFullInfo = heroFullInfo;
        heroFullInfo.SetInventorySelector(this);
    }

    public void ShowAvailableInventories() => ShowAvailableInventories(InventorySlotId.None, null);

    public void ShowAvailableInventories(InventorySlotId slot, IHero? hero)
    {
        // Clears what the previous opening left before locking the new slot and hero, so an old
        // choice can't narrow this list.
        filter.Clear();
        filter.Lock(slot, hero);
        SelectInventories();
        // With nothing to show, the player gets a message and the list isn't activated. A filter
        // applied later may still leave an open list empty; that case is left to the view's own
        // warning.
        if (availableInventories.Count == 0)
        {
            messageDialog.ShowMessageId("default/ID_NO_INVENTORIES_WARNING", null);
            return;
        }
        // Raised even when the list is already open, so that a new slot or hero is drawn. The
        // check below then skips just the subscriptions.
        OnActivated?.Invoke();
        if (isOpen)
            return;
        isOpen = true;
        inventoryRepository.OnInventoryUpgraded += InventoryUpgraded;
        inventoryInfoProvider.OnInventoryEquipted += InventoryEquipted;
    }

    public void MoveForeground()
    {
        // Makes a repeated call harmless, for example when the list was closed and the model is
        // released afterwards.
        if (!isOpen)
            return;
        isOpen = false;
        inventoryRepository.OnInventoryUpgraded -= InventoryUpgraded;
        inventoryInfoProvider.OnInventoryEquipted -= InventoryEquipted;
    }

    public IInventoryShortInfo GetInventoryInfoAt(int index)
    {
        // The index must be from 0 to inventoriesTotal - 1, otherwise the list throws.
        IInventory inventory = availableInventories[index];
        // One builder serves every row, so each call sets all the row's values, including a null
        // summary when there is no hero; otherwise a value from the row before could remain. The
        // flag is true when a slot was asked for, or else when the connector finds heroes for the
        // thing.
        return infoBuilder
            .With(inventory)
            .With(filter.primarySlot != InventorySlotId.None || inventoryConnector.HasHeroesToAttach(inventory.id))
            .WithSummary(
                filter.destinationHero is { } hero ? inventory.GetSummary(FindWorn(hero, inventory.type)?.bonuses ?? nothing) : null
            )
            .Build();
    }

    public IInventoryFiltersInfo GetFiltersInfo() => filter.GetInfo();

    public IInventoryFiltersNotificationsInfo GetFiltersNotifications()
    {
        InventoryFiltersNotificationsInfo info = new();
        foreach (string id in inventoryRepository.availableInventories)
        {
            if (!HasNews(id) || inventoryRepository.GetInventory(id) is not { } inventory)
                continue;
            if (filter.destinationHero is { } hero && !inventory.CanAttachTo(hero))
                continue;
            if (filter.primarySlot != InventorySlotId.None && filter.primarySlot != inventory.type)
                continue;
            // Each thing counts once for its type and once for its rarity. Three things of one
            // rarity, one of them for slot A and two for slot B, give 3 for that rarity, 1 for A
            // and 2 for B.
            info.AddTypeNotification(inventory.type);
            info.AddRarityNotification(inventory.rarity);
        }
        return info;
    }

    public void ApplyFilter(InventoryRarity rarity)
    {
        filter.Apply(rarity);
        SelectInventories();
    }

    public void ApplyFilter(InventorySlotId slot)
    {
        filter.Apply(slot);
        SelectInventories();
    }

    public void AttachInventory(string inventoryId)
    {
        // Without a hero the connector handles the attaching, and its callback raises
        // OnInventoryUpgraded so that the list is redrawn and centered on the thing.
        if (filter.destinationHero is null)
        {
            inventoryConnector.AttachInventory(inventoryId, () => OnInventoryUpgraded?.Invoke(inventoryId));
            return;
        }
        // The choice is reported before the list is asked to close. isOpen isn't changed here; it
        // falls when the closed view leads to MoveForeground.
        OnInventorySelected?.Invoke(inventoryId);
        OnDeactivated?.Invoke();
    }

    public void ShowDetailedInfoFor(string inventoryId)
    {
        if (inventoryRepository.GetInventory(inventoryId) is not { } inventory)
            return;
        inventoryInfoProvider.ShowInfoFor(
            inventory,
            allowUpgrade: true,
            forUserCharacter: true,
            filter.destinationHero is not null ? AttachInventoryPolicy.ConcreteHero
                : inventoryConnector.HasHeroesToAttach(inventoryId) ? AttachInventoryPolicy.MultipleHero
                : AttachInventoryPolicy.None
        );
    }

    protected override void Released()
    {
        // The subscriptions made on opening don't go through Listen, so they are dropped here in
        // case the list is still open.
        MoveForeground();
        heroFullInfo?.SetInventorySelector(null);
    }

    /// <summary>
    /// Returns the first thing worn in a slot of this type, skipping empty slots, or null. With
    /// slots of types A, B, B and just the last one filled, asking for B gives the thing in the
    /// last slot.
    /// </summary>
    private static IInventory? FindWorn(IHero hero, InventorySlotId type) =>
        Enumerable
            .Range(0, hero.inventorySlotsTotal)
            .Where(slot => hero.GetSlotTypeAt(slot) == type)
            .Select(hero.GetInventoryAt)
            .FirstOrDefault(static worn => worn is not null);

    /// <summary>Whether the player should look at the thing: he hasn't read about it, or has enough copies for its next level.</summary>
    private bool HasNews(string inventoryId) =>
        inventoryRepository.CanUpgradeInventory(inventoryId) || !inventoryRepository.GetInventoryInfoWatched(inventoryId);

    private void SelectInventories()
    {
        availableInventories = inventoryRepository.SelectInventories(filter);
        availableInventories.Sort(CompareInventories);
    }

    /// <summary>
    /// Higher level first, then higher rarity, then id in ordinal order: a level 5 thing stands
    /// before a level 3 one of higher rarity. List.Sort isn't stable, so without the id, things
    /// equal in level and rarity could swap places between redraws.
    /// </summary>
    private static int CompareInventories(IInventory one, IInventory other) =>
        one.currentLevel != other.currentLevel ? other.currentLevel.CompareTo(one.currentLevel)
        : one.rarity != other.rarity ? other.rarity.CompareTo(one.rarity)
        : string.CompareOrdinal(one.id, other.id);

    private void InventoryEquipted(string inventoryId)
    {
        // When choosing for a hero, equipping from the info window counts as picking the thing in
        // the list, so it takes the same path and closes the list. Otherwise the list is just
        // refreshed.
        if (filter.destinationHero is not null)
            AttachInventory(inventoryId);
        else
            OnInventoryUpgraded?.Invoke(inventoryId);
    }

    private void InventoryUpgraded(IInventory inventory, IUpgradedInventoryInfo info)
    {
        // Sorted before the event because its listener redraws from this list at once. The
        // selection itself isn't repeated.
        availableInventories.Sort(CompareInventories);
        OnInventoryUpgraded?.Invoke(inventory.id);
        EventsAmountChanged();
    }

    private void InfoWatched(string inventoryId)
    {
        OnInventoryInfoWatched?.Invoke(inventoryId);
        EventsAmountChanged();
    }

    private void QuantityChanged()
    {
        // A closed list needs no update, as it is selected anew on opening, but the news counter
        // may have changed in either case.
        if (isOpen)
        {
            SelectInventories();
            OnListChanged?.Invoke();
        }
        EventsAmountChanged();
    }

    private void EventsAmountChanged() => OnEventsAmountChanged?.Invoke();

    public sealed class InventoryFiltersNotificationsInfo : IInventoryFiltersNotificationsInfo
    {
        private readonly Dictionary<InventoryRarity, int> raritiesNotifications = [];
        private readonly Dictionary<InventorySlotId, int> typesNotifications = [];

        /// <summary>
        /// A rarity not yet counted reads as 0, so the first call stores 1.
        /// </summary>
        public void AddRarityNotification(InventoryRarity rarity) => raritiesNotifications[rarity] = GetFilterNotification(rarity) + 1;

        public void AddTypeNotification(InventorySlotId slot) => typesNotifications[slot] = GetFilterNotification(slot) + 1;

        public int GetFilterNotification(InventoryRarity rarity) => raritiesNotifications.GetValueOrDefault(rarity);

        public int GetFilterNotification(InventorySlotId slot) => typesNotifications.GetValueOrDefault(slot);
    }

    /// <summary>
    /// Collects the model's services in any order; the argument's type picks the overload. Build
    /// doesn't check for gaps, so a forgotten With leaves a null that shows up later.
    /// </summary>
    public sealed class Builder
    {
        private readonly InventoryShortInfo.Builder infoBuilder = new();
        private IInventoryRepository inventoryRepository = null!;
        private IInventoryInfoProvider inventoryInfoProvider = null!;
        private IInventoryConnector inventoryConnector = null!;
        private IMessageDialog messageDialog = null!;

        public Builder With(IInventoryRepository repository) => Set(inventoryRepository = repository);

        public Builder With(ICurrencyRepository repository) => Set(infoBuilder.With(repository));

        public Builder With(IInterpreter interpreter) => Set(infoBuilder.With(interpreter));

        public Builder With(IInventoryInfoProvider provider) => Set(inventoryInfoProvider = provider);

        public Builder With(IMessageDialog dialog) => Set(messageDialog = dialog);

        public Builder With(IInventoryConnector connector) => Set(inventoryConnector = connector);

        public Builder With(IHeroesRepository repository) => Set(infoBuilder.With(repository));

        public InventoriesModel Build() => new(inventoryRepository, inventoryInfoProvider, inventoryConnector, messageDialog, infoBuilder);

        /// <summary>
        /// Returns the builder and ignores its argument, whose evaluation has already stored the
        /// service. This lets each With be one expression.
        /// </summary>
        private Builder Set<T>(T _) => this;
    }
}

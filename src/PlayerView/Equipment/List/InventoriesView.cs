/*
 * Shows the equipment as a scrolling list with two rows of filter buttons, and reports what the
 * player touches as events. It does no filtering of its own: a listener answers a filter event by
 * filling the list again, with HideInventories first and then AddInventory for each thing. The
 * panels form a pool in which the first inventoriesTotal are in use and the rest are hidden.
 * Created makes the first panels and connects the buttons, and AddPanel connects each panel once
 * for its whole life. Touching one panel closes the action buttons of the others.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.PlayerView.Equipment.About;

namespace Viruzurive.PlayerView.Equipment.List;

public interface IInventoriesView
{
    event Action<string>? OnAttachInventory;
    event Action<string>? OnShowInventoryDetailedInfo;
    event Action? OnViewClosed;
    event Action<InventoryRarity>? OnApplyRarityFilter;
    event Action<InventorySlotId>? OnApplyTypeFilter;
    event Action? OnInventoryClicked;
    void Open();
    void Close();
    /// <summary>
    /// Call this before the first AddInventory of a new list, or the new things are appended to the
    /// old ones.
    /// </summary>
    void HideInventories();
    void ShowNoInventoriesWarning();
    void AddInventory(IInventoryShortInfo info);
    void SetupFilters(IInventoryFiltersInfo info);
    void ShowFiltersNotifications(IInventoryFiltersNotificationsInfo info);
    void HideUnwatchedInfoIconAt(string inventoryId);
    void CenterAt(string inventoryId);
}

public interface IInventoriesViewLoader
{
    void LoadView(Action<IInventoriesView?> loadedCallback);
}

public sealed class InventoriesViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IInventoriesView>(location, servicesProvider, GameData.Metagame),
        IInventoriesViewLoader;

/// <summary>The list of equipment. Its panels are made once and reused for whatever is shown next.</summary>
public sealed class InventoriesView : Widget, IInventoriesView
{
    /// <summary>
    /// Made in Created, so that panels are built while filling only from the 51st thing on.
    /// </summary>
    private const int FirstPanels = 50;

    /// <summary>
    /// Panels from index inventoriesTotal on are hidden but keep the id of the thing they last
    /// showed. The capacity of 100 isn't a limit.
    /// </summary>
    private readonly List<InventoryPanel> activePanels = new(100);
    /// <summary>
    /// How many panels are in use, and so also the index of the next one to fill.
    /// </summary>
    private int inventoriesTotal;

    public event Action<string>? OnAttachInventory;
    public event Action<string>? OnShowInventoryDetailedInfo;
    public event Action? OnViewClosed;
    public event Action<InventoryRarity>? OnApplyRarityFilter;
    public event Action<InventorySlotId>? OnApplyTypeFilter;
    public event Action? OnInventoryClicked;

    public required Label noInventoriesWarning { get; init; }

    /// <summary>Makes a panel below this parent.</summary>
    public required Func<Transform, InventoryPanel> inventoryPanelPrefab { get; init; }
    public required CustomScrollRect inventoriesScrollRect { get; init; }
    public required CustomScrollRect filtersScrollRect { get; init; }
    public required InventoryTypeFilterButton[] typeFilters { get; init; }
    public required InventoryRarityFilterButton[] rarityFilters { get; init; }

    private Transform inventoriesPanelsParent => inventoriesScrollRect.content;

    public override void Open() => WhenFree(base.Open);

    public void HideInventories()
    {
        // The panels past inventoriesTotal are hidden already, so the loop can stop there.
        for (int i = 0; i < inventoriesTotal; i++)
            activePanels[i].sceneObject.active = false;
        inventoriesTotal = 0;
    }

    public void ShowNoInventoriesWarning() => noInventoriesWarning.sceneObject.active = true;

    /// <summary>
    /// Takes the next free panel, or makes one when all are in use. With 50 panels and
    /// inventoriesTotal at 50, a 51st is made, filled at index 50, and the total becomes 51.
    /// </summary>
    public void AddInventory(IInventoryShortInfo info)
    {
        // HideInventories leaves the warning alone, so it is the first thing added that takes it
        // away.
        noInventoriesWarning.sceneObject.active = false;
        if (activePanels.Count == inventoriesTotal)
            AddPanel();
        InventoryPanel panel = activePanels[inventoriesTotal++];
        // Filled before it is shown, because a reused panel still holds the previous thing.
        panel.FillWith(info);
        panel.sceneObject.active = true;
    }

    public void SetupFilters(IInventoryFiltersInfo info)
    {
        // Each button carries its own rarity or slot, which serves as the key to its status.
        foreach (InventoryRarityFilterButton button in rarityFilters)
            button.SetStatus(info.GetFilterStatus(button.rarity));
        foreach (InventoryTypeFilterButton button in typeFilters)
            button.SetStatus(info.GetFilterStatus(button.slot));
    }

    public void ShowFiltersNotifications(IInventoryFiltersNotificationsInfo info)
    {
        foreach (InventoryRarityFilterButton button in rarityFilters)
            button.SetNotification(info.GetFilterNotification(button.rarity));
        foreach (InventoryTypeFilterButton button in typeFilters)
            button.SetNotification(info.GetFilterNotification(button.slot));
    }

    /// <summary>
    /// Does nothing when no panel has this id.
    /// </summary>
    public void HideUnwatchedInfoIconAt(string inventoryId) => Find(inventoryId)?.HideUnwatchedIcon();

    public void CenterAt(string inventoryId)
    {
        // The test for active matters because Find also looks through the hidden panels, and there
        // is no use in scrolling to one of those.
        if (Find(inventoryId) is { sceneObject: { active: true } panel })
            inventoriesScrollRect.ShowInMiddle(panel.rectangle);
    }

    protected override void Created()
    {
        base.Created();
        // Must come after the scroll area is set, since the panels are made below its content.
        while (activePanels.Count < FirstPanels)
            AddPanel();
        // These handlers aren't taken off again, so running this twice would apply a filter twice
        // for one click.
        foreach (InventoryTypeFilterButton button in typeFilters)
            button.OnClicked += slot => ChangeFilter(() => OnApplyTypeFilter?.Invoke(slot));
        foreach (InventoryRarityFilterButton button in rarityFilters)
            button.OnCliked += rarity => ChangeFilter(() => OnApplyRarityFilter?.Invoke(rarity));
        // A click or a drag on either scroll area puts away any open action buttons.
        foreach (CustomScrollRect area in (CustomScrollRect[])[filtersScrollRect, inventoriesScrollRect])
        {
            area.OnClick += ResetPanelsStates;
            area.OnDragStarted += ResetPanelsStates;
        }
    }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        ScrollToStart();
    }

    protected override void OnBecameInactive()
    {
        // Rewinds both areas now, so that the next opening starts from the beginning.
        ScrollToStart();
        if (!isAwaited)
            OnViewClosed?.Invoke();
    }

    /// <summary>
    /// Adds a hidden panel to the end of the pool without counting it as used. Its handlers read
    /// inventoryId when they are called, so they stay right after the panel is refilled.
    /// </summary>
    private void AddPanel()
    {
        InventoryPanel made = inventoryPanelPrefab(inventoriesPanelsParent);
        made.sceneObject.active = false;
        made.OnInventoryClicked += clicked =>
        {
            // Keeps at most one panel with its buttons open. The clicked one is left out because
            // it has already switched its own state.
            foreach (InventoryPanel panel in activePanels)
                if (panel != clicked)
                    panel.ShowInfoOnly();
            OnInventoryClicked?.Invoke();
        };
        made.OnEquip += panel => OnAttachInventory?.Invoke(panel.inventoryId);
        made.OnShowInfo += panel =>
        {
            panel.ShowInfoOnly();
            OnShowInventoryDetailedInfo?.Invoke(panel.inventoryId);
        };
        activePanels.Add(made);
    }

    /// <summary>
    /// Gives the first match. Panels in use stand before the hidden ones, so a leftover id can't
    /// win over a shown one.
    /// </summary>
    private InventoryPanel? Find(string inventoryId) => activePanels.Find(panel => panel.inventoryId == inventoryId);

    private void ChangeFilter(Action apply)
    {
        // The buttons are put away first, as a listener to the filter event may refill these same
        // panels.
        ResetPanelsStates();
        apply();
    }

    private void ResetPanelsStates()
    {
        // Hidden panels are included. Only their inner parts change, so they stay hidden.
        foreach (InventoryPanel panel in activePanels)
            panel.ShowInfoOnly();
    }

    /// <summary>
    /// The vertical position is counted from the bottom, so its start is 1, while the horizontal
    /// one starts at 0.
    /// </summary>
    private void ScrollToStart() =>
        (inventoriesScrollRect.verticalNormalizedPosition, filtersScrollRect.horizontalNormalizedPosition) = (1, 0);
}

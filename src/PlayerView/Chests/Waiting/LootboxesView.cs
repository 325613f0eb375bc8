/*
 * Shows the waiting chests as a strip of panels and reports clicks as events that carry the chest
 * type. Panels are added first, one for a type, and amounts are then set on them by type. A click
 * goes from the button to the panel, which adds its type, and from there to the window's own
 * event.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Chests.Waiting;

public interface ILootboxesView
{
    event Action<LootboxType> OnOpenLootbox;
    event Action<LootboxType> OnShowLootboxInfo;
    event Action OnViewClosed;

    void Open();
    void Close();
    void SetLootboxAmount(LootboxType type, int amount);
}

public interface ILootboxesViewLoader
{
    void LoadView(Action<ILootboxesView?> loadedCallback);
}

/// <summary>The window with the chests that wait to be opened. There is one panel for each look of chest.</summary>
public sealed class LootboxesView : Widget, ILootboxesView
{
    /// <summary>
    /// SetLootboxAmount looks a panel up here without a check, so a type must be added before its
    /// amount is set.
    /// </summary>
    private readonly Dictionary<LootboxType, LootboxPanel> lootboxesPanels = [];

    public event Action<LootboxType>? OnOpenLootbox;
    public event Action<LootboxType>? OnShowLootboxInfo;
    public event Action? OnViewClosed;

    public required Func<Transform, LootboxPanel> panelTemplate { get; init; }
    public required CustomScrollRect scrollRect { get; init; }

    public void AddLootboxPanel(LootboxType type, string name, ILootboxResource resource)
    {
        LootboxPanel panel = panelTemplate(scrollRect.content);
        // The window's event is read at the moment of the click, so those who subscribe after the
        // panels were made are reached too.
        panel.OnShowLootboxInfo += shown => OnShowLootboxInfo?.Invoke(shown);
        panel.OnLootboxClicked += opened => OnOpenLootbox?.Invoke(opened);
        panel.FillWith(type, name, resource);
        // A second panel for the same type makes Add throw. The entry has to be there before the
        // next line, which looks it up.
        lootboxesPanels.Add(type, panel);
        SetLootboxAmount(type, 0);
    }

    /// <summary>
    /// When the amount falls from 1 to 0 in an open window, the panel stays active but unseen. When
    /// 0 is set again in the closed window, the panel becomes inactive and gives up its place.
    /// </summary>
    public void SetLootboxAmount(LootboxType type, int amount)
    {
        LootboxPanel panel = lootboxesPanels[type];
        panel.lootboxesAmount.SetEventsTotal(amount);
        // The place of a kind that is gone stays empty for as long as the window is open, or the next click on it would open a neighbour.
        if (state == State.Closed || amount > 0)
            panel.sceneObject.active = amount > 0;
        panel.Show(amount > 0);
    }

    /// <summary>
    /// Tied to the window going inactive and not to a button, so closing by code is reported as
    /// well.
    /// </summary>
    protected override void OnBecameInactive() => OnViewClosed?.Invoke();
}

public sealed class LootboxPanel : ComponentUnderProfiler, ILootboxPortrait
{
    private LootboxType lootboxType;

    public event Action<LootboxType>? OnLootboxClicked;
    public event Action<LootboxType>? OnShowLootboxInfo;

    public required Label lootboxName { get; init; }
    public required EventMarker lootboxesAmount { get; init; }
    public required Image lootboxImage { get; init; }
    public required CanvasGroup group { get; init; }

    public void FillWith(LootboxType type, string name, ILootboxResource resource)
    {
        (lootboxType, lootboxName.text) = (type, name);
        resource.ConnectToPortrait(this);
    }

    /// <summary>
    /// Transparency alone would leave the buttons working, so input is switched off together with
    /// it.
    /// </summary>
    public void Show(bool isSeen) => (group.alpha, group.interactable, group.blocksPointer) = (isSeen ? 1 : 0, isSeen, isSeen);

    public void OpenClicked() => OnLootboxClicked?.Invoke(lootboxType);

    public void InfoClicked() => OnShowLootboxInfo?.Invoke(lootboxType);

    /// <summary>
    /// Gives null when the picture isn't of the type asked for.
    /// </summary>
    public T? GetRenderingComponent<T>()
        where T : class => lootboxImage as T;
}

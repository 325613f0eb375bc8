/*
 * Shows hero skins as a list of reusable items and turns the player's actions into events for a
 * listener. FillWith fills the items from the given infos and then scrolls to the selected one. A
 * click on an item doesn't select it: it goes out as OnValidateSkinUnlocked, and the selection
 * moves when SelectSkin is called. OkButtonClicked reports the item that is selected at that
 * moment. The loader gives the window its info widget in Prepare, and without one the window's
 * info button does nothing.
 */
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Equipment.Skins.Selector;

public interface IHeroSkinSelectorView
{
    event Action<string>? OnSkinSelected;
    event Action<string>? OnShowSkinInfo;
    event Action<string>? OnValidateSkinUnlocked;
    event Action? OnViewDestroyed;
    void Open();
    void FillWith(IReadOnlyList<IHeroSkinInfo> infos);
    void UpdateHeroInfo(IHeroSkinInfo info);
    void SelectSkin(string heroId);
}

public interface IHeroSkinSelectorViewLoader
{
    /// <summary>
    /// The callback takes a nullable view, so callers have to handle null.
    /// </summary>
    void LoadView(Action<IHeroSkinSelectorView?> loadedCallback);
}

public sealed class HeroSkinSelectorViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IHeroSkinSelectorView>(location, servicesProvider, GameData.Metagame),
        IHeroSkinSelectorViewLoader
{
    protected override void Prepare(IHeroSkinSelectorView view)
    {
        if (view is HeroSkinSelectorView window)
            window.infoWidget = servicesProvider.Require<IInfoWidget>();
    }
}

/// <summary>A hero and all his coats.</summary>
public sealed class HeroSkinSelectorView : Widget, IHeroSkinSelectorView
{
    private readonly List<HeroSkinSelectorItem> items = [];

    public event Action<string>? OnSkinSelected;
    public event Action<string>? OnShowSkinInfo;
    public event Action<string>? OnValidateSkinUnlocked;
    public event Action? OnViewDestroyed;

    /// <summary>Makes an item below this parent.</summary>
    public required Func<Transform, HeroSkinSelectorItem> skinItemPrefab { get; init; }
    public required CustomScrollRect skinsContainer { get; init; }
    public IInfoWidget? infoWidget { get; set; }

    public override void Open() => WhenFree(base.Open);

    public void FillWith(IReadOnlyList<IHeroSkinInfo> infos)
    {
        // Items are added but never removed. After a fill with five infos, a fill with three
        // reuses the first three items and hides the other two.
        while (items.Count < infos.Count)
            AddItem();
        for (int i = 0; i < items.Count; i++)
        {
            items[i].sceneObject.active = i < infos.Count;
            if (i < infos.Count)
                items[i].FillWith(infos[i], notifySelectionChanged: false);
        }
        StartRoutine(ScrollToSelected());
    }

    /// <summary>
    /// An id that no item holds is ignored. If the skin is now in use, the update acts like a click
    /// on its item and raises OnValidateSkinUnlocked.
    /// </summary>
    public void UpdateHeroInfo(IHeroSkinInfo info) =>
        items.Find(item => item.heroId == info.heroId)?.FillWith(info, notifySelectionChanged: true);

    /// <summary>
    /// Raises no event, so a listener can call it while it handles OnValidateSkinUnlocked without
    /// starting a loop. An id that no item holds leaves nothing selected.
    /// </summary>
    public void SelectSkin(string heroId)
    {
        foreach (HeroSkinSelectorItem item in items)
            if (item.heroId == heroId)
                item.Select();
            else
                item.Deselect();
    }

    public void InfoButtonClicked() => infoWidget?.ShowWithTextId("skins/skin_info_header", "skins/skin_info_desc");

    public void OkButtonClicked()
    {
        // The window closes whether or not something is selected; without a selection no event
        // follows.
        Close();
        if (FindSelected() is { } item)
            OnSkinSelected?.Invoke(item.heroId);
    }

    public override void Release()
    {
        base.Release();
        OnViewDestroyed?.Invoke();
    }

    private void AddItem()
    {
        HeroSkinSelectorItem made = skinItemPrefab(skinsContainer.content);
        // Subscribed once, when the item is made, so refilling it adds no second handler. The id
        // is read at the click and is therefore that of the latest fill.
        made.OnClick += item => OnValidateSkinUnlocked?.Invoke(item.heroId);
        made.OnShowInfo += id => OnShowSkinInfo?.Invoke(id);
        items.Add(made);
    }

    /// <summary>
    /// Hidden items keep the selection mark of their last fill, so the test for active is needed to
    /// pass them over.
    /// </summary>
    private HeroSkinSelectorItem? FindSelected() => items.Find(static item => item.sceneObject.active && item.selected);

    // The items' positions are only known after the next layout.
    private IEnumerator ScrollToSelected()
    {
        yield return Wait.EndOfFrame;
        if (FindSelected() is { } item)
            skinsContainer.ShowInMiddle(item.sceneObject.rectangle);
    }
}

public sealed class HeroSkinSelectorItem : ComponentUnderProfiler
{
    public event Action<HeroSkinSelectorItem>? OnClick;
    public event Action<string>? OnShowInfo;

    public required IHeroPortrait avatar { get; init; }
    public required LocalizedText heroName { get; init; }
    public required SceneObject selection { get; init; }
    public required SceneObject takenShadow { get; init; }
    public required SceneObject lockedMarker { get; init; }

    /// <summary>The mark of a skin that is earned, but not taken yet.</summary>
    public required SceneObject takenMarker { get; init; }

    public string heroId { get; private set; } = "";
    /// <summary>
    /// The mark in the scene is itself the state, so there is no separate flag to keep in step with
    /// it.
    /// </summary>
    public bool selected => selection.active;

    public void FillWith(IHeroSkinInfo info, bool notifySelectionChanged)
    {
        heroId = info.heroId;
        info.avatar.ConnectToPortrait(avatar);
        heroName.key = info.heroNameLocalizationId;
        // A skin that was just unlocked doesn't change the selection.
        if (!notifySelectionChanged)
            selection.active = info.skinInUse;
        // A skin that is ready to take counts as ready even if it is also locked: it then gets the
        // shadow and takenMarker, but no lockedMarker. With neither flag set, all three are
        // hidden.
        takenShadow.active = info.skinLocked || info.skinReadyToTake;
        lockedMarker.active = info.skinLocked && !info.skinReadyToTake;
        takenMarker.active = info.skinReadyToTake;
        if (notifySelectionChanged && info.skinInUse)
            Click();
    }

    public void Select() => selection.active = true;

    public void Deselect() => selection.active = false;

    public void Click() => OnClick?.Invoke(this);

    public void InfoButtonClicked() => OnShowInfo?.Invoke(heroId);
}

/*
 * Shows one chest in the information window and reports what the player does there. FillWith
 * writes an ILootboxInfo into the pieces that the template made, and the buttons and Close only
 * raise events for the controller to pass on. The view is also the portrait into which the chest's
 * resource puts its picture. LootboxInfoViewLoader fetches the window for the Metagame part of the
 * game.
 */
using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Chests.About;

public interface ILootboxInfoView
{
    event Action OnBuyLootbox;
    event Action OnOpenLootbox;
    event Action OnViewClosed;

    void FillWith(ILootboxInfo info);
    void Open();
    void Close();
    void CloseInstantly();
}

public interface ILootboxInfoViewLoader
{
    void LoadView(Action<ILootboxInfoView?> loadedCallback);
}

public sealed class LootboxInfoView : Widget, ILootboxInfoView, ILootboxPortrait
{
    public event Action? OnBuyLootbox;
    public event Action? OnOpenLootbox;
    public event Action? OnViewClosed;

    public required LocalizedText lootboxName { get; init; }
    public required Image simpleLootboxIcon { get; init; }
    public required Image mysticLootboxIcon { get; init; }

    /// <summary>The panels for each rarity, from ordinary to mythical.</summary>
    public required (SceneObject Panel, Label Info)[] itemsPanels { get; init; }
    public required Button buyButton { get; init; }
    public required Button openButton { get; init; }
    public required LocalizedText openButtonActionLabel { get; init; }
    public required Label price { get; init; }
    public required Image priceIcon { get; init; }

    /// <summary>The groups of cards by the number of things in the chest: the first group is for one thing.</summary>
    public required SceneObject[] slotsGroups { get; init; }
    public required LocalizedText slotsInfo { get; init; }
    public required SceneObject mysticChestDescriptionPanel { get; init; }
    public required Label mysticChestDescription { get; init; }

    /// <summary>
    /// Sets each piece both ways, on or off, because the same window may be filled again for
    /// another kind of chest. It doesn't open the window.
    /// </summary>
    public void FillWith(ILootboxInfo info)
    {
        bool isMystic = info.lootboxType == LootboxType.Mystic;
        lootboxName.key = info.lootboxNameId;
        mysticLootboxIcon.sceneObject.active = mysticChestDescriptionPanel.active = isMystic;
        simpleLootboxIcon.sceneObject.active = !isMystic;
        // Only a mystic chest that is for sale brings its own text on what it may turn into.
        mysticChestDescription.text = info.chestContentTextDescription ?? Localization.Loc("lootboxes/ID_MYSTIC_CHEST_DESCRIPTION");
        // Has to come after the icons have been switched: GetRenderingComponent offers the icon
        // that is active, so an earlier call could put the picture into the one left from the
        // previous chest.
        info.lootboxResource.ConnectToPortrait(this);
        // Texts and panels are paired by position, so this list must keep the panels' order, from
        // ordinary to mythical.
        foreach (
            ((SceneObject panel, Label label), string? text) in itemsPanels.Zip([
                info.ordinaryItemsInfo,
                info.rareItemsInfo,
                info.epicItemsInfo,
                info.mythicalItemsInfo,
            ])
        )
            ShowTypeInfo(panel, label, text);
        // Three things switch on the group at index 2 and switch off the others. With 0, or with
        // more things than there are groups, no group is shown.
        for (int i = 0; i < slotsGroups.Length; i++)
            slotsGroups[i].active = info.slotsTotal == i + 1;
        slotsInfo.sceneObject.active = info.slotsTotal > 0 && !isMystic;
        slotsInfo.SetParameter("COUNT", info.slotsTotal.ToString(CultureInfo.InvariantCulture));
        // Opening and buying exclude each other: a chest for sale shows only the price button. A
        // chest that is neither for sale nor ready to be opened shows no button.
        openButton.sceneObject.active = !info.forPaidLootbox && info.canBeOpened;
        openButtonActionLabel.key = info.openActionId;
        buyButton.sceneObject.active = info.forPaidLootbox;
        // The price pieces keep their old values here, which doesn't show because the button that
        // holds them is hidden.
        if (!info.forPaidLootbox)
            return;
        priceIcon.sprite = info.priceIcon;
        price.ShowPrice(info.priceCurrency, info.price);
    }

    /// <summary>The player closes the window, which also ends his interest in this chest. Hiding the window from code doesn't.</summary>
    public override void Close()
    {
        // A window that is already closed reports nothing, so a repeated Close doesn't tell the
        // model again. The event comes before the base call, while the state still tells that the
        // window was open.
        if (state != State.Closed)
            OnViewClosed?.Invoke();
        base.Close();
    }

    public void BuyClicked() => OnBuyLootbox?.Invoke();

    public void OpenClicked() => OnOpenLootbox?.Invoke();

    /// <summary>
    /// Gives the icon that FillWith made active, with the mystic one as the fallback. The result is
    /// null if T is a type that an Image isn't.
    /// </summary>
    public T? GetRenderingComponent<T>()
        where T : class => (simpleLootboxIcon.sceneObject.active ? simpleLootboxIcon : mysticLootboxIcon) as T;

    private static void ShowTypeInfo(SceneObject panel, Label label, string? text)
    {
        // A rarity that the chest can't hold comes as null or empty text, and its whole row
        // disappears.
        panel.active = !string.IsNullOrEmpty(text);
        label.text = text ?? "";
    }
}

public sealed class LootboxInfoViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<ILootboxInfoView>(location, servicesProvider, GameData.Metagame),
        ILootboxInfoViewLoader;

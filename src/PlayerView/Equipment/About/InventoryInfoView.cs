/*
 * Shows the full description of one thing and passes the player's button presses on as events. The
 * loader gives the view its info widget; the controller then connects to the events, calls
 * FillWith and Open, and fills it again when copies change or an upgrade was asked for. What is
 * visible follows from the flags and numbers in the info, not from rules kept here. The name and
 * story of the last fill are remembered, since the info button needs them later.
 */
using System.Globalization;

namespace Viruzurive.PlayerView.Equipment.About;

public interface IInventoryInfoView
{
    event Action? OnEquiptInventory;
    event Action? OnUpgradeInventory;
    event Action? OnLeft;
    void FillWith(IInventoryDetailedInfo info);
    void Open();
    void Close();
}

public interface IInventoryInfoViewLoader
{
    void LoadView(Action<IInventoryInfoView?> loadedCallback);
}

public sealed class InventoryInfoViewLoader(ComponentLocator location, IGameServicesProvider servicesProvider)
    : ViewLoader<IInventoryInfoView>(location, servicesProvider, GameData.Common),
        IInventoryInfoViewLoader
{
    /// <summary>
    /// The widget is a property of the concrete view and not of the interface, hence the type test;
    /// another implementation is left as it is.
    /// </summary>
    protected override void Prepare(IInventoryInfoView view)
    {
        if (view is InventoryInfoView window)
            window.infoWidget = servicesProvider.Require<IInfoWidget>();
    }
}

/// <summary>The window that shows one piece of equipment in full.</summary>
public sealed class InventoryInfoView : Widget, IInventoryInfoView
{
    private string name = "",
        story = "";

    public event Action? OnEquiptInventory;
    public event Action? OnUpgradeInventory;

    public required LocalizedText inventoryName { get; init; }
    public required Label rarity { get; init; }
    public required Label type { get; init; }
    public required Label limits { get; init; }
    public required Label upgradeProgress { get; init; }
    public required Label maxLevel { get; init; }
    public required Bar progressBar { get; init; }
    public required Label upgradePrice { get; init; }

    /// <summary>The same price beside the copies, while the button that names it is hidden.</summary>
    public required Label laterPrice { get; init; }
    public required Image upgradeAvailableIcon { get; init; }
    public required Button upgradeButton { get; init; }
    public required Button equiptButton { get; init; }
    public required Button infoButton { get; init; }
    public required InventoryBonusItem[] bonuses { get; init; }
    public required InventoryAvatar avatar { get; init; }
    public IInfoWidget? infoWidget { get; set; }

    /// <summary>
    /// Sets each changing part anew, so it may be called while the window is open. The bar stops at
    /// 1 although the amount can exceed it: 15 copies where 10 are needed give 1.5, shown as a full
    /// bar beside the text 15 / 10.
    /// </summary>
    public void FillWith(IInventoryDetailedInfo info)
    {
        (name, story) = (info.name, info.story);
        inventoryName.SetParameter("NAME", info.name);
        inventoryName.SetParameter("LEVEL", info.level.ToString(CultureInfo.InvariantCulture));
        (rarity.text, type.text, limits.text) = (info.rarity, info.type, info.limits);
        info.inventoryResource.ConnectToPortrait(avatar);
        (maxLevel.sceneObject.active, upgradeProgress.sceneObject.active) = (info.achievedMaxLevel, !info.achievedMaxLevel);
        (upgradeProgress.text, progressBar.share) = (info.gradeProgressText, Math.Min(1, info.gradeProgressAmount));
        foreach (Label price in (Label[])[upgradePrice, laterPrice])
            price.ShowPrice(info.upgradeCurrency, info.upgradePrice, info.upgradeResourceIcon);
        // Shown when there is a price but no upgrade button, for example with 3 copies of 10 and a
        // price of 500. Without a price for a next level the amount is 0 and the label stays
        // hidden.
        laterPrice.sceneObject.active = !info.canUpgrade && info.upgradePrice > 0;
        // The icon beside the copies and the button share one flag, so they appear and vanish
        // together.
        upgradeAvailableIcon.sceneObject.active = upgradeButton.sceneObject.active = info.canUpgrade;
        (equiptButton.sceneObject.active, infoButton.sceneObject.active) = (info.canEquipt, story.Length > 0);
        bonuses.FillWith(info.bonuses);
    }

    /// <summary>
    /// WhenFree decides when the base method runs, so a caller should not count on the window being
    /// open on return.
    /// </summary>
    public override void Open() => WhenFree(base.Open);

    /// <summary>
    /// FillWith hides this button when the story is empty, so a press has a text to show. Without a
    /// widget nothing happens.
    /// </summary>
    public void InfoButtonClicked() => infoWidget?.ShowWithText(name, story);

    public void UpgradeButtonClicked() => OnUpgradeInventory?.Invoke();

    public void EquiptButtonClicked() => OnEquiptInventory?.Invoke();
}

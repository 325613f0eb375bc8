/*
 * Shows one piece of equipment and switches between two states: its information, or the buttons
 * for what can be done with it. FillWith sets the content and can be called again for another
 * thing, as the list reuses its panels. Click changes the state and then tells the list, which
 * closes the other panels. The events hand over the panel itself, and the listener reads
 * inventoryId from it.
 */
using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Pictures;
using Viruzurive.PlayerView.Equipment.About;
using Viruzurive.PlayerView.Heroes.Portraits;

namespace Viruzurive.PlayerView.Equipment.List;

/// <summary>A thing in the list. Touched, it says what can be done with it.</summary>
public sealed class InventoryPanel : ComponentUnderProfiler, IInventoryPortrait
{
    /// <summary>
    /// The last two are kept from FillWith, because ShowActionButtons runs later, when the info is
    /// no longer at hand.
    /// </summary>
    private bool infoOnlyShown = true,
        letEquipt = true,
        canUpgrade;

    public event Action<InventoryPanel>? OnEquip;
    public event Action<InventoryPanel>? OnShowInfo;
    public event Action<InventoryPanel>? OnInventoryClicked;

    public required Image icon { get; init; }
    public required Image frame { get; init; }
    public required Label nameLabel { get; init; }
    public required Label summary { get; init; }
    public required LocalizedText level { get; init; }
    public required Label upgradeProgress { get; init; }
    public required Bar progressBar { get; init; }
    public required Label upgradePrice { get; init; }
    public required Image upgradeAvailableIcon { get; init; }
    public required SceneObject upgradeInfoPanel { get; init; }
    public required Button equiptButton { get; init; }
    public required Button infoButton { get; init; }
    public required Button upgradeButton { get; init; }
    public required Image notWatchedIcon { get; init; }
    public required SceneObject inUseLabel { get; init; }
    public required ImageMiniAvatarView heroAvatar { get; init; }

    /// <summary>
    /// Empty until the first FillWith.
    /// </summary>
    public string inventoryId { get; private set; } = "";

    /// <summary>
    /// Must set every part that depends on the thing, or something of the previous one stays
    /// visible. Progress is capped for the bar alone: an amount of 1.4 gives a share of 1, while
    /// the text is shown as it comes.
    /// </summary>
    public void FillWith(IInventoryShortInfo info)
    {
        inventoryId = info.inventoryId;
        // Hands this panel over as a portrait, whose two methods at the end of the class give out
        // the icon and the frame.
        info.inventoryResource.ConnectToPortrait(this);
        (nameLabel.text, summary.text) = (info.name, info.summary);
        level.SetParameter("LEVEL", info.inventoryLevel.ToString(CultureInfo.InvariantCulture));
        level.SetParameter("MAX", info.inventoryMaxLevel.ToString(CultureInfo.InvariantCulture));
        (upgradeProgress.text, progressBar.share) = (info.gradeProgressText, Math.Min(1, info.gradeProgressAmount));
        upgradePrice.ShowPrice(info.upgradeCurrency, info.upgradePrice, info.upgradeResourceIcon);
        // A price of 0 hides the label.
        upgradePrice.sceneObject.active = info.upgradePrice > 0;
        upgradeAvailableIcon.sceneObject.active = canUpgrade = info.canUpgrade;
        letEquipt = info.canEquiped;
        notWatchedIcon.sceneObject.active = !info.inventoryInfoWatched;
        inUseLabel.active = info.inUse;
        // Switched both ways, since the previous thing may have had an avatar and this one none.
        heroAvatar.sceneObject.active = info.heroAvatar is not null;
        info.heroAvatar?.ConnectToPortrait(heroAvatar);
        // A reused panel may have been left with its buttons open.
        ShowInfoOnly();
    }

    public void ShowInfoOnly()
    {
        infoOnlyShown = true;
        upgradeInfoPanel.active = true;
        equiptButton.sceneObject.active = infoButton.sceneObject.active = upgradeButton.sceneObject.active = false;
    }

    /// <summary>
    /// The upgrade and info buttons exclude each other, while the equip button depends on letEquipt
    /// alone. With letEquipt true and canUpgrade false, equip and info are shown.
    /// </summary>
    public void ShowActionButtons()
    {
        infoOnlyShown = false;
        upgradeInfoPanel.active = false;
        equiptButton.sceneObject.active = letEquipt;
        upgradeButton.sceneObject.active = canUpgrade;
        infoButton.sceneObject.active = !canUpgrade;
    }

    public void HideUnwatchedIcon() => notWatchedIcon.sceneObject.active = false;

    public void OnInfoButtonClicked() => OnShowInfo?.Invoke(this);

    public void OnEquiptButtonClicked() => OnEquip?.Invoke(this);

    public void Click()
    {
        // The state changes before the event, so listeners find the panel already switched.
        if (infoOnlyShown)
            ShowActionButtons();
        else
            ShowInfoOnly();
        OnInventoryClicked?.Invoke(this);
    }

    /// <summary>
    /// Gives null when the icon isn't a T.
    /// </summary>
    public T? GetIconRenderingComponent<T>()
        where T : class => icon as T;

    public T? GetFrameRenderingComponent<T>()
        where T : class => frame as T;
}

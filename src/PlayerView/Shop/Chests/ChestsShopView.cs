/*
 * Shows the market's chests as a row of panels and turns their clicks into events that carry the
 * chest's id. UpdatePremiumChest is the only method that makes a panel, so it must have run for a
 * chest before ShowChest or the time updates can have an effect; for an unknown id they do
 * nothing. Whoever listens to the events decides what a click does.
 */
using Viruzurive.Core.Windows.Elements;
using Viruzurive.Player.Chests;

namespace Viruzurive.PlayerView.Shop.Chests;

public interface IChestsShopView
{
    event Action OnLootboxesListOpen;
    event Action<string> OnPremiumChestOpened;
    event Action<string> OnPremiumChestInfoShow;

    void Open();
    void UpdatePremiumChest(IPremiumChestInfo info);
    void UpdateChestUnlockTime(string chestId, int newTime);
    void UpdateDiscountTime(string chestId, int newTime);
    void ShowChest(string chestId, bool show);
    void SetUserChestsAmount(int amount);
}

/// <summary>The window with the market's chests side by side. From here, the player also reaches his own chests.</summary>
public sealed class ChestsShopView : Widget, IChestsShopView
{
    private readonly Dictionary<string, PremiumChestPanel> chestsPanels = new(StringComparer.Ordinal);

    public event Action? OnLootboxesListOpen;
    public event Action<string>? OnPremiumChestOpened;
    public event Action<string>? OnPremiumChestInfoShow;

    public required Func<Transform, PremiumChestPanel> premiumChestPanelTemplate { get; init; }
    public required EventMarker userChestsAmount { get; init; }
    public required Button openUserChestsButton { get; init; }
    public required SceneObject noUserChestsLabel { get; init; }
    public required CustomScrollRect scrollRect { get; init; }

    public override void Open()
    {
        // Brings the strip back to its left end, so the window doesn't open at an earlier scroll
        // position.
        scrollRect.horizontalNormalizedPosition = 0;
        base.Open();
    }

    public void SetUserChestsAmount(int amount)
    {
        userChestsAmount.SetEventsTotal(amount);
        // The button and the label exclude each other: 3 chests show the button, 0 the label.
        openUserChestsButton.sceneObject.active = amount > 0;
        noUserChestsLabel.active = amount < 1;
    }

    public void UpdatePremiumChest(IPremiumChestInfo info)
    {
        if (!chestsPanels.TryGetValue(info.id, out PremiumChestPanel? panel))
        {
            chestsPanels[info.id] = panel = premiumChestPanelTemplate(scrollRect.content);
            // Attached only on creation, so filling a panel again doesn't double its clicks. The
            // events are read at the click, so listeners that come later are called too.
            panel.OnActivateButtonClicked += chestId => OnPremiumChestOpened?.Invoke(chestId);
            panel.OnInfoButtonClicked += chestId => OnPremiumChestInfoShow?.Invoke(chestId);
        }
        panel.FillWith(info);
        // Follows the info on each update, so one with chestUnlocked false hides a panel that was
        // shown before.
        ShowChest(info.id, info.chestUnlocked);
    }

    public void ShowChest(string chestId, bool show)
    {
        if (chestsPanels.TryGetValue(chestId, out PremiumChestPanel? panel))
            panel.sceneObject.active = show;
    }

    public void UpdateChestUnlockTime(string chestId, int newTime)
    {
        if (chestsPanels.TryGetValue(chestId, out PremiumChestPanel? panel))
            panel.SetUnlockTime(newTime);
    }

    public void UpdateDiscountTime(string chestId, int newTime)
    {
        if (chestsPanels.TryGetValue(chestId, out PremiumChestPanel? panel))
            panel.reduced.SetTime(newTime);
    }

    public void OpenLootboxesList() => OnLootboxesListOpen?.Invoke();
}

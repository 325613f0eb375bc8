/*
 * Shows the state of one filter and reports clicks on it. A click doesn't change the button's
 * look: it only raises an event with the button's own slot or rarity, and the look follows when
 * InventoriesView next calls SetStatus. The two subclasses differ just in the kind of key they
 * hold.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.PlayerView.Equipment.List;

/// <summary>Switches one kind of things on and off.</summary>
public abstract class InventoryFilterButton : ComponentUnderProfiler
{
    public Vector4 disabledColor { get; init; } = new(.5f, .5f, .5f, 1);
    public required Image filterIcon { get; init; }
    public required Image notificationIcon { get; init; }

    /// <summary>The mark under the button's sign while the filter is on. Colour alone would say too little.</summary>
    public required SceneObject chosenMark { get; init; }

    /// <summary>
    /// Locked hides the whole button, Enabled gives full colour and the mark, and any other status
    /// leaves it visible in disabledColor without the mark.
    /// </summary>
    public void SetStatus(FilterStatus status)
    {
        sceneObject.active = status != FilterStatus.Locked;
        filterIcon.color = status == FilterStatus.Enabled ? Vector4.One : disabledColor;
        chosenMark.active = status == FilterStatus.Enabled;
    }

    public void SetNotification(int notificationsTotal) => notificationIcon.sceneObject.active = notificationsTotal > 0;

    public abstract void Click();
}

public sealed class InventoryTypeFilterButton : InventoryFilterButton
{
    public event Action<InventorySlotId>? OnClicked;

    public required InventorySlotId slot { get; init; }

    public override void Click() => OnClicked?.Invoke(slot);
}

public sealed class InventoryRarityFilterButton : InventoryFilterButton
{
    public event Action<InventoryRarity>? OnCliked;

    public required InventoryRarity rarity { get; init; }

    public override void Click() => OnCliked?.Invoke(rarity);
}

using System.Globalization;
using Viruzurive.Core.Lifetime;
using Viruzurive.Core.Windows.Touch;
using Viruzurive.Engine.Pointers;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Chests.Opening;

/// <summary>A thing from a chest, in the frame of its rarity.</summary>
public sealed class LootboxItemPanel : ComponentUnderProfiler, ILootboxItemPortrait, IPointerClickHandler
{
    private string sound = "";

    public event Action<LootboxItemPanel>? OnClicked;

    public required ThingTooltip tooltip { get; init; }
    public required Label receivedAmount { get; init; }
    public required Image icon { get; init; }
    public required Image frame { get; init; }
    public required LocalizedText itemName { get; init; }

    /// <summary>The light behind the thing, in the colour of its rarity.</summary>
    public required Image shine { get; init; }

    /// <summary>The rays that turn behind things that are more than rare.</summary>
    public required Image rays { get; init; }

    public LootboxItemType itemType { get; private set; }
    public string itemId { get; private set; } = "";

    public void FillWith(ILootboxItemInfo info)
    {
        (itemType, itemId) = (info.type, info.id);
        receivedAmount.text = info.receivedAmount.ToString(CultureInfo.InvariantCulture);
        info.itemRenderer.AttachTo(this);
    }

    /// <summary>Fills in what only equipment has: its rarity, its name and its sound.</summary>
    public void Describe(IInventory? inventory)
    {
        InventoryRarity rarity = inventory?.rarity ?? InventoryRarity.Ordinary;
        itemName.key = inventory?.nameId ?? "";
        tooltip.thing = inventory;
        sound = rarity >= InventoryRarity.Epic ? "lootbox_treasure" : "lootbox_thing";
        Vector4 colour = RarityColours.Of(rarity);
        shine.color = colour with { W = rarity == InventoryRarity.Ordinary ? .25f : .8f };
        rays.color = colour with { W = .5f };
        rays.sceneObject.active = rarity >= InventoryRarity.Epic;
    }

    public T? GetRenderingComponent<T>()
        where T : class => icon as T;

    public T? GetFrameRenderingComponent<T>()
        where T : class => frame as T;

    public void PointerClicked(PointerEventData data)
    {
        if (data.isPrimary)
            OnClicked?.Invoke(this);
    }

    /// <summary>The animation enables the panel when the thing appears, so the sound is played here.</summary>
    protected override void Enabled()
    {
        if (itemId.Length > 0)
            UIManager.main.audioPlayer?.PlaySound(sound);
    }
}

/// <summary>Tells whoever points at a thing what it does.</summary>
public sealed class ThingTooltip : ElementWithTooltip
{
    public IInventory? thing { get; set; }

    protected override string tooltipText => thing?.TellBonuses() ?? "";
}

using Viruzurive.Battle.Rules.Config;
using Viruzurive.Core.Lifetime;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Pictures;

namespace Viruzurive.PlayerView.Equipment.About;

/// <summary>A thing's picture in the frame of its rarity.</summary>
public sealed class InventoryAvatar : ComponentUnderProfiler, IInventoryPortrait
{
    public required Image icon { get; init; }
    public required Image frame { get; init; }

    public T? GetIconRenderingComponent<T>()
        where T : class => icon as T;

    public T? GetFrameRenderingComponent<T>()
        where T : class => frame as T;
}

/// <summary>One line of what a thing gives.</summary>
public sealed class InventoryBonusItem : ComponentUnderProfiler
{
    public required Label description { get; init; }

    /// <summary>The highlight on a bonus that the next level changes.</summary>
    public required Image highligt { get; init; }

    public void FillWith(IInventoryBonusInfo info) =>
        (description.text, highligt.sceneObject.active) = (info.description, info.containsUpgradeInfo);
}

/// <summary>The parts from which the windows about equipment are built.</summary>
public static class InventoryKit
{
    private const int MostBonuses = 10;

    /// <summary>The icons of all equipment slots, in the order in which they are shown.</summary>
    public static readonly IReadOnlyDictionary<InventorySlotId, string> slotIcons = new OrderedDictionary<InventorySlotId, string>
    {
        [InventorySlotId.Hat] = "hat",
        [InventorySlotId.Armor] = "mail",
        [InventorySlotId.Weapon] = "weapon",
        [InventorySlotId.SecondWeapon] = "second weapon",
        [InventorySlotId.Amulet] = "amulet",
        [InventorySlotId.Belt] = "belt",
        [InventorySlotId.Ring] = "ring",
    };

    private static readonly string[] frames = ["portrait/common", "portrait/rare", "portrait/epic", "portrait/legendary"];

    public static string GetFrame(InventoryRarity rarity) => frames[(int)rarity];

    public static void FillWith(this InventoryBonusItem[] rows, IInventoryBonusInfo[] bonuses)
    {
        for (int i = 0; i < rows.Length; i++)
        {
            rows[i].sceneObject.active = i < bonuses.Length;
            if (i < bonuses.Length)
                rows[i].FillWith(bonuses[i]);
        }
    }

    public static InventoryAvatar AddInventoryAvatar(this Transform parent, float size)
    {
        (Image icon, Image frame) = parent.AddInventoryPicture(size);
        return frame.sceneObject.Add(new InventoryAvatar { icon = icon, frame = frame });
    }

    /// <summary>Adds a frame with the thing's picture in it.</summary>
    public static (Image Icon, Image Frame) AddInventoryPicture(this Transform parent, float size)
    {
        Image frame = parent.AddPlace("Frame", size, size).sceneObject.Add<Image>();
        frame.Taking(width: size, height: size);
        Image icon = frame.transform.AddPlace("Icon").sceneObject.Add<Image>();
        float inside = size * .1f;
        icon.rectangle.Stretch(inside, inside, inside, inside);
        return (icon, frame);
    }

    /// <summary>Adds as many lines as a thing can have bonuses.</summary>
    public static InventoryBonusItem[] AddBonuses(this Transform parent) =>
        [.. Enumerable.Range(0, MostBonuses).Select(_ => AddBonus(parent))];

    private static InventoryBonusItem AddBonus(Transform parent)
    {
        Row row = parent.AddListRow(34, "Bonus");
        row.gap = 8;
        Label text = row.transform.AddText(TextStyles.RowTitle).Taking(share: 1);
        Image mark = row.transform.AddIcon("level up", "/small", "Highlight");
        return row.sceneObject.Add(new InventoryBonusItem { description = text, highligt = mark });
    }
}

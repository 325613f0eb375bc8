using System.Globalization;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Chests;

/// <summary>Tells for each rarity how many copies may come out of a chest.</summary>
public sealed class RarityTexts
{
    private readonly Dictionary<InventoryRarity, (int Min, int Max)> ranges = [];
    private readonly Dictionary<InventoryRarity, string> texts = [];

    public string? this[InventoryRarity rarity] => texts.GetValueOrDefault(rarity);

    public void Widen(InventoryRarity rarity, int min, int max) =>
        ranges[rarity] = ranges.TryGetValue(rarity, out (int Min, int Max) known)
            ? (Math.Min(known.Min, min), Math.Max(known.Max, max))
            : (min, max);

    public RarityTexts Write(IInterpreter interpreter)
    {
        foreach ((InventoryRarity rarity, (int min, int max)) in ranges)
            texts[rarity] = string.Format(
                CultureInfo.InvariantCulture,
                interpreter.Translate(KeyOf(rarity)),
                min == max ? $"{min}" : $"{min} - {max}"
            );
        return this;
    }

    private static string KeyOf(InventoryRarity rarity) =>
        rarity switch
        {
            InventoryRarity.Ordinary => "default/ID_ORDINARY_ITEMS_RANGE",
            InventoryRarity.Rare => "default/ID_RARE_ITEMS_RANGE",
            InventoryRarity.Epic => "default/ID_EPIC_ITEMS_RANGE",
            _ => "default/ID_MYTHICAL_ITEMS_RANGE",
        };
}

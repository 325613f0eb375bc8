using System.Globalization;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.Heroes.Equipment;

namespace Viruzurive.Player.Chests;

/// <summary>
/// Tells for each rarity how many copies may lie in one place of a chest. Each place holds one of them only, so all but the first begin
/// with "or".
/// </summary>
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
        foreach ((InventoryRarity rarity, (int min, int max)) in ranges.OrderBy(static range => range.Key))
        {
            string text = TextValues.Fill(interpreter.Translate(KeyOf(rarity)), "{0}", min == max ? $"{min}" : $"{min} - {max}");
            texts[rarity] =
                texts.Count == 0 ? text : string.Format(CultureInfo.InvariantCulture, interpreter.Translate("lootboxes/ID_OR_THIS"), text);
        }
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

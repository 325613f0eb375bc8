/*
 * Keeps whole numbers as culture-independent text in a dictionary made at the first write; reading
 * a missing or unreadable number gives 0, so callers can't tell it from a saved 0.
 */
using System.Globalization;

namespace Viruzurive.Player.Heroes.Equipment.Skins;

/// <summary>What a skin's task saves: short keys with whole numbers.</summary>
public sealed class HeroSkinTaskContent
{
    public Dictionary<string, string>? d;

    public int ReadInt(string name) =>
        d is not null && d.TryGetValue(name, out string? text) && int.TryParse(text, CultureInfo.InvariantCulture, out int value)
            ? value
            : 0;

    public void WriteInt(string name, int value)
    {
        ValidateData();
        d![name] = value.ToString(CultureInfo.InvariantCulture);
    }

    public void ValidateData() => d ??= [];
}

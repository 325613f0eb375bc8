using System.Globalization;
using Viruzurive.Common.Texts;

namespace Viruzurive.Player.Chests;

/// <summary>Finds the form of a chest's name that follows a number: "2 Iron Chests".</summary>
public static class ChestWords
{
    private const string Name = "_CHEST_NAME",
        Counted = "_CHESTS";

    /// <returns>A key with the place "{amount}" for a chest's name; any other name as it is.</returns>
    public static string AfterNumber(string nameId) =>
        nameId.EndsWith(Name, StringComparison.Ordinal) ? nameId[..^Name.Length] + Counted : nameId;

    /// <returns>"Iron Chest", or "2 Iron Chests".</returns>
    public static string Count(string nameId, int amount)
    {
        if (amount == 1)
            return Localization.Loc(nameId);
        LocalizationParams count = new();
        count.Add("amount", amount);
        return string.Create(CultureInfo.InvariantCulture, $"{amount} {Localization.Loc(AfterNumber(nameId), count)}");
    }
}

/*
 * Reads an item's wearing conditions from JSON text, tests heroes against them and words them for
 * the player. Parse builds the object, FallsUnder decides and GetInfoString translates. Null
 * parameters mean no conditions in all of these, and an empty list of kindreds, races or classes
 * leaves that one condition open.
 */
using System.Globalization;
using System.Text;
using Viruzurive.Core.Device;

namespace Viruzurive.Player.Heroes.Equipment;

public interface IInventoryRestrictions
{
    bool FallsUnder(int heroLevel, string raceId, string classId, string kindredId);
    string GetInfoString(IInterpreter interpreter);
}

/// <summary>Who may wear a thing.</summary>
/// <param name="parameters">The conditions; none if anybody may wear the thing.</param>
public sealed class InventoryRestrictions(InventoryRestrictions.RestrictionParameters? parameters)
    : ObjectUnderProfiler,
        IInventoryRestrictions
{
    /// <summary>The keys of the names of all kindreds, races and classes that may wear the thing.</summary>
    public IEnumerable<string> nameKeys =>
        parameters is null
            ? []
            : [.. Keys("KINDRED", parameters.kindreds), .. Keys("RACE", parameters.races), .. Keys("CLASS", parameters.classes)];

    /// <exception cref="ContentException">It can't be read. The message begins with the field.</exception>
    public static InventoryRestrictions Parse(string text, string field)
    {
        // Empty text is a valid way to say that there are no limits, so it must not reach the JSON
        // reader.
        if (string.IsNullOrEmpty(text))
            return new(null);
        return new(StrictJson.Read<RestrictionParameters>(Encoding.UTF8.GetBytes(text), field));
    }

    /// <summary>
    /// True means that the hero may wear the thing. The level and all three lists must agree: with
    /// level 5 and one class listed, a level 7 hero of another class is refused, and so is a level
    /// 4 hero of the right one.
    /// </summary>
    public bool FallsUnder(int heroLevel, string raceId, string classId, string kindredId) =>
        parameters is null
        || heroLevel >= parameters.level
            && Admits(parameters.kindreds, kindredId)
            && Admits(parameters.races, raceId)
            && Admits(parameters.classes, classId);

    public string GetInfoString(IInterpreter interpreter)
    {
        if (parameters is null)
            return interpreter.Translate("default/ID_INVENTORY_NO_LIMITS");
        List<string> parts = [];
        // Every hero from level 1 on meets the default, so it isn't worth a mention.
        if (parameters.level > 1)
            parts.Add(Fill("default/ID_INVENTORY_HERO_LIMIT", parameters.level.ToString(CultureInfo.InvariantCulture)));
        string[] names = [.. nameKeys.Select(interpreter.Translate)];
        if (names.Length > 0)
            parts.Add(Fill("default/ID_INVENTORY_GENERAL_LIMIT", string.Join(", ", names)));
        string info = string.Join(", ", parts);
        // Parameters that limit nothing leave no parts, and the length check keeps info[0] from
        // failing then.
        return info.Length == 0 ? "" : char.ToUpper(info[0], CultureInfo.CurrentCulture) + info[1..];

        string Fill(string key, string value) => interpreter.Translate(key).Replace("{0}", value);
    }

    private static IEnumerable<string> Keys(string kind, string[] ids) => ids.Select(id => $"default/ID_{id}_{kind}_NAME");

    /// <summary>
    /// Ids are compared exactly, so letter case counts.
    /// </summary>
    private static bool Admits(string[] ids, string id) => ids.Length == 0 || ids.Contains(id);

    public sealed record RestrictionParameters
    {
        public int level { get; init; } = 1;
        public string[] classes { get; init; } = [];
        public string[] races { get; init; } = [];
        public string[] kindreds { get; init; } = [];
    }
}

/*
 * Translates between kindred values and their texts through one table. A value's number is its
 * index there, so the enum and the table must keep the same order.
 */
namespace Viruzurive.Battle.Rules.Units;

/// <summary>The names of kindreds, races and classes.</summary>
public static class Kindred
{
    public enum Name
    {
        NONE = 0,
        FEAT = 1,
        NOMADS = 2,
        DAMNED = 3,
        CHAMPIONS = 4,
        WISE = 5,
        RACE_ORC = 6,
        RACE_HUMAN = 7,
        RACE_ELF = 8,
        RACE_UNDEAD = 9,
        CLASS_TANK = 10,
        CLASS_DD = 11,
        CLASS_SUPPORT = 12,
        CLASS_NUKER = 13,
        CLASS_HEALER = 14,
    }

    // csharpier-ignore
    private static readonly string[] texts =
    [
        "", "FEAT", "NOMADS", "DAMNED", "CHAMPIONS", "WISE", "ORC", "HUMAN", "ELF", "UNDEAD", "TANK", "DD",
        "SUPPORT", "NUKER", "HEALER",
    ];

    public static string Get(Name name) => name is > Name.NONE and <= Name.CLASS_HEALER ? texts[(int)name] : "";

    /// <summary>
    /// An unknown text gives index -1, which becomes NONE. Texts carry no prefix: "ORC" is at index
    /// 6 and gives RACE_ORC.
    /// </summary>
    public static Name Get(string name) => (Name)Math.Max(0, Array.IndexOf(texts, name));

    public static string GetEffectName(Name name) => "INTERNAL_" + Get(name);
}

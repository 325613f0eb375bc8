/*
 * Maps the keys in the data to filter objects that are made once, when the type is initialised.
 * The key in the table is also written into the filter's id, so a new filter needs only its entry
 * here.
 */
using Viruzurive.Common.Logging;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Keeps one filter of each kind, shared by all nodes and all threads.</summary>
public sealed class AiTargetFilterFactory
{
    private static readonly OrderedDictionary<string, AiFilter> factory = new()
    {
        ["CanKill"] = new CanKill(),
        ["MaxSpellDamage"] = new MaxSpellDamage(),
        ["TargetMinHp"] = new TargetMinHp(),
        ["TargetMinMaxHp"] = new TargetMinMaxHp(),
        ["TargetMaxLevel"] = new TargetMaxLevel(),
        ["TargetRandom"] = new TargetRandom(),
        ["TargetMaxSpellDamage"] = new TargetMaxSpellDamage(),
        ["TargetMaxSpellHeal"] = new TargetMaxSpellHeal(),
        ["AllyMaxHp"] = new AllyMaxHp(),
        ["AllyMinHp"] = new AllyMinHp(),
        ["AllyMaxMaxHp"] = new AllyMaxMaxHp(),
        ["AllyMinMaxHp"] = new AllyMinMaxHp(),
        ["AllyMaxSpellDamage"] = new AllyMaxSpellDamage(),
        ["AllyMaxSpellHeal"] = new AllyMaxSpellHeal(),
        ["AllyMaxSpellResources"] = new AllyMaxSpellResources(),
        ["AllyNextTurn"] = new AllyNextTurn(),
        ["AllyRandom"] = new AllyRandom(),
    };

    /// <summary>
    /// Static field initialisers run before this body, so the table is already full, and no caller
    /// can get a filter whose id is not yet set.
    /// </summary>
    static AiTargetFilterFactory()
    {
        foreach ((string id, AiFilter filter) in factory)
            filter.id = id;
    }

    public static IReadOnlyCollection<string> ids => factory.Keys;

    /// <summary>
    /// The key must match exactly, including case, and no number prefix is removed. An unknown key
    /// is logged and gives null, which the caller must handle.
    /// </summary>
    public AiFilter? Find(string id)
    {
        if (factory.TryGetValue(id, out AiFilter? filter))
            return filter;
        Log.Error($"AiFilter.Find ~ id not found [{id}]");
        return null;
    }
}

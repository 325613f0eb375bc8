using Viruzurive.Common.Logging;

namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>Finds spell filters by their keys. Each caller gets a filter of its own, since thresholds differ.</summary>
public sealed class AiSpellFilterFactory
{
    private static readonly OrderedDictionary<string, Func<AiSpellFilter>> factory = new()
    {
        ["EnemyKill"] = static () => new EnemyKill(),
        ["AllyHpPlus"] = static () => new AllyHpPlus(),
        ["EnemyHpMinus"] = static () => new EnemyHpMinus(),
        ["AllyResourcesPlus"] = static () => new AllyResourcesPlus(),
        ["EnemyResourcesMinus"] = static () => new EnemyResourcesMinus(),
        ["EnemyDamageBuff"] = static () => new EnemyDamageBuff(),
        ["EnemyMovepointsMinus"] = static () => new EnemyMovepointsMinus(),
    };

    public static IReadOnlyCollection<string> ids => factory.Keys;

    /// <param name="id">
    /// The key in the data, which may begin with a number and an underscore, so that one filter stands in a list several times.
    /// </param>
    public AiSpellFilter? Find(string id, int value)
    {
        if (factory.TryGetValue(AiKey.WithoutPrefix(id), out Func<AiSpellFilter>? make))
            return make().Init(id, value);
        Log.Error($"AiSpellFilter.Find ~ id not found [{id}]");
        return null;
    }
}

using Viruzurive.Battle.Ai.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Spells;

namespace Viruzurive.Battle.Ai.SpellFilters;

/// <summary>
/// Narrows what a unit could cast by one filter a call: the dearest spell comes first, and for it the first filter that keeps anything.
/// </summary>
public static class AiSpellFilterSelector
{
    /// <param name="filterIgnoreList">The keys of the filters that have been used already. The call adds the one that it uses.</param>
    public static List<AiContext> FilterVariants(
        AiContext context,
        List<AiContext> source,
        AiSpellFilterFactory factory,
        List<string> filterIgnoreList
    )
    {
        if (source.Count == 0 || GameService.AiNodesManager.Find(AiNodesManager.SpellSelect) is not { } filters)
            return [];
        // Spells of equal cost keep their order.
        foreach (
            Spell spell in AiVariantsHelper
                .GetSpellsAvailableToCast(context.caster)
                .OrderByDescending(spell => AiVariantsHelper.CalcAiCost(spell, context.caster))
        )
        {
            List<AiContext> candidates = source.FindAll(variant => variant.spell?.id == spell.id);
            if (candidates.Count == 0)
                continue;
            foreach (AiNodeKeyValue entry in filters.config)
            {
                if (filterIgnoreList.Contains(entry.key) || factory.Find(entry.key, entry.values[0]) is not { } filter)
                    continue;
                List<AiContext> kept = filter.Filter(context, candidates);
                if (kept.Count == 0)
                    continue;
                filterIgnoreList.Add(entry.key);
                return kept;
            }
        }
        return [];
    }
}

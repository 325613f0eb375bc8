/*
 * Chooses in two stages: a weighted draw picks one filter's proposal, then an even simpler pick
 * takes one context from it. The two public methods differ only in the filter method that they
 * hand to Select. Each filter found leaves a record in the debug node, whether or not it proposed
 * anything.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Vectors;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Lets every filter of a node propose, and draws one proposal by the weights that the node gives them.</summary>
public sealed class AiTargetFilterSelector(OrderedDictionary<string, int> config, AiTargetFilterFactory factory)
{
    /// <summary>Chooses among casts.</summary>
    public AiContext? FilterVariants(AiContext context, List<AiContext> source, AiDebugNode debugNode) =>
        Select(context, debugNode, filter => filter.Filter(context, source));

    /// <summary>Chooses a unit to walk to.</summary>
    public AiContext? FindVariants(AiContext context, AiDebugNode debugNode) => Select(context, debugNode, filter => filter.Find(context));

    private AiContext? Select(AiContext context, AiDebugNode debugNode, Func<AiFilter, List<AiContext>> propose)
    {
        RelativeProbability<(AiDebugFilter Record, List<AiContext> Variants)> proposals = new(context.randomGenerator);
        foreach ((string id, int weight) in config)
        {
            if (factory.Find(id) is not { } filter)
                continue;
            List<AiContext> variants = propose(filter);
            // Variants without a target cell drop out here, so there can be fewer cells than
            // variants.
            IntVector2[] cells = [.. variants.Select(variant => variant.target).OfType<GroundCell>().Select(cell => cell.pos)];
            AiDebugFilter record = new()
            {
                name = id,
                prob = weight,
                variants = variants.Count,
                cells = cells,
            };
            debugNode.filters.Add(record);
            // Empty proposals stay out of the draw, so their weight is not wasted: if weights are
            // 50, 30 and 20 and the first filter finds nothing, only 30 and 20 compete.
            if (variants.Count > 0)
                proposals.Add((record, variants), weight);
        }
        (AiDebugFilter? drawn, List<AiContext>? chosen) = proposals.Get().data;
        if (drawn is null || chosen is null)
            return null;
        drawn.selected = true;
        // A single candidate is returned without asking the random generator for a number.
        return chosen.Count == 1 ? chosen[0] : chosen.GetRandom(context.randomGenerator);
    }
}

/*
 * Picks one living unit of the chosen team as a destination, or one of the given casts, using the
 * context's random generator.
 */
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Chance;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers a random unit.</summary>
public abstract class RandomUnitFilter(bool isForAllies) : AiFilter
{
    public override List<AiContext> Find(AiContext context)
    {
        Unit caster = context.caster;
        List<Unit> units = [];
        // The caster is left out by id, so a unit with no living friends gets an empty list.
        foreach (Unit unit in isForAllies ? caster.team.aliveUnits : caster.team.opposite.aliveUnits)
            if (unit.id != caster.id)
                units.Add(unit);
        if (units.Count == 0)
            return [];
        Unit drawn = units.GetRandom(context.randomGenerator);
        return
        [
            new()
            {
                caster = caster,
                target = drawn.cell,
                log = $"({units.Count}) - BEST - {drawn}",
            },
        ];
    }

    /// <summary>
    /// The team flag plays no part here: any cast may be drawn, whomever it would hit. The empty
    /// source is handled first because there is nothing to draw from.
    /// </summary>
    public override List<AiContext> Filter(AiContext context, List<AiContext> source) =>
        source.Count == 0 ? [] : [source.GetRandom(context.randomGenerator)];
}

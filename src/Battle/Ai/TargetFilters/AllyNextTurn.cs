/*
 * Looks up the friend who follows in the team's turn order, then offers that friend's cell as a
 * destination or keeps the casts whose spell could reach it.
 */
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Prefers the friend whose turn comes next.</summary>
public sealed class AllyNextTurn : AiFilter
{
    public override List<AiContext> Find(AiContext context) =>
        GetNextUnit(context.caster) is { cell: { } cell } ? [new() { caster = context.caster, target = cell }] : [];

    /// <summary>
    /// The test is on the spell's reach, not on the variant's own target, so casts aimed at other
    /// cells stay too.
    /// </summary>
    public override List<AiContext> Filter(AiContext context, List<AiContext> source) =>
        GetNextUnit(context.caster) is { cell: { } cell }
            ? source.FindAll(variant => variant.spell?.GetTargets(variant.caster).Contains(cell) == true)
            : [];

    /// <returns>The next friend; none when that is the unit itself.</returns>
    private static Unit? GetNextUnit(Unit caster)
    {
        Team team = caster.team;
        // Goes round the indexes once, starting after the current one and passing over those
        // without a living unit: with maxIndex 4 and currentIndex 2 it tries 3, 0, 1, 2.
        for (int steps = 1, index = team.currentIndex; steps <= team.maxIndex; steps++)
        {
            index = index + 1 < team.maxIndex ? index + 1 : 0;
            foreach (Unit unit in team.aliveUnits)
                if (unit.index == index)
                    return unit.id == caster.id ? null : unit;
        }
        return null;
    }
}

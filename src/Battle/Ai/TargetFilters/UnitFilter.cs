using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>
/// Ranks units by a number. A cast is ranked by all units that its spell could reach from where the caster stands, so all casts of one
/// spell rank alike.
/// </summary>
/// <param name="isForAllies">
/// Whether only friends count, and never the unit itself. Otherwise the filter looks for enemies, and casts are ranked by everybody whom
/// they reach.
/// </param>
public abstract class UnitFilter(bool isForAllies, bool prefersLowest) : AiFilter
{
    protected bool prefersLowest { get; } = prefersLowest;

    public override List<AiContext> Find(AiContext context)
    {
        Unit caster = context.caster;
        List<AiContext> best = [];
        int bestValue = 0;
        foreach (Unit unit in isForAllies ? caster.team.aliveUnits : caster.team.opposite.aliveUnits)
        {
            if (unit.id == caster.id || unit.cell is not { } cell)
                continue;
            int value = GetValue(unit);
            if (best.Count > 0 && IsBetter(bestValue, value))
                continue;
            if (IsBetter(value, bestValue))
                best.Clear();
            bestValue = value;
            best.Add(new() { caster = caster, target = cell });
        }
        return best;
    }

    public override List<AiContext> Filter(AiContext context, List<AiContext> source)
    {
        List<AiContext> best = [];
        int bestScore = 0;
        (Spell? scored, int score, string log) = (null, 0, "");
        foreach (AiContext variant in source)
        {
            if (variant.spell != scored)
            {
                IReadOnlyList<GroundCell> cells = variant.spell?.GetTargets(variant.caster) ?? [];
                (scored, score) = (variant.spell, GetScore(CountedOn(cells, variant.caster)));
                log = cells.Count > 0 ? score.ToString() : "";
            }
            variant.log = log;
            if (best.Count > 0 && IsBetter(bestScore, score))
                continue;
            if (IsBetter(score, bestScore))
                best.Clear();
            bestScore = score;
            best.Add(variant);
        }
        return best;
    }

    /// <summary>The number of a unit to which the caster could go.</summary>
    protected abstract int GetValue(Unit unit);

    /// <summary>The number of all units together that a spell could reach.</summary>
    protected abstract int GetScore(IEnumerable<Unit> units);

    private bool IsBetter(int value, int other) => prefersLowest ? value < other : value > other;

    private IEnumerable<Unit> CountedOn(IReadOnlyList<GroundCell> cells, Unit caster)
    {
        foreach (GroundCell cell in cells)
            if (cell.unit is { } unit && (!isForAllies || unit.team.id == caster.team.id && unit.id != caster.id))
                yield return unit;
    }
}

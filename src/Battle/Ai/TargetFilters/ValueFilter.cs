using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Ranks units by a value of their own, and a spell by the best of them that it could reach.</summary>
public abstract class ValueFilter(bool isForAllies, bool prefersLowest, Func<Unit, int> value) : UnitFilter(isForAllies, prefersLowest)
{
    protected override int GetValue(Unit unit) => value(unit);

    protected override int GetScore(IEnumerable<Unit> units)
    {
        // A spell that reaches no such unit gets the worst score.
        int score = base.prefersLowest ? int.MaxValue : int.MinValue;
        foreach (Unit unit in units)
            score = base.prefersLowest ? Math.Min(score, value(unit)) : Math.Max(score, value(unit));
        return score;
    }
}

using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Ranks units by what their spells can do, and a spell by all together whom it could reach.</summary>
/// <param name="potential">The most that a unit can do counts when it is to be visited, else the least.</param>
public abstract class PotentialFilter(bool isForAllies, Func<Unit, bool, int> potential) : UnitFilter(isForAllies, prefersLowest: false)
{
    protected override int GetValue(Unit unit) => potential(unit, true);

    protected override int GetScore(IEnumerable<Unit> units) => units.Sum(unit => potential(unit, false));
}

using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.TargetFilters;

/// <summary>Ranks units by what their spells can do, and a spell by the sum over all units that it could reach.</summary>
/// <param name="potential">
/// Measures a unit. It gets true for the most that the unit's spells can do, when the unit is a destination, and false for the least, when
/// a cast is ranked.
/// </param>
public abstract class PotentialFilter(bool isForAllies, Func<Unit, bool, int> potential) : UnitFilter(isForAllies, prefersLowest: false)
{
    protected override int GetValue(Unit unit) => potential(unit, true);

    protected override int GetScore(IEnumerable<Unit> units) => units.Sum(unit => potential(unit, false));
}

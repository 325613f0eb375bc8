using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Simulation;

/// <summary>Everybody's health before one operation of a spell, to see afterwards what it did.</summary>
public sealed class StatisticsMatch : ObjectUnderProfiler
{
    public OrderedDictionary<Unit, int> unitsHealth { get; } = [];

    public void Init(Match match)
    {
        Clear();
        foreach (Unit unit in match.aliveUnits)
            unitsHealth.Add(unit, unit.hp);
    }

    public void Clear() => unitsHealth.Clear();
}

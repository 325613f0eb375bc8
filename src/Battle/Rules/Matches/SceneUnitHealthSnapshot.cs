using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Matches;

/// <summary>Everybody's health at one moment, and who has been touched since.</summary>
public sealed class SceneUnitHealthSnapshot
{
    private readonly Dictionary<int, int> _unitHealth = [];
    private readonly List<int> touched = [];

    public SceneUnitHealthSnapshot(Match src)
    {
        foreach (Unit unit in src.units)
            _unitHealth[unit.id] = unit.hp;
    }

    /// <summary>The ids of the touched units, each once, in the order in which they were touched.</summary>
    public IReadOnlyList<int> touchedUnits => touched;

    /// <summary>How the unit's health has changed since the snapshot; 0 for a unit that wasn't there yet.</summary>
    public int GetDelta(Unit unit) => _unitHealth.TryGetValue(unit.id, out int health) ? unit.hp - health : 0;

#pragma warning disable IDE1006 // Called so by everybody.
    public void registerTouchedUnit(Unit? unit)
#pragma warning restore IDE1006
    {
        if (unit is not null && !touched.Contains(unit.id))
            touched.Add(unit.id);
    }

    /// <summary>
    /// All health that units have lost since the snapshot, zero or negative. What one unit gained never makes up for another's loss.
    /// </summary>
    public int CalcDamage(Match match, Unit? except)
    {
        int damage = 0;
        // Units that have been killed may have left the match's list already.
        foreach (Unit unit in match.units)
            Count(unit);
        foreach (Unit unit in match.team1.deadUnits)
            Count(unit);
        foreach (Unit unit in match.team2.deadUnits)
            Count(unit);
        return damage;

        void Count(Unit unit)
        {
            if (unit.id != except?.id)
                damage += Math.Min(0, GetDelta(unit));
        }
    }
}

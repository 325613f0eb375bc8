using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.BattleView.Stats;

/// <summary>What the player sees of all units' numbers in one battle.</summary>
public sealed class UiStats : ObjectUnderProfiler
{
    public readonly Dictionary<int, UnitUiStats> units = [];

    /// <summary>Tells whether a number is still on its way to its counter.</summary>
    public Func<bool>? isAnimated { get; set; }

    public UnitUiStats Get(Unit unit)
    {
        if (!units.TryGetValue(unit.id, out UnitUiStats? found))
            units.Add(unit.id, found = new(unit));
        return found;
    }

    /// <summary>Drops the numbers of a unit that has left for good.</summary>
    public void Forget(Unit unit) => units.Remove(unit.id);

    /// <summary>Takes over what the rules say. While numbers fly it does nothing: a later call catches up.</summary>
    public void Synch(Unit unit)
    {
        if (isAnimated?.Invoke() != true)
            Get(unit).Synch(unit);
    }

    public void SynchAll()
    {
        if (isAnimated?.Invoke() == true || CurrentBattle.match is not { } match)
            return;
        foreach (Unit unit in match.units)
            Get(unit).Synch(unit);
    }
}

/*
 * Keeps a list of stat increases and hands each of them to the units that the improvement is meant
 * for. AddStatIncrease fills the list and Apply walks through it; a subclass narrows the choice of
 * units through StatCanBeAppliedToUnit and needs no Apply of its own.
 */
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Player.Arenas.Draft;

/// <summary>Makes units stronger for one battle, or weaker.</summary>
public interface IColliseumImprovement
{
    /// <summary>Changes the units. To be called before the battle begins, or it isn't counted in.</summary>
    void Apply(IEnumerable<Unit> units);
}

public interface IColliseumStatIncrease
{
    int parameter { get; }
    UnitRpgParamMod.Name type { get; }
}

public sealed class ColliseumStatIncrease(int parameter, UnitRpgParamMod.Name type) : ObjectUnderProfiler, IColliseumStatIncrease
{
    public int parameter { get; } = parameter;
    public UnitRpgParamMod.Name type { get; } = type;
}

public class ColliseumImprovement : ObjectUnderProfiler, IColliseumImprovement
{
    private readonly List<IColliseumStatIncrease> statIncreases = [];

    public void AddStatIncrease(IColliseumStatIncrease statIncrease) => statIncreases.Add(statIncrease);

    /// <summary>
    /// Nothing remembers which units have been treated, so a second call hands the same units their
    /// increases once more.
    /// </summary>
    public virtual void Apply(IEnumerable<Unit> units)
    {
        foreach (Unit unit in units.Where(StatCanBeAppliedToUnit))
        foreach (IColliseumStatIncrease increase in statIncreases)
            unit.AddPassiveStatsIncrease(new(unit.id, increase.type, increase.parameter, UnitRpgParamMod.Operation.Fixed, distance: 0));
    }

    /// <summary>
    /// Leaves nobody out here, which is how the improvements of a wave reach all the enemies.
    /// </summary>
    protected virtual bool StatCanBeAppliedToUnit(Unit unit) => true;
}

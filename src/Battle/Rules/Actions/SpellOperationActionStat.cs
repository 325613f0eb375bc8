using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Actions;

public sealed class SpellOperationActionStat(Unit caster, Unit? target) : SpellOperationAction(caster, target)
{
    public int stat;

    /// <summary>The value that the spell's algorithm gave, before equipment, cells and armour.</summary>
    public int value;
    public int change;

    /// <summary>The change that the stat really took.</summary>
    public int delta;

    /// <summary>The target's armour at that moment.</summary>
    public int armor;
}

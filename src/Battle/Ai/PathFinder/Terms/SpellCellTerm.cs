using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.PathFinder.Terms;

/// <summary>
/// The worth of cells that change one kind of spells. The data gives two numbers: the worth to a unit that has such a spell, and the worth
/// to any other.
/// </summary>
public abstract class SpellCellTerm(TacticalCellEffect effect, TacticalCellAction action, Predicate<Spell> isMeant)
    : TacticalCellTerm(effect, action)
{
    public override int valuesRead => 2;

    protected override int GetValue(Unit unit)
    {
        foreach (Spell spell in unit.spells)
            if (spell.isUserControlled && isMeant(spell))
                return values[0];
        return values[1];
    }
}

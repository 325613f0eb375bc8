using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>Casts on a copy of the match, to see what would come of it: no luck, no kindreds, no record.</summary>
public static class GameProcessor
{
    public static void CastSpell(Unit caster, GroundCell? target, Spell spell)
    {
        if (!caster.CanUseSpell(spell))
            return;
        if (
            (target is null || target == caster.cell)
            && spell.main.targetRule.Get(caster, target, spell.main, spell) is [GroundCell first, ..]
        )
            target = first;
        caster.SpendSpellCost(spell);
        caster.AddUsedSpell(spell);
        foreach (Operation operation in spell.operationsInOrder)
        foreach (GroundCell cell in operation.targetRule.Get(caster, target, operation, spell))
            operation.ExecuteInstant(new(caster, cell, spell));
    }
}

using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Is there a spell that the unit can pay for, whether or not it reaches anybody?</summary>
public sealed class HasResources : ConditionNode
{
    protected override bool Holds(Unit caster) => AiVariantsHelper.GetSpellsAvailableToCast(caster).Count > 0;

    protected override void AddLog(Unit caster)
    {
        foreach (Spell spell in caster.spellsForUse)
            AddLine(spell.id, caster.CanUseSpell(spell), GetSpellRequirements(caster, spell));
    }
}

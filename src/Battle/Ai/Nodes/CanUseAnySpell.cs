/*
 * Answers yes at the first spell that is both payable and has a target, while the log goes through
 * all the spells.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai.Nodes;

/// <summary>Is there a spell that the unit can pay for and aim at somebody?</summary>
public sealed class CanUseAnySpell : ConditionNode
{
    protected override bool Holds(Unit caster) => caster.spellsForUse.Any(spell => caster.CanUseSpell(spell) && spell.HasTargets(caster));

    protected override void AddLog(Unit caster)
    {
        foreach (Spell spell in caster.spellsForUse)
        {
            // Fetched even for a spell that can't be paid, so that the log shows both reasons side
            // by side.
            IReadOnlyList<GroundCell> targets = spell.GetTargets(caster);
            AddLine(
                spell.id,
                caster.CanUseSpell(spell) && targets.Count > 0,
                $"{GetSpellRequirements(caster, spell)} - {GetTargetsString(targets)}"
            );
        }
    }
}

/*
 * Works out which casts are open to a unit, reading the spells' own rules and changing nothing.
 * GetPossibleActions gives one AiContext for each cast, whose effect can then be tried through
 * GetOutcome.
 */
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai;

/// <summary>Lists what a unit could cast, and what it would pay.</summary>
public static class AiVariantsHelper
{
    public static int CalcAiCost(Spell spell, Unit owner) => spell.air(owner) + spell.fire(owner) + spell.water(owner) + spell.earth(owner);

    public static List<Spell> GetSpellsAvailableToCast(Unit caster)
    {
        List<Spell> spells = [];
        foreach (Spell spell in caster.spells)
            if (spell.isUserControlled && caster.CanUseSpell(spell))
                spells.Add(spell);
        return spells;
    }

    /// <param name="resourcesTest">Whether casts that the unit can't pay for are left out.</param>
    public static List<AiContext> GetPossibleActions(Unit caster, bool resourcesTest)
    {
        List<AiContext> actions = [];
        foreach (Spell spell in caster.spellsForUse)
        {
            // With the test, a spell must pass CanUseSpell; without it, a spell is left out just
            // when IsSpellUsed says so.
            if (resourcesTest ? !caster.CanUseSpell(spell) : caster.IsSpellUsed(spell))
                continue;
            IReadOnlyList<GroundCell> targets = spell.GetTargets(caster);
            // A spell that asks for no choice gives a single action without a target, provided
            // that it would reach something: three targets make one action here, but three actions
            // in the loop below.
            if (!spell.inputRule.needTargetSelection)
            {
                if (targets.Count > 0)
                    actions.Add(new() { caster = caster, spell = spell });
                continue;
            }
            foreach (GroundCell target in targets)
                actions.Add(
                    new()
                    {
                        caster = caster,
                        spell = spell,
                        target = target,
                    }
                );
        }
        return actions;
    }
}

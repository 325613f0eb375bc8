using Viruzurive.Battle.Rules.Buffs;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Ai;

/// <summary>Lists what a unit could cast, and measures how a team fares.</summary>
public static class AiVariantsHelper
{
    public static void Release(IEnumerable<AiContext> src)
    {
        foreach (AiContext variant in src) variant.Release();
    }

    public static int CalcAiCost(Spell spell, Unit owner) => spell.air(owner) + spell.fire(owner) + spell.water(owner) + spell.earth(owner);

    /// <summary>In percent points: three unhurt units are worth 300.</summary>
    public static int CalcAiTeamHpValue(Team team)
    {
        int sum = 0;
        foreach (Unit unit in team.aliveUnits)
            if (unit.maxhp != 0) sum += unit.hp * 100 / unit.maxhp;
        return sum;
    }

    public static int CalcAiTeamResourcesValue(Team team)
    {
        int sum = 0;
        foreach (Unit unit in team.aliveUnits) sum += unit.air + unit.water + unit.earth + unit.fire;
        return sum;
    }

    /// <summary>Only what goes on hurting counts.</summary>
    public static int CalcAiTeamDamageBuffCount(Team team)
    {
        int count = 0;
        foreach (Unit unit in team.aliveUnits)
            foreach (Buff buff in unit.buffs)
                if (buff.operation.stat == Stat.Hp && buff.value < 0) count++;
        return count;
    }

    public static int CalcAiTeamMovepointsValue(Team team)
    {
        int sum = 0;
        foreach (Unit unit in team.aliveUnits) sum += unit.move;
        return sum;
    }

    public static List<Spell> GetSpellsAvailableToCast(Unit caster)
    {
        List<Spell> spells = [];
        foreach (Spell spell in caster.spells)
            if (spell.isUserControlled && caster.CanUseSpell(spell)) spells.Add(spell);
        return spells;
    }

    /// <param name="resourcesTest">Without it, what the unit can't pay for counts too.</param>
    public static List<AiContext> GetPossibleActions(Unit caster, bool resourcesTest)
    {
        List<AiContext> actions = [];
        foreach (Spell spell in caster.spellsForUse)
        {
            if (resourcesTest ? !caster.CanUseSpell(spell) : caster.IsSpellUsed(spell)) continue;
            IReadOnlyList<GroundCell> targets = spell.GetTargets(caster);
            if (!spell.inputRule.needTargetSelection)
            {
                if (targets.Count > 0) actions.Add(new() { caster = caster, spell = spell });
                continue;
            }
            foreach (GroundCell target in targets) actions.Add(new() { caster = caster, spell = spell, target = target });
        }
        return actions;
    }
}

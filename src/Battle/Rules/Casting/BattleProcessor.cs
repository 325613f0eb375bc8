using Viruzurive.Battle.Rules.Actions;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Rules.Casting;

/// <summary>Resolves a unit's spell to its end, at once: luck, cost, operations, and what the kindreds make of it.</summary>
public sealed partial class BattleProcessor : SpellProcessor
{
    /// <summary>Casts the spell without checking that the unit can use it: the caller has done so.</summary>
    /// <param name="cell">The cell at which the spell is aimed; none when there is nothing to choose.</param>
    public SpellAction ApplySpell(Unit caster, Spell spell, GroundCell? cell)
    {
        SpellAction action = Begin(caster, spell, cell);
        SpellContext context = new(caster, cell, spell);
        RollLuck(action, context);
        SetCasterDirection(action);
        SpendSpellCostProcess(action);
        AddUsedSpellProcess(action);
        PlaySpellScenario(action, context);
        if (!KindredEffects.CanRepeat(context) || !Proves(caster, Kindred.Name.NOMADS))
            return action;
        action.kindredNOMADS = true;
        SpellAction repeat = action.Subaction();
        SetCasterDirection(repeat);
        RollLuck(repeat, context);
        PlaySpellScenario(repeat, context);
        return action;
    }

    protected override void SpellCoroutineUnit(SpellAction action, SpellContext context, SceneUnitHealthSnapshot snapshot)
    {
        base.SpellCoroutineUnit(action, context, snapshot);
        if (context.targetLuck)
            return;
        using (context.caster.team.match.recorder?.Because(StatCause.Spell))
            ChampionTest(action, snapshot);
    }

    private static void RollLuck(SpellAction action, SpellContext context)
    {
        context.CalculateLuck();
        (action.casterLuck, action.targetLuck) = (context.casterLuck, context.targetLuck);
    }

    /// <summary>
    /// Turns the caster towards the chosen cell, or else towards the first cell other than its own that the spell reaches.
    /// </summary>
    private static void SetCasterDirection(SpellAction action)
    {
        Unit caster = action.caster;
        GroundCell? aim = action.inputCell != caster.cell ? action.inputCell : null;
        aim ??= action.mainTargets.FirstOrDefault(cell => cell.pos != caster.pos);
        if (aim is not null)
            caster.SetDir(aim.pos - caster.pos);
        action.casterDir = caster.dir;
    }

    private static void SpendSpellCostProcess(SpellAction action)
    {
        if (Proves(action.caster, Kindred.Name.WISE))
            action.kindredWISE = true;
        else
            Pay(action.caster, action.spell);
    }

    private static void AddUsedSpellProcess(SpellAction action)
    {
        if (Proves(action.caster, Kindred.Name.FEAT))
            action.kindredFEAT = true;
        else
            action.caster.AddUsedSpell(action.spell);
    }

    private void PlaySpellScenario(SpellAction action, SpellContext context)
    {
        SceneUnitHealthSnapshot snapshot = new(action.caster.team.match);
        SpellInternalCoroutine(action, context, snapshot);
        GenerateMultidamageEvent(action.caster, snapshot);
        using (action.caster.team.match.recorder?.Because(StatCause.Spell))
            DamnedBonusProcess(action, action.caster, snapshot);
    }

    private static void ChampionTest(SpellAction action, SceneUnitHealthSnapshot snapshot)
    {
        Unit caster = action.caster;
        foreach ((Unit champion, int strike) in KindredEffects.GetStrikesBack(caster, snapshot))
        {
            if (!Proves(champion, Kindred.Name.CHAMPIONS))
                continue;
            int before = caster.hp;
            caster.hp += strike;
            action.kindredCHAMPIONS = true;
            action.kindredCHAMPIONSEffects.Add(new(champion, caster.hp - before, caster.dead));
        }
    }

    private static void DamnedBonusProcess(SpellAction action, Unit unit, SceneUnitHealthSnapshot snapshot)
    {
        int heal = KindredEffects.GetDamnedHeal(unit, snapshot);
        if (heal == 0 || !Proves(unit, Kindred.Name.DAMNED))
            return;
        int before = unit.hp;
        unit.hp += heal;
        action.kindredDAMNED = true;
        action.kindredDAMNEDEffect = unit.hp - before;
    }

    /// <summary>Whether the ability of this kindred works now. The chance is rolled only for units of that kindred.</summary>
    private static bool Proves(Unit unit, Kindred.Name kindred) => unit.kindred == kindred && unit.DoKindredCheck();
}

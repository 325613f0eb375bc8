/*
 * Casts a spell at once in a simulated match and counts the outcome in the statistics. A cast is
 * noted, checked and paid for, and its scenario is then played once, or twice when the NOMADS
 * ability works. A scenario runs the operations in order on their target cells, then settles the
 * abilities that compare health with a snapshot taken at its start. Health changes are counted per
 * operation through the shared statisticsMatch, so one operation must be counted before the next
 * begins.
 */
using Viruzurive.Battle.Rules.Casting;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;

namespace Viruzurive.Battle.Simulation;

/// <summary>The part that casts a spell, with what luck and the kindreds add to it.</summary>
public sealed partial class AiServiceSimulator
{
    private readonly StatisticsMatch statisticsMatch = new();

    private void Cast(Spell spell, GroundCell? inputCell, Unit caster)
    {
        MatchSimulatorStatistic.UnitStatistic counted = Statistic.Get(caster);
        // Noted before the check, so a refused cast still leaves an entry, though it costs and
        // changes nothing.
        counted.usedSpells.Add(spell.id);
        if (!caster.CanUseSpell(spell))
            return;
        SpellContext context = new SpellContext(caster, inputCell, spell).CalculateLuck();
        if (context.casterLuck)
            counted.luck++;
        if (context.targetLuck)
            counted.evade++;
        // Each call of Proves may roll a chance and raise a counter, so ask only once per effect.
        if (!Proves(caster, Kindred.Name.WISE))
            caster.SpendSpellCost(spell);
        if (!Proves(caster, Kindred.Name.FEAT))
            caster.AddUsedSpell(spell);
        PlaySpellScenario(context);
        // CanRepeat comes first, so that NOMADS is neither rolled nor counted for a cast that
        // can't be repeated.
        if (KindredEffects.CanRepeat(context) && Proves(caster, Kindred.Name.NOMADS))
        {
            // The repeat gets its own luck, but the luck and evade counters keep only the first
            // roll.
            context.CalculateLuck();
            PlaySpellScenario(context);
        }
        // The bonuses are counted again after the cast, so that armour gained by it protects from now on.
        caster.team.match.RecalculateBonuses();
    }

    private void PlaySpellScenario(SpellContext context)
    {
        // Taken anew for each scenario, so a repeated cast is measured without the changes of the
        // first.
        SceneUnitHealthSnapshot snapshot = new(context.caster.team.match);
        if (context.spell.inputRule.isUnitTarget)
        {
            RunOperations(context, snapshot);
            ChampionTest(context.caster, snapshot);
        }
        else
            RunOperations(context.Clone(), snapshot);
        DamnedBonusProcess(context.caster, snapshot);
    }

    private void RunOperations(SpellContext context, SceneUnitHealthSnapshot snapshot)
    {
        // An evading target cancels all operations of this scenario, though the cost has already
        // been dealt with.
        if (context.targetLuck)
            return;
        foreach (Operation operation in context.spell.operationsInOrder)
        foreach (GroundCell cell in operation.targetRule.Get(context.caster, context.cell, operation, context.spell))
        {
            // Read before the operation runs, since that may change who stands on the cell.
            Unit? target = cell.unit;
            OerationTargetCoroutine(
                operation,
                new(context.caster, cell, context.spell) { casterLuck = context.casterLuck, targetLuck = context.targetLuck }
            );
            snapshot.registerTouchedUnit(target);
        }
    }

    private void OerationTargetCoroutine(Operation operation, SpellContext context)
    {
        statisticsMatch.Init(context.caster.team.match);
        operation.ExecuteInstant(context);
        bool onlyPlacesZone = operation.targetRule.id == "target_cell" && context.spell.inputRule.isZone;
        if (context.target is { } target && !onlyPlacesZone)
            CheckDeath(target);
        CountChanges(Statistic.Get(context.caster));
    }

    private void CountChanges(MatchSimulatorStatistic.UnitStatistic counted)
    {
        (int damage, int heal) = (0, 0);
        foreach ((Unit unit, int before) in statisticsMatch.unitsHealth)
        {
            // Positive for damage, negative for healing: from 100 to 70 gives 30 lost, from 70 to
            // 90 gives -20, which adds 20 to heal.
            int lost = before - unit.hp;
            if (lost < 1)
                heal -= lost;
            else
            {
                damage += lost;
                Statistic.Get(unit).damageReceived.Add(lost);
            }
            if (unit.dead)
                counted.killedEnemies++;
        }
        if (damage > 0)
            counted.damageCaused.Add(damage);
        if (heal > 0)
            counted.healed.Add(heal);
        statisticsMatch.Clear();
    }

    private void DamnedBonusProcess(Unit caster, SceneUnitHealthSnapshot snapshot)
    {
        int heal = KindredEffects.GetDamnedHeal(caster, snapshot);
        // Comes after the operations were counted, so this healing isn't entered in healed.
        if (heal != 0 && Proves(caster, Kindred.Name.DAMNED))
            caster.hp += heal;
    }

    private void ChampionTest(Unit caster, SceneUnitHealthSnapshot snapshot)
    {
        foreach ((Unit champion, int strike) in KindredEffects.GetStrikesBack(caster, snapshot))
        {
            if (!Proves(champion, Kindred.Name.CHAMPIONS))
                continue;
            // The strike is added, so one that hurts has to be negative.
            caster.hp += strike;
            CheckDeath(caster);
        }
    }

    /// <summary>Whether the ability of this kindred works now. The chance is rolled only for units of that kindred.</summary>
    private bool Proves(Unit unit, Kindred.Name kindred)
    {
        if (unit.kindred != kindred || !unit.DoKindredCheck())
            return false;
        Statistic.Get(unit).kindred++;
        return true;
    }
}

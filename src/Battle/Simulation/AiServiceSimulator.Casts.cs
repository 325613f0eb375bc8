using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Grounds;
using Viruzurive.Battle.Rules.Matches;
using Viruzurive.Battle.Rules.Operations;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Common.Numbers;

namespace Viruzurive.Battle.Simulation;

/// <summary>One cast with what luck and the kindreds make of it.</summary>
public sealed partial class AiServiceSimulator
{
    private readonly StatisticsMatch statisticsMatch = new();

    private void Cast(Spell spell, GroundCell? inputCell, Unit caster)
    {
        MatchSimulatorStatistic.UnitStatistic counted = Statistic.Get(caster);
        counted.usedSpells.Add(spell.id);
        if (!caster.CanUseSpell(spell)) return;
        SpellContext context = new SpellContext(caster, inputCell, spell).CalculateLuck();
        if (context.casterLuck) counted.luck++;
        if (context.targetLuck) counted.evade++;
        if (!Proves(caster, Kindred.Name.WISE)) caster.SpendSpellCost(spell);
        if (!Proves(caster, Kindred.Name.FEAT)) caster.AddUsedSpell(spell);
        PlaySpellScenario(context);
        if (NomadTest(context))
        {
            context.CalculateLuck();
            PlaySpellScenario(context);
        }
        // New armour protects from now on.
        caster.team.match.RecalculateBonuses();
    }

    private void PlaySpellScenario(SpellContext context)
    {
        SceneUnitHealthSnapshot snapshot = new(context.caster.team.match);
        if (context.spell.inputRule.isUnitTarget)
        {
            RunOperations(context, snapshot);
            ChampionTest(context.caster, snapshot);
        }
        else RunOperations(context.Clone(), snapshot);
        DamnedBonusProcess(context.caster, snapshot);
    }

    private void RunOperations(SpellContext context, SceneUnitHealthSnapshot snapshot)
    {
        if (context.targetLuck) return;
        foreach (Operation operation in context.spell.operationsInOrder)
            foreach (GroundCell cell in operation.targetRule.Get(context.caster, context.cell, operation, context.spell))
            {
                Unit? target = cell.unit;
                OerationTargetCoroutine(operation, new(context.caster, cell, context.spell) { casterLuck = context.casterLuck, targetLuck = context.targetLuck });
                snapshot.registerTouchedUnit(target);
            }
    }

    private void OerationTargetCoroutine(Operation operation, SpellContext context)
    {
        statisticsMatch.Init(context.caster.team.match);
        operation.ExecuteInstant(context);
        bool onlyPlacesZone = operation.targetRule.id == "target_cell" && context.spell.inputRule.isZone;
        if (context.target is { } target && !onlyPlacesZone) CheckDeath(target);
        CountChanges(Statistic.Get(context.caster));
    }

    private void CountChanges(MatchSimulatorStatistic.UnitStatistic counted)
    {
        (int damage, int heal) = (0, 0);
        foreach ((Unit unit, int before) in statisticsMatch.unitsHealth)
        {
            int lost = before - unit.hp;
            if (lost < 1) heal -= lost;
            else
            {
                damage += lost;
                Statistic.Get(unit).damageReceived.Add(lost);
            }
            if (unit.dead) counted.killedEnemies++;
        }
        if (damage > 0) counted.damageCaused.Add(damage);
        if (heal > 0) counted.healed.Add(heal);
        statisticsMatch.Clear();
    }

    /// <summary>Whether the caster repeats the spell. That costs nothing.</summary>
    private bool NomadTest(SpellContext context)
    {
        (Unit caster, Spell spell) = (context.caster, context.spell);
        return !spell.Has<Teleport>()
            && !(spell.inputRule.isUnitTarget && context.target is { dead: true })
            && spell.main.targetRule.HasCandidates(caster, context.cell, spell.main, spell)
            && caster.alive
            && Proves(caster, Kindred.Name.NOMADS);
    }

    /// <summary>A share of all damage heals the caster, the killing blow's too.</summary>
    private void DamnedBonusProcess(Unit caster, SceneUnitHealthSnapshot snapshot)
    {
        int heal = Math.Abs((GameService.gameConfig.damnedBonus * snapshot.CalcDamage(caster.team.match, caster)).ToFixed());
        if (caster.alive && caster.hp < caster.maxhp && heal != 0 && Proves(caster, Kindred.Name.DAMNED)) caster.hp += heal;
    }

    /// <summary>Whom the spell has hurt may strike back.</summary>
    private void ChampionTest(Unit caster, SceneUnitHealthSnapshot snapshot)
    {
        if (caster.dead) return;
        Match match = caster.team.match;
        foreach (int id in snapshot.touchedUnits)
        {
            if (id == caster.id || match.GetUnitById(id) is not { alive: true } champion) continue;
            int loss = snapshot.GetDelta(champion);
            if (loss >= 0 || !Proves(champion, Kindred.Name.CHAMPIONS)) continue;
            int strike = (GameService.gameConfig.championsBonus * loss).ToFixed();
            strike = Operation.ApplyTargetTacticalCellEffect(strike, champion, caster);
            caster.hp += Operation.ApplyInventoryParamsArmorEffect(strike, caster);
            CheckDeath(caster);
        }
    }

    /// <summary>The chance is rolled only for units of that kindred.</summary>
    private bool Proves(Unit unit, Kindred.Name kindred)
    {
        if (unit.kindred != kindred || !unit.DoKindredCheck()) return false;
        Statistic.Get(unit).kindred++;
        return true;
    }
}

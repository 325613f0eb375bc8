/*
 * Turns what happens in a battle into statistics counters, reports to battleEventsReporter,
 * analytics events and news for the participants. The overrides take single deeds as they occur,
 * while the protected methods are for derived classes to call, for the result of a battle or a
 * wave. All of them rely on fields that DoInitialization fills, so it has to run first. Statistics
 * and reporter are optional, and without them their part is skipped; the tracker and the
 * participants are used without a check.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Metagame.BattleSetup;

/// <summary>Reports what happens in a battle to statistics and analytics. Only deeds of the player's own side count as his.</summary>
public abstract partial class MetagameInjection
{
    /// <summary>
    /// Null when the services offer no statistics, so every use here checks it first.
    /// </summary>
    private IUserStatistics? statistics;
    private IBattleEventsToMetagameReporter? battleEventsReporter;

    /// <summary>
    /// Holds null until DoInitialization has run, in spite of its type.
    /// </summary>
    protected IAnalyticsTracker analyticsTracker { get; private set; } = null!;

    /// <summary>
    /// Evaluated anew at each read: the same call counts while the player's team is active and is
    /// dropped while the other one is.
    /// </summary>
    private IUserStatistics? counted => userTeamActive ? statistics : null;

    /// <summary>
    /// A spell of several elements counts once under each of them but only once in spellsUsedTotal.
    /// With fire 2 and water 1, the fire elements grow by 2, the water elements by 1, both usage
    /// counters by 1, and the total by 1.
    /// </summary>
    public override void UnitSpellAppliedWith(int fire, int air, int earth, int water)
    {
        if (counted is not { } count)
            return;
        if (fire > 0)
            (count.fireElementsSpentTotal, count.fireSpellsUsageTotal) = (
                count.fireElementsSpentTotal + fire,
                count.fireSpellsUsageTotal + 1
            );
        if (air > 0)
            (count.airElementsSpentTotal, count.airSpellsUsageTotal) = (count.airElementsSpentTotal + air, count.airSpellsUsageTotal + 1);
        if (earth > 0)
            (count.earthElementsSpentTotal, count.earthSpellsUsageTotal) = (
                count.earthElementsSpentTotal + earth,
                count.earthSpellsUsageTotal + 1
            );
        if (water > 0)
            (count.waterElementsSpentTotal, count.waterSpellsUsageTotal) = (
                count.waterElementsSpentTotal + water,
                count.waterSpellsUsageTotal + 1
            );
        count.spellsUsedTotal++;
    }

    /// <summary>
    /// Reads statistics directly and not through counted, so it makes no difference here whose team
    /// is active. The analytics event stands outside the check and is sent even where nothing is
    /// counted.
    /// </summary>
    public override void SpellBookSpellAppliedWith(
        string spellId,
        SpellSrc.SpellType spellType,
        int spellLevel,
        int fire,
        int air,
        int earth,
        int water
    )
    {
        if (statistics is { } count)
        {
            if (fire > 0)
            {
                count.spellBookFireElementsSpendTotal += fire;
                count.spellBookSpellsWithFireElementTotal++;
                battleEventsReporter?.ReportSpellBookSpellApplied("Fire", battleRegimeId);
            }
            if (air > 0)
            {
                count.spellBookAirElementsSpendTotal += air;
                count.spellBookSpellsWithAirElementTotal++;
                battleEventsReporter?.ReportSpellBookSpellApplied("Air", battleRegimeId);
            }
            if (earth > 0)
            {
                count.spellBookEarthElementsSpendTotal += earth;
                count.spellBookSpellsWithEarthElementTotal++;
                battleEventsReporter?.ReportSpellBookSpellApplied("Earth", battleRegimeId);
            }
            if (water > 0)
            {
                count.spellBookWaterElementsSpendTotal += water;
                count.spellBookSpellsWithWaterElementTotal++;
                battleEventsReporter?.ReportSpellBookSpellApplied("Water", battleRegimeId);
            }
            // Outside the checks for single elements, so a spell of fire 3 and air 2 is reported
            // twice above, but adds 5 elements and one spell here.
            count.spellBookAllElementsSpendTotal += fire + air + earth + water;
            count.spellBookSpellsTotal++;
        }
        analyticsTracker.TrackEvent(
            "SpellUsed",
            new Dictionary<string, object>
            {
                ["elementName"] = spellType.ToString(),
                ["spellId"] = spellId,
                ["spellLevel"] = spellLevel,
            }
        );
    }

    public override void ElementCollected(TokenTypeEnum token, int amount)
    {
        if (counted is not { } count)
            return;
        // Tokens other than these four match no case and leave the counters as they are.
        switch (token)
        {
            case TokenTypeEnum.firePoints:
                count.fireElementsGatheredTotal += amount;
                break;
            case TokenTypeEnum.airPoints:
                count.airElementsGatheredTotal += amount;
                break;
            case TokenTypeEnum.earthPoints:
                count.earthElementsGatheredTotal += amount;
                break;
            case TokenTypeEnum.waterPoints:
                count.waterElementsGatheredTotal += amount;
                break;
        }
    }

    /// <summary>
    /// The reporter stands behind the same check as the counter, so both get the same amounts.
    /// </summary>
    public override void DamageCaused(int amount)
    {
        if (counted is not { } count)
            return;
        battleEventsReporter?.ReportDamagedCaused(amount, battleRegimeId);
        count.causedDamage += amount;
    }

    public override void AlliesXPRestored(int amount)
    {
        if (counted is { } count)
            count.restoredAlliesXP += amount;
    }

    public override void HeroKilled(Unit? killer, Unit victim)
    {
        // Goes by the victim alone: an enemy hero is reported whoever killed him, even with no
        // killer. An enemy whose name the repository doesn't know is left out.
        if (!victim.team.isPlayers && heroesRepository.GetHeroBy(victim.name) is { } enemy)
            battleEventsReporter?.ReportEnemyHeroKilled(enemy, battleRegimeId);
        // With no killer the name is empty and the pattern gives false. A SpellBookUnit of the
        // player's team also gives false, though its name is still passed on.
        participants.HeroKilled(
            killer?.name ?? "",
            killer is { team.isPlayers: true } and not SpellBookUnit,
            victim.name,
            victim.team.isPlayers
        );
    }

    public override void HeroRevived(Unit revivedHero) => participants.HeroRevived(revivedHero.name, revivedHero.hp);

    /// <summary>Counts a victory for each people and race among the player's heroes.</summary>
    protected void UpdateBattleStatistics()
    {
        if (statistics is null)
            return;
        IHero[] heroes = [.. playerUnits.Select(unit => participants.GetHeroBy(unit.name)).OfType<IHero>()];
        // Distinct makes this one victory for each kindred, however many heroes share it: kindreds
        // a, a and b give two increases. Heroes without a kindred are dropped by OfType.
        foreach (string kindred in heroes.Select(hero => hero.heroKindred?.id).OfType<string>().Distinct())
            statistics.IncreaseBattlesWonWithHeroKindred(kindred);
        foreach (string race in heroes.Select(hero => hero.heroRace?.id).OfType<string>().Distinct())
            statistics.IncreaseBattlesWonWithHeroRace(race);
    }

    /// <summary>
    /// Takes the heroes from the ids given to SetTeams, not from the units registered in battle, so
    /// ForgetUnits doesn't affect it.
    /// </summary>
    protected void NotifyBattleFinished() => battleEventsReporter?.ReportBattleFinished([.. GetHeroes(playerHeroesIds)], battleRegimeId);

    /// <param name="wave">The wave's index, from 0.</param>
    protected void SendArenaAnalytics(string eventType, string arenaEventId, int wave) =>
        analyticsTracker.TrackEvent(
            eventType,
            new Dictionary<string, object>
            {
                ["eventId"] = arenaEventId,
                ["wave"] = wave + 1,
                ["playerHeroes"] = playerHeroesStr,
                ["enemyHeroes"] = enemyHeroesStr,
            }
        );
}

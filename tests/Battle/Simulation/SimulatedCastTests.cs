/*
 * Casts a damaging spell through AiServiceSimulator in a small drawn battle, then compares health
 * and statistics with fixed numbers. The service needs both its statistic and its context before
 * ShowSpell.
 */
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Spells;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Routines;

namespace Viruzurive.Tests.Battle.Simulation;

/// <summary>A cast in a simulated match must have the same result as a cast on the screen.</summary>
public sealed class SimulatedCastTests
{
    /// <summary>
    /// The DAMNED caster starts at 50 and gains half the blow: 10 damage gives 55. The last case
    /// deals 20 to a target with 10 health and gives 60, so the whole blow counts, not the health
    /// that was left.
    /// </summary>
    [Theory]
    [InlineData("", 100, 10, 90, 50)]
    [InlineData("DAMNED", 100, 10, 90, 55)]
    [InlineData("DAMNED", 10, 20, null, 60)] // a killing blow feeds too
    public void Kindreds_take_their_part(string kindred, int health, int damage, int? healthLeft, int casterHealth)
    {
        using SmallBattle battle = new("Ab.c", heroes: new() { ['A'] = SmallBattle.Fighter with { kindredName = kindred } });
        battle['A'].hero.forceKindreds = true;
        battle['A'].hp = 50;
        battle['b'].hp = health;
        battle.context.isSimulated = true;
        MatchSimulatorStatistic statistic = new(battle.match);
        AiServiceSimulator service = new();
        service.InitWithStatistic(statistic).InitWithContext(battle.context);
        Spell spell = SmallBattle.Spell(
            "enemy",
            new SpellOperationSrc
            {
                operation = "hp",
                target = "target",
                value = $"-{damage}",
            }
        );

        service.ShowSpell(spell, battle['b'].cell, 0, battle['A']).RunCoroutineWithoutYields();

        // A killed unit is no longer found in its team, so its health reads as null.
        Assert.Equal(healthLeft, battle.match.team2.GetUnitById(battle['b'].id)?.hp);
        Assert.Equal(casterHealth, battle['A'].hp);
        Assert.Equal([damage], statistic.Get(battle['A']).damageCaused);
        Assert.Equal(healthLeft is null ? 1 : 0, statistic.Get(battle['A']).killedEnemies);
    }
}

using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.Arenas.Gladiators;

/// <summary>The fight of a pair, by the same rules whether somebody watches it or not.</summary>
public static class GladiatorFight
{
    private const int ChancesOfDefendersInDraw = 51;

    /// <summary>Sets up the battle. Both sides are led by the computer.</summary>
    public static IGladiatorBattleConfig SetUp(GladiatorPair pair) =>
        new GladiatorBattleConfig
        {
            mapName = pair.GetMap(),
            playerHeroesIds = pair.attacker,
            enemyHeroesIds = pair.defender,
            battleInjection = new GladiatorInjection(),
        };

    /// <summary>Whether the attackers win. The fight runs on another thread, so that the screen isn't held up.</summary>
    public static Task<bool> AttackersWin(GladiatorPair pair, int seed) => Task.Run(() => Decide(pair, seed));

    /// <summary>Whether the attackers win. If neither side has won when the time is up, chance decides.</summary>
    public static bool Decide(GladiatorPair pair, int seed)
    {
        GameService? before = GameService.Get;
        BotBattle? battle = null;
        try
        {
            battle = BotBattles.Begin(SetUp(pair).ToLevel(), seed, new WarmodeSimulatorInjection());
            while (!battle.isOver)
                battle.PlayTurn();
            if (battle.context.winner is { } winner)
                return winner == battle.match.team1;
        }
        catch (Exception fault)
        {
            Log.Error($"GladiatorFight.Decide ~ the pair {pair.id} can't fight", fault);
        }
        finally
        {
            battle?.Release();
            GameService.Get = before;
        }
        return new RandomGenerator(seed).Get(0, 100) >= ChancesOfDefendersInDraw;
    }
}

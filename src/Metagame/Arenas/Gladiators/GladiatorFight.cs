using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas.Gladiators;

namespace Viruzurive.Metagame.Arenas.Gladiators;

/// <summary>The fight of a pair, by the same rules whether somebody watches it or not.</summary>
public static class GladiatorFight
{
    private const int ChancesOfDefendersInDraw = 51;

    /// <summary>Nobody leads them but their own heads.</summary>
    public static IGladiatorBattleConfig SetUp(GladiatorPair pair) =>
        new GladiatorBattleConfig { mapName = pair.GetMap(), playerHeroesIds = pair.attacker, enemyHeroesIds = pair.defender, battleInjection = new GladiatorInjection() };

    /// <summary>On a core of its own: the screen goes on.</summary>
    public static Task<bool> AttackersWin(GladiatorPair pair, int seed) => Task.Run(() => Decide(pair, new(seed)));

    /// <summary>Whoever hasn't won in time leaves it to chance.</summary>
    public static bool Decide(GladiatorPair pair, RandomGenerator chance)
    {
        GameService? before = GameService.Get;
        UnseenBattles.UseRules();
        LevelConfig level = SetUp(pair).ToLevel();
        BotBattle? battle = null;
        try
        {
            battle = new(level, UnseenBattles.GroundOf(level.levelName), chance);
            while (!battle.isOver) battle.PlayTurn();
            if (battle.context.winner is { } winner) return winner == battle.match.team1;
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
        return chance.Get(0, 100) >= ChancesOfDefendersInDraw;
    }
}

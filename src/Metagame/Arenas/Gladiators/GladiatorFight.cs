using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.Arenas.Gladiators;

/// <summary>The fight of a pair, by the same rules whether somebody watches it or not.</summary>
public static class GladiatorFight
{
    private const int ChancesOfDefendersInDraw = 51;

    private static readonly Lazy<GameService> rules = new(static () =>
    {
        ContentFolder content = ContentFolder.Find();
        GameService started = new(BattleContent.Load(content), BattleNumbers.Read(content));
        started.Start();
        return started;
    });

    /// <summary>Nobody leads them but their own heads.</summary>
    public static BattleConfig SetUp(GladiatorPair pair) =>
        new() { mapName = pair.GetMap(), playerHeroesIds = [.. pair.attacker.Select(Lead)], enemyHeroesIds = [.. pair.defender.Select(Lead)], battleInjection = new GladiatorInjection() };

    /// <summary>On a core of its own: the screen goes on.</summary>
    public static Task<bool> WinsAttacker(GladiatorPair pair, int seed) => Task.Run(() => DecideForAttackers(pair, seed));

    /// <summary>Whoever hasn't won in time leaves it to chance.</summary>
    public static bool DecideForAttackers(GladiatorPair pair, int seed)
    {
        GameService? before = GameService.Get;
        GameService.Get = null;   // or the rules would not start
        GameService.Get = rules.Value;
        try
        {
            LevelConfig level = new() { levelName = pair.GetMap(), player = [.. pair.attacker.Select(Lead)], enemy = [.. pair.defender.Select(Lead)] };
            RandomGenerator chance = new(seed);
            BotBattle battle = new(level, GroundJson.Load(ContentFolder.Find(), level.levelName), chance);
            while (!battle.isOver) battle.PlayTurn();
            bool wins = battle.context.winner is { } winner ? winner == battle.match.team1 : chance.Get(0, 100) >= ChancesOfDefendersInDraw;
            battle.Release();
            return wins;
        }
        finally
        {
            GameService.Get = before;
        }
    }

    private static string Lead(string heroId) => heroId + WarmodeUnit.OtherPlayersHero;
}

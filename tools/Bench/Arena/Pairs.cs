using System.Text.Json.Nodes;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Bench.Arena;

/// <summary>Lets the gladiators' pairs fight, watched and unwatched: neither side may be a safe bet.</summary>
internal static class Pairs
{
    private const string OwnMap = "gladiators_arena";

    public static void Print(Func<string, bool> isWanted, int fights, int threads)
    {
        JsonNode[] pairs = [.. Ladder.Read("GladiatorConfig")["pair"]!.AsArray().Where(pair => isWanted((string)pair!["id"]!))!];
        if (pairs.Length > 0) Console.WriteLine("\n| pair | the attackers win %, unwatched | watched | nobody % | rounds |\n|---|---|---|---|---|");
        foreach (JsonNode pair in pairs)
        {
            LevelConfig level = new() { levelName = (string)pair["map"]! is { Length: > 0 } map ? map : OwnMap, player = Team(pair, "attacker"), enemy = Team(pair, "defender") };
            (bool? Won, int Rounds)[] watched = [.. Enumerable.Range(1, fights).AsParallel().WithDegreeOfParallelism(threads).Select(seed => Watch(level, seed * 7907))];
            (int attackers, int nobody) = Simulate(level, fights);
            // Who bets on a draw has lost to chance: 49 of 100 go to the attackers.
            Console.WriteLine($"| {pair["id"]} | {100 * (attackers + .49 * nobody) / fights:0} | {100.0 * watched.Count(fight => fight.Won == true) / Math.Max(1, watched.Count(fight => fight.Won is not null)):0} "
                + $"| {100.0 * nobody / fights:0} | {watched.Average(fight => fight.Rounds):0.0} |");
        }
    }

    private static string[] Team(JsonNode pair, string side) => [.. pair[side]!.AsArray().Select(hero => (string)hero! + WarmodeUnit.OtherPlayersHero)];

    private static (bool? Won, int Rounds) Watch(LevelConfig level, int seed)
    {
        BotBattle battle = BotBattles.Begin(level, seed, new WarmodeSimulatorInjection());
        while (!battle.isOver) battle.PlayTurn();
        (bool?, int) result = (battle.context.winner is { } winner ? winner == battle.match.team1 : null, Math.Max(battle.match.team1.round, battle.match.team2.round) + 1);
        battle.Release();
        return result;
    }

    /// <summary>As the window does it for whoever doesn't want to watch.</summary>
    private static (int Attackers, int Nobody) Simulate(LevelConfig level, int fights)
    {
        (int attackers, int nobody, int begun) = (0, 0, 0);
        GroundJson map = GroundJson.Load(ContentFolder.Find(), level.levelName);
        Watch(level, 1);   // starts the rules on this thread
        MatchSimulatorJob job = new();
        job.Start(() => begun++ < fights ? GameService.MapLoader.LoadMap(level, map, null, new(begun * 31)) : null, statistic =>
        {
            if (statistic.team1Win) attackers++;
            else if (!statistic.team2Win) nobody++;
        });
        SpinWait.SpinUntil(() => job.IsDone);
        if (job.error is { } fault) throw fault;
        return (attackers, nobody);
    }
}

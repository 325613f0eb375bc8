/*
 * Lets bots play whole matches against each other, one after another on the calling thread, and
 * times each call that plays a unit. Take loads the content, starts the game service, plays the
 * warm-up and then the matches that count; Play runs a single match and adds its times to the
 * shared list. All matches are over before the first figure is returned.
 */
using System.Diagnostics;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Content;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Bench;

/// <summary>Measures how long a bot thinks about its turn, and how long a whole match of three against three takes one core.</summary>
internal sealed class BotDecisions : IMeasurement
{
    private const string Map = "meadow_ford";
    private const int TeamSize = 3;
    private const int WarmUp = 100;
    private const int Matches = 200;

    public IReadOnlyList<string> names => ["decision_ms_p50", "decision_ms_p99", "match_core_s"];

    public IEnumerable<Figure> Take()
    {
        ContentFolder folder = ContentFolder.Find();
        BattleContent content = BattleContent.Load(folder);
        GroundJson map = GroundJson.Load(folder, Map);
        // The service is reached through a static property, so it is emptied before this one
        // starts and again once the matches are played.
        GameService.Get = null;
        new GameService(content, BattleNumbers.Read(folder)).Start();
        string[] heroes =
        [
            .. from hero in content.heroes
            where hero is { systemCharacter: false, skinOfHero: "", aiScheme: "" }
            select hero.id + WarmodeUnit.OtherPlayersHero,
        ];

        List<double> decisions = [];
        for (int seed = 0; seed < WarmUp; seed++)
            Play(heroes, map, seed, decisions);
        // The warm-up only gets the code compiled, so its times are dropped. Its seeds, 0 to 99,
        // come again among those measured.
        decisions.Clear();
        long start = Stopwatch.GetTimestamp();
        for (int seed = 0; seed < Matches; seed++)
            Play(heroes, map, seed, decisions);
        // Covers everything in Play, including the draw of the heroes and the setup of the battle,
        // not just the decisions.
        double seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        GameService.Get = null;

        decisions.Sort();
        // The list has to be sorted by now: of 1000 decisions, index 500 is the median and index
        // 990 the 99th percentile.
        yield return new(names[0], decisions[decisions.Count / 2], "ms");
        yield return new(names[1], decisions[decisions.Count * 99 / 100], "ms");
        yield return new(names[2], seconds / Matches, "s");
    }

    private static void Play(string[] heroes, GroundJson map, int seed, List<double> decisions)
    {
        // One generator draws the teams and then serves the battle, so the seed settles both. An
        // extra draw in between would change all matches.
        RandomGenerator chance = new(seed);
        string[] drawn = [.. heroes.Shuffle(chance)];
        BotBattle battle = new(
            new()
            {
                levelName = Map,
                player = drawn[..TeamSize],
                enemy = drawn[TeamSize..(2 * TeamSize)],
            },
            map,
            chance
        );
        while (!battle.isOver)
        {
            // Only the unit's play is timed; passing the turn stays outside.
            long start = Stopwatch.GetTimestamp();
            BotBattle.PlayUnit(battle.context);
            decisions.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            battle.PassTurn();
        }
        battle.Release();
    }
}

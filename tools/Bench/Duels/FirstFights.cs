/*
 * Plays the first ten fights of the campaign many times with bots on both sides, and prints a
 * table line for each and one for all together. Print reads enemies and maps from the content
 * files and has several threads call Fight, which plays one battle and returns its counts. The
 * counts travel in an array of twelve places, whose meanings Fight and Show share; tally adds them
 * up for one fight of the campaign, and sum for all ten.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Steps;
using Viruzurive.Battle.Rules.Teams;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.Battle.Simulation;
using Viruzurive.Common.Content;
using Viruzurive.Player.Numbers;
using Viruzurive.Server.Duels;

namespace Viruzurive.Bench.Duels;

/// <summary>The first fights of the campaign, again and again: how often costly casts miss, and how often a healthy hero falls within a round.</summary>
internal static class FirstFights
{
    /// <summary>The heroes' level in each fight, as <c>./bench campaign</c> has it.</summary>
    private static readonly int[] levels = [1, 1, 2, 2, 3, 3, 4, 5, 6, 7];

    public static void Print(DuelsBook book, int workers, int fights)
    {
        string[] team = ["WREN", "ALDOUS", "IRIAM"];
        JsonNode all = JsonNode.Parse(File.ReadAllText(ContentFolder.Find().PathOf("Metagame/Warmode/Maps/map_1/provinces_config.json")))!;
        JsonArray provinces = all.AsObject().First().Value!.AsArray();
        Console.WriteLine(
            "| fight | level | won % | rounds | cheap casts missed % | costly casts missed % | fights in which a costly cast missed % | heroes' criticals a fight | enemies' criticals a fight | healthy hero fell within a round, % of fights | by criticals, % |\n|---|---|---|---|---|---|---|---|---|---|---|"
        );
        // The places are: 0 won, 1 rounds, 2 and 3 cheap casts and their misses, 4 and 5 the same
        // for costly ones, 6 battles with a costly miss, 7 and 8 criticals of heroes and enemies,
        // 9 healthy heroes fallen, 10 those of them hit by a critical, 11 a mark used within
        // Fight.
        double[] sum = new double[12];
        for (int number = 1; number <= levels.Length; number++)
        {
            // As number starts at 1, the first province is passed over, and the list needs at
            // least eleven.
            string[] enemies = [.. provinces[number]!["defenders"]!.AsArray().Select(one => (string)one!)];
            string map = (string)provinces[number]!["map"]!;
            int level = levels[number - 1],
                next = -1;
            double[] tally = new double[12];
            Lock gate = new();
            Thread[] threads = [.. Enumerable.Range(0, workers).Select(_ => new Thread(Work))];
            foreach (Thread thread in threads)
                thread.Start();
            foreach (Thread thread in threads)
                thread.Join();
            for (int i = 0; i < sum.Length; i++)
                sum[i] += tally[i];
            Show($"1.{number} {string.Join(" ", enemies)}", level.ToString(CultureInfo.InvariantCulture), tally, fights);

            void Work()
            {
                for (int fight; (fight = Interlocked.Increment(ref next)) < fights; )
                {
                    // The battle runs outside the lock, and just the adding waits. Seeds of
                    // different provinces stay apart up to 100,000 fights: fight 7 of number 3
                    // gets 300,007.
                    double[] one = Fight(book.MakeTeam(team, level, fight), enemies, map, fight + number * 100_000);
                    lock (gate)
                        for (int i = 0; i < one.Length; i++)
                            tally[i] += one[i];
                }
            }
        }
        // The percentages of this line come from the added counts, so a province with many casts
        // weighs more in them than one with few.
        Show("all", "", sum, levels.Length * fights);
    }

    /// <summary>
    /// Misses are divided by casts, everything else by fights. These are doubles, so a line without
    /// any costly cast shows NaN there and does not throw.
    /// </summary>
    private static void Show(string name, string level, double[] t, int fights) =>
        Console.WriteLine(
            string.Create(
                CultureInfo.InvariantCulture,
                $"| {name} | {level} | {100 * t[0] / fights:0} | {t[1] / fights:0.0} | {100 * t[3] / t[2]:0} | {100 * t[5] / t[4]:0} | {100 * t[6] / fights:0} | {t[7] / fights:0.0} | {t[8] / fights:0.0} | {100 * t[9] / fights:0.0} | {100 * t[10] / fights:0.0} |"
            )
        );

    private static double[] Fight(Duelist[] heroes, string[] enemies, string map, int seed)
    {
        const int Costly = 4;
        double[] t = new double[12];
        BotBattle battle = BotBattles.Begin(
            new()
            {
                levelName = map,
                player = [.. heroes.Select(hero => hero.id)],
                enemy = enemies,
            },
            seed,
            new Guests(heroes)
        );
        Team own = battle.match.team1;
        // Both dictionaries hold what is known since a hero's own last turn: his share of health
        // at its start and the criticals taken from then on. Enemies have no entry, and the
        // lookups below pass them over for that reason.
        Dictionary<int, double> health = own.units.ToDictionary(unit => unit.id, _ => 1.0);
        Dictionary<int, int> criticals = own.units.ToDictionary(unit => unit.id, _ => 0);
        // A battle that drags on is cut off when either team's round reaches 40; without a winner
        // it counts as not won.
        while (!battle.isOver && Math.Max(battle.match.team1.round, battle.match.team2.round) < 40)
        {
            // This has to come before PlayTurn, while the hero still has the health with which his
            // turn begins.
            if (battle.context.activeUnit is { } active && health.ContainsKey(active.id))
                (health[active.id], criticals[active.id]) = ((double)active.hp / active.maxhp, 0);
            StepRecord record = StepRecorder.Record(battle.match, battle.PlayTurn);
            Unit? caster = null;
            foreach (StepEvent happened in record.events)
                switch (happened)
                {
                    case StepEvent.SpellCast cast:
                        caster = cast.action.caster;
                        bool isOwn = caster.team == own;
                        if (cast.action.casterLuck)
                            t[isOwn ? 7 : 8]++;
                        if (!isOwn && cast.action.casterLuck && cast.action.target is { } hit && criticals.ContainsKey(hit.id))
                            criticals[hit.id]++;
                        // The break leaves the switch and goes on with the next event. Casts that
                        // cannot be evaded stay out of the count, or they would lower the share of
                        // misses.
                        if (!isOwn || !cast.action.spell.canBeEvaded)
                            break;
                        // Adds up the four elements for this caster: 2 fire and 2 water make a
                        // costly spell, 3 fire alone a cheap one.
                        bool isCostly =
                            cast.action.spell.fire(caster)
                                + cast.action.spell.water(caster)
                                + cast.action.spell.earth(caster)
                                + cast.action.spell.air(caster)
                            >= Costly;
                        t[isCostly ? 4 : 2]++;
                        if (cast.action.targetLuck)
                        {
                            t[isCostly ? 5 : 3]++;
                            if (isCostly)
                                t[11] = 1;
                        }
                        break;
                    // The events are read after the turn is over, so the health noted earlier
                    // decides: 45 of 50 is .9 and still healthy.
                    case StepEvent.UnitDied death when health.TryGetValue(death.unit, out double before) && before >= .9:
                        t[9]++;
                        if (criticals[death.unit] > 0)
                            t[10]++;
                        break;
                }
        }
        // The mark is set to 1 and not counted up, so two costly misses in one battle still make
        // one battle.
        t[6] = t[11];
        t[0] = battle.context.winner == own ? 1 : 0;
        t[1] = Math.Max(battle.match.team1.round, battle.match.team2.round) + 1;
        // The winner and the rounds are read before this, while the battle is still held.
        battle.Release();
        return t;
    }

    /// <summary>
    /// Hands the battle the duelists made by Print, looked up by id, with null for an id that is
    /// not among them, and answers for both teams alike that a bot plays.
    /// </summary>
    private sealed class Guests(Duelist[] heroes) : IBattleInjection
    {
        public IBattleParticipant? GetParticipantBy(string heroId) => Array.Find(heroes, hero => hero.id == heroId);

        public bool IsHeroBot(bool isBot, Team team) => true;
    }
}

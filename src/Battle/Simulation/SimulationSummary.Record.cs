/*
 * Boils the statistics of one level's matches down to texts, which ExportAsCsv then reads by the
 * keys of SimulationSummary.header. The constructor does all the work: it writes the level's own
 * entries and hands each side's data to AddWins and AddTeam, which in turn calls AddUnit for each
 * place in the team. CreateHeader spells the same keys separately, so a key changed here must
 * change there too, or its cells stay empty.
 */
using System.Text;
using Viruzurive.Battle.Rules.Maps;
using Viruzurive.Common.Lifetime;

namespace Viruzurive.Battle.Simulation;

public sealed partial class SimulationSummary
{
    /// <summary>The results of one level's matches, as texts.</summary>
    public sealed class Record : ObjectUnderProfiler
    {
        /// <summary>
        /// CreateHeader counts to the same number with a literal of its own. AddTeam also indexes
        /// this far, so each match needs at least this many units in a team.
        /// </summary>
        private const int UnitsShown = 3;

        private readonly Dictionary<string, string> records = [];
        private readonly int runs;

        public Record(IReadOnlyList<MatchSimulatorStatistic> statistics, LevelConfig level, TimeSpan elapsed, int runs)
        {
            // Must come before the AddTeam calls, since Share divides by it.
            this.runs = runs;
            records["level"] = level.levelName;
            records["time"] = elapsed.ToString("c");
            records["runs"] = runs.ToString();
            records["draw"] = statistics.Count(match => match.draw).ToString();
            AddWins("team1", [.. from match in statistics where match.team1Win select match.team1WinRound]);
            AddWins("team2", [.. from match in statistics where match.team2Win select match.team2WinRound]);
            AddTeam("team1", [.. statistics.Select(match => match.team1)]);
            AddTeam("team2", [.. statistics.Select(match => match.team2)]);
        }

        public string? Get(string key) => records.GetValueOrDefault(key);

        private static string Log(float value) => value.ToString("F2");

        private void AddWins(string team, IReadOnlyList<int> rounds)
        {
            records[$"{team}_win"] = rounds.Count.ToString();
            // The average is taken over the won matches only, not over all runs: wins in rounds 4
            // and 5 give 4.5. Without a win it is 0, which avoids a division by zero.
            records[$"{team}_round"] = Log(rounds.Count == 0 ? 0 : (float)rounds.Sum() / rounds.Count);
        }

        private void AddTeam(string team, IReadOnlyList<List<MatchSimulatorStatistic.UnitStatistic>> matches)
        {
            for (int number = 1; number <= UnitsShown; number++)
            {
                // Counts the matches that ended with exactly this many survivors. Matches with 3,
                // 1 and 0 survivors add one to surv3 and one to surv1; the last is counted
                // nowhere.
                records[$"{team}_surv{number}"] = matches.Count(units => units.Count(unit => !unit.dead) == number).ToString();
                AddUnit(team, number, [.. matches.Select(units => units[number - 1])]);
            }
        }

        private void AddUnit(string team, int number, IReadOnlyList<MatchSimulatorStatistic.UnitStatistic> matches)
        {
            records[$"{team}_dmg{number}"] = PerMatch(unit => unit.damageCaused.Sum());
            records[$"{team}_get{number}"] = PerMatch(unit => unit.damageReceived.Sum());
            records[$"{team}_heal{number}"] = PerMatch(unit => unit.healed.Sum());
            string name = $"{team}_unit{number}";
            // A plain number of matches, unlike the averages around it.
            records[$"{name}_surv"] = matches.Count(unit => !unit.dead).ToString();
            records[$"{name}_kill"] = PerMatch(unit => unit.killedEnemies);
            records[$"{name}_kindred"] = PerMatch(unit => unit.kindred);
            records[$"{name}_luck"] = PerMatch(unit => unit.luck);
            records[$"{name}_evade"] = PerMatch(unit => unit.evade);
            records[$"{name}_refill"] = PerMatch(unit => unit.refill);
            records[$"{name}_spell"] = ListCounts(matches.SelectMany(unit => unit.usedSpells).CountBy(spell => spell));
            records[$"{name}_token"] = ListCounts(matches.SelectMany(unit => unit.tokens));

            string PerMatch(Func<MatchSimulatorStatistic.UnitStatistic, int> count) => Log(Share(matches.Sum(count)));
        }

        /// <summary>Writes the sum, and then each id with its own count.</summary>
        private string ListCounts(IEnumerable<KeyValuePair<string, int>> counts)
        {
            // Adds up pairs with the same id and keeps the ids in order of first appearance. With
            // 2 runs, the pairs a 3, b 1, a 1 give the shares 2.5 in all, 2 for a and 0.5 for b.
            OrderedDictionary<string, int> totals = [];
            foreach ((string id, int count) in counts)
                totals[id] = totals.GetValueOrDefault(id) + count;
            StringBuilder text = new(Log(Share(totals.Values.Sum())));
            foreach ((string id, int total) in totals)
                text.Append($"/{id}[{Log(Share(total))}]");
            return text.ToString();
        }

        /// <summary>
        /// Divides by the runs asked for, not by the number of statistics. Below one run the total
        /// is returned undivided.
        /// </summary>
        private float Share(int total) => runs >= 1 ? (float)total / runs : total;
    }
}

using System.Text.RegularExpressions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// Writes the notes that a beaten player reads about a province: who would win there, what would help, and which defender to beware of. All
/// of it is tried out in battles.
/// </summary>
internal static partial class Notes
{
    private const int More = 3,
        MostBehind = 4,
        LeastChoice = 5;

    private static readonly (string Name, Func<Fighter, Fighter> Improve, bool IsOftenOffered)[] improvements =
    [
        (nameof(ProvinceTipSettings.improveVitality), static hero => hero.With(Fighter.Vitality, More), true),
        (nameof(ProvinceTipSettings.improveMight), static hero => hero.With(Fighter.Might, More), false),
        (nameof(ProvinceTipSettings.improveRegeneration), static hero => hero.With(Fighter.Regeneration, More), true),
        (nameof(ProvinceTipSettings.improveIntelligence), static hero => hero.With(Fighter.Intelligence, More), false),
        (nameof(ProvinceTipSettings.improveLuck), static hero => hero.With(Fighter.Luck, More), true),
        (nameof(ProvinceTipSettings.improveDexterity), static hero => hero.With(Fighter.Dexterity, More), true),
        (nameof(ProvinceTipSettings.improveArmor), static hero => hero.With(Fighter.Armor, More), false),
        (nameof(ProvinceTipSettings.improveKindred), static hero => hero.WithLevels(More), false),
    ];

    /// <summary>The advice against each kind of defender.</summary>
    private static readonly (string Tactics, string[] Against)[] sayings =
    [
        ("HEALER", ["TEMPLAR", "WOLF_SHAMAN"]),
        ("FLAG", ["STANDARD_BEARER"]),
        ("TUNE", ["ORC_HORNBLOWER"]),
        ("CLOSE", ["POACHER"]),
        ("KEG", ["RIVER_PIRATE"]),
        ("SCYTHE", ["BONE_REAPER"]),
        ("DISTANCE", ["EXECUTIONER"]),
        ("SINGLY", ["WARLORD", "ROLF", "RALF", "RUDOLF"]),
        ("BEHIND", ["ORC_BREAKER"]),
        ("RUST", ["SKELETON"]),
        ("HELPING", ["ORC_GRUNT"]),
        ("ANGLE", ["FARMHAND", "VILLAGE_GUARD", "RAIDER"]),
        ("ARMOUR", ["MERCENARY"]),
        ("RESERVE", ["GRAVEDIGGER", "LORENZ"]),
        ("POCKETS", ["BANDIT"]),
        ("TOGETHER", ["TRACKER"]),
        ("BANDAGE", ["SQUIRE"]),
    ];

    /// <summary>Writes the notes into the chapters' maps.</summary>
    /// <param name="only">The provinces whose notes are made anew, such as "5.18"; none for all of them.</param>
    public static void Write(IEnumerable<Mayor> players, string[] only)
    {
        Dictionary<string, int> said = only.Length == 0 ? [] : CountKept(only);
        List<Trial> trials = [];
        foreach (
            IGrouping<(int, int), Attempt> province in players
                .SelectMany(player => player.diary.Attempts)
                .GroupBy(attempt => (attempt.Chapter, attempt.Province))
                .Where(group => only.Length == 0 || only.Contains($"{group.Key.Chapter + 1}.{group.Key.Province}"))
                .OrderBy(group => group.Key)
        )
        {
            Attempt[] tries = [.. province];
            HeroPropertiesSrc[] heroes = [.. tries[0].Heroes.Where(hero => tries.All(one => one.Heroes.Any(other => other.id == hero.id)))];
            foreach (Fighter defender in tries[0].Battle.defenders)
                SayingAgainst(defender.id); // before hours are spent on him
            // Nobody sends heroes whom he hasn't raised, however good they would be.
            double good = tries.Average(one => one.Battle.TeamLevel) - MostBehind;
            trials.Add(
                new(
                    tries,
                    [
                        .. heroes
                            .Select(hero =>
                                (Hero: hero, Level: tries.Average(one => one.Roster.First(other => other.id == hero.id).currentLevel))
                            )
                            .OrderByDescending(one => one.Level)
                            .Where((one, i) => i < LeastChoice || one.Level >= good)
                            .Select(one => one.Hero),
                    ]
                )
            );
        }
        Note[] notes = [.. trials.AsParallel().AsOrdered().Select(static trial => trial.Run())];
        foreach (IGrouping<int, Note> chapter in notes.GroupBy(note => note.Chapter))
        {
            string file = ContentFolder.Find().PathOf($"Metagame/Warmode/Maps/map_{chapter.Key + 1}/provinces_config.json"),
                text = File.ReadAllText(file);
            foreach (Note note in chapter)
            {
                // Names the defender who hinders most; among equals, the one whose advice has been used least so far.
                string tactics = note.InTheWay.Select(SayingAgainst).MinBy(saying => said.GetValueOrDefault(saying))!;
                said[tactics] = said.GetValueOrDefault(tactics) + 1;
                int at = text.IndexOf($"\"tag\": \"{note.Province}\"", StringComparison.Ordinal);
                text =
                    text[..at]
                    + OneNote()
                        .Replace(
                            text[at..],
                            $$"""{"possibleTeam": "{{string.Join(';', note.Team)}}", {{string.Concat(note.Helps.Select(name => $"\"{name}\": true, "))}}"tacticsLocalizationId": "tips/ID_TIP_{{tactics}}"}""",
                            1
                        );
                Console.WriteLine(
                    $"| {note.Chapter + 1} {note.Province} | {string.Join(", ", note.Team)} | {100 * note.Wins:0} | {string.Join(", ", note.Helps)} | {tactics} |"
                );
            }
            File.WriteAllText(file, text);
        }
    }

    /// <summary>Counts how often the notes that stay give each advice.</summary>
    private static Dictionary<string, int> CountKept(string[] changed) =>
        (
            from chapter in Enumerable.Range(1, 5)
            from province in StrictJson
                .ReadFile<ProvincesParametersConfig>(
                    ContentFolder.Find().PathOf($"Metagame/Warmode/Maps/map_{chapter}/provinces_config.json")
                )
                .provinces
            let tactics = province.tipSettings?.tacticsLocalizationId
            where !changed.Contains($"{chapter}.{province.id}") && tactics is not null
            select tactics.Replace("tips/ID_TIP_", "", StringComparison.Ordinal)
        )
            .CountBy(advice => advice)
            .ToDictionary();

    /// <summary>The advice against this kind of defender.</summary>
    public static string SayingAgainst(string defender) =>
        sayings.Single(saying => Array.Exists(saying.Against, kind => defender.StartsWith(kind, StringComparison.Ordinal))).Tactics;

    [GeneratedRegex("(?<=\"tipSettings\": )\\{[^}]*\\}")]
    private static partial Regex OneNote();

    /// <param name="Wins">The share of battles that this team wins in the province.</param>
    /// <param name="InTheWay">The defenders without whom the team would win most often.</param>
    private sealed record Note(int Chapter, string Province, string[] Team, double Wins, string[] Helps, string[] InTheWay);

    /// <summary>Tries out battles for one province, with the heroes that all players have when they get there.</summary>
    private sealed class Trial(Attempt[] tries, HeroPropertiesSrc[] heroes)
    {
        private const double AsGood = .04,
            Halved = .4;

        private int battles;

        public Note Run()
        {
            List<HeroPropertiesSrc[]> teams = [];
            for (int a = 0; a < heroes.Length; a++)
            for (int b = a + 1; b < heroes.Length; b++)
            for (int c = b + 1; c < heroes.Length; c++)
                teams.Add([heroes[a], heroes[b], heroes[c]]);

            // The enemies' strength is set so that an average team wins half of its battles. Otherwise all teams would win or all would
            // lose, and couldn't be compared.
            HeroPropertiesSrc[][] some = [.. teams.Where((_, i) => i % Math.Max(1, teams.Count / 8) == 0)];
            double hard = FindEven(strength => some.Average(team => Chance(team, 4, strength)));
            (HeroPropertiesSrc[] Team, double Won)[] best = [.. teams.Select(team => (team, Chance(team, 4, hard)))];
            foreach ((int keep, int fights) in new[] { (16, 16), (5, 60) })
                best =
                [
                    .. best.OrderByDescending(team => team.Won).Take(keep).Select(team => (team.Team, Chance(team.Team, fights, hard))),
                ];
            // Equals take turns from province to province, so that everybody is named somewhere.
            double most = best.Max(team => team.Won);
            HeroPropertiesSrc[][] equals = [.. best.Where(team => team.Won >= most - AsGood).Select(team => team.Team)];
            HeroPropertiesSrc[] chosen = equals[tries[0].Province % equals.Length];

            double even = FindEven(strength => Chance(chosen, 24, strength)),
                without = Chance(chosen, 160, even);
            double[] gains = [.. improvements.Select(improvement => Chance(chosen, 110, even, improvement.Improve) - without)];
            int common = Enumerable.Range(0, gains.Length).Where(i => improvements[i].IsOftenOffered).MaxBy(i => gains[i]);
            string[] defenders = [.. tries[0].Battle.defenders.Select(defender => defender.id).Distinct()];
            double[] relief = [.. defenders.Select(id => Chance(chosen, 90, even, weak: id))];
            return new(
                tries[0].Chapter,
                tries[0].Name,
                [.. chosen.Select(hero => hero.id)],
                Chance(chosen, 60, 1),
                [.. improvements.Where((_, i) => i == common || gains[i] >= gains.Max() / 2).Select(improvement => improvement.Name)],
                [.. defenders.Where((_, i) => relief[i] >= relief.Max() - AsGood)]
            );
        }

        /// <param name="weak">The id of a defender who fights with half his strength; none for no one.</param>
        private double Chance(
            HeroPropertiesSrc[] team,
            int fights,
            double strength,
            Func<Fighter, Fighter>? improve = null,
            string? weak = null
        )
        {
            int shares = Math.Min(tries.Length, fights);
            double won = 0;
            for (int i = 0; i < shares; i++)
            {
                Rehearsal battle = tries[(battles + i) % tries.Length].Battle;
                Fighter[] trained = [.. team.Select(hero => new Fighter(hero, battle.team)).Select(hero => improve?.Invoke(hero) ?? hero)];
                Fighter[] defenders =
                [
                    .. battle.defenders.Select(defender =>
                        defender.Stronger(strength * (defender.id == weak ? Halved : 1), .5 + strength / 2)
                    ),
                ];
                won += new Rehearsal(battle, trained, defenders).Chance(fights / shares, battles += 7, isWell: true);
            }
            return won / shares;
        }

        private static double FindEven(Func<double, double> chance)
        {
            double low = .4,
                high = 6;
            for (int step = 0; step < 5; step++)
            {
                double middle = (low + high) / 2;
                if (chance(middle) > .5)
                    low = middle;
                else
                    high = middle;
            }
            return (low + high) / 2;
        }
    }
}

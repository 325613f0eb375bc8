using System.Globalization;
using System.Text.RegularExpressions;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.BattleScene.Speech;
using Viruzurive.Common.Content;
using Viruzurive.Common.Json;
using Viruzurive.Core.Services;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Warmode.Provinces;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// Finds other defenders for each province: those against whom the first three heroes do badly while other teams do well. Levels stay as
/// they are or rise by one step, and whoever speaks there stays.
/// </summary>
internal sealed partial class Lineups
{
    private const int Quick = 4,
        Careful = 10,
        Finalists = 10,
        Reserves = 2,
        TeamSize = 3,
        LevelStep = 3;
    private const double WithBoosters = 1.18;

    private readonly Dictionary<string, (HeroPropertiesSrc Record, Fighter Fighter)> soldiers;
    private readonly ILookup<string, string> talks;
    private readonly bool hasBoosters;

    /// <param name="game">Any game: it only tells what each defender is like.</param>
    /// <param name="hasBoosters">Whether the players can afford all boosters in each battle, which makes up for a weak team.</param>
    public Lineups(WindowlessGame game, bool hasBoosters)
    {
        this.hasBoosters = hasBoosters;
        ContentFolder content = ContentFolder.Find();
        IHeroesRepository everybody = game.Get<IHeroesRepository>(SubsystemIdentity.EXTENDED_HEROES_REPOSITORY);
        soldiers = BattleContent
            .Load(content)
            .heroes.Where(hero => Soldier().IsMatch(hero.id))
            .ToDictionary(hero => hero.id, hero => (hero, new Fighter(everybody.GetHeroBy(hero.id)!, hero)));
        talks = StrictJson
            .ReadFile<ScenarioSpeechConfig>(content.PathOf("Configs/ScenarioSpeech.json"))
            .dialogs.SelectMany(talk => talk.dialog.Select(line => (talk.id, line.heroId)))
            .ToLookup(line => line.id, line => line.heroId);
    }

    /// <param name="chapter">The chapter to look at, from 1 on.</param>
    public void Print(IReadOnlyList<Mayor> players, int chapter)
    {
        ProvinceSettings[] provinces = StrictJson
            .ReadFile<ProvincesParametersConfig>(ContentFolder.Find().PathOf($"Metagame/Warmode/Maps/map_{chapter}/provinces_config.json"))
            .provinces;
        string[] kinds = [.. provinces.SelectMany(province => province.defenders).Where(soldiers.ContainsKey).Select(KindOf).Distinct()];
        Console.WriteLine("| province | defenders | others win % | the first three win % |\n|---|---|---|---|");
        foreach (ProvinceSettings province in provinces.Where(province => province.defenders.Length == TeamSize))
        {
            Attempt[] usual = AttemptsOf(players.Where(player => !player.habit.IsStubborn), chapter, province),
                few = AttemptsOf(players.Where(player => player.habit.IsStubborn), chapter, province);
            if (usual.Length == 0 || few.Length == 0 || !province.defenders.All(soldiers.ContainsKey))
                continue;
            string[][] all = [province.defenders, .. OthersFor(province, kinds)];
            (string[] Team, double Gap)[] measured =
            [
                .. all.AsParallel().Select(team => (team, Chance(usual, team, Quick, 0) - Chance(few, team, Quick, 0))),
            ];
            IEnumerable<(string[] Team, double Usual, double Few)> best = measured
                .OrderByDescending(one => one.Team == province.defenders)
                .ThenByDescending(one => one.Gap)
                .Take(Finalists)
                .AsParallel()
                .AsOrdered()
                .Select(one => (one.Team, Chance(usual, one.Team, Careful, Reserves), Chance(few, one.Team, Careful, 0)));
            foreach ((string[] team, double others, double three) in best)
                Console.WriteLine(
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"| {chapter}.{province.id} {province.tag} | {string.Join(", ", team)} | {100 * others:0} | {100 * three:0} |"
                    )
                );
        }
    }

    private static Attempt[] AttemptsOf(IEnumerable<Mayor> players, int chapter, ProvinceSettings province) =>
        [.. players.SelectMany(player => player.diary.Attempts).Where(one => one.Chapter == chapter - 1 && one.Province == province.id)];

    /// <summary>
    /// All teams of the chapter's kinds that include whoever speaks for the province. Their levels are those of today's defenders or a step
    /// higher.
    /// </summary>
    private IEnumerable<string[]> OthersFor(ProvinceSettings province, string[] kinds)
    {
        int[] levels = [.. province.defenders.Select(id => int.Parse(id[(id.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture))];
        HashSet<string> speakers = [.. SpeechId().Matches(province.scenarioSpeech).SelectMany(id => talks[id.Value])];
        speakers.IntersectWith(province.defenders.Select(id => soldiers[id].Record.character));
        return from a in kinds
            from b in kinds
            where string.CompareOrdinal(a, b) <= 0
            from c in kinds
            where a != b || b != c
            from more in new[] { 0, LevelStep }
            let team = (string[])[$"{a}_{levels[0] + more}", $"{b}_{levels[1] + more}", $"{c}_{levels[2] + more}"]
            where team.All(soldiers.ContainsKey) && speakers.IsSubsetOf(team.Select(id => soldiers[id].Record.character))
            select team;
    }

    /// <summary>The share of battles that the players win; they may send the best of their reserves in somebody's place.</summary>
    private double Chance(Attempt[] attempts, string[] defenders, int fights, int reserves) =>
        attempts.Average(attempt =>
        {
            Fighter[] team = [.. attempt.Battle.team.Select(Equip)],
                enemies = [.. defenders.Select(id => soldiers[id].Fighter)];
            int seed = attempt.Province * 31 + attempt.Day;
            double Try(Fighter[] heroes) => new Rehearsal(attempt.Battle, heroes, enemies).Chance(fights, seed, isWell: true);
            Fighter[] next = [.. attempt.Roster.Where(hero => team.All(one => one.id != hero.id)).Take(reserves).Select(Equip)];
            if (next.Length == 0)
                return Try(team);
            // Whoever looks best in a few battles may only have been lucky, so that other battles count.
            Fighter[] best = next.SelectMany(hero => team.Select(left => (Fighter[])[.. team.Where(one => one != left), hero]))
                .Prepend(team)
                .MaxBy(Try)!;
            return new Rehearsal(attempt.Battle, best, enemies).Chance(fights, seed + 1_000_003, isWell: true);
        });

    private Fighter Equip(Fighter hero) => hasBoosters ? hero.Stronger(WithBoosters, WithBoosters) : hero;

    private static string KindOf(string soldier) => soldier[..soldier.LastIndexOf('_')];

    [GeneratedRegex("^[A-Z_]+_[0-9]+$")]
    private static partial Regex Soldier();

    [GeneratedRegex("(?<=\"id\": \")[^\"]+")]
    private static partial Regex SpeechId();
}

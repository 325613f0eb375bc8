/*
 * Plays many bot battles in parallel and adds up their results. The constructor loads the content
 * and refuses unknown fighters; Run then calls Play for each match number, and Summary and Heroes
 * are meant to be read after it. Each match has its own battle and its own random generator,
 * seeded by its number, so threads meet only in Count, which adds to the shared sums under the
 * gate.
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

namespace Viruzurive.Bench.Simulate;

/// <summary>Plays the matches that were asked for and sums them up: the tool by which heroes are balanced.</summary>
internal sealed class Simulation
{
    private readonly SimulateRequest request;
    private readonly GameService services;
    private readonly string[] heroes;
    private readonly (string Name, GroundJson Map)[] maps;
    /// <summary>
    /// Guards the counters and Heroes, neither of which could bear several threads writing at once.
    /// </summary>
    private readonly Lock gate = new();
    private int firstWins,
        secondWins,
        draws,
        beginnersWins;
    private long rounds;

    public Simulation(SimulateRequest request)
    {
        this.request = request;
        ContentFolder folder = ContentFolder.Find();
        BattleContent content = BattleContent.Load(folder);
        GameService.Get = null;
        services = new(content, BattleNumbers.Read(folder));
        services.Start();
        // Only players' heroes are compared, since the computer's own fighters are meant to be weaker or stronger.
        heroes = [.. from hero in content.heroes where hero is { systemCharacter: false, skinOfHero: "", aiScheme: "" } select hero.id];
        // Wider than the heroes drawn at random: a skin or a hero with an aiScheme can fight when
        // named, but is never drawn.
        string[] fighters = [.. from hero in content.heroes where !hero.systemCharacter select hero.id];
        if ((request.First ?? []).Concat(request.Second ?? []).FirstOrDefault(id => !fighters.Contains(id)) is { } unknown)
            throw new ArgumentException($"There is no fighter \"{unknown}\", only {string.Join(", ", fighters)}.");
        // The files are sorted because the system promises no order, and a match finds its map by
        // position. Otherwise the same seed could bring other matches on another machine.
        string[] names = request.Maps
            ??
            [
                .. Directory
                    .GetFiles(folder.PathOf("Configs/Maps"), "*.json")
                    .Select(file => Path.GetFileNameWithoutExtension(file))
                    .Order(StringComparer.Ordinal),
            ];
        maps = [.. names.Select(name => (name, GroundJson.Load(folder, name)))];
    }

    public SortedDictionary<string, HeroTally> Heroes { get; } = new(StringComparer.Ordinal);
    public TimeSpan Elapsed { get; private set; }

    /// <summary>
    /// Divides by Elapsed, and so makes sense only after Run.
    /// </summary>
    public string Summary =>
        $"""
            {request.Matches} matches: the first team won {Share(firstWins)}, the second {Share(secondWins)}, nobody {Share(draws)}
            whoever began won {Share(beginnersWins)}; {(double)rounds / request.Matches:0.0} rounds a match
            {Elapsed.TotalSeconds:0.0} s on {request.Threads} threads, {request.Matches / Elapsed.TotalSeconds:0} matches a second
            """;

    public void Run()
    {
        long start = Stopwatch.GetTimestamp();
        Parallel.For(0, request.Matches, new ParallelOptions { MaxDegreeOfParallelism = request.Threads }, Play);
        Elapsed = Stopwatch.GetElapsedTime(start);
    }

    private void Play(int number)
    {
        GameService.Get = services;
        // Seeded by match and not by thread, so the number of threads changes nothing: with seed
        // 1, match 7 always gets 1,000,010. Large seeds overflow, and unchecked lets them wrap
        // around.
        RandomGenerator chance = new(unchecked(request.Seed * 1_000_003 + number));
        (string name, GroundJson map) = maps[number % maps.Length];
        // Both teams are cut from one shuffled list, so no hero is drawn twice. With size 3 the
        // first team gets places 0 to 2, and the second 3 to 5.
        string[] drawn = request.First is null ? [.. heroes.Shuffle(chance)] : [];
        string[] first = request.First ?? drawn[..request.Size];
        string[] second = request.Second ?? drawn[request.Size..(2 * request.Size)];
        BotBattle battle = new(
            new()
            {
                levelName = name,
                player = LedByComputer(first),
                enemy = LedByComputer(second),
            },
            map,
            chance
        );
        PlayedMatch played = new(battle);
        // The constructor of PlayedMatch has played the battle to its end, so it is no longer
        // needed for playing.
        battle.Release();
        lock (gate)
            Count(played);
    }

    /// <summary>
    /// The caller must hold the gate. Only whole numbers are added, so it doesn't matter which
    /// match finishes first.
    /// </summary>
    private void Count(PlayedMatch played)
    {
        if (played.IsDraw)
            draws++;
        else if (played.IsFirstTeams)
            firstWins++;
        else
            secondWins++;
        // Counted besides the win of the first or second team, not instead of it.
        if (played.IsBeginners)
            beginnersWins++;
        rounds += played.Rounds;
        foreach ((string hero, HeroTally tally) in played.Heroes)
        {
            if (!Heroes.TryGetValue(hero, out HeroTally? sum))
                Heroes.Add(hero, sum = new());
            sum.Add(tally);
        }
    }

    private string Share(int part) => $"{100.0 * part / request.Matches:0.0} %";

    /// <summary>
    /// PlayedMatch takes this marker off again, so that the table shows the plain names.
    /// </summary>
    private static string[] LedByComputer(string[] team) => [.. team.Select(id => id + WarmodeUnit.OtherPlayersHero)];
}

using System.Globalization;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Player.Statistics;

namespace Viruzurive.Bench.Campaign;

/// <summary>
/// Counts what a player does in a day, for everything that game events can count: ./bench counters MINUTES PLAYERS [SEED [FIRST_WEEKDAY
/// [DAYS]]]. It writes a line for each player, day and counter: "minutes seed day counter amount". Each player begins a week later than the
/// one before him, so that together they meet every event at every age. Then a line tells how each event went: "run minutes seed event run
/// firstDay lastDay days stages listed".
/// </summary>
internal static class CountersCommand
{
    public static int Run(ReadOnlySpan<string> words)
    {
        int minutes = int.Parse(words[0], CultureInfo.InvariantCulture),
            players = int.Parse(words[1], CultureInfo.InvariantCulture),
            first = words.Length > 2 ? int.Parse(words[2], CultureInfo.InvariantCulture) : 1;
        int shift = words.Length > 3 ? int.Parse(words[3], CultureInfo.InvariantCulture) : 0,
            days = words.Length > 4 ? int.Parse(words[4], CultureInfo.InvariantCulture) : 70;
        Thread[] threads = [.. Enumerable.Range(first, players).Select(seed => new Thread(() => Play(minutes, seed, shift, days)))];
        foreach (Thread[] pair in threads.Chunk(2)) // the machine belongs to others, too
        {
            foreach (Thread thread in pair)
                thread.Start();
            foreach (Thread thread in pair)
                thread.Join();
        }
        return 0;
    }

    private static void Play(int minutes, int seed, int shift, int days)
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-counters-").FullName;
        Mayor player = new(
            folder,
            new Habit("counted", minutes),
            seed,
            CampaignCommand.FirstEvening + (7 * (seed - 1) + shift) * Mayor.Day
        );
        SortedDictionary<string, int> today = new(StringComparer.Ordinal);
        object? heard = null;
        Listen();
        for (int day = 1; day <= days && !player.isDone; day++)
        {
            player.PlayDay(day, Listen);
            EveningReport evening = player.diary.Evenings[^1];
            foreach ((string id, int amount) in evening.Income)
                Add($"income {player.game.Get<ICurrencyRepository>().GetCurrencyName(id)}", amount);
            EveningReport? before = player.diary.Evenings.Count > 1 ? player.diary.Evenings[^2] : null;
            Add("town", evening.City);
            Add("chapter", evening.Chapter);
            Add("won on the map", evening.Wins - (before?.Wins ?? 0));
            Add("minutes", (int)(evening.Minutes - (before?.Minutes ?? 0)));
            lock (typeof(CountersCommand))
                foreach ((string counter, int amount) in today)
                    Console.WriteLine($"{minutes}\t{seed}\t{day}\t{counter}\t{amount}");
            today.Clear();
        }
        lock (typeof(CountersCommand))
            foreach (LetterRun run in player.letters.Runs)
                Console.WriteLine(
                    $"run\t{minutes}\t{seed}\t{run.Id}\t{run.Number}\t{run.FirstDay}\t{run.LastDay}\t{run.Days}\t{run.Stages}\t{run.Listed}"
                );
        player.Dispose();
        Directory.Delete(folder, recursive: true);

        void Add(string counter, int amount) => today[counter] = today.GetValueOrDefault(counter) + amount;

        // The game is started anew with each chapter, so we have to subscribe to its events again.
        void Listen()
        {
            if (heard == player.game)
                return;
            heard = player.game;
            IBattleEventsProvider battles = player.game.Get<IBattleEventsProvider>();
            battles.OnEnemyHeroKilled += (hero, regime) =>
            {
                Add("kills", 1);
                Add($"kill {hero.heroKindred!.id}", 1);
                Add($"kill {hero.heroRace!.id}", 1);
            };
            battles.OnDamageCaused += (amount, regime) => Add("damage", amount);
            battles.OnSpellBookSpellApplied += (element, regime) => Add($"spell {element}", 1);
            battles.OnBattleCompleted += (team, regime) =>
            {
                Add("battles", 1);
                Add($"battles {regime}", 1);
                foreach (string id in team.Select(hero => hero.heroKindred!.id).Concat(team.Select(hero => hero.heroRace!.id)).Distinct())
                    Add($"with {id}", 1);
            };
            player.game.Get<ILootboxStatistics>().OnLootboxStatisticsChanged += () => Add("chests", 1);
            player.game.Get<IInventoryRepository>().OnInventoryEntitiesFound += (thing, amount) =>
            {
                Add("things", amount);
                Add($"things {thing.rarity}", amount);
            };
        }
    }
}

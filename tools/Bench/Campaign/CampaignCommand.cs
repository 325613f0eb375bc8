using System.Diagnostics;
using System.Globalization;
using Viruzurive.Common.Logging;
using Viruzurive.Player.Money;

namespace Viruzurive.Bench.Campaign;

/// <summary>Plays the whole game without a window and tells how each day ended, and what is wrong.</summary>
internal static class CampaignCommand
{
    private const string Usage = """
        ./bench campaign                         nine players of three habits play the whole game; then what is wrong with the numbers
        ./bench campaign --player 45             one of them: 15 or 45 minutes a day, or weekend; a line a day
        ./bench campaign --seed 7                others of their kind
        ./bench campaign --day 30                no longer than this
        ./bench campaign --save FOLDER --day 10  keeps one player's profile as it is that evening: VIRUZURIVE_DATA=FOLDER ./play goes on with it
        ./bench campaign --notes                 writes the notes that beaten players may read anew, from what the nine of them would have needed
        ./bench campaign --killed                the game dies each morning and goes on with what it has stored: all must come as without
        """;

    public const int FirstEvening = 1_767_290_400;   // 1 January 2026, 18:00 UTC

    public const int MostDays = 120;

    private const int PlayersOfAKind = 3;

    public static int Run(ReadOnlySpan<string> words)
    {
        int days = MostDays, seed = 1;
        bool isKilled = false, makesNotes = false;
        Habit? habit = null;
        string? folder = null;
        for (int i = 0; i < words.Length; i++)
        {
            string value = i + 1 < words.Length ? words[i + 1] : "";
            bool isSound = words[i] switch
            {
                "--day" => int.TryParse(value, out days) && days > 0,
                "--seed" => int.TryParse(value, out seed),
                "--player" => (habit = Array.Find(Habit.All, one => one.Name == value)) is not null,
                "--save" => (folder = value).Length > 0,
                "--killed" => isKilled = true,
                "--notes" => makesNotes = true,
                _ => false,
            };
            if (!isSound)
            {
                Console.Error.WriteLine(Usage);
                return 1;
            }
            if (words[i] is not ("--killed" or "--notes")) i++;
        }
        Log.OnWritten += static line =>
        {
            if (line.Level == LogLevel.Error) Console.Error.WriteLine(line.Text);
        };
        long start = Stopwatch.GetTimestamp();
        if (folder is not null) Save(folder, habit ?? Habit.All[1], days, seed);
        else if (habit is not null) PlayAlone(habit, days, seed, isKilled);
        else if (makesNotes) Notes.Write(PlayAll(days, seed, isKilled));
        else PlayTogether(days, seed, isKilled);
        Console.Error.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s"));
        return 0;
    }

    /// <summary>His last evening was yesterday.</summary>
    private static void Save(string folder, Habit habit, int days, int seed)
    {
        int midnight = (int)(TimeProvider.System.GetUtcNow().ToUnixTimeSeconds() / Player.Day) * Player.Day;
        using Player player = new(folder, habit, seed, midnight - days * Player.Day + FirstEvening % Player.Day);
        player.Play(days);
        player.game.KnowThePlayer();
        Print(player);
    }

    private static void PlayAlone(Habit habit, int days, int seed, bool isKilled)
    {
        using Player player = Play(habit, days, seed, isKilled);
        Print(player);
        Print(Difficulty.Measure([player]));
    }

    public static Player[] PlayAll(int days, int seed, bool isKilled)
    {
        (Habit Habit, int Seed)[] kinds = [.. from habit in Habit.All from number in Enumerable.Range(0, PlayersOfAKind) select (habit, seed + number)];
        Player[] players = new Player[kinds.Length];
        // Each lives on a thread of his own, as a game does.
        Thread[] threads = [.. kinds.Select((kind, i) => new Thread(() => players[i] = Play(kind.Habit, days, kind.Seed, isKilled)))];
        foreach (Thread thread in threads) thread.Start();
        foreach (Thread thread in threads) thread.Join();
        return players;
    }

    private static void PlayTogether(int days, int seed, bool isKilled)
    {
        Player[] players = PlayAll(days, seed, isKilled);
        Incomes.Print(players);
        ProvinceResult[] provinces = Difficulty.Measure(players);
        foreach (Habit habit in Habit.All)
        {
            Console.WriteLine($"\n{habit.Description}:\n");
            Print(players.First(player => player.habit == habit));
        }
        Print(provinces);
        Console.WriteLine("\n| player | days | hours | chapters end on day | battles | won | town | houses | letters |\n|---|---|---|---|---|---|---|---|---|");
        foreach (Player player in players) Console.WriteLine(Sum(player));
        string[] wrong = [.. new Complaints(players[0].game, players).List(provinces)];
        Console.WriteLine($"\n{(wrong.Length == 0 ? "No complaint." : wrong.Length == 1 ? "One complaint:\n" : $"{wrong.Length} complaints:\n")}");
        foreach (string complaint in wrong) Console.WriteLine($"- {complaint}");
    }

    private static Player Play(Habit habit, int days, int seed, bool isKilled)
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-campaign-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        Player player = new(folder, habit, seed, FirstEvening);
        player.Play(days, isKilled);
        return player;
    }

    private static void Print(Player player)
    {
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        string[] currencies = [.. purse.GetSupportedCurrencies()];
        Console.WriteLine($"| day | chapter | town | best | heroes | provinces | won | fought | {string.Join(" | ", currencies.Select(purse.GetCurrencyName))} | |");
        Console.WriteLine($"|{string.Concat(Enumerable.Repeat("---|", currencies.Length + 9))}");
        foreach (EveningReport evening in player.diary.Evenings)
            Console.WriteLine($"| {evening.Day} | {evening.Chapter} | {evening.City} | {evening.Best} | {evening.Heroes} | {evening.Lands} | {evening.Wins} | {evening.Fights} | "
                + $"{string.Join(" | ", currencies.Select(id => evening.Purse[id]))} | {evening.Notes} |");
    }

    private static void Print(IEnumerable<ProvinceResult> provinces)
    {
        Console.WriteLine("\n| province | day | town | team | defenders | won % |\n|---|---|---|---|---|---|");
        foreach (ProvinceResult province in provinces)
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"| {province.Chapter + 1}.{province.Id} {province.Name} | {province.Day:0} | {province.City:0} | {province.Team:0.0} | {province.Defenders:0.0} | {100 * province.Wins:0} |"));
    }

    private static string Sum(Player player)
    {
        List<EveningReport> evenings = player.diary.Evenings;
        EveningReport last = evenings[^1];
        IEnumerable<int> ends = evenings.Zip(evenings.Skip(1)).Where(pair => pair.First.Chapter < pair.Second.Chapter).Select(pair => pair.Second.Day);
        return string.Create(CultureInfo.InvariantCulture, $"| {player.habit.Name} | {last.Day}{(player.isDone ? "" : " …")} | {last.Minutes / 60:0.0} | {string.Join(", ", ends)} | {last.Fights} | {100.0 * last.Wins / Math.Max(1, last.Fights):0} % | {last.City} | {player.diary.Houses.Values.Sum()} | {100 * player.letters.ShareOfStages:0} % |");
    }
}

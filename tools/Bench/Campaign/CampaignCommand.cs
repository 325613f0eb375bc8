/*
 * Reads the command line, plays simulated players through the campaign, and prints tables about
 * them. Run checks the words and picks one mode: save a profile, look for lineups, play one
 * player, write notes, or play all together. All modes get their players from PlayInto or Play,
 * which create a Mayor with a folder of his own; PlayAll runs many of these side by side. The
 * diaries of the finished players then feed Incomes, Ledger, Difficulty and Complaints.
 */
using System.Diagnostics;
using System.Globalization;
using Viruzurive.Common.Logging;
using Viruzurive.Player.Money;

namespace Viruzurive.Bench.Campaign;

/// <summary>Plays the whole game without a window, and reports how each day ended and which numbers are wrong.</summary>
internal static class CampaignCommand
{
    private const string Usage = """
        ./bench campaign                         nine players of three habits play the whole game, nine more with the first three heroes only, one takes a present from the store each day, and another one stays for thirty days; then what is wrong with the numbers
        ./bench campaign --player 45             one of them: 15 or 45 minutes a day, weekend, three-15, three-45 or three-weekend for whoever uses only three heroes, presents for whoever takes them, or after for whoever stays; a line a day
        ./bench campaign --map-only              they leave arena, duels, game events, scales and stall alone: nobody may need them
        ./bench campaign --seed 7                others of their kind
        ./bench campaign --day 30                no longer than this
        ./bench campaign --save FOLDER --day 10  keeps one player's profile as it is that evening: VIRUZURIVE_DATA=FOLDER ./play goes on with it
        ./bench campaign --notes                 writes the notes that beaten players may read anew, from what the nine of them would have needed
        ./bench campaign --only 4.15,5.18        writes those of these provinces alone, such as after a change of their defenders
        ./bench campaign --lineups 34            looks for other defenders in chapters 3 and 4, against whom the first three heroes do badly and others well; --player 15 asks only players of that habit, who can afford all boosters
        ./bench campaign --killed                the game dies each morning and goes on with what it has stored: all must come as without
        """;

    public const int FirstEvening = 1_767_290_400; // 1 January 2026, 18:00 UTC

    public const int MostDays = 120;

    private const int PlayersOfAKind = 3;
    /// <summary>
    /// A share of all the player's battles: of 200, an entry in the diary needs 20 to count as
    /// often.
    /// </summary>
    private const double Often = .1;

    /// <summary>
    /// Returns 0 after a mode has run, or 1 with the usage at the first word that isn't understood;
    /// nothing has been played by then.
    /// </summary>
    public static int Run(ReadOnlySpan<string> words)
    {
        int days = MostDays,
            seed = 1;
        bool isKilled = false,
            makesNotes = false,
            isMapOnly = false;
        Habit? habit = null;
        string? folder = null,
            lineups = null;
        string[] only = [];
        for (int i = 0; i < words.Length; i++)
        {
            // The last word has none after it, so "--day" at the end can't be read as a number and
            // brings up the usage.
            string value = i + 1 < words.Length ? words[i + 1] : "";
            // Each arm stores its option and also tells whether it was sound. "--only 4.15,5.18"
            // keeps two provinces and turns on the notes as well, while "--only ," leaves none and
            // is refused.
            bool isSound = words[i] switch
            {
                "--day" => int.TryParse(value, out days) && days > 0,
                "--seed" => int.TryParse(value, out seed),
                "--player" => (habit = Array.Find(Habit.All, one => one.Name == value)) is not null,
                "--save" => (folder = value).Length > 0,
                "--lineups" => (lineups = value).Length > 0 && value.All(char.IsAsciiDigit),
                "--killed" => isKilled = true,
                "--notes" => makesNotes = true,
                "--only" => makesNotes = (only = value.Split(',', StringSplitOptions.RemoveEmptyEntries)).Length > 0,
                "--map-only" => isMapOnly = true,
                _ => false,
            };
            if (!isSound)
            {
                Console.Error.WriteLine(Usage);
                return 1;
            }
            // Steps over the value just read, or it would be taken for an option. A new option
            // without a value has to be added to this list.
            if (words[i] is not ("--killed" or "--notes" or "--map-only"))
                i++;
        }
        // Errors go to the error stream, so that the tables on the standard output stay whole when
        // they are sent to a file.
        Log.OnWritten += static line =>
        {
            if (line.Level == LogLevel.Error)
                Console.Error.WriteLine(line.Text);
        };
        long start = Stopwatch.GetTimestamp();
        // Players who go on after the campaign do so for the arena, duels and events, so they are left out when only the map counts.
        Habit[] habits =
        [
            .. (
                habit is not null ? [habit]
                : isMapOnly ? Campaigners(Habit.All)
                : Habit.All
            ).Select(one => one with { HasPastimes = !isMapOnly }),
        ];
        // The first mode that fits wins: saving comes before lineups, these before a single
        // player, and he before the notes. Saving without a named habit takes the second one in
        // the list.
        if (folder is not null)
            Save(folder, habit ?? Habit.All[1], days, seed);
        else if (lineups is not null)
            FindLineups(habit, lineups, days, seed);
        else if (habit is not null)
            PlayAlone(habits[0], days, seed, isKilled);
        else if (makesNotes)
            Notes.Write(PlayAll(Campaigners(habits), days, seed, isKilled), only);
        else
            PlayTogether(habits, days, seed, isKilled);
        Console.Error.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s"));
        return 0;
    }

    private static void Save(string folder, Habit habit, int days, int seed)
    {
        using Mayor player = PlayInto(folder, habit, days, seed);
        Print(player);
    }

    /// <summary>Plays into a folder that a real game can then open. The simulated player's last evening was yesterday.</summary>
    public static Mayor PlayInto(string folder, Habit habit, int days, int seed = 1)
    {
        // The division of whole numbers drops the time of day and so gives the last midnight in
        // UTC.
        int midnight = (int)(TimeProvider.System.GetUtcNow().ToUnixTimeSeconds() / Mayor.Day) * Mayor.Day;
        // Counts back from midnight and adds the hour of the first evening, 18:00. With 10 days
        // the first evening is ten days before today at 18:00, and the tenth is yesterday's. Were
        // it later, the saved profile could lie ahead of the real clock.
        Mayor player = new(folder, habit, seed, midnight - days * Mayor.Day + FirstEvening % Mayor.Day);
        player.Play(days);
        player.game.KnowThePlayer();
        return player;
    }

    /// <summary>
    /// The difficulty of the provinces is measured here from this one player alone.
    /// </summary>
    private static void PlayAlone(Habit habit, int days, int seed, bool isKilled)
    {
        using Mayor player = Play(habit, days, seed, isKilled);
        Print(player);
        Print(Difficulty.Measure([player]));
    }

    /// <summary>
    /// Plays all habits at once: several players for each one that ends with the last chapter, and one for whoever goes on after it or takes
    /// presents.
    /// </summary>
    public static Mayor[] PlayAll(IEnumerable<Habit> habits, int days, int seed, bool isKilled, int ofAKind = PlayersOfAKind)
    {
        (Habit Habit, int Seed)[] kinds =
        [
            .. from habit in habits
            from number in Enumerable.Range(0, habit.DaysAfter > 0 || habit.TakesPresents ? 1 : ofAKind)
            select (habit, seed + number),
        ];
        // Each thread writes only its own slot, so the players come in the order of the kinds,
        // whoever finishes first. With seed 7 and three of a kind, a habit fills three slots in a
        // row with seeds 7, 8 and 9.
        Mayor[] players = new Mayor[kinds.Length];
        // Each player has a thread of his own, as each game does.
        Thread[] threads = [.. kinds.Select((kind, i) => new Thread(() => players[i] = Play(kind.Habit, days, kind.Seed, isKilled)))];
        // All threads start before the first is waited for; in a single loop the players would
        // play one after another.
        foreach (Thread thread in threads)
            thread.Start();
        // The slots may be read only after this, as until then some are still null.
        foreach (Thread thread in threads)
            thread.Join();
        return players;
    }

    /// <summary>
    /// Leaves the players whose aim is just to finish the campaign, with all heroes and no
    /// presents. PlayTogether sorts its players by the same test, so the two have to change
    /// together.
    /// </summary>
    public static IEnumerable<Habit> Campaigners(IEnumerable<Habit> habits) =>
        habits.Where(habit => habit is { DaysAfter: 0, IsStubborn: false, TakesPresents: false });

    /// <param name="like">The habit whose players count, with three heroes and with all; none for everybody.</param>
    private static void FindLineups(Habit? like, string chapters, int days, int seed)
    {
        // Compares the minutes, not the habit itself, so that those with three heroes and the same
        // minutes a day come along. If no habit is named, each one sends a single player,
        // otherwise three.
        IEnumerable<Habit> habits = Habit.All.Where(habit => habit.DaysAfter == 0 && (like is null || habit.Minutes == like.Minutes));
        Mayor[] players = PlayAll(habits, days, seed, isKilled: false, like is null ? 1 : PlayersOfAKind);
        Lineups lineups = new(players[0].game, hasBoosters: like is { Minutes: 15 });
        // Each digit is a chapter of its own: "34" prints chapter 3 and then chapter 4.
        foreach (char chapter in chapters)
            lineups.Print(players, chapter - '0');
    }

    private static void PlayTogether(Habit[] habits, int days, int seed, bool isKilled)
    {
        // Splits the players by habit. Whoever stays on after the campaign is in none of the three
        // smaller groups, but still counts in everybody.
        Mayor[] everybody = PlayAll(habits, days, seed, isKilled),
            players = [.. everybody.Where(player => player.habit is { DaysAfter: 0, IsStubborn: false, TakesPresents: false })],
            stubborn = [.. everybody.Where(player => player.habit.IsStubborn)],
            given = [.. everybody.Where(player => player.habit.TakesPresents)];
        Incomes.Print(everybody);
        Ledger.Print(everybody);
        // Only the plain campaigners count here, so that three-hero teams and presents don't shift
        // the share of wins.
        ProvinceResult[] provinces = Difficulty.Measure(players);
        foreach (Habit habit in habits)
        {
            Console.WriteLine($"\n{habit.Description}:\n");
            // Of several players with the same habit just the first gets a table of his days; the
            // summary below has a row for each.
            Print(everybody.First(player => player.habit == habit));
        }
        Print(provinces);
        Console.WriteLine(
            "\n| player | days | hours | chapters end on day | battles | won | town | houses | letters | heroes' levels | often on the map |\n|---|---|---|---|---|---|---|---|---|---|---|"
        );
        foreach (Mayor player in everybody)
            Console.WriteLine(Sum(player));
        // Three-hero players and those with presents are kept out of the first list, since they
        // would distort what is said about all. The latter are checked one by one, and the former
        // only for being too fast. The whole list is made before printing, because the heading
        // needs its length.
        string[] wrong =
        [
            .. new Complaints(players[0].game, [.. everybody.Except([.. stubborn, .. given])]).List(provinces),
            .. new Complaints(players[0].game, given).ListOwn(),
            .. Complaints.Few(stubborn, players),
        ];
        Console.WriteLine(
            $"\n{(wrong.Length == 0 ? "No complaint." : wrong.Length == 1 ? "One complaint:\n" : $"{wrong.Length} complaints:\n")}"
        );
        foreach (string complaint in wrong)
            Console.WriteLine($"- {complaint}");
    }

    private static Mayor Play(Habit habit, int days, int seed, bool isKilled)
    {
        string folder = Directory.CreateTempSubdirectory("viruzurive-campaign-").FullName;
        // The folder is deleted when the process ends and not here, because the returned player
        // and his game are still in use.
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(folder, recursive: true);
        Mayor player = new(folder, habit, seed, FirstEvening);
        player.Play(days, isKilled);
        return player;
    }

    /// <summary>
    /// Writes one row for each evening. The currencies are read once, so that the heading and all
    /// rows have them in the same order.
    /// </summary>
    private static void Print(Mayor player)
    {
        ICurrencyRepository purse = player.game.Get<ICurrencyRepository>();
        string[] currencies = [.. purse.GetSupportedCurrencies()];
        Console.WriteLine(
            $"| day | chapter | town | best | heroes | provinces | won | fought | {string.Join(" | ", currencies.Select(purse.GetCurrencyName))} | |"
        );
        // Eight columns stand before the currencies and one for notes after them, hence 9: with 5
        // currencies there are 14. A new column has to be added here, in the heading and in the
        // row.
        Console.WriteLine($"|{string.Concat(Enumerable.Repeat("---|", currencies.Length + 9))}");
        // The first level is printed as the best, which needs a list that isn't empty and has the
        // highest level in front.
        foreach (EveningReport evening in player.evenings)
            Console.WriteLine(
                $"| {evening.Day} | {evening.Chapter} | {evening.City} | {evening.Levels[0]} | {evening.Levels.Length} | {evening.Lands} | {evening.Wins} | {evening.Fights} | "
                    + $"{string.Join(" | ", currencies.Select(id => evening.Purse[id]))} | {evening.Notes} |"
            );
    }

    /// <summary>
    /// Chapters count from zero inside and from one in the table, and wins are a share: .45 is
    /// printed as 45.
    /// </summary>
    private static void Print(IEnumerable<ProvinceResult> provinces)
    {
        Console.WriteLine("\n| province | day | town | team | defenders | won % |\n|---|---|---|---|---|---|");
        foreach (ProvinceResult province in provinces)
            Console.WriteLine(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"| {province.Chapter + 1}.{province.Id} {province.Name} | {province.Day:0} | {province.City:0} | {province.Team:0.0} | {province.Defenders:0.0} | {100 * province.Wins:0} |"
                )
            );
    }

    private static string Sum(Mayor player)
    {
        List<EveningReport> evenings = player.diary.Evenings;
        // The player needs at least one evening, or this throws.
        EveningReport last = evenings[^1];
        // Pairs each evening with the next and takes the day of the second where the chapter has
        // risen: with chapters 1, 1, 2 on days 4, 5, 6 the result is 6. The last chapter has no
        // such step and so isn't listed.
        IEnumerable<int> ends = evenings
            .Zip(evenings.Skip(1))
            .Where(pair => pair.First.Chapter < pair.Second.Chapter)
            .Select(pair => pair.Second.Day);
        // Three dots after the day mark a player who hasn't finished. The divisor is at least 1,
        // so that somebody without battles gets 0 % and not a failed number.
        return string.Create(
            CultureInfo.InvariantCulture,
            $"| {player.habit.Name} | {last.Day}{(player.isDone ? "" : " …")} | {last.Minutes / 60:0.0} | {string.Join(", ", ends)} | {last.Fights} | {100.0 * last.Wins / Math.Max(1, last.Fights):0} % | {last.City} | {player.diary.Houses.Values.Sum()} | {100 * player.letters.ShareOfStages:0} % | {string.Join(' ', last.Levels)} | {player.diary.Fought.Values.Count(fights => fights >= last.Fights * Often)} |"
        );
    }
}

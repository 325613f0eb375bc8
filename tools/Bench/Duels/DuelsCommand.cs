/*
 * Runs simulated duels by the name given on the command line and prints the results as Markdown
 * tables. Run builds one DuelsBook from the game of a temporary player, picks the works from a
 * table and carries them out one after another. Three of them need the evenings from Grow, which
 * plays that player's campaign on first demand; the others make up teams of a chosen level. The
 * works here spread their jobs over threads with Share, and take their seeds from the job's
 * number, not from the thread. Results land in array slots or interlocked counters and are printed
 * once the threads have ended.
 */
using System.Globalization;
using Viruzurive.Bench.Campaign;
using Viruzurive.Common.Chance;
using Viruzurive.Common.Logging;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.SpellBook;
using Viruzurive.PlayerView.SpellBook;
using Viruzurive.Server.Duels;

namespace Viruzurive.Bench.Duels;

/// <summary>Fights some hundred thousand duels, and reports whether the duels' numbers are fair.</summary>
internal static class DuelsCommand
{
    /// <summary>
    /// Keep this text in step with the table in Run: names are matched there exactly, and the last
    /// four names here are those that a run without words leaves out.
    /// </summary>
    private const string Usage = """
        ./bench duels          all but the last four of the following, in about ten minutes
        ./bench duels months   who comes how far in three months, by how well he plays and how often
        ./bench duels first    the first month of somebody who is still in the middle of the campaign
        ./bench duels guards   what the choice of defenders brings in a month
        ./bench duels gate     how much oftener a gate holds with each bonus
        ./bench duels weeks    whether each house rule is fair to both sides
        ./bench duels fields   whether each battlefield is
        ./bench duels teams    how good every three heroes are
        ./bench duels heroes   how often each hero wins among equals at levels 10, 20 and 30
        ./bench duels gifts    what each choice at a new level is worth, for each class; gifts 2000 fights less, for a first look
        ./bench duels dawn     how the first ten fights of the campaign go: casts that miss, criticals, healthy heroes who fall within a round
        """;

    /// <summary>
    /// Workers is the number of threads for one work, here and in the two classes that get it
    /// handed over. GrownUp is the heroes' level in Teams.
    /// </summary>
    private const int Workers = 4,
        GrownUp = 28;

    /// <summary>
    /// Half-open ranges of day indexes that count from zero: (3, 6) covers Days[3] to Days[5] and
    /// is headed "days 4-6". The last end, 30, needs a Season that leaves at least thirty days
    /// after Play(1), or the slice throws.
    /// </summary>
    private static readonly (int From, int To)[] weeksOfTheFirstMonth = [(0, 3), (3, 6), (6, 10), (10, 15), (15, 20), (20, 30)];
    /// <summary>
    /// Rows with the same three heroes differ in the bonus alone, since Guards gives them the same
    /// level and seeds; comparing such rows shows what the bonus brings. One space separates the
    /// ids, because Guards splits there.
    /// </summary>
    private static readonly (string Team, string Bonus)[] guards =
    [
        ("WREN CORVIN ORLEN", "MIRROR"),
        ("WREN CORVIN ORLEN", "SOUP"),
        ("WREN CORVIN ORLEN", ""),
        ("ALDOUS IRIAM ORLEN", "LIBRARY_CARD"),
        ("ALDOUS IRIAM ORLEN", ""),
        ("MOREL BORRAK GRUSHA", "THIRD_HELPING"),
        ("MOREL BORRAK GRUSHA", ""),
        ("MOREL BORRAK SIGRUN", ""),
    ];

    /// <summary>
    /// Returns 0 after the chosen works, or 1 with the usage on the error stream if the first word
    /// names none of them. The second word is the number of fights, which gifts and dawn use; if it
    /// is no number, parsing throws before the folder is made, so no folder stays behind.
    /// </summary>
    public static int Run(ReadOnlySpan<string> words)
    {
        // Errors go to the error stream, so that the tables on standard output can be redirected
        // without them.
        Log.OnWritten += static line =>
        {
            if (line.Level == LogLevel.Error)
                Console.Error.WriteLine(line.Text);
        };
        string wanted = words.Length == 0 ? "" : words[0];
        int fights = words.Length > 1 ? int.Parse(words[1], CultureInfo.InvariantCulture) : 20_000;
        string folder = Directory.CreateTempSubdirectory("viruzurive-duels-").FullName;
        // The player is disposed at the end of this block, before finally deletes the folder he
        // was given. The works have to run inside it, since book and growth both come from his
        // game.
        try
        {
            using Mayor player = new(folder, Habit.All[1] with { HasPastimes = false }, 1, CampaignCommand.FirstEvening);
            DuelsBook book = new(player.game);
            // Growing means simulating a whole campaign, so it waits until months, first or guards
            // asks for it. These three share one result: Grow plays the player until he is done,
            // so a second call would have no days left to play.
            Lazy<Evening[]> growth = new(() => Grow(player, book.opensAt));
            (string Name, Action Work)[] all =
            [
                ("months", () => Months(book, growth.Value)),
                ("first", () => FirstMonth(book, growth.Value)),
                ("guards", () => Guards(book, growth.Value)),
                ("gate", () => Gate(book)),
                ("weeks", () => Weeks(book)),
                ("fields", () => Fields(book)),
                ("teams", () => Teams(book)),
                ("heroes", () => Heroes(book)),
                ("gifts", () => new GiftsWorth(book, Workers, fights).Print()),
                ("dawn", () => FirstFights.Print(book, Workers, Math.Min(fights, 500))),
            ];
            (string Name, Action Work)[] chosen =
            [
                .. all.Where(one => wanted.Length == 0 ? one.Name is not ("teams" or "heroes" or "gifts" or "dawn") : one.Name == wanted),
            ];
            if (chosen.Length == 0)
                Console.Error.WriteLine(Usage);
            foreach ((_, Action work) in chosen)
                work();
            return chosen.Length == 0 ? 1 : 0;
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>Simulates a player who plays three quarters of an hour a day, from the evening on which the duels open.</summary>
    private static Evening[] Grow(Mayor player, int townLevel)
    {
        List<Evening> evenings = [];
        for (int day = 1; !player.isDone; day++)
        {
            // Days before the duels open are played as well, since the town has to grow to that
            // level; their evenings are just not kept.
            player.Play(day);
            if (player.game.Get<ICityLevelProvider>().currentCityLevel < townLevel)
                continue;
            // The query runs when it is spread into the new Evening below, so it sees the heroes
            // of this same day. It yields three heroes at most, the highest level first, and
            // passes over those with a skin. The spells' levels are copied into a dictionary for
            // each evening; two spells with one id would throw there.
            IEnumerable<IHero> best = player
                .game.Get<IHeroesRepository>()
                .unlockedUserHeroes.Where(hero => hero.skinOfHero.Length == 0)
                .OrderByDescending(hero => hero.currentLevel)
                .Take(3);
            evenings.Add(
                new(
                    [.. best.Select(Duelist.Of)],
                    new(
                        player.game.Get<ISpellBookRepository>(),
                        player.game.Get<ISpellBookModel>().SpellModels.ToDictionary(spell => spell.id, spell => spell.level)
                    )
                )
            );
        }
        return [.. evenings];
    }

    private static void Months(DuelsBook book, Evening[] growth)
    {
        const int Alike = 8,
            Count = 3;
        double[] skills = [-6, -3, 0, 3, 6, 9, 12];
        foreach (int attacks in (int[])[5, 3])
        {
            // Each skill gets eight neighbouring slots: i = 17 gives 17 / 8 = 2, the skill 0, and
            // the seed 17 * 101 + 7 = 1724. The seeds do not depend on attacks, so both tables use
            // the same 56. The Season gets the last evening alone, the state after the campaign.
            Season[] players = new Season[skills.Length * Alike];
            Share(players.Length, i =>
                players[i] = new Season(book, [growth[^1]], null, "SOUP", skills[i / Alike], attacks, i * 101 + 7).Play(Count)
            );
            Console.WriteLine(
                $"\n{attacks} attacks a day, after the campaign, {Alike} players a line: attacks won, place at the end of the month (from best to worst), visits held, their glory\n\n| skill | {string.Join(" | ", Enumerable.Range(1, Count))} |\n|---|{string.Concat(Enumerable.Repeat("---|", Count))}"
            );
            for (int kind = 0; kind < skills.Length; kind++)
            {
                // Cuts out one month for all players of one skill: kind 2 takes the players 16 to
                // 23, and month 1 the days from Season.Length up to twice that. Play(Count) has to
                // leave at least Count * Season.Length days.
                IEnumerable<string> months = Enumerable
                    .Range(0, Count)
                    .Select(month =>
                        Sum([
                            .. players[(kind * Alike)..((kind + 1) * Alike)]
                                .Select(one => one.Days[(month * Season.Length)..((month + 1) * Season.Length)]),
                        ])
                    );
                Console.WriteLine($"| {skills[kind]:+0;-0;0} | {string.Join(" | ", months)} |");
            }
        }
    }

    /// <summary>
    /// Takes one list of days for each player. Shares are averaged over a player's days first and
    /// then over the players, so a day weighs the same however many attacks it had. The place is
    /// that of the last day, while glory is added up over the month before it is averaged.
    /// </summary>
    private static string Sum(List<(double Won, double Held, int Guard, int Rank)>[] months) =>
        Say(
            $"{100 * months.Average(month => month.Average(day => day.Won)):0} %, {months.Average(month => month[^1].Rank):0} ({months.Min(month => month[^1].Rank)}-{months.Max(month => month[^1].Rank)}), {100 * months.Average(month => month.Average(day => day.Held)):0} %, {months.Average(month => month.Sum(day => day.Guard)):+0;-0}"
        );

    /// <summary>
    /// Hands the whole growth to each Season, where Months and Guards pass the last evening alone.
    /// Grow must have kept at least one evening, as the heading reads the first and the last.
    /// </summary>
    private static void FirstMonth(DuelsBook book, Evening[] growth)
    {
        const int Alike = 24;
        Console.WriteLine(
            $"\nThe first month of somebody who grows from level {growth[0].Level:0} to {growth[^1].Level:0} meanwhile\n\n| attacks a day | {string.Join(" | ", weeksOfTheFirstMonth.Select(days => $"days {days.From + 1}-{days.To}"))} |\n|---|{string.Concat(weeksOfTheFirstMonth.Select(_ => "---|"))}"
        );
        foreach (int attacks in (int[])[3, 5])
        {
            Season[] players = new Season[Alike];
            // Both lines use the same 24 seeds, 7, 108, 209 and so on, so they differ in the
            // number of attacks. The place printed for a range is that of its last day, Days[5]
            // for "days 4-6".
            Share(Alike, i => players[i] = new Season(book, growth, null, "SOUP", 0, attacks, i * 101 + 7).Play(1));
            Console.WriteLine(
                $"| {attacks} | {string.Join(" | ", weeksOfTheFirstMonth.Select(days => Say($"{100 * players.Average(one => one.Days[days.From..days.To].Average(day => day.Won)):0} %, place {players.Average(one => one.Days[days.To - 1].Rank):0}")))} |"
            );
        }
    }

    private static void Guards(DuelsBook book, Evening[] growth)
    {
        const int Alike = 12,
            Months = 2;
        Console.WriteLine(
            "\nDefenders of one strength, with somebody who attacks five times a day\n\n| defenders | bonus | held | glory a month |\n|---|---|---|---|"
        );
        foreach ((string team, string bonus) in guards)
        {
            // The number i seeds both the defenders and the season, so each line of the table has
            // the same twelve seeds. The defenders are made at the level of the attacker's last
            // evening.
            Season[] players = new Season[Alike];
            Share(Alike, i =>
                players[i] = new Season(
                    book,
                    [growth[^1]],
                    book.MakeTeam(team.Split(' '), growth[^1].Level, i),
                    bonus,
                    0,
                    5,
                    i * 101 + 7
                ).Play(Months)
            );
            // Guard is added up over both months and divided by their number: an average sum of 90
            // prints as +45.
            Console.WriteLine(
                Say(
                    $"| {team} | {bonus} | {100 * players.Average(one => one.Days.Average(day => day.Held)):0} % | {players.Average(one => one.Days.Sum(day => day.Guard)) / Months:+0;-0} |"
                )
            );
        }
    }

    private static void Gate(DuelsBook book)
    {
        const int Fights = 800,
            Strength = 22;
        string[] lines = new string[book.bonuses.Length];
        Share(lines.Length, i =>
        {
            GateBonus bonus = book.bonuses[i];
            // Keeps the teams in which the bonus reaches at least two heroes. At least one team
            // has to pass for each bonus, since their number is a divisor below.
            string[][] fitting = [.. book.AllTeams.Where(team => team.Count(id => bonus.Reaches(book.rivals.GetHeroBy(id))) >= 2)];
            int held = 0,
                before = 0;
            for (int fight = 0; fight < Fights; fight++)
            {
                // The own team defends, as the second one given to the Duel. Its seeds run from 0
                // to 799 and the visitors' from 800 to 1599, so the two sides do not share any.
                Duelist[] own = book.MakeTeam(fitting[fight * 31 % fitting.Length], Strength, fight),
                    visitors = book.MakeTeam(book.towns[fight % book.towns.Length].heroesIds, Strength, fight + Fights);
                string field = book.fields[fight % book.fields.Length];
                // The same teams meet on the same field with the same seed, once with the bonus
                // and once without, so the difference shows the bonus and not the draw. The gate
                // holds when the attackers do not win: 440 against 400 of 800 prints as "50 %" and
                // "+5".
                if (!new Duel(visitors, own, bonus, null, book.mostRounds).Fight(field, fight).isWon)
                    held++;
                if (!new Duel(visitors, own, null, null, book.mostRounds).Fight(field, fight).isWon)
                    before++;
            }
            lines[i] = Say(
                $"| {bonus.bonus.id} | {bonus.level} | {100.0 * before / Fights:0} % | {100.0 * (held - before) / Fights:+0;-0;0} |"
            );
        });
        Print(
            $"How often a gate holds whose bonus reaches two heroes or three, level {Strength}\n\n| bonus | level | without | more |\n|---|---|---|---|",
            lines
        );
    }

    private static void Weeks(DuelsBook book)
    {
        string[] lines = new string[book.weeks.Length];
        // A week without a rule is null in the book and prints as "none" with an empty value; it
        // is the line to compare the others with. As no field is given, Measure goes through the
        // fields in turn.
        Share(lines.Length, i =>
            lines[i] = $"| {i + 1} | {book.weeks[i]?.id ?? "none"} | {book.weeks[i]?.value} | {Measure(book, book.weeks[i], null)} |"
        );
        Print("Each pair of towns meets both ways\n\n| week | rule | value | attackers win | rounds |\n|---|---|---|---|---|", lines);
    }

    private static void Fields(DuelsBook book)
    {
        string[] lines = new string[book.fields.Length];
        // No rule applies here and the field stays fixed. Measure uses the same seeds for each
        // line, so the fields are compared on the same pairs of towns.
        Share(lines.Length, i => lines[i] = $"| {book.fields[i]} | {Measure(book, null, book.fields[i])} |");
        Print("Each pair of towns meets both ways\n\n| field | attackers win | rounds |\n|---|---|---|", lines);
    }

    private static string Measure(DuelsBook book, IModifier? rule, string? field)
    {
        const int Fights = 3000,
            Strength = 22;
        int won = 0,
            rounds = 0;
        for (int fight = 0; fight < Fights; fight++)
        {
            // Two fights in a row form a pair: 10 and 11 both give 5, hence the same towns, heroes
            // and field, with the sides swapped in the odd one. A stronger town thus attacks as
            // often as it defends, and what remains is the advantage of a side. The generator must
            // be seeded with pair and not with fight, or the return match would draw other towns.
            int pair = fight / 2;
            RandomGenerator chance = new(pair);
            Duelist[] one = book.MakeTeam(book.towns[chance.Get(0, book.towns.Length)].heroesIds, Strength, pair),
                other = book.MakeTeam(book.towns[chance.Get(0, book.towns.Length)].heroesIds, Strength, pair + Fights);
            (Duelist[] attackers, Duelist[] defenders) = fight % 2 == 0 ? (one, other) : (other, one);
            WindowlessBattle result = new Duel(attackers, defenders, null, rule?.ToBattleModifier(), book.mostRounds).Fight(
                field ?? book.fields[pair % book.fields.Length],
                fight
            );
            if (result.isWon)
                won++;
            rounds += result.rounds;
        }
        return Say($"{100.0 * won / Fights:0.0} % | {(double)rounds / Fights:0.0}");
    }

    private static void Teams(DuelsBook book)
    {
        const int Fights = 60;
        string[][] teams = book.AllTeams;
        (int Won, int Held)[] sums = new (int, int)[teams.Length];
        Share(teams.Length, i =>
        {
            for (int fight = 0; fight < Fights; fight++)
            {
                // The arithmetic spreads the opponents without a generator: team 10 meets number
                // (70 + 122) % teams.Length in fight 2, which may also be itself. One worker
                // handles all fights of a given i, so sums[i] needs no lock.
                Duelist[] own = book.MakeTeam(teams[i], GrownUp, fight),
                    others = book.MakeTeam(teams[(i * 7 + fight * 61) % teams.Length], GrownUp, fight + Fights);
                string field = book.fields[fight % book.fields.Length];
                // The own team attacks here and defends in the next duel, against the same
                // opponents on the same field with the same seed.
                if (new Duel(own, others, null, null, book.mostRounds).Fight(field, i * Fights + fight).isWon)
                    sums[i].Won++;
                if (!new Duel(others, own, null, null, book.mostRounds).Fight(field, i * Fights + fight).isWon)
                    sums[i].Held++;
            }
        });
        // Teams are ranked by both sums together. The percentages are integer divisions and cut
        // off the rest: 37 of 60 prints as 61 %.
        Print(
            $"Every three heroes of level {GrownUp} against all others, {Fights} fights each way\n\n| team | won | held |\n|---|---|---|",
            [
                .. Enumerable
                    .Range(0, teams.Length)
                    .OrderByDescending(i => sums[i].Won + sums[i].Held)
                    .Select(i => $"| {string.Join(' ', teams[i])} | {100 * sums[i].Won / Fights} % | {100 * sums[i].Held / Fights} % |"),
            ]
        );
    }

    private static void Heroes(DuelsBook book)
    {
        const int Fights = 9000;
        string[] heroes = [.. book.rivals.heroesIds];
        (int Size, int Level)[] columns = [(3, 10), (3, 20), (3, 30), (1, 10), (1, 20), (1, 30)];
        double[][] wins = [.. columns.Select(column => Wins(column.Size, column.Level))];
        // The row of dashes has seven cells, one for the hero and six for the columns, and has to
        // grow with columns.
        Print(
            $"Of 100 duels among equals each hero wins so many\n\n| hero | {string.Join(" | ", columns.Select(column => $"{column.Size}:{column.Size} at {column.Level}"))} |\n|---|---|---|---|---|---|---|",
            [.. heroes.Select((hero, i) => $"| {hero} | {string.Join(" | ", wins.Select(column => Say($"{column[i]:0}")))} |")]
        );

        // Each fight counts for all who take part in it.
        double[] Wins(int size, int level)
        {
            int[] fought = new int[heroes.Length],
                won = new int[heroes.Length];
            Share(Fights, fight =>
            {
                // Shuffle gets a copy, so that the shared array keeps the order on which IndexOf
                // and the table's lines rely. The seed is the fight's number alone, so the
                // line-ups are the same at each level. Three against three needs at least six
                // heroes.
                string[] ids = [.. heroes.ToArray().Shuffle(new RandomGenerator(fight)).Take(2 * size)];
                Duelist[] attackers = book.MakeTeam(ids[..size], level, 2 * fight),
                    defenders = book.MakeTeam(ids[size..], level, 2 * fight + 1);
                bool isWon = new Duel(attackers, defenders, null, null, book.mostRounds)
                    .Fight(book.fields[fight % book.fields.Length], fight)
                    .isWon;
                for (int i = 0; i < ids.Length; i++)
                {
                    int hero = Array.IndexOf(heroes, ids[i]);
                    Interlocked.Increment(ref fought[hero]);
                    // The comparison i < size comes first and says whether the hero attacked.
                    // After a lost attack of three, i = 4 gives false == false, a win for the
                    // defender. Fights on several threads may count for the same hero, hence
                    // Interlocked.
                    if (i < size == isWon)
                        Interlocked.Increment(ref won[hero]);
                }
            });
            return [.. won.Zip(fought, static (won, fought) => 100.0 * won / fought)];
        }
    }

    /// <summary>
    /// Keeps the decimal point whatever the machine's culture. The argument has to be an
    /// interpolated string itself, as a finished string does not convert to FormattableString.
    /// </summary>
    private static string Say(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);

    private static void Print(string head, string[] lines)
    {
        Console.WriteLine("\n" + head);
        foreach (string line in lines)
            Console.WriteLine(line);
    }

    /// <summary>
    /// Calls work once for each number from 0 to count - 1 and returns when all calls are done.
    /// Threads fetch the next number when they are free, so long jobs do not leave others idle. As
    /// work runs on several threads at once, it has to write to a slot of its own or use
    /// Interlocked; an exception in it ends the process, since nothing here catches it.
    /// </summary>
    private static void Share(int count, Action<int> work)
    {
        // Increment returns the new value, so -1 makes the first number 0. Each thread stops at
        // the first number that is too high.
        int next = -1;
        Thread[] threads =
        [
            .. Enumerable
                .Range(0, Workers)
                .Select(_ => new Thread(() =>
                {
                    for (int i; (i = Interlocked.Increment(ref next)) < count; )
                        work(i);
                })),
        ];
        foreach (Thread thread in threads)
            thread.Start();
        // Callers read the results right after Share, so it must not return before the last thread
        // has ended.
        foreach (Thread thread in threads)
            thread.Join();
    }
}

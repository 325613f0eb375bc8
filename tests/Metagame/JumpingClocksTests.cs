using System.Diagnostics;
using System.Globalization;
using Viruzurive.Battle.Rules.Doors;
using Viruzurive.Battle.Rules.Units;
using Viruzurive.BattleScene;
using Viruzurive.Bench.Campaign;
using Viruzurive.Common.Stores;
using Viruzurive.Engine.Frames;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stages;
using Viruzurive.Engine.Stores;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Player;

namespace Viruzurive.Tests.Metagame;

/// <summary>
/// A late player's game is killed and started again and again, on clocks that jump by minutes to a year. After each jump he is compared
/// with a twin who has done the same while the clock was right.
/// </summary>
public sealed class JumpingClocksTests
{
    private const string Plan = "plan",
        Done = "done",
        Fault = "! ";
    private const int Minute = 60,
        Hour = 60 * Minute,
        Day = 24 * Hour,
        LongestPause = 6 * Hour,
        MostSecondsOfSilence = 120,
        MostGloryOfVisit = 20,
        MostPlacesOfVisits = 2;

    private static readonly int[] jumps = [Minute, 10 * Minute, Hour, 5 * Hour, Day, 2 * Day, 9 * Day, 31 * Day, 45 * Day, 365 * Day];

    /// <summary>The windows in which something begins as soon as they open.</summary>
    private static readonly string[] busyDoors =
    [
        "SurvivalLadderView",
        "OneVsOneLadderView",
        "GladiatorView",
        "ChooseHeroView",
        "TowerLadderView",
        "HeroesLevelUpView",
        "PvpHistoryView",
        "HeroSkinSelectorView",
    ];

    private readonly List<string> complaints = [];

    private enum Way
    {
        /// <summary>The player opens windows and touches nothing.</summary>
        Look,

        /// <summary>The player clicks whatever he finds.</summary>
        Poke,

        /// <summary>The player conquers provinces.</summary>
        Fight,
    }

    /// <summary>With VIRUZURIVE_TEST_MINUTES=30, each case of this test runs for half an hour.</summary>
    [Theory(Explicit = true)] // ./test -explicit only -class "*JumpingClocksTests"
    [InlineData(20, true)]
    [InlineData(45, false)] // only behind: then nothing at all may differ
    public void Whoever_lives_with_them_loses_nothing(int days, bool goesAhead)
    {
        using FreshFolder folder = new();
        string player = Directory.CreateDirectory(folder["player"]).FullName,
            twin = folder["twin"];
        long time;
        using (Mayor mayor = CampaignCommand.PlayInto(player, Habit.All[1], days))
            time = mayor.game.clock.gameTime + Hour;
        FreshFolder.Keep(player, twin);
        Random chance = new(Stage.seed * 1000 + days);
        bool wasAhead = false;
        long begun = Stopwatch.GetTimestamp();
        double minutes = double.Parse(Environment.GetEnvironmentVariable("VIRUZURIVE_TEST_MINUTES") ?? "1", CultureInfo.InvariantCulture);
        for (int round = 1; Stopwatch.GetElapsedTime(begun).TotalMinutes < minutes; round++)
        {
            string right = folder[$"right {round}"],
                wrong = folder[$"wrong {round}"];
            FreshFolder.Keep(player, right);
            FreshFolder.Keep(player, wrong);
            // If the clock is far behind and then only a little, the game can't know better than that time has passed. This counts as a
            // clock that is ahead.
            for (int starts = goesAhead ? chance.Next(1, 4) : 1; starts >= 0; starts--)
            {
                (long error, int seed) = (starts == 0 ? 0 : Jump(), chance.Next());
                Live(wrong, time + error, Way.Look, seed);
                Live(right, time, Way.Look, seed);
                time += chance.Next(Minute, Hour);
            }
            Compare(right, wrong, time, CountVisits(player), wasAhead |= goesAhead);

            // The player goes on with the saved game that has seen the wrong clocks.
            Directory.Delete(player, recursive: true);
            Directory.Delete(right, recursive: true);
            Directory.Move(wrong, player);
            for (int starts = 1; starts >= 0; starts--)
            {
                long error = starts == 0 || chance.Next(2) == 0 ? 0 : Jump();
                (Way way, int seed, int milliseconds) = (
                    chance.Next(2) == 0 ? Way.Poke : Way.Fight,
                    chance.Next(),
                    chance.Next(2000, 15000)
                );
                Live(player, time + error, way, seed, milliseconds);
                Live(twin, time, way, seed, milliseconds);
                time += chance.Next(Minute, LongestPause);
            }
        }
        CompareAfterRest(twin, player, time + 4 * Day);
        Assert.True(complaints.Count == 0, string.Join('\n', complaints));

        long Jump() => jumps[chance.Next(jumps.Length)] * (goesAhead ? chance.Next(2) * 2 - 1 : -1);
    }

    private void Compare(string right, string wrong, long time, int visitsBefore, bool wasAhead)
    {
        Dictionary<string, long> expected = WrongClockTests.Look(right, (int)time),
            found = WrongClockTests.Look(wrong, (int)time);
        int visits = Math.Max(CountVisits(right), CountVisits(wrong)) - visitsBefore;
        foreach ((string key, long value) in found)
        {
            long difference = value - expected[key];
            bool isSound = key switch
            {
                _ when difference == 0 => true,
                "army" => true, // the next one comes when the last has been
                "=glory" => Math.Abs(difference) <= visits * MostGloryOfVisit,
                "=place" or "=best place of the month" => visits > 0 && Math.Abs(difference) <= MostPlacesOfVisits,
                "=end of the season" => Math.Abs(difference) < Minute,
                ['>', ..] => true,
                ['=', ..] => false,
                _ => wasAhead && difference > (value < 0 ? -LongestPause : 0),
            };
            if (!isSound)
                complaints.Add($"{key}: {value}, not {expected[key]}, at {time}");
        }
    }

    /// <summary>After some days without a visit everything is due again, whatever the clock has shown before.</summary>
    private void CompareAfterRest(string twin, string player, long time)
    {
        Dictionary<string, long> expected = WrongClockTests.Look(twin, (int)time);
        foreach ((string key, long value) in WrongClockTests.Look(player, (int)time))
            if (value < Math.Min(0, expected[key]) && key is not (['=', ..] or "army"))
                complaints.Add($"In the end {key}: {value}, not {expected[key]}");
    }

    private static int CountVisits(string player)
    {
        using PreferenceStore preferences = new(player);
        string counters = ((IPreferences)preferences).GetMap("collection_pvp_world").GetValueOrDefault("C", "");
        return counters.Split("\"visits\":") is [_, string rest] ? int.Parse(rest.Split(',')[0], CultureInfo.InvariantCulture) : 0;
    }

    /// <summary>Starts the game in a process of its own, and kills it when he is done or his time is up.</summary>
    private void Live(string player, long time, Way way, int seed, int mostMilliseconds = int.MaxValue)
    {
        File.WriteAllText(Path.Combine(player, Plan), $"{time} {way}");
        using Process game = KilledProcess.Start(Live, player, seed);
        long begun = Stopwatch.GetTimestamp();
        string last = "";
        for (string? line = ""; line != Done; last = line)
        {
            Task<string?> reading = game.StandardOutput.ReadLineAsync();
            double left = mostMilliseconds - Stopwatch.GetElapsedTime(begun).TotalMilliseconds;
            bool isHeard = reading.Wait((int)Math.Clamp(left, 1, MostSecondsOfSilence * 1000));
            line = isHeard ? reading.Result : null;
            if (line?.StartsWith(Fault, StringComparison.Ordinal) ?? (isHeard || mostMilliseconds == int.MaxValue))
                complaints.Add($"{way} at {time} with seed {seed}, after {last}: {line ?? (isHeard ? "it has ended" : "it stands still")}");
            if (line is null)
                break;
        }
        game.Kill();
        game.WaitForExit();
    }

    private static void Live(string player)
    {
        string[] plan = File.ReadAllText(Path.Combine(player, Plan)).Split(' ');
        Way way = Enum.Parse<Way>(plan[1]);
        Stage.seed = KilledProcess.Chance;
        Log.OnWritten += static line =>
        {
            if (line.Level == LogLevel.Error)
                Say(Fault + line.Text);
        };
        DeviceClock clock = new(long.Parse(plan[0], CultureInfo.InvariantCulture));
        using GameStage game = new(player, toCity: true, clock: clock);
        clock.frames = game.Stage.world.time;
        game.Stage.draws = false;
        try
        {
            game.RunUntil(() => game.Runner is { currentRegime: not GameRegime.None, isLoading: false }, 60);
            Random steps = new(KilledProcess.Chance);
            WildVisitor visitor = new(game, new(KilledProcess.Chance));
            visitor.GoBack();
            if (way == Way.Fight)
                Fight(game);
            Door[] doors = [.. Door.All.Where(door => !busyDoors.Contains(door.Window))];
            for (int i = 0; way != Way.Look || i < 5; i++)
                Enter(doors[steps.Next(doors.Length)], visitor, way);
        }
        catch (Exception fault)
        {
            Say(Fault + fault);
        }
        Say(Done);
        Task.Delay(Timeout.Infinite).Wait();
    }

    private static void Enter(Door door, WildVisitor visitor, Way way)
    {
        Say(door.Window);
        try
        {
            if (way == Way.Look)
                visitor.LookIn(door);
            else
                visitor.Visit(door, pokes: 5);
        }
        catch (Exception shut)
            when (shut is InvalidOperationException || shut.Message.StartsWith($"No {door.Window}", StringComparison.Ordinal))
        {
            visitor.GoBack(); // something that he has begun before goes on behind it
        }
    }

    /// <summary>Attacks one province after the other until all heroes have to heal. They fight by themselves.</summary>
    private static void Fight(GameStage game)
    {
        game.Runner.StartWarmodeRegime();
        while (true)
        {
            game.Stage.machine.Step(.1f, draws: false);
            if (SceneManager.Match is { } match)
            {
                foreach (Unit unit in match.team1.units)
                    if (unit.aiNode is null && GameService.HeroManager.GetById(unit.name) is { } hero)
                        (unit.aiNode, unit.isBot) = (GameService.AiSchemesManager.CreateScheme(hero.pvpAiScheme, hero.pvpAiVar), true);
                if (match.winProcessed)
                    game.Stage.Press(Key.Enter);
            }
            else if (game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false })
            {
                ProvinceAttack attack = new(game.Services);
                if (attack.team.Count == 0 || !attack.targets.Any())
                    return;
                Say("a battle");
                game.Runner.StartBattleRegime(attack.SetUp(attack.targets.First()));
            }
        }
    }

    private static void Say(string what) => Console.Out.WriteLine(what.ReplaceLineEndings(" "));

    /// <summary>Goes on with the game's frames, so that twins see the same time on a busy machine, too.</summary>
    private sealed class DeviceClock(long start) : TimeProvider
    {
        public FrameTime? frames { get; set; }

        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() =>
            DateTimeOffset.FromUnixTimeSeconds(start) + TimeSpan.FromSeconds(frames?.realNow ?? 0);
    }
}

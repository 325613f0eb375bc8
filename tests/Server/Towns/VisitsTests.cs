/*
 * Moves a player's clock, syncs, and counts the visits his gate has had from
 * unwatchedBattlesTotal. Open prepares a player who can be attacked, and Sync lets the game catch
 * up with the time that has passed. Tests that compare several courses of events start them from
 * copies of one folder, made after its game is closed. The last two tests need no clock: one
 * checks which places Places.Beside names, the other fights 300 duels for each kind of defence.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;
using Viruzurive.Server.Duels;
using Viruzurive.Server.Towns;
using Viruzurive.Tests.Player.Duels;

namespace Viruzurive.Tests.Server.Towns;

/// <summary>Other towns attack the player's gate while he is away.</summary>
public sealed class VisitsTests
{
    /// <summary>
    /// All times are int seconds, which leaves room for about 4370 days after LastOfJanuary before
    /// the sum overflows.
    /// </summary>
    private const int Hour = 3600,
        Day = 24 * Hour,
        LastOfJanuary = 1_769_874_600; // 2026, ten minutes before four

    /// <summary>
    /// Whether the player looks in often or seldom, the same towns attack with the same results, even if a new month begins meanwhile.
    /// </summary>
    [Fact]
    public void One_long_absence_is_as_good_as_many_short_ones()
    {
        using FreshFolder folder = new();
        using (WindowlessGame game = new(folder.path, LastOfJanuary))
            Open(game);
        // The same two days pass in 1, 5 or 48 steps of 172800, 34560 or 3600 seconds. Other
        // counts should divide 2 * Day evenly too, or the integer division makes the absence
        // shorter and the outcomes differ.
        string[] outcomes =
        [
            .. new[] { 1, 5, 48 }.Select(looks =>
            {
                using FreshFolder copy = new();
                // Each course gets its own copy, since playing it changes the files.
                foreach (string file in Directory.EnumerateFiles(folder.path, "*.txt"))
                    File.Copy(file, Path.Combine(copy.path, Path.GetFileName(file)));
                using WindowlessGame game = new(copy.path, LastOfJanuary);
                for (int look = 0; look < looks; look++)
                {
                    game.clock.Pass(2 * Day / looks);
                    Sync(game);
                }
                WorldMemory memory = new(game.Get<IPvpWorldStorage>());
                PvpModeStorage storage = game.Get<PvpModeStorage>();
                // Without this range the test would also pass if nobody ever came.
                Assert.InRange(storage.unwatchedBattlesTotal, 5, 7);
                // One string holds currency, rank, season and all visits, so a difference in any
                // of them makes a second distinct outcome.
                return $"{game.Get<ICurrencyRepository>().GetCurrencyAmount("res3")} {storage.currentRank} {storage.activeSeasonNo} {string.Join('\n', memory.visits)}";
            }),
        ];
        Assert.Single(outcomes.Distinct());
    }

    [Theory]
    [InlineData(0, 0)] // he has just been there
    [InlineData(40, 12)] // after four days nobody comes any more
    [InlineData(-400, 0)] // his clock was wrong
    public void As_many_come_as_the_plan_says(int days, int visits)
    {
        using FreshFolder folder = new();
        using (WindowlessGame game = new(folder.path, LastOfJanuary))
            Open(game);
        using (WindowlessGame later = new(folder.path, LastOfJanuary + days * Day))
        {
            Sync(later);
            // The second sync at the same moment must add nothing, as the exact count below shows.
            Sync(later);
            Assert.Equal(visits, later.Get<PvpModeStorage>().unwatchedBattlesTotal);
            // After an absence of any length, even a negative one, the next day has to bring its
            // usual visitors.
            later.clock.Pass(Day);
            Sync(later);
            Assert.InRange(later.Get<PvpModeStorage>().unwatchedBattlesTotal, visits + 2, visits + 4); // three, each at a moment of its own
        }
    }

    /// <summary>A clock that is ahead brings the visitors of the next days at once, and they don't come again on those days.</summary>
    [Theory]
    [InlineData(2)]
    [InlineData(31)]
    [InlineData(365)]
    public void Whoever_came_while_the_clock_was_ahead_does_not_come_twice(int daysAhead)
    {
        using FreshFolder folder = new();
        using (WindowlessGame game = new(folder.path, LastOfJanuary))
            Open(game);
        // The copy lives through the wrong clock, while the player in folder.path never does and
        // serves as the measure.
        string wrong = folder["wrong"];
        FreshFolder.Keep(folder.path, wrong);
        // The count is of no interest here; what matters is that the game was played and saved at
        // the later time.
        Visit(wrong, LastOfJanuary + Hour + daysAhead * Day);
        // The first number is the total just after the clock was put right. The other two are
        // overwritten daily, so only the totals of the sixth day are compared.
        int[] visits = [Visit(wrong, LastOfJanuary + 2 * Hour), 0, 0];
        for (int day = 1; day <= 6; day++)
            (visits[1], visits[2]) = (Visit(wrong, LastOfJanuary + day * Day), Visit(folder.path, LastOfJanuary + day * Day));
        Assert.InRange(visits[0], 2, 12);
        Assert.InRange(visits[1] - visits[2], -1, 1); // each has a moment of its own

        static int Visit(string player, int time)
        {
            using WindowlessGame game = new(player, time);
            Sync(game);
            game.EndFrame();
            return game.Get<PvpModeStorage>().unwatchedBattlesTotal;
        }
    }

    [Fact]
    public void Not_even_the_last_place_sees_the_same_town_all_the_time()
    {
        const int Towns = 40;
        // Even for place 40 of 40, where nobody is below, the kinds must lead to exactly three
        // different places.
        Assert.Equal(3, Places.Kinds.Select(static below => Places.Beside(Towns, below, Towns)).Distinct().Count());
        Assert.All(Enumerable.Range(1, Towns), static place =>
            Assert.All(Places.Kinds, below => Assert.InRange(Places.Beside(place, below, Towns), 1, Towns))
        );
    }

    [Fact]
    public void What_guards_wear_and_what_the_gate_has_keeps_visitors_out()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, LastOfJanuary);
        IConfigsRepository configs = game.Get<IConfigsRepository>();
        Rivals rivals = new(game.Get<IHeroesRepository>(), configs.GetConfig<IHeroesConfig>("")!, game.Get<IInventoryRepository>());
        Duelist[] guards = [.. rivals.MakeTeam(["WREN", "CORVIN", "ORLEN"], 22, 1).Select(rival => rival.ToDuelist())];
        // The same heroes with zeros for all they wear, so that equipment is the only difference
        // between the first two counts.
        Duelist[] bare = [.. guards.Select(hero => hero with { worn = new int[Duelist.ValuesTotal] })];
        GateBonus soup = GateBonus.Find(configs.GetConfig<IDefendersBonusesConfig>("")!, "SOUP", 4)!;
        int[] held = [Hold(bare, null), Hold(guards, null), Hold(guards, soup)];
        // Of 300 visits, equipment must hold off more than 15 further ones and the bonus more than
        // 6 beyond that: 100, 116 and 123 would pass, 100, 115 and 123 would not.
        Assert.True(held[0] + 15 < held[1] && held[1] + 6 < held[2], $"Of 300 visits {string.Join(", ", held)} were held.");

        // The number of the visit also serves as the seed, so all three defences meet the same
        // attackers under the same seeds. Adding 2 keeps the attackers' town number apart from the
        // guards' 1.
        int Hold(Duelist[] team, GateBonus? bonus) =>
            Enumerable
                .Range(0, 300)
                .Count(visit =>
                    !new Duel(
                        [.. rivals.MakeTeam(["MOREL", "BORRAK", "SIGRUN"], 22, visit + 2).Select(rival => rival.ToDuelist())],
                        team,
                        bonus,
                        null,
                        12
                    )
                        .Fight("post_field", visit)
                        .isWon
                );
    }

    /// <summary>
    /// Leaves a grown player with one attack behind him and his gate ready for defence. The flag is
    /// set after the sync, and a frame is ended before the caller closes the game.
    /// </summary>
    private static void Open(WindowlessGame game)
    {
        DuelRoadTests.Grow(game, level: 15, gifts: 60);
        using (WindowlessDuels duels = new(game))
            duels.Attack(["WREN", "ALDOUS", "MOREL"]);
        Sync(game);
        game.Get<PvpModeStorage>().readyForDefence = true;
        game.EndFrame();
    }

    /// <summary>
    /// A new WindowlessDuels for each sync, so nothing it holds in memory carries over from one
    /// look to the next.
    /// </summary>
    private static void Sync(WindowlessGame game)
    {
        using WindowlessDuels duels = new(game);
        duels.Sync();
    }
}

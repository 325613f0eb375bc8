/*
 * Plays duel seasons with a table of five ranks and a clock that starts two seconds before the end
 * of March 2024. The test class is itself the window for new ranks and new seasons: the game calls
 * its Show methods, which write to told and then call back, or stay silent when leaves is set.
 * Stand puts the player at a rank, a best rank and a number of points, and Standing reads the same
 * three back. Ranks and seasons share one storage, while the points are a currency of the game, so
 * a test can look at what was really kept after an interrupted message.
 */
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Ranks;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;

namespace Viruzurive.Tests.Player.Duels;

/// <summary>Glory moves a player up and down, and every month begins anew.</summary>
public sealed class GloryTests : IDisposable, INewPvpRankCongratulation, INewPvpSeasonStartCongratulation
{
    /// <summary>
    /// Seasons are numbered by the month, so February 2024 is 65 and April is 67.
    /// </summary>
    private const int March2024 = 66;

    private readonly FreshFolder folder = new();
    private readonly WindowlessGame game;
    private readonly PvpModeStorage storage;
    private readonly PvpRanksConfigLoader.PvpRanksConfig ranks;
    private readonly PvpRankInfo rank;
    private readonly PvpRankCalculator glory;
    private readonly PvpChampionshipProgressInfo progress;
    private readonly PvpSeasonStartRewardProvider startReward;
    private readonly PvpSeason season;

    /// <summary>All messages that the player was shown, in one line.</summary>
    private string told = "";

    /// <summary>Whether the player ends the game while a message is open.</summary>
    private bool leaves;

    public GloryTests()
    {
        game = new(folder.path, Time("2024-03-31T23:59:58Z"));
        storage = game.Get<PvpModeStorage>();
        // The ranks stand from 1, the best, down to 5. The second number is the glory that earns a
        // rank, the third the glory at which it is lost, and the fourth what a new month takes
        // away. Rank 3 is earned at 200, still held at 181 and lost at 180; a month that begins at
        // rank 3 costs 60.
        ranks = new([
            new(3, 500, 480, 300, "{'currency':{'gold':5}}", "best"),
            new(2, 300, 280, 150, "{'lootboxes':[{'chests':[{'id':'IRON_CHEST','probability':1}]}]}", "second"),
            new(2, 200, 180, 60, "{'currency':{'gold':3}}", "third"),
            new(1, 100, 80, 0, "{'currency':{'gold':2, 'wood':7}}", "fourth"),
            new(1, 10, -1, 0, "{'currency':{'gold':99}}", "lowest"),
        ]);
        rank = new(storage, ranks);
        // The test class takes the place of the rank window here, and that of the season window in
        // the starter below.
        glory = new(new PvpRank(ranks, storage, this), game.Get<ICurrencyRepository>());
        progress = new(rank, glory);
        startReward = new(game.Get<IRewardBuilder>(), ranks, rank, storage);
        PvpSeasonStarter starter = new(
            new NewPvpSeasonRankInitializer(ranks, glory, rank),
            this,
            new ResetMaxAchievedRankPvpSeasonPreparationAction(storage),
            startReward
        );
        PvpSeasonPages pages = new(
            storage,
            storage,
            ranks,
            game.Get<ICurrencyRepository>(),
            game.Get<IConfigsRepository>().GetConfig<IDefendersBonusesConfig>("")!,
            storage
        );
        season = new(new ActivePvpSeason(storage, starter, storage, pages), glory, game.clock);
    }

    public event NewSeasonCongratulationShownDelegate? OnShown;

    public void Dispose()
    {
        // The season was built on the game's clock, so it is let go while the game still exists.
        season.Release();
        game.Dispose();
        folder.Dispose();
    }

    /// <summary>The numbers before and after are rank, best rank of the season, and points.</summary>
    [Theory]
    [InlineData("-1 none 0", 0, "5 none 0", "lowest")]
    [InlineData("-1 none 0", -30, "5 none 0", "")]
    [InlineData("-1 none 0", 200, "3 3 200", "fourth! third!")]
    [InlineData("5 5 90", 9, "5 5 99", "")]
    [InlineData("5 5 90", 10, "4 4 100", "fourth!")]
    [InlineData("5 2 90", 250, "2 2 340", "second")]
    [InlineData("5 2 90", 500, "1 1 590", "best!")]
    [InlineData("3 3 200", -19, "3 3 181", "")]
    [InlineData("3 3 200", -20, "4 3 180", "")]
    [InlineData("2 1 300", -900, "5 1 0", "")]
    public void Points_move_the_rank(string before, int points, string after, string expected)
    {
        // A rank better than the season's best pays its reward and is told with "!". From nothing
        // to 200 points two rewards are paid, "fourth! third!". With a best rank of 2, a climb
        // from 90 to 340 only tells "second", without a reward. Glory never falls below zero: 300
        // less 900 leaves 0.
        Stand(before);
        bool isDone = false;
        glory.AddGloryPoints(points, () => isDone = true);
        Assert.True(isDone);
        Assert.Equal(expected, told.Trim());
        Assert.Equal(after, Standing());
    }

    /// <summary>After a defeat a player may have less glory than his rank takes. He then has to know when he loses it.</summary>
    [Theory]
    [InlineData("3 3 200", 300, null)]
    [InlineData("3 3 199", 300, 180)]
    [InlineData("1 1 490", 0, 480)]
    [InlineData("5 5 9", 100, null)] // he can't fall any further
    public void A_player_knows_how_long_his_rank_holds(string standing, int next, int? lost)
    {
        Stand(standing);
        // The next points are 0 at the best rank, where nothing is left to reach. The points of
        // loss are null while the player has what his rank takes, so 200 at rank 3 gives null and
        // 199 gives 180.
        Assert.Equal((next, lost), (progress.nextRankPoints, progress.lostPoints));
    }

    /// <summary>The ribbons are those of the moment at which the list was made.</summary>
    [Theory]
    [InlineData("5 1 0", "2 3 4")]
    [InlineData("5 4 0", "")]
    [InlineData("5 none 0", "")]
    public void Rewards_below_the_best_rank_have_their_ribbon(string standing, string expected)
    {
        Stand(standing);
        PvpRanksStateInfoRepository list = new(
            ranks,
            new PvpRankRewardInfoBuilder(ranks, game.Get<IRewardBuilder>(), game.Get<IRewardInfoBuilder>()),
            rank
        );
        // The list exists already, so this better standing must not change its ribbons. The best
        // rank itself and the lowest rank have none.
        Stand("1 1 500");
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(1, 5).Where(place => list.GetRankInfo(place).rewardReceived)));
    }

    /// <summary>A new rank and its reward are saved together, and the points aren't saved before them.</summary>
    [Fact]
    public void A_rank_is_not_kept_before_its_reward_is()
    {
        Stand("5 5 90");
        leaves = true;
        // The window closes without calling back, so neither the rank nor the 100 points are
        // written. The same call below then starts again from 90.
        glory.AddGloryPoints(100, null);
        Assert.Equal("5 5 90", Standing());
        leaves = false;
        glory.AddGloryPoints(100, null);
        Assert.Equal("4 4 190", Standing());
    }

    [Fact]
    public void Each_month_that_was_missed_takes_its_share_and_only_the_last_one_is_told()
    {
        Stand("2 1 300");
        storage.modeUnlocked = true;
        storage.activeSeasonNo = March2024 - 3;
        List<int> begun = [];
        storage.OnNewSeasonStarted += begun.Add;
        // Rank 2 loses 150 of its 300 points.
        Assert.Equal(150, season.gloryPointsAtSeasonEnd);
        leaves = true;
        season.SyncWithCurrentDate(() => Assert.Fail("He has left."));
        Assert.Equal([March2024 - 2, March2024 - 1, March2024], begun);
        // The first month leaves 150 points, which is rank 4. That rank loses nothing, so the
        // other two months change no more.
        Assert.Equal("4 4 150", Standing());
        leaves = false;
        told = "";
        bool isDone = false;
        // The greeting was never finished, so it comes once more. The inner call proves that it
        // doesn't come a third time.
        season.SyncWithCurrentDate(() => season.SyncWithCurrentDate(() => isDone = true));
        Assert.True(isDone);
        Assert.Equal("season 66: gold 2 wood 7 ", told);
        Assert.Equal("4 4 150", Standing());
    }

    /// <summary>
    /// The game ends while the message "A new month" is open, and the player comes back a month later. Rewards that exist only once aren't
    /// given each month.
    /// </summary>
    [Theory]
    [InlineData("15", "season 67: gold 2 wood 7 ")] // as older versions have written it: there are fewer ranks today
    [InlineData("", "season 67: gold 4 wood 14 ")]
    public void A_months_present_waits_beside_the_next_one(string waiting, string expected)
    {
        Stand("2 1 300");
        storage.modeUnlocked = true;
        storage.activeSeasonNo = March2024 - 1;
        leaves = true;
        season.SyncWithCurrentDate(() => Assert.Fail("He has left."));
        if (waiting.Length > 0)
            storage.seasonStartRewardRanks = waiting;
        // Rank 3 loses 60 points and lands at 140, which is rank 4 again. Its present is therefore
        // the same as the one still waiting, and two of them make 4 gold and 14 wood.
        Stand("3 3 200");
        game.clock.Pass(86_400);
        (leaves, told) = (false, "");
        season.SyncWithCurrentDate(static () => { });
        Assert.Equal(expected, told);
    }

    [Fact]
    public void Whoever_sits_lowest_is_greeted_without_a_present_and_can_earn_all_of_them()
    {
        storage.modeUnlocked = true;
        storage.activeSeasonNo = March2024 - 1;
        // The new month has cleared the best rank, so the climb to 100 points pays the reward of
        // rank 4.
        season.SyncWithCurrentDate(() => glory.AddGloryPoints(100, null));
        Assert.Equal("season 66: fourth! ", told);
    }

    [Fact]
    public void Who_cannot_duel_yet_misses_nothing()
    {
        storage.activeSeasonNo = 1;
        int begun = 0;
        storage.OnNewSeasonStarted += _ => begun++;
        season.SyncWithCurrentDate(() => begun += 10);
        // Eleven is one season event and one callback worth ten: the season jumps from 1 to 66 in
        // a single step, without a greeting.
        Assert.Equal((March2024, 11, ""), (season.seasonNo, begun, told));
    }

    [Theory]
    [InlineData("2024-02-29T23:59:59Z", 300)]
    [InlineData("2024-03-01T00:00:00Z", 310)]
    [InlineData("2024-04-01T00:00:00Z", 160)]
    public void A_result_counts_in_its_own_month(string finished, int points)
    {
        Stand("2 1 300");
        storage.modeUnlocked = true;
        storage.activeSeasonNo = March2024;
        bool isDone = false;
        // A result from February is dropped. One from April first begins the new month, although
        // the clock still shows March: 300 less 150, and then 10 more.
        season.ApplyBattleResult(new Result(Time(finished)), () => isDone = true);
        Assert.True(isDone);
        Assert.Equal(points, glory.gloryPointsTotal);
    }

    [Fact]
    public void The_clock_tells_the_end_each_second_and_changes_nothing()
    {
        storage.activeSeasonNo = March2024;
        season.OnTimeTillSeasonEndChanged += left => told += $"{left} ";
        season.OnSeasonEnded += () => told += "over ";
        for (int i = 0; i < 4; i++)
        {
            game.clock.Pass(1);
            // No time passes here, so nothing may be told twice.
            game.clock.Pass(0);
        }
        Assert.Equal("1 over over over ", told);
        Assert.Equal(March2024, season.seasonNo);
        // The clock stands two seconds into April, and forty days earlier is 21 February. The
        // season number follows it backwards, but only at the next sync.
        game.clock.Pass(-40 * 86400);
        season.SyncWithCurrentDate(() => { });
        Assert.Equal(March2024 - 1, season.seasonNo);
    }

    void INewPvpRankCongratulation.ShowWithReward(
        string rankLocalizationNameId,
        string rewardConfig,
        Action grantedCallback,
        NewRankCongratulationFinishedDelegate finishedCallback
    )
    {
        // Leaving means that neither callback comes, as if the game had ended with the window
        // open.
        if (leaves)
            return;
        told += $"{rankLocalizationNameId}! ";
        grantedCallback();
        finishedCallback();
    }

    void INewPvpRankCongratulation.Show(string rankLocalizationNameId, NewRankCongratulationFinishedDelegate finishedCallback)
    {
        told += $"{rankLocalizationNameId} ";
        finishedCallback();
    }

    void INewPvpSeasonStartCongratulation.ShowFor(int seasonNo, NewSeasonCongratulationFinishedDelegate finishedCallback)
    {
        told += $"season {seasonNo}: ";
        // This comes before the question whether the player leaves, because the greeting has been
        // shown in both cases.
        OnShown?.Invoke();
        if (leaves)
            return;
        if (startReward.GetReward()?.income is { } income)
            told += string.Concat(
                income.currenciesMix.Select(id => $"{game.Get<ICurrencyRepository>().GetCurrencyName(id)} {income.GetCurrencyAmount(id)} ")
            );
        // The present is read above, before it is settled. A player who leaves never gets here,
        // and so his present waits for the next greeting.
        startReward.Settle();
        finishedCallback();
    }

    private static int Time(string date) =>
        (int)DateTimeOffset.Parse(date, System.Globalization.CultureInfo.InvariantCulture).ToUnixTimeSeconds();

    private void Stand(string standing)
    {
        string[] parts = standing.Split(' ');
        storage.currentRank = int.Parse(parts[0]);
        // A smaller number is a better rank, so int.MaxValue for "none" is worse than any real
        // one.
        storage.maxSeasonAchievedRank = parts[1] == "none" ? int.MaxValue : int.Parse(parts[1]);
        // Only the difference is booked, and it may be negative. It goes straight to the currency,
        // past the rank calculation, so setting up a test tells no message.
        game.Get<ICurrencyRepository>()
            .AddIncome(UniversalIncome.Of("res3", int.Parse(parts[2]) - glory.gloryPointsTotal), notify: false, playSound: false);
    }

    private string Standing() =>
        $"{storage.currentRank} {(storage.maxSeasonAchievedRank == int.MaxValue ? "none" : storage.maxSeasonAchievedRank)} {glory.gloryPointsTotal}";

    private sealed record Result(int battleFinishedTimeUtcSeconds) : IPvpBattleResult
    {
        public string battleId => "a";
        public int gloryPointsAmount => 10;
        public bool isAttack => true;
    }
}

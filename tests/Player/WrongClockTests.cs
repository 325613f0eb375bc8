/*
 * Checks that starting the game on a wrong date costs the player nothing. Live plays a profile
 * through everything that depends on a date, Copy duplicates it, Visit plays a short session at a
 * given moment, and Look turns the state into named numbers that two profiles can be compared by.
 * Each session opens the game on a folder and closes it again, so only the saved profile carries
 * anything from one to the next. Other tests write impossible moments straight into the
 * preferences, or start the whole game with its windows.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Adventures;
using Viruzurive.Metagame.Pass.Rewards;
using Viruzurive.Player.Ads;
using Viruzurive.Player.Arenas;
using Viruzurive.Player.Arenas.Gladiators;
using Viruzurive.Player.Chests;
using Viruzurive.Player.City;
using Viruzurive.Player.Duels;
using Viruzurive.Player.Duels.Rules;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Pass;
using Viruzurive.Player.Quests;
using Viruzurive.Player.Shop;
using Viruzurive.Player.Storage;
using Viruzurive.Player.Tower;
using Viruzurive.Player.Warmode;
using Viruzurive.Player.Warmode.Provinces;
using Viruzurive.PlayerView.Ads;
using Viruzurive.PlayerView.Rewards;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Player;

/// <summary>
/// The game is started once while the device shows a wrong time, and is then compared with one that never saw it: at once, and three months
/// later.
/// </summary>
public sealed partial class WrongClockTests : IDisposable
{
    private const string Hurt = "ALDOUS",
        Event = "UNTIL_SOUP",
        Soup = "SOUP";
    private const int Hour = 3600,
        Day = 24 * Hour,
        Month = 31 * Day,
        LateNovember = 1_795_294_400,
        Now = 1_796_126_400, // noon of 1 December 2026
        Months = 91;
    /// <summary>
    /// A long, because Now plus this is about 2.3 billion seconds, more than an int can hold.
    /// </summary>
    private const long SixteenYears = 16L * 365 * Day;

    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData(-2L * Day)]
    [InlineData(-Month)]
    [InlineData(-SixteenYears)]
    [InlineData(2L * Day)]
    [InlineData(Month)]
    [InlineData(SixteenYears)]
    public void One_start_at_the_wrong_time_costs_nothing(long error)
    {
        Live();
        string right = Copy("right"),
            wrong = Copy("wrong");
        // Only this copy is opened at the wrong time. The visit syncs, lets a minute pass and ends
        // a frame, so whatever the wrong date does is done before the right date returns.
        Visit(wrong, Now + Hour + error);

        // A clock that was ahead has let time pass: what grows has grown, and nobody waits longer than before.
        Dictionary<string, long> expected = Look(right, Now + 2 * Hour),
            found = Look(wrong, Now + 2 * Hour);
        // After a clock that was behind, any difference fails. After one that was ahead, only a
        // lower value does, and the names with "=" get a strict check of their own below.
        Assert.Empty(found.Where(one => error < 0 ? one.Value != expected[one.Key] : one.Value < expected[one.Key]).Select(Compare));
        if (error > 0)
            Assert.Empty(found.Where(one => one.Key.StartsWith('=') && one.Value != expected[one.Key]).Select(Compare));

        // Ten visits, on days 10, 19 and so on up to 91. Both copies are visited at the same
        // moments, so a difference can come only from the one wrong start.
        for (int day = 10; day <= Months; day += 9)
            foreach (string player in (string[])[right, wrong])
                Visit(player, Now + day * Day);
        expected = Look(right, Now + (Months + 1) * Day);
        found = Look(wrong, Now + (Months + 1) * Day);
        if (error == SixteenYears)
        {
            Assert.InRange(found["gold"] - expected["gold"], 0, 50); // that far month's present has come already
            // Taken out once its range is checked, because the comparison below asks for equality.
            found.Remove("gold");
        }
        // By now the leniency for a clock that was ahead is over: values without "=" must be equal
        // as well, and only those with ">" may still differ.
        Assert.Empty(found.Where(one => one.Value != expected[one.Key] && !(error > 0 && one.Key.StartsWith('>'))).Select(Compare));

        // Reads the variable and not a copy of it, so after the second Look the messages quote the
        // newer expected values.
        string Compare(KeyValuePair<string, long> one) => $"{one.Key}: {one.Value}, not {expected[one.Key]}";
    }

    /// <summary>
    /// He begins while the clock shows an impossible date, and plays for days until somebody mends it. From then on he has what he would
    /// have had.
    /// </summary>
    [Theory]
    [InlineData(-5844)] // 2010
    [InlineData(26298)] // 2098 can't even be stored
    public void A_first_start_on_a_wrong_date_costs_nothing(int days)
    {
        const int Begun = Now + 2 * Day,
            Today = Begun + 9 * Day;
        Live("right", Begun, Today);
        // The product is reckoned as a long because 26298 days are about 2.27 billion seconds.
        // Both numbers of days are whole years with their leap days, 16 and 72, so month and day
        // stay the same and only the year is wrong.
        Live("wrong", Begun + days * (long)Day, Today + days * (long)Day);
        // This is the first time that the wrong profile is opened on the right date, so the
        // mending has to happen within this Look.
        Dictionary<string, long> expected = Look(folder["right"], Today + Hour);
        Assert.Equal(
            [],
            Look(folder["wrong"], Today + Hour)
                .Where(one => one.Key is not ("=table of the pass" or "next present") && one.Value != expected[one.Key])
                .Select(one => $"{one.Key}: {one.Value}, not {expected[one.Key]}")
        );
    }

    /// <summary>The game itself, with its windows, mends a date just as the one without.</summary>
    [Theory]
    [InlineData(2009)]
    [InlineData(2099)]
    public void Whoever_first_comes_into_his_town_on_a_wrong_date_finds_it_as_it_was_when_the_date_is_right(int year)
    {
        (long now, long taken, _) = Come(new(year, 1, 3, 19, 30, 0, TimeSpan.Zero));
        // On a first start the gift counts as just taken, whatever the year. Both times come from
        // the game, so they can be compared even on a wrong date.
        Assert.InRange(now - taken, 0, Hour);
        (now, taken, long begun) = Come(MovedTime.today);
        // Come uses the same folder again, so this is the same player on his second start, now on
        // the right date.
        Assert.InRange(now - MovedTime.today.ToUnixTimeSeconds(), 0, Hour);
        // The lower bound of 0 matters as much as the upper one: a moment left in the future would
        // make the difference negative, and one left in 2009 would make it years.
        Assert.InRange(now - taken, 0, Day + Hour);
        Assert.InRange(now - begun, 0, Day + Hour);

        (long now, long taken, long begun) Come(DateTimeOffset date)
        {
            using GameStage game = new(folder.path, toCity: true, clock: new MovedTime(date));
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }, 60);
            IClock clock = game.Services.Require<IClock>();
            return (clock.gameTime, game.Services.Require<IDailyBonusStorage>().lastTakeTime, clock.gameStartTime);
        }
    }

    /// <summary>Earlier versions of the game have written down moments that can't be stored, and some of their players go on since.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_began_in_2099_waits_for_nothing_any_more(bool isMendedLongAgo)
    {
        // Beyond the range of an int, so it has to be a long.
        const long In2099 = 4_070_908_800;
        Live();
        using (WindowlessGame game = new(folder["player"], Now))
        {
            IPreferences preferences = game.Get<IPreferences>();
            // The keys are copied before their values change. Only moments written with exactly
            // ten characters are replaced, by int.MaxValue, the latest second that an int can
            // hold; empty and shorter values stay.
            foreach (UserDataStorage section in Sections(game))
            foreach (string key in section.GetAllKeys().Where(section.IsMoment).ToArray())
                if (section.GetKey(key, "") is { Length: 10 })
                    preferences.SetInMap(LocalDisk.GetCollectionKey(section.profileChunkId), key, $"{int.MaxValue}");
            // GST is kept in milliseconds, hence the three zeros; DBLT below is in seconds. Both
            // come after the loop, so these values win over the ones it wrote.
            preferences.SetInMap(LocalDisk.GetCollectionKey(UserInfoStorage.STORAGE_ID), "GST", $"{In2099}000");
            preferences.SetInMap(LocalDisk.GetCollectionKey(DailyBonusStorage.STORAGE_ID), "DBLT", $"{In2099}");
            // In one case LVT claims 2099 as well; in the other it keeps its true value, as if the
            // game had already run on the right date, and only the other moments are left to mend.
            if (!isMendedLongAgo)
                preferences.SetInMap(LocalDisk.GetCollectionKey(SystemInfoStorage.STORAGE_ID), "LVT", $"{In2099}");
            game.EndFrame();
        }
        // Copied before Look opens the profile, so that the later start meets the impossible
        // moments untouched.
        Copy("later");
        Dictionary<string, long> found = Look(folder["player"], Now + 60);
        // The bounds are the longest ordinary waits, a day or four hours. An army still due at
        // int.MaxValue would show as about -351 million.
        Assert.InRange(found["daily gift"], -Day, 0);
        Assert.InRange(found["guild's chest"], -Day, 0);
        Assert.InRange(found["free chest"], -4 * Hour, 0);
        Assert.InRange(found["army"], -Day, 0);
        Assert.InRange(found["gladiators"], -Day, 0);
        using WindowlessGame later = new(folder["later"], Now + 3 * Day);
        // Live began in November, so a start no earlier than Now shows that the impossible moment
        // was replaced by a recent one and the true one wasn't recovered.
        Assert.InRange(later.clock.gameStartTime, Now, Now + 3 * Day);
        // Three days must have brought some income. Reckoned from a moment still to come, there
        // would be none.
        Assert.True(later.Get<IProvincesProvider>().GetUserProvinces().First().GetIncome() is not null);
    }

    /// <summary>Whatever moment isn't among a section's moments stays behind when they move.</summary>
    [Fact]
    public void Every_moment_that_is_written_down_is_known_as_one()
    {
        Live();
        using WindowlessGame game = new(folder["player"], Now + Hour);
        // Lists each key whose text holds a number close to Now although its section doesn't call
        // it a moment. Whoever adds a key with a time in it must make IsMoment know it, or it
        // turns up here with section and value.
        Assert.Equal(
            [],
            from section in Sections(game)
            where section is not (SystemInfoStorage or PvpWorldStorage)
            from key in section.GetAllKeys()
            where !section.IsMoment(key) && Numbers().Matches(section.GetKey(key, "")).Any(static one => IsNear(one.Value))
            select $"{section.profileChunkId}.{key} {section.GetKey(key, "")}"
        );

        // Parsed as a long, because ten digits can go beyond an int.
        static bool IsNear(string number) => Math.Abs(long.Parse(number, CultureInfo.InvariantCulture) - Now) < Month;
    }

    private static IEnumerable<UserDataStorage> Sections(WindowlessGame game) => game.Get<ILocalSaveChunk[]>().OfType<UserDataStorage>();

    /// <summary>
    /// Finds seconds inside longer texts too. Of a time in milliseconds it takes the first ten
    /// digits, which are the seconds.
    /// </summary>
    [GeneratedRegex(@"\d{10}")]
    private static partial Regex Numbers();

    /// <summary>The days between two wrong starts are played, and all that was won in them stays.</summary>
    [Fact]
    public void Who_plays_on_between_wrong_starts_keeps_what_he_wins()
    {
        Live();
        string right = Copy("right"),
            wrong = Copy("wrong");
        // A fixed seed gives the same errors on each run, so a failure can be repeated.
        Random errors = new(1);
        for (int day = 1; day <= Months; day += 6)
        {
            // Up to 1000 days off in either direction. An hour later the same profile is opened at
            // the right time and wins its glory there, as the right one does.
            Visit(wrong, Now + day * Day + errors.Next(-1000, 1000) * (long)Day);
            foreach (string player in (string[])[right, wrong])
                Visit(player, Now + day * Day + Hour, glory: 40);
        }
        Assert.Equal(Standing(right), Standing(wrong));

        (int, int, int) Standing(string player)
        {
            using WindowlessGame game = new(player, Now + (Months + 7) * Day);
            // Synced before reading, so that both profiles are compared after the game has caught
            // up with the date.
            Sync(game);
            PvpModeStorage duels = game.Get<PvpModeStorage>();
            return (game.Get<ICurrencyRepository>().GetCurrencyAmount("res3"), duels.currentRank, duels.GetBonusLevel(Soup));
        }
    }

    private string Copy(string name)
    {
        // The source is the folder named "player", so Live must have run under its default name
        // and closed its games before this.
        FreshFolder.Keep(folder["player"], folder[name]);
        return folder[name];
    }

    private static void Visit(string player, long time, int glory = 0)
    {
        using WindowlessGame game = new(player, time);
        Sync(game, glory);
        // The minute lets whatever acts on the passing of time run before the frame is ended.
        game.clock.Pass(60);
        game.EndFrame();
    }

    private static void Sync(WindowlessGame game, int glory = 0)
    {
        using WindowlessDuels duels = new(game);
        duels.Sync();
        new BattlePassPendingRewards(
            game.Get<IBattlePassPendingRewardsStorage>(),
            game.Get<IBattlePassPendingRewardsConverter>(),
            game.Get<IRewardsModel>()
        ).Apply(static () => { });
        // Without glory there is no battle to report, and the sync alone is wanted.
        if (glory == 0)
            return;
        bool isCounted = false;
        ((IGameServicesProvider)duels)
            .Require<IPvpSeason>()
            .ApplyBattleResult(new Victory(game.clock.gameTime, glory), () => isCounted = true);
        // The callback must have run before ApplyBattleResult returns. A result that wasn't
        // counted fails here and not later as a puzzling difference in glory.
        Assert.True(isCounted);
    }

    /// <summary>Lets the player do everything that depends on a date, in November and on the first of December.</summary>
    private void Live(string player = "player", long begun = LateNovember, long now = Now)
    {
        // The block closes the first game before the same folder is opened again. With the default
        // times the month turns between the two sessions, so the second one meets a season that is
        // over.
        using (WindowlessGame game = new(folder[player], begun))
        {
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN", "MOREL"])
                game.Get<IHeroesStorage>().SetHeroLevel(hero, 20);
            // The season is set to fit the clock's date before the sync, so the glory that follows
            // belongs to the month in which the profile begins.
            PvpModeStorage duels = game.Get<PvpModeStorage>();
            (duels.modeUnlocked, duels.activeSeasonNo) = (true, PvpSeasonCalendar.GetSeasonAt(((IClock)game.clock).date));
            Sync(game, glory: 4480);
            duels.SetBonusLevel(Soup, 4);
            game.Get<BattlePassRemoteStorage>().SetReadyStage(4);
            game.EndFrame();
        }
        using WindowlessGame today = new(folder[player], now);
        PlayToday(today);
        today.EndFrame();
    }

    private static void PlayToday(WindowlessGame game)
    {
        // Read once, so that the moments written from it below agree with each other.
        int now = game.clock.gameTime;
        game.Get<ITutorialStorage>().SetScenarioCompleted(TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL);
        Sync(game, glory: 700);
        // Set after the sync, so that nothing the sync does at the turn of a month can touch this
        // level.
        game.Get<PvpModeStorage>().SetBonusLevel(Soup, 3);
        game.Get<IDailyBonusStatusProvider>().Save(2);
        game.Get<IAdventureSchedulerStarter>().StartAdventureTimer();
        game.Get<IX2ExpAnnouncementTimeProvider>().SetMode(true);
        game.Get<IShopStorage>().freeChestTakenTime = now;
        game.Get<ISeller>().NotifyProductPurchased(MarketProducts.MAP1_PACK);
        // Counted from the clock's date, which Look also compares with. It lasts 31 days, so it is
        // valid in the first comparison and over in the one three months later.
        game.Get<IShopStorage>().subscriptionExpiredDate = ((IClock)game.clock).date + Month;
        IWarmodeStorage map = game.Get<IWarmodeStorage>();
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Heal", 1);
        game.Get<ICityBuildingsStateStorage>().SetGradeFor("Colliseum", 1);
        // A hurt hero whose healing begins at this moment gives Look a wait to read.
        map.SetHeroHealth(Hurt, 1);
        map.SetHeroHealUpdateTime(Hurt, now);
        map.SetHeroHealStartTime(Hurt, now);
        map.SetPendingSpawnedArmy(2, "TURNIP_LEVY");
        // Two hours later ten hours are left, which Look shows as about -36,000.
        map.SetPendingSpawnedArmyTime(now + 12 * Hour);
        game.Get<ITowerStorage>().freeEntranceUsedTime = now;
        Trailers(game).AddTelescopeAdWatch();
        game.Get<IArenaModeStorage>("Survival").SetLastGameTime(Event, now);
        game.Get<GladiatorModel>().RefuseSession();
        game.Get<IGuildPassDailyChestOpenTime>().Reset();
        game.Get<IGuildPassDailyRewardReceivedTime>().UpdateRewardAppliedTime();
        Presents(game).Take(MarketProducts.productsList[MarketProducts.PILE_OF_GOLD_PRODUCT]);

        BattlePassRemoteStorage pass = game.Get<BattlePassRemoteStorage>();
        pass.guildPassActivationSeason = game.Get<IBattlePassSeason>().no;
        pass.guildPassActivated = true;
        // Nine stages are ready, but the loop below takes the ordinary gifts of only five and no
        // guild gift. A start that forgets a gift or hands one out shows in the gifts that Look
        // lists for each stage.
        pass.SetReadyStage(9);
        pass.battlePassVictimsTotal = 7;
        for (int stage = 1; stage <= 5; stage++)
            pass.SetOrdinaryRewardAchieved(stage);
    }

    /// <summary>
    /// Reads everything that depends on a date. A higher number is always better for the player, so waiting times are negative. Values
    /// whose names begin with "=" must be the same even after a clock that was ahead; those with "&gt;" take turns all the time.
    /// </summary>
    internal static Dictionary<string, long> Look(string player, int time)
    {
        using WindowlessGame game = new(player, time);
        // More than reading: the game first catches up with the date and pays out what is pending.
        // Two profiles must therefore be looked at for the same moment to be comparable.
        Sync(game);
        int now = game.clock.gameTime;
        PvpModeStorage duels = game.Get<PvpModeStorage>();
        BattlePassRemoteStorage pass = game.Get<BattlePassRemoteStorage>();
        IShopStorage shop = game.Get<IShopStorage>();
        IDailyBonusStatusProvider gift = game.Get<IDailyBonusStatusProvider>();
        IX2ExpAnnouncementTimeProvider experience = game.Get<IX2ExpAnnouncementTimeProvider>();
        ICurrencyRepository purse = game.Get<ICurrencyRepository>();
        IProvince home = game.Get<IProvincesProvider>().GetUserProvinces().First();
        // Ranks are negated because a lower one is better. Waits reckoned as now minus a moment
        // are cut off at 0, so one that ended a minute ago equals one that ended last month, while
        // one with an hour left gives -3600.
        Dictionary<string, long> seen = new()
        {
            ["=glory"] = purse.GetCurrencyAmount("res3"),
            ["=place"] = -duels.currentRank,
            ["=best place of the month"] = -duels.maxSeasonAchievedRank,
            ["=month of the duels"] = duels.activeSeasonNo,
            ["=soup"] = duels.GetBonusLevel(Soup),
            ["=house rule"] = WeeklyModifier.GetWeekAt(((IClock)game.clock).date),
            ["gold"] = purse.GetCurrencyAmount("res2"),
            ["chests"] = game.Get<ILootboxesRepository>().pendingLootboxesTotal,
            ["=season of the pass"] = pass.battlePassSeasonNo,
            ["=member of the guild"] = pass.guildPassActivated ? 1 : 0,
            ["=stage of the pass"] = pass.GetReadyStage(),
            ["=victims"] = pass.battlePassVictimsTotal,
            ["=table of the pass"] = pass.currentBattlePassId,
            ["=end of the season"] = -game.Get<IBattlePassSeason>().timeTillEnd,
            ["subscription"] = shop.subscriptionExpiredDate >= ((IClock)game.clock).date ? 1 : 0,
            ["income"] = home.GetIncome() is { } income ? income.currenciesMix.Sum(income.GetCurrencyAmount) : 0,
            ["daily gift"] = Math.Min(0, now - gift.GetEndOfLastDay().ToUnixTimeSeconds()),
            ["guild's chest"] = -game.Get<IGuildPassDailyChestOpenTime>().secondsTillNextOpen,
            ["guild's allowance"] = game.Get<IGuildPassDailyRewardReceivedTime>().isRewardDue ? 1 : 0,
            ["free chest"] = -game.Get<IPremiumChestsRepository>().GetFreeChestCooldown(),
            ["next present"] = -Presents(game).daysLeft,
            ["wounds"] = -game.Get<HeroesHealthProvider>(SubsystemIdentity.WARMODE_HEALTH_PROVIDER).GetHealEndTime(),
            ["army"] = Math.Min(0, now - game.Get<IWarmodeStorage>().GetPendingSpawnedArmyTime()),
            ["tower's free day"] = Math.Min(0, now - game.Get<ITowerFreeEntrance>().nextUnlockTime),
            ["gladiators"] = -Math.Max(0, game.Get<GladiatorModel>().GetActionTimeLeft()),
            ["trailers"] = -Trailers(game).rewardsAdsWatchedToday,
            [">doubled experience"] = experience.GetTimeLeft() > 0 ? 1 : 0,
            [">quests"] = Enumerable.Range(0, 3).Count(slot => game.Get<IQuestsStorage>().GetActiveQuest("D", slot).Length > 0),
        };
        // Both kinds of gift fit into one number: 1 for the ordinary one, 2 for the guild's, 3 for
        // both. Nothing is lost, since each sum has only one meaning.
        for (int stage = 1; stage <= 9; stage++)
            seen[$"gifts of stage {stage} that are taken"] =
                (pass.OrdinaryRewardAchieved(stage) ? 1 : 0) + (pass.GuildRewardAchieved(stage) ? 2 : 0);
        return seen;
    }

    private static NextPresent Presents(WindowlessGame game) => new(game.Get<IPreferences>(), game.clock);

    /// <summary>
    /// Made anew on each call, so Look can count only the trailers that the storage remembers, not
    /// those that an earlier controller saw.
    /// </summary>
    private static AdsWatchedController Trailers(WindowlessGame game) =>
        new(game.clock, game.Get<IAdsStorage>(), game.Get<IConfigsRepository>().GetConfig<IAdsConfig>("")!);

    private sealed record Victory(int battleFinishedTimeUtcSeconds, int gloryPointsAmount) : IPvpBattleResult
    {
        /// <summary>
        /// Victories share one id and differ only in time and glory, so the tests rely on a
        /// repeated id being counted again.
        /// </summary>
        public string battleId => "a";
        public bool isAttack => true;
    }
}

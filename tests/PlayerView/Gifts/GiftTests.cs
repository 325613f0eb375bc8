/*
 * Tries the daily bonus and the gifts for returning players, from the bare calendar rules up to
 * the windows that hand them out. Rules are asked of a WindowlessGame, whose time is set at its
 * start or moved on by seconds; windows are opened in a WindowStage or a whole GameStage, which
 * has to run on for a while before the outcome can be read. Both kinds of game keep their data in
 * a FreshFolder that is declared first, so that C# disposes of the game before its folder. The
 * tests share nothing but constants.
 */
using Viruzurive.Common.Texts;
using Viruzurive.Core.Pictures;
using Viruzurive.Engine.Input;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.Chests;
using Viruzurive.Player.Gifts;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Money;
using Viruzurive.Player.Rewards;
using Viruzurive.Player.Statistics;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Gifts.DailyBonus;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Gifts;

public sealed class GiftTests
{
    /// <summary>
    /// A whole number of days since 1970 (20,834 times 86,400 seconds), so hours added to it are
    /// directly the time of day in UTC.
    /// </summary>
    private const int Midnight = 1_800_057_600; // UTC
    private const int Hour = 3600,
        Day = 24 * Hour;

    /// <summary>
    /// The hours at which a day's gift was taken and at which the player comes back, in his own time zone; then whether the next gift is
    /// ready, and which day's it is.
    /// </summary>
    [Theory]
    [InlineData(0, 12, 19.99, false, 3)]
    [InlineData(0, 12, 20, true, 3)]
    [InlineData(3, 19.9997, 20, true, 3)]
    [InlineData(3, 20, 43.99, false, 3)]
    [InlineData(-8, 20, 44, true, 3)]
    [InlineData(3, 20, 67.99, true, 3)]
    [InlineData(3, 20, 68, true, 0)]
    public void A_bonus_day_ends_at_eight_in_the_evening(int zone, double takenAt, double askedAt, bool isReady, int day)
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, Midnight);
        game.Get<ISystemInfoStorage>().timezoneOffset = zone * Hour;
        game.Get<ITutorialStorage>().SetScenarioCompleted(TutorialStorage.LAST_SCENARIO_OF_MAIN_TUTORIAL);
        IDailyBonusStatusProvider bonus = game.Get<IDailyBonusStatusProvider>();
        Assert.True(bonus.IsBonusReady());
        // The clock starts at midnight UTC, which is already zone o'clock for the player, hence
        // the subtraction. With zone 3 and 19.9997, 16.9997 hours round to 61,199 seconds, which
        // is 19:59:59 for him; the second call adds 1 second and it is 20:00 sharp. With zone -8,
        // 28 hours pass until his 20:00.
        Pass(takenAt - zone);
        bonus.Save(2);
        Pass(askedAt - takenAt);
        // False even in the rows where the next gift is due by now: the earlier answer is kept
        // until ResetCheck has the clock looked at again.
        Assert.False(bonus.IsBonusReady());
        bonus.ResetCheck();
        // Day 2 was saved, so day 3 comes next, but only during the bonus day that follows. A gift
        // taken at 20 belongs to the day that ends at 44; the next one ends at 68, and from then
        // on the index is 0 again.
        Assert.Equal((isReady, !isReady, day), (bonus.IsBonusReady(), bonus.IsBonusScheduled(), bonus.GetCurrentDayIndex()));

        void Pass(double hours) => game.clock.Pass((int)Math.Round(hours * Hour));
    }

    [Fact]
    public void The_back_key_leaves_the_gift_for_later()
    {
        using WindowStage game = new();
        DailyBonusView view = game.Make<DailyBonusView>("Metagame/UI/Widgets/DailyBonusWidget");
        int taken = 0;
        // Counts takes, although its name speaks of closing: the Escape key closes the window and
        // must leave the count at 0.
        view.OnClosedButtonClicked += () => taken++;
        Open();
        game.Stage.Press(Key.Escape);
        game.Run(.6f);
        Assert.Equal((State.Closed, 0), (view.state, taken));
        Open();
        // Once the gift is taken, the key must no longer close the window. No gift arrives on this
        // bare stage, so the window is expected to stay open.
        game.Click("ui/ID_TAKE");
        game.Stage.Press(Key.Escape);
        game.Run(.6f);
        Assert.Equal((State.Opened, 1), (view.state, taken)); // it closes when the gift has arrived

        void Open()
        {
            view.Open();
            game.Run(.6f);
        }
    }

    [Fact]
    public void The_reminder_comes_an_hour_before_the_calendar_begins_anew()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, Midnight + 12 * Hour);
        IDailyBonusStatusProvider bonus = game.Get<IDailyBonusStatusProvider>();
        DailyBonusEndNotification reminder = new(new("", "", "", ""), game.clock, bonus);
        int seconds = 0;
        // Subscribed before Save, because the request is raised in the course of that call. Had
        // none come, seconds would stay 0 and the index would still be 3 at the end, so the test
        // would fail.
        reminder.OnNotificationEventRaised += request => seconds = request.timeInterval;
        bonus.Save(2);
        // The interval plus one hour is the moment of the reset. One second before it the index
        // must still be 3, and the next second makes it 0.
        game.clock.Pass(seconds + Hour - 1);
        Assert.Equal(3, bonus.GetCurrentDayIndex());
        game.clock.Pass(1);
        Assert.Equal(0, bonus.GetCurrentDayIndex());
    }

    [Fact]
    public void The_last_day_pays_as_often_as_it_comes()
    {
        using FreshFolder folder = new();
        using WindowlessGame game = new(folder.path, Midnight);
        IDailyBonusConfig calendar = game.Get<IConfigsRepository>().GetConfig<IDailyBonusConfig>("")!;
        // Only the reward is real, built from the calendar's own entry; texts and picture are left
        // blank because just the payment is checked.
        DailyBonusesRepository days = new(new SpritesSheet(), calendar.totalDays, day => new DailyBonusLoadingOperation.DailyBonus(
            "",
            "",
            0,
            "",
            new SpriteDailyBonusIconResource(null),
            game.Get<IRewardBuilder>().BuildFrom([calendar.GetDay(day).reward])
        ));
        for (int i = 0; i < 2; i++)
            days.ApplyBonus(calendar.totalDays - 1, null, null, null);
        // The player starts with 60 of res2 and gets 30 each time, 120 in all, and one chest each
        // time. A reward that pays only once would leave both sums short.
        Assert.Equal(60 + 2 * 30, game.Get<ICurrencyRepository>().GetCurrencyAmount("res2"));
        Assert.Equal(2, game.Get<ILootboxesRepository>().pendingLootboxesTotal);
    }

    [Fact]
    public void Who_comes_back_gets_the_best_gift_for_his_absence_once()
    {
        using FreshFolder folder = new();
        List<string> gifts = [];
        int now = Midnight;
        // Days of absence before each start. Two are too few. The first 15 bring TEN_DAYS, the
        // second 15 only THREE_DAYS, as the better gift has been given; 4 then bring nothing, and
        // 90 reach THIRTY_DAYS.
        foreach (int days in (int[])[0, 2, 15, 15, 4, 4, 90])
        {
            using WindowlessGame game = new(folder.path, now += days * Day);
            IReturnersGiftsStorage storage = game.Get<IReturnersGiftsStorage>();
            gifts.Add(storage.activeGiftId);
            // Cleared as if the gift had been taken, so that the next round can't read it again.
            // The rounds share one folder, from which a new game learns what earlier ones gave.
            storage.activeGiftId = "";
            game.EndFrame();
        }
        Assert.Equal(["", "", "TEN_DAYS", "THREE_DAYS", "", "", "THIRTY_DAYS"], gifts);
    }

    [Fact]
    public void Who_leaves_the_game_open_and_goes_away_is_told_of_his_gift()
    {
        using FreshFolder folder = new();
        MovedTime time = new(MovedTime.today);
        using GameStage game = new(folder.path, toCity: true, clock: time, before: TutorialStorage.LearnAll);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<INotificationAuthorizationStatus>().SetAuthorized(true);
        // The time jumps under a running game, so the absence must be noticed without a new start.
        // Twelve days are enough for the gifts of three and of ten days, and only the better one
        // may be announced.
        time.Pass(TimeSpan.FromDays(12));
        game.Run(1);
        string[] told = [.. game.Stage.world.scenes.FindAll<ReminderToast>().Select(static toast => toast.message.text)];
        Assert.Contains(Localization.Loc("returners/ID_TEN_DAYS_MESSAGE"), told);
        Assert.DoesNotContain(Localization.Loc("returners/ID_THREE_DAYS_MESSAGE"), told); // a better one has taken its place
        // If whoever tells him had no picture, the log would say so.
    }

    [Fact]
    public void Whoever_leaves_the_game_open_over_night_finds_the_next_gift_when_he_comes_back()
    {
        using FreshFolder folder = new();
        MovedTime time = new(MovedTime.today);
        using GameStage game = new(folder.path, toCity: true, clock: time);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Arrive();
        time.Pass(TimeSpan.FromDays(1));
        Assert.IsType<DailyBonusView>(game.Top(2));
        game.Click("ui/ID_TAKE");
        Assert.IsAssignableFrom<IMetagameView>(game.Top(6));
        // Asked of the storage, because a closed window alone wouldn't prove that the take was
        // recorded.
        Assert.Equal(1, game.Services.Require<IDailyBonusStorage>().lastDayNumber);
    }

    /// <summary>The chest that he takes stays with his others. Another one like it opens before his eyes.</summary>
    [Fact]
    public void A_gift_for_coming_back_is_a_chest_to_keep_and_one_that_opens()
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, toCity: true, before: static preferences =>
            preferences.SetInMap("collection_returners_gifts", "AGI", "TEN_DAYS")
        );
        // The gift was written into the preferences before the start, so the window offers it
        // without any absence being played.
        game.Click("ui/ID_TAKE");
        game.RunUntil(() => game.Services.Require<ILootboxStatistics>().chestsOpened > 0);
        // RunUntil stops at the first opened chest. A second one would have time to open now, and
        // the exact count below would show it.
        game.Run(6);
        ILootboxesRepository chests = game.Services.Require<ILootboxesRepository>();
        Assert.Equal((1, 1), (game.Services.Require<ILootboxStatistics>().chestsOpened, chests.pendingLootboxesTotal));
        Assert.Equal("GOLD_CHEST", chests.GetPendingLootboxAt(0).id);
        Assert.Empty(game.Services.Require<IReturnersGiftsStorage>().activeGiftId);
    }
}

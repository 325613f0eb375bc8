/*
 * Tests reminders from the request to the toast on the screen. The first tests put the real
 * scheduler, notification center and permission together with a clock moved by hand; the test
 * class itself stands in for the source of pauses and for the question dialog. What is delivered
 * lands in a list with the time of the clock, marked "inside" when the game showed it and unmarked
 * when the desktop did. The later tests look at ReminderToast alone on a stage, and the last one
 * at the whole game being loaded anew.
 */
using Viruzurive.Engine.Stores;
using Viruzurive.Player.Lessons;
using Viruzurive.PlayerView.Messages.Reminders;
using Viruzurive.Tests.Core.Windows;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.PlayerView.Messages;

public sealed class ReminderTests : IApplicationPausedEventHandler, IQuestionDialog, IDisposable
{
    private readonly SetClock clock = new(0);
    private readonly List<string> told = [],
        asked = [];
    private readonly FreshFolder folder = new();
    private readonly PreferenceStore preferences;
    private readonly DesktopNotificationAuthorizationStatus permission;
    private readonly NotificationScheduler scheduler;
    /// <summary>
    /// What the outside world does in a test: the player's answer to the question, whether the game
    /// takes a reminder itself, and whether the desktop fails to show one. The callbacks read them
    /// at each delivery, so a test may change them halfway.
    /// </summary>
    private bool answer = true,
        hasRoom = true,
        isDesktopMute;

    public ReminderTests()
    {
        preferences = new(folder.path);
        permission = new(preferences, this);
        scheduler = new(
            new DesktopNotificationCenter(
                clock,
                this,
                request =>
                {
                    // False means that the game hasn't shown it, and the request then goes to the
                    // desktop. Only what was really shown is written down.
                    if (hasRoom)
                        told.Add($"{clock.gameTime} {request.message} inside");
                    return hasRoom;
                },
                (request, failed) =>
                {
                    // A failure is reported through the callback instead of being written down, so
                    // the center learns that nobody has read this one.
                    if (isDesktopMute)
                        failed();
                    else
                        told.Add($"{clock.gameTime} {request.message}");
                }
            ),
            permission,
            clock
        );
    }

    public event Action<bool>? OnApplicationPaused;

    public void Dispose()
    {
        preferences.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The ids are fixed numbers because string.GetHashCode differs from one run of .NET to the
    /// next and would fail here. The empty text has its id too.
    /// </summary>
    [Theory]
    [InlineData("ads_chest", 936292574)]
    [InlineData("quests", 1375397461)]
    [InlineData("", 371857150)]
    public void A_reminder_has_the_same_id_in_every_run(string text, int id) => Assert.Equal(id, EventNotification.GetId(text));

    [Fact]
    public void Everything_is_told_in_time_and_only_what_still_holds()
    {
        permission.Authorize("a house?");
        Source soup = new("soup", clock),
            tea = new("tea", clock),
            socks = new("socks", clock);
        foreach (Source one in (Source[])[soup, tea, socks])
            scheduler.AddNotification(one);
        // Tea is told at 10 and not at 5, since the second request replaced the first. The pause
        // begins at 12, so socks (12 + 6 = 18) and soup (20) go to the desktop.
        soup.In(20);
        tea.In(5);
        tea.In(10); // takes the place of the first
        Pass(12);
        OnApplicationPaused!(true);
        tea.In(30);
        socks.In(6);
        Pass(10);
        // At 22 a request for 0 seconds takes back the one that was due at 42: the list has
        // neither "22 tea" nor "42 tea".
        tea.In(0);
        soup.Release();
        soup.In(5); // nobody listens any more
        Pass(30);
        OnApplicationPaused(false);
        // The game runs again at 52, but it takes nothing now, so the tea of 52 + 4 = 56 comes
        // from the desktop, without "inside".
        hasRoom = false; // as in a battle
        tea.In(4);
        Pass(5);
        Assert.Equal(["10 tea inside", "18 socks", "20 soup", "56 tea"], told);
    }

    [Fact]
    public void What_the_desktop_cannot_show_is_told_when_the_player_comes_back()
    {
        permission.Authorize("a house?");
        Source soup = new("soup", clock);
        scheduler.AddNotification(soup);
        isDesktopMute = true;
        OnApplicationPaused!(true);
        soup.In(5);
        Pass(20);
        Assert.Empty(told);
        OnApplicationPaused(false);
        // A second pause and return shows that the reminder kept back is told once and not at each
        // return.
        OnApplicationPaused(true);
        OnApplicationPaused(false);
        Assert.Equal(["20 soup inside"], told);
    }

    [Fact]
    public void After_a_sleep_he_is_told_only_what_is_still_true()
    {
        permission.Authorize("a house?");
        Source soup = new("soup for an hour", clock, lasts: 3600),
            socks = new("socks", clock);
        foreach (Source one in (Source[])[soup, socks])
            scheduler.AddNotification(one);
        soup.In(5);
        socks.In(10);
        // One leap over both due times, as when the computer slept. Soup holds for less than 3600
        // seconds and is dropped; socks has no such limit and is told with the next tick, at
        // 100000.
        clock.Pass(99_999);
        clock.Pass(1);
        Assert.Equal(["100000 socks inside"], told);
    }

    [Theory]
    [InlineData(true, "20 soup inside")]
    [InlineData(false, "")]
    public void Nothing_is_told_until_the_player_has_said_yes_and_nobody_asks_twice(bool answer, string expected)
    {
        // The parameter hides the field that Answer reads, hence this.
        this.answer = answer;
        Source soup = new("soup", clock),
            tea = new("tea", clock);
        foreach (Source one in (Source[])[soup, tea])
            scheduler.AddNotification(one);
        soup.In(20);
        tea.In(5);
        Pass(10);
        // Tea was due at 5, before the yes at 10, and isn't told later; soup, due at 20, is. The
        // second call asks nothing, whether the first answer was yes or no, so "a chest?" never
        // gets into the list.
        permission.Authorize("a house?");
        permission.Authorize("a chest?");
        Pass(20);
        Assert.Equal((expected, "a house?"), (string.Join(", ", told), string.Join(", ", asked)));
    }

    [Fact]
    public void A_reminder_waits_until_nothing_lies_over_its_place_and_gives_way_to_what_comes_there()
    {
        using WindowStage game = new();
        ReminderToast toast = game.Make<ReminderToast>("Metagame/UI/Prefabs/ReminderToast");
        bool isFree = false;
        toast.Say("soup", "bettina", () => isFree);
        game.Run(1);
        // While it waits the toast exists but is transparent and lets clicks through to what lies
        // below.
        Assert.Equal((0, false), (toast.group.alpha, toast.group.blocksPointer));
        isFree = true;
        game.Run(1);
        Assert.Equal((1, true), (toast.group.alpha, toast.group.blocksPointer));
        // It stops catching clicks at once, though it takes a while to fade, and is destroyed only
        // after that.
        isFree = false;
        game.Run(.1f);
        Assert.False(toast.group.blocksPointer);
        game.Run(1);
        Assert.True(toast.isDestroyed);
    }

    /// <summary>The town is seen for a moment between two windows that open by themselves.</summary>
    [Fact]
    public void A_reminder_does_not_vanish_in_the_moment_between_two_windows()
    {
        using WindowStage game = new();
        ReminderToast toast = game.Make<ReminderToast>("Metagame/UI/Prefabs/ReminderToast");
        bool isFree = false;
        toast.Say("soup", "bettina", () => isFree);
        // Free for .1 s, covered for 1 s, free again. The toast had a full second on the screen in
        // the test above and was destroyed when covered; here it had only a glimpse, so it has to
        // wait and come back.
        foreach (bool now in (bool[])[true, false, true])
        {
            isFree = now;
            game.Run(now ? .1f : 1);
        }
        game.Run(1);
        Assert.Equal((false, 1), (toast.isDestroyed, toast.group.alpha));
    }

    [Fact]
    public void What_is_no_longer_true_when_its_turn_comes_is_never_read()
    {
        using WindowStage game = new();
        ReminderToast toast = game.Make<ReminderToast>("Metagame/UI/Prefabs/ReminderToast");
        bool isInMarket = true;
        // The third argument tells whether the place is free, the fourth whether the reminder has
        // lost its sense. The fourth is true here, so the toast goes when the place comes free
        // instead of being shown.
        toast.Say("A chest is free", "osbert", () => !isInMarket, static () => true); // he has taken it there
        game.Run(.1f);
        isInMarket = false;
        game.Run(.5f);
        Assert.True(toast.isDestroyed);
    }

    /// <summary>Several may have waited until he came back.</summary>
    [Fact]
    public void The_player_reads_one_reminder_after_the_other()
    {
        using WindowStage game = new();
        string[] words = ["soup", "tea", "socks"];
        // All three are made before any time passes, so they compete for the place and have to
        // queue in the order of their making.
        foreach (string one in words)
            game.Make<ReminderToast>("Metagame/UI/Prefabs/ReminderToast").Say(one, "bettina");
        foreach (string one in words)
        {
            game.Run(1);
            ReminderToast shown = Assert.Single(game.Stage.world.scenes.FindAll<ReminderToast>(), static toast => toast.group.alpha > 0);
            Assert.Equal(one, shown.message.text);
            game.Stage.Click(WindowStage.Middle(shown));
        }
    }

    /// <summary>He may be about to start over, or to choose another language.</summary>
    [Fact]
    public void A_reminder_that_still_waits_goes_when_the_game_is_loaded_anew()
    {
        using FreshFolder folder = new();
        MovedTime time = new(MovedTime.today);
        using GameStage game = new(folder.path, toCity: true, clock: time, before: TutorialStorage.LearnAll);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        game.Services.Require<INotificationAuthorizationStatus>().SetAuthorized(true);
        // The open message lies over the town and keeps the reminders waiting; without it they
        // could be shown before the reload.
        game.Services.Require<IMessageDialog>().ShowMessage("He reads.", null);
        time.Pass(TimeSpan.FromDays(3));
        game.Run(1);
        // Makes sure that something waits, or else the empty list after the reload would prove
        // nothing.
        Assert.NotEmpty(game.Stage.world.scenes.FindAll<ReminderToast>());
        game.Runner.ReloadGame(GameRegime.CityBuilder);
        game.Run(.1f);
        Assert.Empty(game.Stage.world.scenes.FindAll<ReminderToast>());
    }

    void IQuestionDialog.ShowQuestionId(string questionId, Action<bool>? resultCallback) => Answer(questionId, resultCallback);

    void IQuestionDialog.ShowQuestion(string question, Action<bool>? resultCallback) => Answer(question, resultCallback);

    void IQuestionDialog.ShowWarningId(string questionId, Action<bool>? resultCallback) => Answer(questionId, resultCallback);

    /// <summary>
    /// Answers within the call, so Authorize has its result before the test goes on.
    /// </summary>
    private void Answer(string question, Action<bool>? resultCallback)
    {
        asked.Add(question);
        resultCallback?.Invoke(answer);
    }

    /// <summary>
    /// Goes second by second so that each reminder is told at its own due time. A single leap would
    /// give them all a later one.
    /// </summary>
    private void Pass(int seconds)
    {
        for (int i = 0; i < seconds; i++)
            clock.Pass(1);
    }

    /// <summary>
    /// A reminder that a test sets off itself: In opens the protected request to the outside, and
    /// the empty CheckNotificationEvent keeps it from making requests of its own. HoldsAfter is
    /// false from lasts on, so 3600 no longer holds and 3599 does.
    /// </summary>
    private sealed class Source(string text, IClock clock, int lasts = int.MaxValue) : EventNotification(new(text, "", "", ""), clock)
    {
        public void In(int seconds) => DoProcessNotificationRequest(text, seconds);

        public override void CheckNotificationEvent() { }

        protected override bool HoldsAfter(int seconds) => seconds < lasts;
    }
}

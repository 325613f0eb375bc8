/*
 * Checks the order in which a regime's automatic events appear, one after another, whenever the
 * main screen is free. The test class plays the game starter and the tutorial for the runner, and
 * the runner, the events and the messages write into one shared list that the tests compare. A
 * test prepares a main screen and a pop-up, adds events, calls Run and then closes windows or
 * leaves the regime. When the events are through, the tutorial is activated and the regime starts,
 * so these two end the list.
 */
using Viruzurive.Engine.Input;
using Viruzurive.Game.Start.Starters;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.Tests.Core.Windows;

namespace Viruzurive.Tests.PlayerView.MainScreen;

public sealed class RegimeEventsTests : IDisposable, IGameStarter, ITutorial
{
    private readonly WindowStage game = new();
    /// <summary>
    /// Shared by the test, its runner and its events. The order of the entries is what is being
    /// tested.
    /// </summary>
    private readonly List<string> heard = [];

    /// <summary>
    /// Kept as an ordinary event, unlike those below, so that a test can raise it and can see by
    /// null that nobody listens any more.
    /// </summary>
    public event Action<GameRegime>? OnRegimeExited;

    /// <summary>
    /// Subscribing is allowed but has no effect, since no test raises this event. The same holds
    /// for the others with empty accessors.
    /// </summary>
    event Action IGameStarter.OnGameReloaded
    {
        add { }
        remove { }
    }
    event Action IGameStarter.OnGameExit
    {
        add { }
        remove { }
    }
    event Action<ITutorialScenario> ITutorial.OnStarted
    {
        add { }
        remove { }
    }
    event Action<ITutorialScenario> ITutorial.OnCompleted
    {
        add { }
        remove { }
    }

    bool ITutorial.isRunning => false;
    /// <summary>
    /// Set by a test to say that the player is on his way out although the regime has not been
    /// exited yet.
    /// </summary>
    public bool isLeaving { get; private set; }
    IEnumerable<string> ITutorial.scenariosIds => [];

    public void Dispose() => game.Dispose();

    void ITutorial.Activate() => heard.Add("tutorial");

    /// <summary>
    /// The runner is not expected to call this. Throwing makes such a call visible instead of
    /// letting it pass in silence.
    /// </summary>
    void ITutorial.FinishScenario(string scenarioId) => throw new NotSupportedException();

    void Viruzurive.Common.Lifetime.IReleasable.Release() => throw new NotSupportedException();

    void IGameStarter.ReloadGame(GameRegime startRegime) => throw new NotSupportedException();

    void IGameStarter.LeaveGame() => throw new NotSupportedException();

    [Fact]
    public void Each_event_waits_until_the_player_sees_the_main_screen_again()
    {
        SampleWidget popUp = Prepare();
        Runner runner = new(this, heard);
        // Opens no window, so the main screen stays free and the next event follows without
        // anybody closing anything.
        runner.AddAutoEvent(new Event(game.Manager, heard, "nothing to show"));
        // A missing event is skipped and does not break the row.
        runner.AddAutoEvent(null);
        runner.AddAutoEvent(new Event(game.Manager, heard, "gift") { PopUp = popUp });
        runner.AddAutoEvent(new Event(game.Manager, heard, "news"));
        runner.Run();
        game.Run(1);
        // The open pop-up holds back "news" for a whole second of frames.
        Assert.Equal(["nothing to show", "gift"], heard);
        popUp.Close();
        game.Run(1);
        Assert.Equal(["nothing to show", "gift", "news", "tutorial", "regime"], heard);
    }

    [Fact]
    public void Leaving_the_regime_drops_what_has_not_been_shown()
    {
        SampleWidget popUp = Prepare();
        Runner runner = new(this, heard);
        runner.AddAutoEvent(new Event(game.Manager, heard, "gift") { PopUp = popUp });
        runner.AddAutoEvent(new Event(game.Manager, heard, "news"));
        runner.Run();
        // Warmode is not the runner's regime; the exit that concerns it is the next one, from
        // CityBuilder.
        OnRegimeExited?.Invoke(GameRegime.Warmode);
        OnRegimeExited?.Invoke(GameRegime.CityBuilder);
        popUp.Close();
        game.Run(1);
        // The first event has already run within Run, before a frame passed. Neither the second
        // nor the tutorial or the start of the regime may follow.
        Assert.Equal(["gift"], heard);
        // The runner must also let go of the event, or it would still be called for later exits.
        Assert.Null(OnRegimeExited);
    }

    /// <summary>Its question would come while the curtain falls, and be read where he arrives.</summary>
    [Fact]
    public void Whoever_has_set_out_meets_no_other_event_on_the_way()
    {
        SampleWidget popUp = Prepare();
        Runner runner = new(this, heard);
        runner.AddAutoEvent(new Event(game.Manager, heard, "fog") { PopUp = popUp });
        runner.AddAutoEvent(new Event(game.Manager, heard, "next land"));
        runner.Run();
        game.Run(1);
        // No exit is raised here, so this flag alone has to stop the row when the main screen is
        // free again.
        isLeaving = true;
        popUp.Close();
        game.Run(1);
        Assert.Equal(["fog"], heard);
    }

    [Fact]
    public void Going_to_battle_from_a_window_opens_no_other()
    {
        SampleWidget popUp = Prepare();
        Runner runner = new(this, heard);
        runner.AddAutoEvent(new Event(game.Manager, heard, "arena") { PopUp = popUp });
        runner.AddAutoEvent(new Event(game.Manager, heard, "news"));
        runner.Run();
        game.Run(1);
        popUp.CloseInstantly();
        // Follows the closing without a frame between them, so "news" must not use the moment in
        // which the main screen is free.
        OnRegimeExited?.Invoke(GameRegime.CityBuilder);
        game.Run(1);
        Assert.Equal(["arena"], heard);
    }

    [Fact]
    public void A_message_that_comes_between_two_events_is_read_before_the_next()
    {
        SampleWidget popUp = Prepare();
        MessageDialog message = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        Runner runner = new(this, heard);
        runner.AddAutoEvent(new Event(game.Manager, heard, "chest") { PopUp = popUp });
        runner.AddAutoEvent(new Event(game.Manager, heard, "news"));
        runner.Run();
        game.Run(1);
        // The message opens while the pop-up closes, just when the next event could come. The
        // first Escape closes the pop-up, the second the message, which then adds "sale".
        popUp.OnClosed += _ => message.ShowMessage("Some of it was sold.", () => heard.Add("sale"));
        game.Stage.Press(Key.Escape);
        game.Run(1);
        game.Stage.Press(Key.Escape);
        game.Run(1);
        Assert.Equal(["chest", "sale", "news", "tutorial", "regime"], heard);
    }

    [Fact]
    public void A_message_that_awaits_the_main_screen_also_awaits_what_that_has_to_tell()
    {
        SampleWidget popUp = Prepare();
        MessageDialog message = game.Make<MessageDialog>("Metagame/UI/Dialogs/MessageDialog");
        game.Stage.world.scenes.Find<MainScreen>()!.OnFocusReceived += () =>
        {
            // The main screen receives focus again after each window. The condition keeps the
            // message from coming back once "sale" has been heard.
            if (heard.Count == 0)
                message.ShowMessage("Some of it was sold.", () => heard.Add("sale"));
        };
        popUp.Open();
        new QuietMoment(game.Manager, message).Await(() => message.ShowMessage("Your prizes.", () => heard.Add("prizes")));
        // Three windows are closed in turn: the pop-up, the message about the sale, and then the
        // prizes, which had to wait until the main screen had nothing more to say.
        for (int i = 0; i < 3; i++)
        {
            game.Stage.Press(Key.Escape);
            game.Run(1);
        }
        Assert.Equal(["sale", "prizes"], heard);
    }

    [Fact]
    public void However_many_wait_each_is_shown()
    {
        SampleWidget popUp = Prepare();
        Runner runner = new(this, heard);
        string[] gifts = ["gift", "bonus", "level", "letter", "shop", "offer"];
        // The six events share one pop-up, so it must be able to open again right after it was
        // closed.
        foreach (string gift in gifts)
            runner.AddAutoEvent(new Event(game.Manager, heard, gift) { PopUp = popUp });
        runner.Run();
        foreach (string _ in gifts)
        {
            game.Run(1);
            popUp.Close();
        }
        game.Run(1);
        Assert.Equal([.. gifts, "tutorial", "regime"], heard);
    }

    /// <summary>The player's click was meant for the town. It must not buy something in a window that has just opened by itself.</summary>
    [Fact]
    public void A_click_does_nothing_to_a_window_that_has_just_come_by_itself()
    {
        SampleWidget popUp = Prepare();
        Button price = popUp.transform.AddButton(ButtonKind.Main, "ui/ID_OK", () => heard.Add("bought"));
        Runner runner = new(this, heard);
        runner.AddAutoEvent(new Event(game.Manager, heard, "shop") { PopUp = popUp });
        runner.Run();
        game.Stage.Step();
        // One frame after the window came, a click on its button is ignored. The same click works
        // half a second later, so the delay is short.
        game.Stage.Click(WindowStage.Middle(price));
        Assert.Equal(["shop"], heard);
        game.Run(.5f);
        game.Stage.Click(WindowStage.Middle(price));
        Assert.Equal(["shop", "bought"], heard);
    }

    /// <summary>
    /// Builds the least a runner needs: a main screen that is visible from the start and a closed
    /// pop-up above it. The last step lets a frame pass before the test begins. The main screen has
    /// no info panel, so tests here must not make it use one.
    /// </summary>
    private SampleWidget Prepare()
    {
        Assembly.Run(() =>
        {
            SceneObject city = new("City", game.Manager.transform, rectangle: true);
            city.Add<CanvasGroup>();
            city.Add(new MainScreen { bornVisible = true, infoPanel = null! });
            return city;
        });
        SampleWidget popUp = SampleWidget.Make(game.Manager.transform, "pop-up", []);
        game.Stage.Step();
        return popUp;
    }

    private sealed class MainScreen : MetagameView;

    /// <summary>
    /// Passes the test twice, once as the game starter and once as the tutorial.
    /// </summary>
    private sealed class Runner(RegimeEventsTests test, List<string> heard)
        : RegimeEventsAutoRunner(test, test, new BattleTutorialStarter.FakeTutorialStorage())
    {
        public override GameRegime regime => GameRegime.CityBuilder;

        public override void StartRegime()
        {
            // The base goes first, so whatever it makes the test hear stands before "regime" in
            // the list.
            base.StartRegime();
            heard.Add("regime");
        }
    }

    private sealed class Event(IWidgetsStatusProvider widgets, List<string> heard, string name) : MetagameAutoEvent(widgets)
    {
        public SampleWidget? PopUp { get; init; }

        protected override void RunEvent()
        {
            heard.Add(name);
            PopUp?.Open();
            // Reported even while the pop-up is still open. It is therefore the open window, and
            // not a missing report, that keeps the next event waiting.
            OnEventShown();
        }
    }
}

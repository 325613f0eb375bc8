/*
 * Brings a player with an old tower record into the city and follows that record into the table of
 * top players. The constructor loads the metagame and the records windows on a ProfileStage, while
 * the test object itself supplies the city level, the configs, an empty set of arena events and an
 * idle tutorial. Enter then builds a runner, lets the net mode add its account event and runs it.
 * What has to be remembered between two entries lives in the shared services, not in the runner.
 */
using Viruzurive.Player.Arenas;
using Viruzurive.Player.City;
using Viruzurive.Player.Numbers;
using Viruzurive.Player.Tower;
using Viruzurive.PlayerView.MainScreen;
using Viruzurive.PlayerView.MainScreen.AutoEvents;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Cloud;
using Viruzurive.PlayerView.Profile.Platform;
using Viruzurive.PlayerView.Profile.Records;
using Viruzurive.PlayerView.Profile.Settings;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>The account and the records of a player whose city has just reached level 40.</summary>
public sealed class RecordsTests
    : IDisposable,
        IConfigsRepository,
        IArenaModeConfig,
        IArenaModeEventsRepository,
        ICityLevelProvider,
        ITutorial
{
    private readonly FreshFolder folder = new();
    private readonly ProfileStage game;
    private readonly LeaderboardsIdentifiersConfig leaderboards;
    private readonly GeneralGameConfigLoader.GameConfig gameConfig;

    public RecordsTests()
    {
        game = new(folder);
        // GetConfig hands out both configs, so they are read before this object is registered and
        // the loading begins.
        leaderboards = new(game.window.Stage.world.resources.Load<LeaderboardsIdentifiersSettings>("Metagame/LeaderboardsIdentifiers")!);
        gameConfig = new(game.window.Stage.world.resources.Load<GameParametersConfig>("Metagame/GameConfig")!);
        game.services.Register(this, GameData.Permanent);
        game.services.Register(game.window.Manager, GameData.Permanent);
        game.LoadMetagame();
        // LoadMetagame leaves the settings open. They are closed so that the top window in a test
        // is the one the test has caused.
        game.services.Require<SettingsView>().CloseInstantly();
        game.Load(new RecordsLoadingOperation(game.services, 0));
        // A bare city view below the window manager. Its infoPanel is null, so a test must not
        // lead to code that uses the panel.
        new SceneObject("City", game.window.Manager.transform, rectangle: true).Add(new City { infoPanel = null! });
    }

    public event Action<int> OnCityLevelChanged
    {
        add { }
        remove { }
    }
    public event Action<ITutorialScenario> OnStarted
    {
        add { }
        remove { }
    }
    public event Action<ITutorialScenario> OnCompleted
    {
        add { }
        remove { }
    }

    public int currentCityLevel => 40;
    public int totalEvents => 0;
    public IEnumerable<IArenaEventAccessProvider> AllEvents => [];
    public IEnumerable<IArenaModeNotificationRegulator> NotificationRegulators => [];
    public IEnumerable<IArenaModeAccessUnlocker> AccessUnlockers => [];

    public IArenaEventAccessProvider? GetEventForMode(ArenaMode mode, string eventId) => null;

    public bool isRunning => false;
    public IEnumerable<string> scenariosIds => [];

    public void Dispose()
    {
        // The stage keeps its preferences and saves in the folder, so it has to be disposed first.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void The_player_is_offered_a_copy_once_and_old_records_follow_it()
    {
        // The record is set before any account is connected, so it can reach the table only if
        // connecting also sends what was achieved earlier.
        game.services.Require<ITowerStorage>().maxAchievedTowerLevel = 12;
        Runner first = Enter();
        game.RunUntil(() => game.window.Manager.topWidget is SaveTypeSelectorView);
        // The regime must not start while the offer is open. The runner waits for the player's
        // answer.
        Assert.False(first.Started);
        game.Click("ui/ID_OK");
        game.RunUntil(() => first.Started);
        Assert.True(game.services.Require<IRemoteSaves>().activated);

        Runner second = Enter();
        Assert.True(second.Started); // nothing to ask, nothing to send

        IRecordsMarkerStateProvider markers = game.services.Require<IRecordsMarkerStateProvider>();
        // Despite its name, the marker answers true before the table is shown and false
        // afterwards, so read true as "still to be looked at".
        Assert.True(markers.RecordsSeenAfterUpdate("tower"));
        game.services.Require<ITopPlayersList>().ShowFor("tower", "default/ID_TOWER_TITLE");
        game.RunUntil(() => game.window.Manager.topWidget is TopPlayersListView { state: State.Opened });
        Assert.False(markers.RecordsSeenAfterUpdate("tower"));
        TopPlayersListView view = (TopPlayersListView)game.window.Manager.topWidget!;
        // The view may hold more lines than the table has records, so only the active ones count.
        // One is left, with the 12 from above.
        Assert.Equal(["12"], view.items.Where(line => line.sceneObject.active).Select(line => line.recordValue.text));

        // The only record so far is the player's own, so its line shows the style of an own
        // record. After the refill the first line belongs to somebody else and the second to the
        // player, so a line that is used again must take on the other style.
        TextStyle own = view.items[0].cityNameLabel.style;
        view.FillWith([Line(1, false), Line(2, true)], "default/ID_TOWER_TITLE"); // the same window, another table
        Assert.NotEqual(own, view.items[0].cityNameLabel.style);
        Assert.Equal(own, view.items[1].cityNameLabel.style);

        static TopPlayersListParser.PlayerRecordInfo Line(int place, bool isUser) => new(place, "Ash", 20 - place, isUser);
    }

    /// <summary>
    /// "Ash" occurs twice and gets the numbers 4 and 9 from the "n" fields added. The second record
    /// has an empty name, for which the parser puts "Stonehaven", and as that occurs once it stays
    /// without a number.
    /// </summary>
    [Fact]
    public void Cities_of_the_same_name_are_told_apart() =>
        Assert.Equal(
            ["Ash#4", "Stonehaven", "Ash#9"],
            new TopPlayersListParser(game)
                .Decode(
                    """[{"c":"Ash","p":1,"n":4,"s":9,"f":false},{"c":"","p":2,"n":5,"s":8,"f":true},{"c":"Ash","p":3,"n":9,"s":7,"f":false}]"""
                )
                .Select(line => line.playerName)
        );

    /// <summary>
    /// Goes by the type alone and ignores the name. This object comes first, then the two loaded
    /// configs; for a type that none of them has the result is null.
    /// </summary>
    public T? GetConfig<T>(string configName)
        where T : class => this as T ?? leaderboards as T ?? gameConfig as T;

    public int hoursBeforeEndToChangeTimer => 0;

    /// <summary>
    /// With totalEvents at 0 there is no valid index, so a call here shows a mistake in the test's
    /// assumptions.
    /// </summary>
    public IArenaModeEventConfig GetEventConfigAt(int index) => throw new NotSupportedException();

    public IArenaModeEventConfig? GetEventConfigBy(string id) => null;

    void ITutorial.Activate() { }

    void ITutorial.FinishScenario(string scenarioId) { }

    void IReleasable.Release() { }

    private Runner Enter()
    {
        Runner runner = new(game, this, game.services.Require<ITutorialStorage>());
        // The event has to be added before Run, or the runner would have no offer to make and the
        // first entry would start at once.
        game.services.Require<INetModeEntitiesFactory>().AddConnectSocialNetworkEventInto(runner, game.services);
        runner.Run();
        return runner;
    }

    private sealed class Runner(IGameStarter starter, ITutorial tutorial, ITutorialStorage storage)
        : RegimeEventsAutoRunner(starter, tutorial, storage)
    {
        public bool Started { get; private set; }
        public override GameRegime regime => GameRegime.CityBuilder;

        public override void StartRegime()
        {
            base.StartRegime();
            // Set after the base call, so it tells that the runner got past its events and the
            // regime's start went through.
            Started = true;
        }
    }

    private sealed class City : MetagameView;
}

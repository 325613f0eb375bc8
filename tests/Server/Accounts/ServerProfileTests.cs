using Viruzurive.Core.Device;
using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Engine.Input;
using Viruzurive.Engine.Stores;
using Viruzurive.Metagame.BattleSetup;
using Viruzurive.Metagame.Warmode.Battles;
using Viruzurive.Player.Boosters;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.Online;
using Viruzurive.PlayerView.Profile.Settings;
using Viruzurive.Server;
using Viruzurive.Server.Accounts;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Server.Accounts;

/// <summary>The player's profile lies on the game server.</summary>
public sealed class ServerProfileTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>
    /// A player starts, earns gold, loses the connection, earns more and reconnects. The game is killed after every step, and nothing may
    /// be lost.
    /// </summary>
    [Fact]
    public void Whatever_he_has_he_finds_again()
    {
        List<int> had = [];
        using FreshFolder moments = new();
        using (GameStage game = Open(folder.path))
        {
            LocalGameServer server = game.Services.Require<LocalGameServer>();
            IConnectionStateHandler connection = game.Services.Require<IConnectionStateHandler>();
            game.Services.Require<IUserInfoStorage>().cityName = "Farhold";
            for (int step = 0; step < 8; step++)
            {
                server.isReachable = step is not (3 or 4);
                Earn(game, 10 + step);
                for (int frame = 0; frame < 3; frame++)
                {
                    game.Run(.03f);
                    had.Add(game.Gold());
                    Keep(moments, had.Count);
                }
                game.Run(.5f);
                Assert.Equal(server.isReachable, connection.gameConnectToServer);
            }
        }
        for (int moment = 1; moment <= had.Count; moment += 2)
        {
            string left = Path.Combine(moments.path, $"{moment}");
            using (GameStage game = Open(left))
            {
                game.Run(.5f);
                Assert.Equal(
                    (moment, had[moment - 1], "Farhold"),
                    (moment, game.Gold(), game.Services.Require<IUserInfoStorage>().cityName)
                );
            }
            // The device loses everything but the player's identity.
            using (PreferenceStore device = new(Path.Combine(left, "client")))
            {
                device.Delete(GameServerSession.SessionId);
                device.Delete(LocalDisk.GetCollectionKey(Purse.STORAGE_ID));
                device.Save();
            }
            using GameStage again = Open(left);
            Assert.Equal((moment, had[moment - 1]), (moment, again.Gold()));
        }
    }

    /// <summary>
    /// The game is killed while a frame is being saved. The device's copy never holds what doesn't also wait for the server.
    /// </summary>
    [Fact]
    public void Whatever_the_device_has_saved_reaches_the_server()
    {
        using FreshFolder moments = new();
        using (GameStage game = Start(folder.path))
        {
            Action? saving = null;
            game.Stage.world.hooks.OnFlush += () => saving?.Invoke();
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            Assert.Equal("", TellDifferences(game));
            Earn(game, 500);
            saving = () => Keep(moments, 1);
            game.Run(.01f);
        }
        using GameStage again = Open(Path.Combine(moments.path, "1"));
        Assert.Equal("", TellDifferences(again));
    }

    /// <summary>
    /// The sign of a lost connection is no window: the player uses what lies beneath it, and only the connection takes it away.
    /// </summary>
    [Fact]
    public void The_sign_stays_as_long_as_the_connection_is_lost()
    {
        using GameStage game = Open(folder.path);
        game.Run(1);
        UIManager windows = game.Services.Require<UIManager>();
        IWidget? top = ((IWidgetsStatusProvider)windows).topWidget;
        NoConnectionIndicator sign = game.Stage.world.scenes.Find<NoConnectionIndicator>()!;
        LocalGameServer server = game.Services.Require<LocalGameServer>();
        server.isReachable = false;
        Earn(game, 5);
        game.Run(.5f);
        Assert.Equal((top, State.Opened), (((IWidgetsStatusProvider)windows).topWidget, sign.state));
        windows.CloseAllWidgets();
        Assert.Equal(State.Opened, sign.state);
        server.isReachable = true;
        game.Run(.5f);
        Assert.Equal(State.Closed, sign.state);
    }

    /// <summary>
    /// A player starts over, and his old town goes on while the server takes its time. Whenever the game is killed, he finds either all of
    /// the old game or a new one, and the server has the same.
    /// </summary>
    [Fact]
    public void Whoever_starts_over_has_one_game_and_no_half()
    {
        int fresh;
        List<int> had = [];
        using FreshFolder moments = new();
        using (GameStage game = Open(folder.path))
        {
            fresh = game.Gold();
            LocalGameServer server = game.Services.Require<LocalGameServer>();
            server.Add(new SlowClearing(server.Find("clear_progress_custom")));
            server.isReachable = false;
            Earn(game, 500); // it still waits for the server when the player starts over
            game.Run(.1f);
            server.isReachable = true;
            new ClearProgressModel(game.Services.Require<IProgressCleaner>(), game.Services.Require<IGameStarter>()).ClearProgress();
            while (!game.Runner.isLoading)
            {
                Earn(game, 1);
                had.Add(game.Gold());
                game.Run(.03f);
                Keep(moments, had.Count);
            }
            had[^1] = fresh;
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            Assert.Equal((fresh, ""), (game.Gold(), TellDifferences(game)));
        }
        for (int moment = 1; moment <= had.Count; moment += 2)
        {
            using GameStage game = Open(Path.Combine(moments.path, $"{moment}"));
            Assert.Equal((moment, had[moment - 1], ""), (moment, game.Gold(), TellDifferences(game)));
        }
    }

    /// <summary>
    /// The server has cleared the profile, but its answer is lost. The player reads that he couldn't start over and goes on, so the server
    /// gets his game again.
    /// </summary>
    [Fact]
    public void Whoever_could_not_start_over_keeps_his_game_on_the_server_too()
    {
        using GameStage game = Open(folder.path);
        game.Run(.5f);
        LocalGameServer server = game.Services.Require<LocalGameServer>();
        server.Add(new SlowClearing(server.Find("clear_progress_custom")));
        game.Services.Require<IProgressCleaner>().ClearProgress(null, () => Assert.Fail("The game would begin anew."));
        AccountsFolder accounts = game.Services.Require<AccountsFolder>();
        game.RunUntil(() => accounts.Read(game.Services.Require<IGameServer>().gameServerUserId, Purse.STORAGE_ID).Count == 0);
        server.isReachable = false;
        game.RunUntil(() => game.Top(.5f) is MessageDialog);
        server.isReachable = true;
        Assert.Equal("", TellDifferences(game));
    }

    /// <summary>
    /// A device that has nothing yet but the player's identity gets his profile from the server, one section after the other. The player
    /// closes the game meanwhile, and the next start finds all of it.
    /// </summary>
    [Fact]
    public void Whoever_closes_the_game_while_his_profile_comes_loses_nothing()
    {
        string[] sections;
        using (GameStage game = Open(folder.path))
        {
            Earn(game, 500);
            Assert.Equal("", TellDifferences(game));
            sections = [.. game.Services.Require<ILocalSaveChunk[]>().Select(section => section.profileChunkId)];
        }
        using (PreferenceStore device = new(Path.Combine(folder.path, "client")))
        {
            device.Delete(GameServerSession.SessionId);
            foreach (string section in sections)
                device.Delete(LocalDisk.GetCollectionKey(section));
        }
        using (GameStage game = Start(folder.path))
        {
            game.RunUntil(() => game.Services.Get<IGameServerSession>()?.id.Length > 0);
            game.Run(.1f);
            Assert.Null(game.Services.Get<NewerSections>());
        }
        using GameStage again = Open(folder.path);
        Assert.Equal("", TellDifferences(again));
        Assert.InRange(again.Gold(), 500, int.MaxValue);
    }

    /// <summary>
    /// A player has played without a connection. At the next start the server answers only when it is asked again, and nothing is lost.
    /// </summary>
    [Theory]
    [InlineData("check_session_expired")]
    [InlineData("write_progress_custom")]
    [InlineData("read_collection_custom")]
    public void Whatever_waits_for_the_server_outlasts_a_bad_start(string failing)
    {
        int had;
        using (GameStage game = Open(folder.path))
        {
            Assert.Equal("", TellDifferences(game));
            game.Services.Require<LocalGameServer>().isReachable = false;
            Earn(game, 500);
            had = game.Gold();
            game.Run(.5f);
        }
        using GameStage again = Start(folder.path);
        again.RunUntil(() => again.Services.Get<LocalGameServer>() is not null);
        LocalGameServer server = again.Services.Require<LocalGameServer>();
        Func<GameServerRequestArgumentsProvider.Payload, int> guard = server.guard!;
        bool hasFailed = false;
        server.guard = call =>
        {
            if (hasFailed || call.name != failing)
                return guard(call);
            hasFailed = true;
            return GameServerResponseProcessor.INTERNAL_SERVER_ERROR;
        };
        again.RunUntil(() => again.Top(.5f) is MessageDialog or QuestionDialog);
        again.Stage.Press(Key.Enter);
        again.RunUntil(() => again.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        Assert.Equal((had, ""), (again.Gold(), TellDifferences(again)));
    }

    /// <summary>
    /// A player wants to part from his account, but the connection is lost. He keeps his town, with what he has earned since.
    /// </summary>
    [Fact]
    public void Whoever_can_not_leave_his_account_keeps_what_he_has()
    {
        Network network = new();
        using GameStage game = Start(folder.path, network);
        game.Click("ui/ID_NO");
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        Assert.Equal("", TellDifferences(game));
        game.Services.Require<LocalGameServer>().isReachable = false;
        Earn(game, 500);
        int had = game.Gold();
        game.Run(.1f);
        new SocialNetworkAccountDisconnector(
            network,
            game.Services.Require<IGameServerRequest>(),
            game.Services,
            game.Services.Require<IDeviceIdProvider>(),
            game.Services.Require<IWaitDialog>()
        ).DisconnectGameProfileFromSocialNetwork();
        game.RunUntil(() => game.Runner.isLoading);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        Assert.Equal((had, ""), (game.Gold(), TellDifferences(game)));
    }

    /// <summary>
    /// A player closes the game in a battle and plays on another device. His battle is over when he comes back, and what he has taken along
    /// is his again. To a player who has come in his place it never belonged.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Boosters_come_back_from_a_battle_that_another_session_has_ended(bool isSamePlayer)
    {
        using (GameStage game = Open(folder.path))
        {
            BattleInProgress.Write(game.Preferences, new WarmodeBattleSave(1, "meadow_ford", [1]));
            AccountsFolder accounts = game.Services.Require<AccountsFolder>();
            if (isSamePlayer)
                accounts.BeginSession(game.Services.Require<IGameServer>().gameServerUserId);
            else
                accounts.CreateUser(game.Services.Require<IDeviceIdProvider>().deviceId);
        }
        using GameStage again = Open(folder.path);
        Assert.Equal(
            (false, isSamePlayer),
            (BattleInProgress.Exists(again.Preferences), again.Services.Require<IBoostersStorage>().BoosterBought(1))
        );
    }

    /// <summary>Whoever has read that he needs a newer version isn't told after it that the game has failed.</summary>
    [Fact]
    public void A_version_that_is_too_old_is_no_failure()
    {
        using GameStage game = Start(folder.path);
        game.RunUntil(() => game.Services.Get<LocalGameServer>() is not null);
        game.Services.Require<LocalGameServer>().Add(new NewerVersion());
        game.RunUntil(() => game.Top(.5f) is MessageDialog);
        game.Stage.Press(Key.Enter);
        game.RunUntil(() => game.Stage.world.isQuitAsked);
        Assert.False(game.Runner.hasFailed);
    }

    /// <summary>
    /// A player links his account on one device and finds his town on a second one. On a third, the account's town replaces the local one
    /// once he agrees.
    /// </summary>
    [Fact]
    public void An_account_brings_its_town_to_every_device()
    {
        Network network = new();
        int had;
        using (GameStage game = Come("first", "ui/ID_NO"))
        {
            Earn(game, 500);
            had = game.Gold();
            ISocialNetworkAccount account = game.Services.Require<ISocialNetworkAccount>();
            bool isLinked = false;
            account.SwitchState(silent: false, () => isLinked = true);
            game.Click("ui/ID_YES");
            game.RunUntil(() => isLinked);
            Assert.Equal("Sol", account.userName);
        }
        network.Disconnect();
        using (GameStage game = Come("second", "ui/ID_YES"))
        {
            Assert.Equal(had, game.Gold());
            Earn(game, 7);
            had = game.Gold();
            game.Run(.5f);
        }
        network.Disconnect();
        using (GameStage game = Come("third", "ui/ID_NO"))
        {
            Assert.NotEqual(had, game.Gold());
            game.Services.Require<ISocialNetworkAccount>().SwitchState(silent: true, null);
            game.RunUntil(() => game.Top(.5f) is ProfilesSelectorView);
            ProfileInfoItem other = ((ProfilesSelectorView)game.Top(0)).serverInfo;
            Assert.Contains("3", other.cityLevelLabel.Get<Label>().text); // the levels of the first three heroes
            other.SelectButtonClicked();
            game.Run(.5f);
            game.Stage.Type(game.Services.Require<IInterpreter>().Translate("settings/ID_CLEAR_PROGRESS_CONFIRMATION"));
            game.Click("ui/ID_CONFIRM");
            game.RunUntil(() => game.Runner.isLoading);
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            Assert.Equal(had, game.Gold());
        }
        // The other devices have ended the first one's session, so it reads the profile from the server again.
        using GameStage first = Come("first", "");
        Assert.Equal(had, first.Gold());

        GameStage Come(string device, string answer)
        {
            string client = Path.Combine(folder.path, device);
            Directory.CreateDirectory(client);
            GameStage game = new(client, toCity: true, accountsFolder: Path.Combine(folder.path, "accounts"), socialNetwork: network);
            if (answer.Length > 0)
                game.Click(answer);
            game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
            game.Run(.2f);
            return game;
        }
    }

    /// <summary>
    /// Once the player goes on with another device, only that game counts. Nothing that he does here reaches the server any more.
    /// </summary>
    [Fact]
    public void Whoever_goes_on_elsewhere_ends_the_game_here()
    {
        using GameStage game = Open(folder.path);
        AccountsFolder accounts = game.Services.Require<AccountsFolder>();
        game.Run(.5f);
        string user = game.Services.Require<IGameServer>().gameServerUserId,
            gold = accounts.Read(user, Purse.STORAGE_ID)["res2"];
        accounts.BeginSession(user);
        Earn(game, 100);
        game.RunUntil(() => game.Top(.5f) is MessageDialog);
        Assert.Equal(gold, accounts.Read(user, Purse.STORAGE_ID)["res2"]);
    }

    /// <summary>Keeps what the device and the server would find if the game were killed now.</summary>
    private void Keep(FreshFolder moments, int moment)
    {
        foreach (string part in (string[])["client", "accounts"])
            FreshFolder.Keep(Path.Combine(folder.path, part), Path.Combine(moments.path, $"{moment}", part));
    }

    /// <summary>Waits until the server knows all that the game has told it, and names what it still has otherwise.</summary>
    private static string TellDifferences(GameStage game)
    {
        game.Run(.1f);
        game.RunUntil(() => game.Preferences.GetText("FSDC_XX").Length == 0);
        AccountsFolder accounts = game.Services.Require<AccountsFolder>();
        string user = game.Services.Require<IGameServer>().gameServerUserId;
        return string.Join(
            '\n',
            from section in game.Services.Require<ILocalSaveChunk[]>().Cast<UserDataStorage>()
            let there = accounts.Read(user, section.profileChunkId)
            from key in section.GetAllKeys().Union(there.Keys)
            where key is not ("SC_HEAL_ALL_HEROES" or "DBLD" or "DBLT") // the stage itself writes them on the device, to skip what they stand for
            let values = (here: section.GetKey(key, "nothing"), there: there.GetValueOrDefault(key, "nothing"))
            where values.here != values.there
            select $"{section.profileChunkId}.{key}: {values}"
        );
    }

    private static void Earn(GameStage game, int gold) =>
        game.Services.Require<ICurrencyRepository>().AddIncome(UniversalIncome.Of("gold", gold), notify: true, playSound: false);

    private static GameStage Start(string root, ISocialNetwork? network = null)
    {
        string client = Path.Combine(root, "client");
        Directory.CreateDirectory(client);
        return new(client, toCity: true, accountsFolder: Path.Combine(root, "accounts"), socialNetwork: network);
    }

    private static GameStage Open(string root)
    {
        GameStage game = Start(root);
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        return game;
    }

    /// <summary>Clears the profile in the middle of several frames.</summary>
    private sealed class SlowClearing(ServerCall clear) : IServerCalls
    {
        private const int Frames = 4;

        public IEnumerable<(string name, ServerCall call)> calls => [("clear_progress_custom", Answer)];

        private static IEnumerator Wait()
        {
            for (int i = 0; i < Frames; i++)
                yield return null;
        }

        private IEnumerator Answer(string args, ServerReply reply)
        {
            yield return Wait();
            yield return clear(args, reply);
            yield return Wait();
        }
    }

    private sealed class NewerVersion : IServerCalls
    {
        public IEnumerable<(string name, ServerCall call)> calls => [("get_min_client_version", Answer)];

        private static IEnumerator Answer(string args, ServerReply reply)
        {
            reply.Give("""{"version":"999"}""");
            yield break;
        }
    }

    private sealed class Network : ISocialNetwork
    {
        public string networkName => "Neighbours";
        public string? userId { get; private set; }
        public string? userName => userId is null ? null : "Sol";

        public void Connect(SocialNetworkConnectedDelegate? connectedCallback)
        {
            userId = "sol-1";
            connectedCallback?.Invoke(true);
        }

        public void Disconnect() => userId = null;
    }
}

using Viruzurive.Core.Device;
using Viruzurive.Core.Dialogs;
using Viruzurive.Core.Regimes;
using Viruzurive.Core.Services;
using Viruzurive.Engine.Stores;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.Profile.Accounts;
using Viruzurive.PlayerView.Profile.Online;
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
                    foreach (string part in (string[])["client", "accounts"])
                        FreshFolder.Keep(Path.Combine(folder.path, part), Path.Combine(moments.path, $"{had.Count}", part));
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

    private static void Earn(GameStage game, int gold) =>
        game.Services.Require<ICurrencyRepository>().AddIncome(UniversalIncome.Of("gold", gold), notify: true, playSound: false);

    private static GameStage Open(string root)
    {
        string client = Path.Combine(root, "client");
        Directory.CreateDirectory(client);
        GameStage game = new(client, toCity: true, accountsFolder: Path.Combine(root, "accounts"));
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        return game;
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

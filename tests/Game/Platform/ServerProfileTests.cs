/*
 * Plays a game against a server on the same machine and keeps its folders after each of many
 * frames, as if it had been killed there. Kept moments are then opened as games of their own,
 * which must show the gold of that frame and the city's name. Each one is opened a second time
 * after the session and the purse were deleted from the device, so that the gold has to come from
 * the accounts.
 */
using Viruzurive.Core.Regimes;
using Viruzurive.Core.Services;
using Viruzurive.Core.Windows.Indicators;
using Viruzurive.Engine.Stores;
using Viruzurive.Player.Money;
using Viruzurive.Player.Online;
using Viruzurive.Player.Storage;
using Viruzurive.Server;
using Viruzurive.Tests.Game.Start;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Game.Platform;

/// <summary>The player's profile lies on the game server.</summary>
public sealed class ServerProfileTests : IDisposable
{
    private readonly FreshFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// <summary>He comes, earns, loses the connection, earns on, and finds it again; and the game is killed after every step.</summary>
    [Fact]
    public void Whatever_he_has_he_finds_again()
    {
        // Moments are numbered from 1, because the count is read after the gold is added: the
        // folder "5" belongs to had[4].
        List<int> had = [];
        using FreshFolder moments = new();
        using (GameStage game = Open(folder.path))
        {
            LocalGameServer server = game.Services.Require<LocalGameServer>();
            IConnectionStateHandler connection = game.Services.Require<IConnectionStateHandler>();
            game.Services.Require<IUserInfoStorage>().cityName = "Farhold";
            for (int step = 0; step < 8; step++)
            {
                // Steps 0 to 2 have a server, 3 and 4 have none, and from 5 on it is back.
                server.isReachable = step is not (3 or 4);
                Earn(game, 10 + step);
                for (int frame = 0; frame < 3; frame++)
                {
                    game.Run(.03f);
                    had.Add(game.Gold());
                    foreach (string part in (string[])["client", "accounts"]) FreshFolder.Keep(Path.Combine(folder.path, part), Path.Combine(moments.path, $"{had.Count}", part));
                }
                // Half a second lets the connection notice the change before its state is
                // compared.
                game.Run(.5f);
                Assert.Equal(server.isReachable, connection.gameConnectToServer);
            }
        }
        // Every other moment is enough: 1, 3, 5 and so on up to 23 of the 24, which takes the
        // first and third frame of even steps and the second of odd ones.
        for (int moment = 1; moment <= had.Count; moment += 2)
        {
            string left = Path.Combine(moments.path, $"{moment}");
            using (GameStage game = Open(left))
            {
                game.Run(.5f);
                // The moment stands on both sides so that a failure tells which one it was.
                Assert.Equal((moment, had[moment - 1], "Farhold"), (moment, game.Gold(), game.Services.Require<IUserInfoStorage>().cityName));
            }
            // Nothing of it is left on this device but who it is.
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

    private static void Earn(GameStage game, int gold)
    {
        UniversalIncome income = new();
        income.AddCurrency("gold", gold);
        game.Services.Require<ICurrencyRepository>().AddIncome(income, notify: true, playSound: false);
    }

    private static GameStage Open(string root)
    {
        string client = Path.Combine(root, "client");
        Directory.CreateDirectory(client);
        GameStage game = new(client, toCity: true, accountsFolder: Path.Combine(root, "accounts"));
        // Callers use the services and the gold at once, so the city has to be loaded first.
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false });
        return game;
    }
}

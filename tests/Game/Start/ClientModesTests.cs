/*
 * Runs the game from the city to the war and back, once with an offline client and once with a
 * server that answers but knows next to nothing. Starters puts its own Common loader in place of
 * the ordinary one, and Common chooses the client while its loading operations are enumerated.
 * FarServer then plays the server.
 */
using Viruzurive.Game.Platform.Online;
using Viruzurive.Game.Start.Starters;
using Viruzurive.Player.Lessons;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.Offline;

namespace Viruzurive.Tests.Game.Start;

/// <summary>The game with another client than its ordinary one.</summary>
public sealed class ClientModesTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void It_is_played_without_a_server_and_with_one_that_knows_the_player_and_nothing_else(bool hasServer)
    {
        using FreshFolder folder = new();
        using GameStage game = new(folder.path, new Starters(hasServer), toCity: true, before: static preferences =>
        {
            TutorialStorage.LearnAll(preferences);
            foreach (string hero in (string[])["WREN", "ALDOUS", "SIGRUN", "ZAFIRA"])
                preferences.SetInMap("collection_heroes", hero + "_LVL", "20"); // duels would be open
            preferences.SetInMap("collection_shop", "PPW_ID_STARTER_PACK", "1");
        });
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }, 60);
        // Each change of regime is awaited until loading is over, and the two seconds after it
        // give the regime time to run.
        game.Runner.StartWarmodeRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.Warmode, isLoading: false }, 60);
        game.Run(2);
        game.Runner.StartCityBuilderRegime();
        game.RunUntil(() => game.Runner is { currentRegime: GameRegime.CityBuilder, isLoading: false }, 60);
        game.Run(2);
        // Get gives null for a service that isn't there, so this shows that the chosen client was
        // indeed the one in use.
        Assert.Equal(hasServer, game.Services.Get<IGameServerRequest>() is not null);
    }

    private sealed class Starters(bool hasServer) : StarterFactory
    {
        public override DataLoader CreateCommon(IGameServicesProvider services, float progressFactor) =>
            new Common(hasServer, services, progressFactor);
    }

    private sealed class Common(bool hasServer, IGameServicesProvider services, float progressFactor)
        : CommonDataLoader(services, progressFactor)
    {
        protected override IEnumerable<ILoadingOperation> GetDataLoadingOperations(
            IGameServicesProvider servicesProvider,
            float progressFactor
        )
        {
            // With a server the factory is registered at once and no operation is yielded; without
            // one, an operation sets up the offline client.
            if (hasServer)
                servicesProvider.Register(new OnlineClientEntitiesFactory(static _ => new FarServer()), GameData.Common);
            else
                yield return new OfflineClientLoadingOperation(servicesProvider, 0);
            // Skip(1) drops the first operation of the ordinary loader, and the choice above takes
            // its place. If the order there changes, another step is lost here.
            foreach (ILoadingOperation operation in base.GetDataLoadingOperations(servicesProvider, progressFactor).Skip(1))
                yield return operation;
        }
    }

    private sealed class FarServer : IGameServer
    {
        public int maxRpcArgsJsonStringLength => 4096;
        public string userSystemId => "";
        public string previousSessionAuthId => "";
        public string gameServerUserId => "";

        /// <summary>
        /// The callback runs inside the call, so the player is known before Authenticate returns.
        /// </summary>
        public void Authenticate(ServerAuthenticatedDelegate authenticationCallback) => authenticationCallback(true, "");

        /// <summary>
        /// The request succeeds in both cases, and the error stands in the answer. Arguments that
        /// contain "session" get a session that has not expired; other calls get error -1. The
        /// result is JSON inside a JSON string, hence the escaped quotes.
        /// </summary>
        public void CallRpc(
            string rpcName,
            string rpcArgsJson,
            int responseTimeoutInSeconds,
            ServerRpcResultReceivedDelegate? resultCallback
        ) =>
            resultCallback?.Invoke(
                RpcRequestStatus.Success,
                rpcArgsJson.Contains("session", StringComparison.Ordinal)
                    ? """{"error":0,"result":"{\"session_id\":\"s\",\"expired\":false}"}"""
                    : """{"error":-1}"""
            );
    }
}

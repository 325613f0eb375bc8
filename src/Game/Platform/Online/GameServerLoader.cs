/*
 * Creates the game server and its connection state handler, wraps them in a GameServerRequest and
 * registers all three as common game data, so that later loaders and factories can ask for the
 * request. It works synchronously and needs an IDeviceIdProvider registered beforehand.
 */
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.ClientModes;
using Viruzurive.PlayerView.Profile.Offline;

namespace Viruzurive.Game.Platform.Online;

/// <summary>Builds the chain through which all calls to the game server go, with the server at its end.</summary>
public sealed class GameServerLoader(
    Func<IGameServicesProvider, IGameServer> createServer,
    Func<IGameServicesProvider, IConnectionStateHandler>? createStateHandler = null
) : ObjectUnderProfiler, IClientModeEntitiesLoader
{
    public void LoadModeEntities(IGameServicesProvider servicesProvider, Action<bool>? resultCallback)
    {
        IGameServer gameServer = createServer(servicesProvider);
        // The offline handler steps in both when no function was given and when the function
        // returns null.
        IConnectionStateHandler connectionStateHandler = createStateHandler?.Invoke(servicesProvider)
            ?? new OfflineConnectionStateHandler();
        servicesProvider.Register(gameServer, GameData.Common);
        servicesProvider.Register(connectionStateHandler, GameData.Common);
        servicesProvider.Register(
            new GameServerRequest(
                new GameServerRequestRpcExecutor(gameServer, new GameServerResponseProcessor(connectionStateHandler)),
                new GameServerRequestArgumentsProvider(gameServer.maxRpcArgsJsonStringLength, servicesProvider.Require<IDeviceIdProvider>())
            ),
            GameData.Common
        );
        // Reports success only after all three registrations; an exception above leaves the
        // callback uncalled.
        resultCallback?.Invoke(true);
    }
}

using Viruzurive.Core.Device;
using Viruzurive.PlayerView.Profile.Online;
using Viruzurive.Server;
using Viruzurive.Server.Accounts;
using Viruzurive.Server.Calls;

namespace Viruzurive.Game.Platform.Online;

/// <summary>Installs the client with a game server. It comes first of all: every later operation asks the factory for something.</summary>
public sealed class OnlineClientLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(
            servicesProvider.Get<AccountsFolder>() is { } accounts
                ? new AccountClientEntitiesFactory(accounts, servicesProvider.Get<ISocialNetwork>())
                : new OnlineClientEntitiesFactory(CreateServer),
            GameData.Common
        );
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }

    /// <summary>Creates the server that lives in the game. To use a server on the net, connect it here.</summary>
    private static LocalGameServer CreateServer(IGameServicesProvider servicesProvider)
    {
        LocalGameServer server = new(servicesProvider.Require<ICoroutineStarter>());
        server.Add(new MarketCalls());
        server.Add(new SessionCalls(servicesProvider.Require<TimeProvider>()));
        return server;
    }
}

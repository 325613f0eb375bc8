namespace Viruzurive.Game.Platform.Online;

/// <summary>Installs the client with a game server. It comes first of all: every later operation asks the factory for something.</summary>
public sealed class OnlineClientLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor) : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(new OnlineClientEntitiesFactory(), GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }
}

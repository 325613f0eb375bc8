namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>Installs the offline client. It comes first of all: every later operation asks the factory for something.</summary>
public sealed class OfflineClientLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        servicesProvider.Register(new OfflineClientEntitiesFactory(), GameData.Common);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }
}

namespace Viruzurive.PlayerView.Ads;

/// <summary>Gives the only configuration that takes values from outside the time to get them.</summary>
public sealed class LoadRemoteConfigsLoadingOperation(IGameServicesProvider servicesProvider) : LoadingOperationWithoutFailResult
{
    private bool running;

    public override IEnumerator Perform()
    {
        if (servicesProvider.Require<IConfigsRepository>().GetConfig<IAdsConfig>("") is not { } config)
            yield break;
        running = true;
        config.SyncWithRemoveData(() => running = false);
        while (running)
            yield return null;
    }
}

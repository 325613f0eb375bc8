namespace Viruzurive.PlayerView.Ads;

/// <summary>Waits until the advertisements' configuration has fetched its remote values. No other configuration has any.</summary>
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

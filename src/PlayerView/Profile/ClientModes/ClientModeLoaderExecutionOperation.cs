namespace Viruzurive.PlayerView.Profile.ClientModes;

/// <summary>Runs one of the client mode's loaders as a step of a starter.</summary>
public sealed class ClientModeLoaderExecutionOperation(
    IGameServicesProvider servicesProvider,
    Func<INetModeEntitiesFactory, IClientModeEntitiesLoader> getLoaderFunc,
    float progressFactor
) : ObjectUnderProfiler, ILoadingOperation
{
    private bool running;

    public event Action? OnFailed;

    public IEnumerator Perform()
    {
        running = true;
        INetModeEntitiesFactory factory = servicesProvider.Require<INetModeEntitiesFactory>();
        getLoaderFunc(factory).LoadModeEntities(servicesProvider, Finish);
        while (running)
            yield return null;
    }

    private void Finish(bool success)
    {
        if (!success)
        {
            servicesProvider.Require<IGameStarter>().LeaveGame(); // the loader has told the player why
            OnFailed?.Invoke();
            return;
        }
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        running = false;
    }
}

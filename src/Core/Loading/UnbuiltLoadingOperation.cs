namespace Viruzurive.Core.Loading;

/// <summary>Holds the place of a feature that isn't built yet.</summary>
internal sealed class UnbuiltLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor, Action<IGameServicesProvider>? meanwhile)
    : LoadingOperationWithoutFailResult
{
    public override IEnumerator Perform()
    {
        meanwhile?.Invoke(servicesProvider);
        servicesProvider.Require<IProgressIndicator>().progress += progressFactor;
        yield break;
    }
}

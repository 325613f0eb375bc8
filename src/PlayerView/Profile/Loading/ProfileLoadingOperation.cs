namespace Viruzurive.PlayerView.Profile.Loading;

/// <summary>Builds the player's profile: every section becomes a storage that the features find by its interface.</summary>
public sealed class ProfileLoadingOperation(IGameServicesProvider servicesProvider, float progressFactor)
    : LoadingOperationWithoutFailResult
{
    private readonly ProfileLoader profileLoader = new(servicesProvider, progressFactor);

    public override IEnumerator Perform()
    {
        profileLoader.LoadProfile();
        while (profileLoader.inProgress)
            yield return null;
    }
}

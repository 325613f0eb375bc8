namespace Viruzurive.PlayerView.Ads;

/// <summary>For platforms where nobody has to be asked.</summary>
public sealed class DefaultIdfaAccessStatusProvider : ObjectUnderProfiler, IIdfaAccessStatusProvider
{
    public IdfaAccessStatus idfaAccessStatus => IdfaAccessStatus.Allowed;

    public void GrantIdfaAccess(IdfaAccessGrantCompletedDelegate? completedCallback) => completedCallback?.Invoke(idfaAccessStatus);

    public void GrantIdfaAccessJustAfterResume(IdfaAccessGrantCompletedDelegate? completedCallback) =>
        completedCallback?.Invoke(idfaAccessStatus);
}

namespace Viruzurive.PlayerView.Ads;

/// <summary>Used on platforms where players needn't be asked for permission to track them.</summary>
public sealed class DefaultIdfaAccessStatusProvider : ObjectUnderProfiler, IIdfaAccessStatusProvider
{
    public IdfaAccessStatus idfaAccessStatus => IdfaAccessStatus.Allowed;

    public void GrantIdfaAccess(IdfaAccessGrantCompletedDelegate? completedCallback) => completedCallback?.Invoke(idfaAccessStatus);

    public void GrantIdfaAccessJustAfterResume(IdfaAccessGrantCompletedDelegate? completedCallback) =>
        completedCallback?.Invoke(idfaAccessStatus);
}

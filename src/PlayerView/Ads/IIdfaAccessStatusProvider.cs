namespace Viruzurive.PlayerView.Ads;

public delegate void IdfaAccessGrantCompletedDelegate(IdfaAccessStatus accessStatus);

/// <summary>Whether the player lets adverts follow them, on platforms that ask.</summary>
public interface IIdfaAccessStatusProvider
{
    void GrantIdfaAccess(IdfaAccessGrantCompletedDelegate? completedCallback);
    void GrantIdfaAccessJustAfterResume(IdfaAccessGrantCompletedDelegate? completedCallback);
    IdfaAccessStatus idfaAccessStatus { get; }
}

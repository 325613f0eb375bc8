/*
 * Tells whether to ask the player about activating remote saves, and reports when that request is
 * over.
 */
namespace Viruzurive.PlayerView.Profile.Cloud;

public delegate void RemoteSavesActivationRequestCompletedDelegate();

public interface IRemoteSavesActivator
{
    bool shouldPerformActivationRequest { get; }
    void RequestRemoteSavesActivation(RemoteSavesActivationRequestCompletedDelegate? completedCallback);
}

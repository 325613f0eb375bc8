/*
 * Tells whether an activation request is due, and performs one with an optional completion
 * callback.
 */
namespace Viruzurive.Game.Metagame.Profile.Cloud;

public interface IRemoteSavesActivator
{
    bool shouldPerformActivationRequest { get; }
    void RequestRemoteSavesActivation(RemoteSavesActivationRequestCompletedDelegate? completedCallback);
}

/*
 * Offers remote saves as one of the automatic events, or ends at once with OnEventShown when the
 * activator sees no reason to ask the player.
 */
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class RemoteSavesActivationEvent(IWidgetsStatusProvider widgetsStatusProvider, IRemoteSavesActivator remoteSavesActivator)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        if (remoteSavesActivator.shouldPerformActivationRequest)
            remoteSavesActivator.RequestRemoteSavesActivation(OnEventShown);
        else
            OnEventShown();
    }
}

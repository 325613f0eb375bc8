/*
 * Runs the activation of remote saves as an automatic metagame event.
 */
using Viruzurive.Game.Metagame.AutoEvents;

namespace Viruzurive.Game.Metagame.Profile.Cloud;

public sealed class RemoteSavesActivationEvent(IWidgetsStatusProvider widgetsStatusProvider, IRemoteSavesActivator remoteSavesActivator)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        // OnEventShown serves as the completion callback, so the event ends when the request does,
        // or at once when none is due.
        if (remoteSavesActivator.shouldPerformActivationRequest) remoteSavesActivator.RequestRemoteSavesActivation(OnEventShown);
        else OnEventShown();
    }
}

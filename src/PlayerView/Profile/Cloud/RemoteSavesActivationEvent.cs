using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class RemoteSavesActivationEvent(IWidgetsStatusProvider widgetsStatusProvider, IRemoteSavesActivator remoteSavesActivator)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.CanWait;

    protected override void RunEvent()
    {
        if (remoteSavesActivator.shouldPerformActivationRequest)
            remoteSavesActivator.RequestRemoteSavesActivation(OnEventShown);
        else
            OnEventShown();
    }
}

using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class SynchronizeRemoteSavesAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IRemoteSavesFlushActivator flushActivator)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    public override AutoEventKind kind => AutoEventKind.Due;

    protected override void RunEvent()
    {
        flushActivator.ForceRemoteSavesFlush();
        OnEventShown();
    }
}

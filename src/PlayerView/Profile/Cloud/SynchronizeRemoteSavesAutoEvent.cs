/*
 * Requests a remote flush as an automatic event and ends at once, without waiting for the save to
 * be made.
 */
using Viruzurive.PlayerView.MainScreen.AutoEvents;

namespace Viruzurive.PlayerView.Profile.Cloud;

public sealed class SynchronizeRemoteSavesAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IRemoteSavesFlushActivator flushActivator)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        flushActivator.ForceRemoteSavesFlush();
        OnEventShown();
    }
}

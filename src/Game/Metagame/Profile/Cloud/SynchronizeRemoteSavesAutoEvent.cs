/*
 * Forces a flush of the remote saves as an automatic event, and reports itself shown without
 * waiting for the flush's outcome.
 */
using Viruzurive.Game.Metagame.AutoEvents;

namespace Viruzurive.Game.Metagame.Profile.Cloud;

public sealed class SynchronizeRemoteSavesAutoEvent(IWidgetsStatusProvider widgetsStatusProvider, IRemoteSavesFlushActivator flushActivator)
    : MetagameAutoEvent(widgetsStatusProvider)
{
    protected override void RunEvent()
    {
        flushActivator.ForceRemoteSavesFlush();
        OnEventShown();
    }
}

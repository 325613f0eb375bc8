using Viruzurive.Game.Core.AutoEvents;
using Viruzurive.Game.Core.Windows;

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

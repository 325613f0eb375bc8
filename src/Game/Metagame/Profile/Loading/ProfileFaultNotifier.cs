/*
 * Listens to the disk's flushes and uses each as a chance to show one waiting fault from the
 * preferences. Whether the flush itself succeeded plays no part; the fault taken decides the
 * message. Release ends the listening.
 */
using Viruzurive.Common.Lifetime;
using Viruzurive.Common.Stores;
using Viruzurive.Game.Core.Dialogs;
using Viruzurive.Game.Core.Windows;
using Viruzurive.Game.Metagame.Profile.Storage;

namespace Viruzurive.Game.Metagame.Profile.Loading;

/// <summary>Tells the player what has happened to the stored progress, each thing once, and not over a message that is being read.</summary>
public sealed class ProfileFaultNotifier : ObjectUnderProfiler, IReleasable
{
    private readonly IDeviceDisk disk;
    private readonly IMessageDialog messageDialog;
    private readonly IWidgetsStatusProvider? widgetsStatusProvider;

    public ProfileFaultNotifier(IDeviceDisk disk, IMessageDialog messageDialog, IWidgetsStatusProvider? widgetsStatusProvider)
    {
        (this.disk, this.messageDialog, this.widgetsStatusProvider) = (disk, messageDialog, widgetsStatusProvider);
        disk.OnDataFlushed += TellNext;
    }

    public void Release() => disk.OnDataFlushed -= TellNext;

    private void TellNext(bool success)
    {
        // The order matters: with a message on top the test stops before TakeFault, so the fault
        // stays waiting for a later flush. Without a widgets provider the first test is false, and
        // faults are shown regardless of what is open.
        if (widgetsStatusProvider?.topWidget is IMessageDialog || !disk.preferences.TakeFault(out PreferenceFault fault)) return;
        // A fault other than the two named gets the message about a damaged part, so a new kind of
        // fault needs its own case here.
        messageDialog.ShowMessageId(fault switch
        {
            PreferenceFault.NotSaved => "default/ID_PROGRESS_NOT_SAVED",
            PreferenceFault.FileDamaged => "default/ID_PROGRESS_FILE_DAMAGED",
            _ => "default/ID_PROGRESS_PART_DAMAGED",
        }, null);
    }
}

using Viruzurive.Common.Stores;
using Viruzurive.Player.Storage;
using Viruzurive.PlayerView.MainScreen;

namespace Viruzurive.PlayerView.Profile.Loading;

/// <summary>Tells the player what has happened to the stored progress, each thing once, when it can be read.</summary>
public sealed class ProfileFaultNotifier : ListeningObject
{
    private readonly IDeviceDisk disk;
    private readonly IMessageDialog messageDialog;
    private readonly IWidgetsStatusProvider? widgetsStatusProvider;
    private bool hasSeenMainScreen;
    private PreferenceFault? untold;

    public ProfileFaultNotifier(IDeviceDisk disk, IMessageDialog messageDialog, IWidgetsStatusProvider? widgetsStatusProvider)
    {
        (this.disk, this.messageDialog, this.widgetsStatusProvider) = (disk, messageDialog, widgetsStatusProvider);
        Listen(() => disk.OnDataFlushed += TellNext, () => disk.OnDataFlushed -= TellNext);
    }

    private void TellNext(bool success)
    {
        // Before the main screen appears, a message would be covered by it or closed with the windows of the first start.
        IWidget? top = widgetsStatusProvider?.topWidget;
        hasSeenMainScreen |= widgetsStatusProvider is null || top is IMetagameView;
        if (!hasSeenMainScreen || top is IProgressView || messageDialog.isBusy)
            return;
        if (untold is null && disk.preferences.TakeFault(out PreferenceFault next))
            untold = next;
        if (untold is not { } fault)
            return;
        if (widgetsStatusProvider is not null)
            UIManager.main.Surprise(); // the player may be clicking at something else
        messageDialog.ShowMessageId(
            fault switch
            {
                PreferenceFault.NotSaved => "default/ID_PROGRESS_NOT_SAVED",
                PreferenceFault.FileDamaged => "default/ID_PROGRESS_FILE_DAMAGED",
                PreferenceFault.FilesLost => "default/ID_PROGRESS_FILES_LOST",
                _ => "default/ID_PROGRESS_PART_DAMAGED",
            },
            () => untold = null
        );
    }
}

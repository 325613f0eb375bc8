/*
 * Asks the player to confirm before any progress is cleared. Only a confirmed answer reaches the
 * model; any other leaves the progress alone.
 */
namespace Viruzurive.PlayerView.Profile.Settings;

public interface IClearProgressController
{
    void Activate();
}

public sealed class ClearProgressController(IConfirmationDialog confirmationDialog, IClearProgressModel model)
    : ObjectUnderProfiler,
        IClearProgressController
{
    public void Activate() =>
        confirmationDialog.Show("settings/ID_CLEAR_PROGRESS_HEADER", "settings/ID_CLEAR_PROGRESS_MESSAGE", confirmed =>
        {
            if (confirmed)
                model.ClearProgress();
        });
}

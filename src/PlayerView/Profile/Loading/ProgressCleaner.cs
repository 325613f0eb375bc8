/*
 * Erases the stored sections of the player's progress, except those that the caller wants to keep.
 * ClearProgress opens the wait dialog and passes the remaining ids to ClearDisk, whose callback
 * closes the dialog and then either tells the caller or shows an error message.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.PlayerView.Profile.Loading;

public sealed class ProgressCleaner(
    IDeviceDisk deviceDisk,
    IEnumerable<string> storagesIds,
    IWaitDialog? waitDialog,
    IMessageDialog? messageDialog
) : ObjectUnderProfiler, IProgressCleaner
{
    private readonly string[] storagesIds = [.. storagesIds];

    /// <summary>
    /// A null list of exceptions means that every section is cleared. The callback is called only
    /// after success.
    /// </summary>
    public void ClearProgress(string[]? ignoreCollections, ProgressClearedDelegate? clearedCallback)
    {
        waitDialog?.Open();
        ClearDisk(storagesIds.Except(ignoreCollections ?? []), clearedCallback);
    }

    private void ClearDisk(IEnumerable<string> collections, ProgressClearedDelegate? clearedCallback) =>
        deviceDisk.Clear(collections, success =>
        {
            waitDialog?.Close();
            if (success)
                clearedCallback?.Invoke();
            else
                messageDialog?.ShowMessageId("default/ID_CANNOT_CLEAR_USER_PROGRESS", null);
        });
}

/*
 * Works in two stages: first the expansion file must exist, then its content must be readable.
 * Perform asks for the write permission only if the file has to be downloaded, and for the read
 * permission only if a probe resource can't be loaded. A refused permission is explained once and
 * requested again; a second refusal quits the game.
 */
using Viruzurive.Core.Device.Alerts;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Core.Device.ExpansionFile;

/// <summary>Makes sure that the game can read its expansion file. Every dead end is told to the player and ends the game.</summary>
public sealed class AndroidObbLoadingOperation(INativeUI nativeUI, IObbDownloader obbDownloader, IRuntimePermissions permissions)
    : LoadingOperationWithoutFailResult
{
    public const string READ_STORAGE_PERMISSION = "android.permission.READ_EXTERNAL_STORAGE";
    public const string WRITE_STORAGE_PERMISSION = "android.permission.WRITE_EXTERNAL_STORAGE";

    private const string Probe = "testobb";
    private const string ProbeText = "test reading obb";

    private readonly World world = World.current;
    /// <summary>
    /// True from the request until Grant. Refusals don't clear it, because they lead either to a
    /// second request or to the end of the game.
    /// </summary>
    private bool isPermissionRequesting;

    public override IEnumerator Perform()
    {
        // Without a folder there is nowhere to look or to download to, so no permission is asked
        // for.
        if (obbDownloader.expansionFilePath is null)
        {
            Log.Error("[ANDROID OBB DOWNLOADER]: External storage is not available.");
            ShowLastAlert("storage_not_mounted_problem");
            yield break;
        }
        yield return CheckObbExists();
        // Often the file is readable without any permission, so the player is asked only after
        // this fails.
        if (CanRead())
            yield break;
        yield return CheckPermission(READ_STORAGE_PERMISSION);
        // The permission is granted by now, yet the probe still fails; the player is told so, and
        // closing the alert quits.
        if (!CanRead())
            ShowLastAlert("need_restart");
    }

    private IEnumerator CheckObbExists()
    {
        Log.Info("[PERMISSION] Check obb exists.");
        if (obbDownloader.mainExpansionFilePath is not null)
            yield break;
        Log.Info("[PERMISSION] Obb doesn't exist.");
        yield return CheckPermission(WRITE_STORAGE_PERMISSION);
        while (obbDownloader.mainExpansionFilePath is null)
        {
            // Checked once per frame. Fetch isn't repeated while a download runs, but one that
            // stopped without bringing the file is started again.
            if (!obbDownloader.downloadInProgress)
            {
                Log.Info("[ANDROID OBB DOWNLOADER]: Main obb file path is missing. Start download obb.");
                obbDownloader.Fetch();
            }
            yield return Wait.EndOfFrame;
        }
    }

    private IEnumerator CheckPermission(string permission)
    {
        Log.Info($"[PERMISSION] Check for {permission} permission.");
        if (permissions.IsGranted(permission))
            yield break;
        Log.Info($"[PERMISSION] User didn't grant access for {permission} permission.");
        Log.Info($"[PERMISSION] First time ask for {permission} permission with dialog.");
        // Must be set before the request: if the permission is granted at once, Grant clears the
        // flag, and setting it afterwards would leave the loop below waiting.
        isPermissionRequesting = true;
        // Both kinds of refusal get the same explanation and the same second chance.
        permissions.Request(permission, Grant, Explain, Explain);
        while (isPermissionRequesting)
            yield return null;
    }

    private void Grant(string permission)
    {
        Log.Info($"[PERMISSION] User grant access for {permission} permission.");
        isPermissionRequesting = false;
    }

    private void Explain(string permission)
    {
        Log.Info($"[PERMISSION] User didn't grant access for {permission} permission.");
        Log.Info($"[PERMISSION] Second time ask for {permission} permission with dialog.");
        // Only two permissions are ever requested here, so whatever isn't the read one takes the
        // write texts, such as "write_external_storage_title".
        string texts = permission == READ_STORAGE_PERMISSION ? "read_external_storage" : "write_external_storage";
        string positive = obbDownloader.GetText("permissions_ok_button");
        nativeUI.ShowAlertDialogWithTwoButtons(
            obbDownloader.GetText(texts + "_title"),
            obbDownloader.GetText(texts + "_message"),
            positive,
            obbDownloader.GetText("permissions_cancel_button"),
            button =>
            {
                // The answer is the button's text, so it is compared with the very string that was
                // shown.
                if (button != positive)
                {
                    Quit();
                    return;
                }
                Log.Info($"[PERMISSION] Second time ask for {permission} permission.");
                permissions.Request(permission, Grant, _ => Quit(), _ => Quit());
            }
        );
    }

    /// <summary>
    /// The probe's text must match exactly; a missing resource gives null and counts as unreadable.
    /// </summary>
    private bool CanRead() => world.resources.Load<string>(Probe) == ProbeText;

    /// <summary>
    /// The key's beginning selects all three texts: "need_restart" leads to "need_restart_header",
    /// "need_restart_message" and "need_restart_ok_button".
    /// </summary>
    private void ShowLastAlert(string texts) =>
        nativeUI.ShowAlertDialogWithSingleButton(
            obbDownloader.GetText(texts + "_header"),
            obbDownloader.GetText(texts + "_message"),
            obbDownloader.GetText(texts + "_ok_button"),
            _ => Quit()
        );

    private void Quit()
    {
        Log.Info("[PERMISSION] User didn't access permission. Game quit.");
        world.Quit();
    }
}

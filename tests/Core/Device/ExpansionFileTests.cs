/*
 * Leads AndroidObbLoadingOperation through what can stand between the player and the expansion
 * file: no storage, no file, no permission or a file that can't be read. The test class plays the
 * dialogs, the downloader and the permissions itself, and these write into one list, so the order
 * across them can be compared. The player's answers wait in one queue and are used up in the order
 * of the questions. The routine runs in a World until it ends or asks to quit.
 */
using Viruzurive.Core.Device.Alerts;
using Viruzurive.Core.Device.ExpansionFile;
using Viruzurive.Engine.Frames;

namespace Viruzurive.Tests.Core.Device;

public sealed class ExpansionFileTests : IDisposable, INativeUI, IObbDownloader, IRuntimePermissions
{
    private readonly FreshFolder folder = new();
    private readonly World world = new();
    private readonly List<string> heard = [];
    private readonly HashSet<string> granted = [];
    private Queue<string> answers = new();
    private bool hasStorage;
    /// <summary>
    /// Counts the fetches still needed; the file has a path once this is 0. From 2, the first fetch
    /// leaves no file behind and has to be repeated.
    /// </summary>
    private int downloadSteps;

    public ExpansionFileTests() => world.resources.content = new(folder.path);

    string? IObbDownloader.expansionFilePath => hasStorage ? "storage" : null;
    string? IObbDownloader.mainExpansionFilePath => downloadSteps == 0 ? "file" : null;
    /// <summary>
    /// A download never seems to be running, so a fetch without a file looks like one that broke
    /// off.
    /// </summary>
    bool IObbDownloader.downloadInProgress => false;

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    // The columns: what the device has, what the player answers, and what happens, in order.
    [Theory]
    [InlineData("storage file readable", "", "")]
    [InlineData("", "ok", "storage_not_mounted_problem_header, quit")]
    [InlineData("storage readable write", "", "fetch, fetch")] // a download that breaks off begins again
    [InlineData("storage readable", "yes", "ask, fetch, fetch")]
    [InlineData("storage readable", "no ok yes", "ask, write_external_storage_title, ask, fetch, fetch")]
    [InlineData("storage readable", "no cancel", "ask, write_external_storage_title, quit")]
    [InlineData("storage readable", "no ok no", "ask, write_external_storage_title, ask, quit")]
    [InlineData("storage file", "yes ok", "ask, need_restart_header, quit")]
    public void The_player_is_asked_only_for_what_is_missing(string device, string player, string expected)
    {
        hasStorage = device.Contains("storage", StringComparison.Ordinal);
        downloadSteps = device.Contains("file", StringComparison.Ordinal) ? 0 : 2;
        if (device.Contains("write", StringComparison.Ordinal))
            granted.Add(AndroidObbLoadingOperation.WRITE_STORAGE_PERMISSION);
        // This decides whether the content can be read, apart from whether the file has a path.
        // With the file there but unreadable, the permission is asked for and then a restart.
        if (device.Contains("readable", StringComparison.Ordinal))
            File.WriteAllText(folder["testobb.txt"], "test reading obb");
        // No words give an empty queue, so a question the case does not foresee makes Dequeue
        // throw.
        answers = new(player.Split(' ', StringSplitOptions.RemoveEmptyEntries));

        Routine routine = world.routines.Start(null, new AndroidObbLoadingOperation(this, this, this).Perform());
        // The bound of 20 steps keeps a routine that neither ends nor quits from hanging the test.
        for (int i = 0; i < 20 && !world.isQuitAsked; i++)
            world.Step(.02f);
        if (world.isQuitAsked)
            heard.Add("quit");

        Assert.Equal(expected, string.Join(", ", heard));
        // Asking to quit does not have to end the routine, so either one counts as finished.
        Assert.True(routine.ended || world.isQuitAsked);
        // Only the missing storage is logged as an error.
        Assert.Equal(hasStorage ? 0 : 1, LoggedErrors.Take().Count);
    }

    void IObbDownloader.Fetch()
    {
        heard.Add("fetch");
        downloadSteps--;
    }

    string IObbDownloader.GetText(string key) => key;

    bool IRuntimePermissions.IsGranted(string permission) => granted.Contains(permission);

    void IRuntimePermissions.Request(string permission, Action<string> onGranted, Action<string> denied, Action<string> deniedForEver)
    {
        heard.Add("ask");
        (answers.Dequeue() == "yes" ? onGranted : denied)(permission);
    }

    void INativeUI.ShowAlertDialogWithSingleButton(
        string title,
        string message,
        string? button,
        OnAlertDialogClosedDelegate? closedCallback
    )
    {
        heard.Add(title);
        // The only button is pressed at once, so this dialog takes no answer from the queue.
        closedCallback!(button!);
    }

    void INativeUI.ShowAlertDialogWithTwoButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        OnAlertDialogClosedDelegate? closedCallback
    )
    {
        heard.Add(title);
        // Any word but "ok" presses the negative button.
        closedCallback!(answers.Dequeue() == "ok" ? positiveButton! : negativeButton!);
    }

    /// <summary>
    /// No path of the operation tested here should need three buttons, so a call fails the test at
    /// once.
    /// </summary>
    void INativeUI.ShowAlertDialogWithThreeButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        string? neutralButton,
        OnAlertDialogClosedDelegate? closedCallback
    ) => throw new NotSupportedException();
}

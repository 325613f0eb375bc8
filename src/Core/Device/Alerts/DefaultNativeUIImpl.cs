/*
 * Keeps open alerts on a stack and draws only the top one. Each of the three kinds becomes an
 * AlertInfo that differs just in its number of buttons, and the answer leaves as JSON through
 * OnAlertDialogClosed.
 */
using System.Text.Json;

namespace Viruzurive.Core.Device.Alerts;

/// <summary>Draws alerts itself, for platforms without any of their own. The newest is answered first.</summary>
public sealed class DefaultNativeUIImpl(Transform parent) : NativeUIImpl
{
    private readonly Stack<AlertInfo> visibleAlerts = new();
    private AlertBox? box;

    public Action<string>? OnAlertDialogClosed { get; set; }

    protected override void DoShowAlertDialogWithSingleButton(string title, string message, string button, string tag) =>
        Push(new(title, message, [button], tag));

    protected override void DoShowAlertDialogWithTwoButtons(
        string title,
        string message,
        string positiveButton,
        string negativeButton,
        string tag
    ) => Push(new(title, message, [positiveButton, negativeButton], tag));

    protected override void DoShowAlertDialogWithThreeButtons(
        string title,
        string message,
        string positiveButton,
        string negativeButton,
        string neutralButton,
        string tag
    ) => Push(new(title, message, [positiveButton, negativeButton, neutralButton], tag));

    private void Push(AlertInfo alert)
    {
        visibleAlerts.Push(alert);
        ShowTop();
    }

    private void ShowTop()
    {
        // The old box goes first, so that there is one at most; an alert covered by a newer one is
        // drawn afresh when its turn comes.
        box?.sceneObject.Destroy();
        box = visibleAlerts.TryPeek(out AlertInfo? top) ? AlertBox.Show(parent, top, Close) : null;
    }

    private void Close(string button)
    {
        // Only the top alert has buttons on the screen, so the popped one is the one answered.
        AlertInfo closed = visibleAlerts.Pop();
        // The stack and the box are up to date before the callback runs, since it may show another
        // alert.
        ShowTop();
        OnAlertDialogClosed?.Invoke(
            $$"""{"tag":{{JsonSerializer.Serialize(closed.tag)}}, "button":{{JsonSerializer.Serialize(button)}}}"""
        );
    }
}

namespace Viruzurive.Core.Device.Alerts;

/// <param name="buttonName">The text of the button that closed the alert.</param>
public delegate void OnAlertDialogClosedDelegate(string buttonName);

/// <summary>Alerts that need nothing of the game's own interface. A button without a text gets the usual one.</summary>
public interface INativeUI
{
    void ShowAlertDialogWithSingleButton(string title, string message, string? button, OnAlertDialogClosedDelegate? closedCallback);
    void ShowAlertDialogWithTwoButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        OnAlertDialogClosedDelegate? closedCallback
    );
    void ShowAlertDialogWithThreeButtons(
        string title,
        string message,
        string? positiveButton,
        string? negativeButton,
        string? neutralButton,
        OnAlertDialogClosedDelegate? closedCallback
    );
}

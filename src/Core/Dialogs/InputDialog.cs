namespace Viruzurive.Core.Dialogs;

public interface IInputDialog
{
    /// <param name="inputReceivedCallback">Gets whether the player accepted, and the text that he typed.</param>
    void Show(string messageId, string defaultValue, Action<bool, string>? inputReceivedCallback);
}

public sealed class InputDialog : Widget, IInputDialog
{
    private Action<bool, string>? resultCallback;

    public required LocalizedText messageLabel { get; init; }
    public required TextField inputField { get; init; }

    public void Show(string messageId, string defaultValue, Action<bool, string>? inputReceivedCallback) =>
        WhenFree(() =>
        {
            messageLabel.key = messageId;
            inputField.text = defaultValue;
            resultCallback = inputReceivedCallback;
            Open();
            world.keyboard.Give(inputField);
        });

    public void AcceptButtonClicked() => NotifyDialogResultAccepted(true, inputField.text);

    public void CancelButtonClicked() => NotifyDialogResultAccepted(false, "");

    // The callback runs while the dialog is still closing. If it asks again, the new question waits until then.
    private void NotifyDialogResultAccepted(bool accepted, string resultInput)
    {
        Close();
        Action<bool, string>? callback = resultCallback;
        resultCallback = null;
        callback?.Invoke(accepted, resultInput);
    }
}

namespace Viruzurive.Core.Dialogs;

/// <summary>The common message box. A second message takes the place of the first, whose callback is never called.</summary>
public interface IMessageDialog
{
    /// <summary>
    /// Whether somebody's message is open or has been asked for. Who has something to say that nobody asked for must wait then: whoever
    /// waits for the answer would wait for ever.
    /// </summary>
    bool isBusy => false;

    void ShowMessageId(string messageId, Action? closedCallback);
    void ShowMessage(string message, Action? closedCallback);

    /// <summary>
    /// Shows a message that follows by itself on something that the player has just done, such as opening a chest. He may still be clicking
    /// his way on, so his clicks don't count in its first moment. A message from the callback of another one is shown like that anyway.
    /// </summary>
    void ShowNews(string message, Action? closedCallback) => ShowMessage(message, closedCallback);
}

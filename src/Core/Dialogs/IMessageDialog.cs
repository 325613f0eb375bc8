namespace Viruzurive.Core.Dialogs;

/// <summary>The common message box. A second message takes the place of the first, whose callback is never called.</summary>
public interface IMessageDialog
{
    void ShowMessageId(string messageId, Action? closedCallback);
    void ShowMessage(string message, Action? closedCallback);
}

namespace Viruzurive.Core.Dialogs;

/// <summary>Asks for a typed word before something that can't be undone.</summary>
public interface IConfirmationDialog
{
    void Show(string headerId, string messageId, Action<bool>? confirmedCallback);
}

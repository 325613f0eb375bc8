namespace Viruzurive.Core.Dialogs;

/// <summary>Keeps the player from touching anything while something takes its time.</summary>
public interface IWaitDialog
{
    void Open();
    void OpenWith(string descriptionId);

    /// <summary>Whether the dialog is open or still closing.</summary>
    bool isOpened { get; }

    void Close();
}

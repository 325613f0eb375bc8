namespace Viruzurive.Core.Dialogs;

public interface IProgressDialog
{
    /// <param name="progress">1 is a full bar.</param>
    void Show(string descriptionMessage, string progressMessage, float progress);
    void MakeInvisible();
}

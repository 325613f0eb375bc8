namespace Viruzurive.Core.Dialogs;

public interface IInputDialog
{
    /// <param name="inputReceivedCallback">Whether the player accepted, and the text.</param>
    void Show(string messageId, string defaultValue, Action<bool, string>? inputReceivedCallback);
}

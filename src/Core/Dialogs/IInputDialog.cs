namespace Viruzurive.Core.Dialogs;

public interface IInputDialog
{
    /// <param name="inputReceivedCallback">Gets whether the player accepted, and the text that he typed.</param>
    void Show(string messageId, string defaultValue, Action<bool, string>? inputReceivedCallback);
}

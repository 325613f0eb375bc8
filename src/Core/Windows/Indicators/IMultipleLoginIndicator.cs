namespace Viruzurive.Core.Windows.Indicators;

public interface IMultipleLoginIndicator
{
    /// <summary>Ends the game once the message is read. The first message stays.</summary>
    void Open(string messageId);
}

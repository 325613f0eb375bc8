namespace Viruzurive.Core.Windows.Indicators;

public interface IMultipleLoginIndicator
{
    /// <summary>Shows a message, and ends the game once the player has read it. A message that is shown already stays.</summary>
    void Open(string messageId);
}

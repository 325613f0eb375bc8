/*
 * Opens and closes a sign for a lost connection, and has an event for its destruction.
 */
namespace Viruzurive.Game.Core.Windows.Indicators;

public interface INoConnectionIndicator
{
    event Action OnIndicatorDestroyed;

    void Open();
    void Close();
}

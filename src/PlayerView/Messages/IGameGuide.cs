/*
 * Lets callers bring up a guide through one parameterless call.
 */
namespace Viruzurive.PlayerView.Messages;

public interface IGameGuide
{
    void Show();
}

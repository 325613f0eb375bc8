/*
 * Declares the update of an account's location, with an optional callback for its outcome.
 */
namespace Viruzurive.Player.Online;

public delegate void ServerAccountUpdatedCallback(bool success, string message);

public interface IGameServerAccountUpdater
{
    void UpdateAccountLocation(string location, ServerAccountUpdatedCallback? updatedCallback);
}

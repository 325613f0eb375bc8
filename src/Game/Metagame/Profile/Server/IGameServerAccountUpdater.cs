/*
 * Sends the account's location to the server, with an optional callback for the result.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public interface IGameServerAccountUpdater
{
    void UpdateAccountLocation(string location, ServerAccountUpdatedCallback? updatedCallback);
}

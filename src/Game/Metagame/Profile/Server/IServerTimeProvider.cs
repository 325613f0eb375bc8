/*
 * Delivers the server time through a callback, which may run before the call returns.
 */
namespace Viruzurive.Game.Metagame.Profile.Server;

public interface IServerTimeProvider
{
    void GetServerTime(ServerTimeReceivedDelegate receivedCallback);
}

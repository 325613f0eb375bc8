namespace Viruzurive.Player.Online;

/// <param name="serverTime">Milliseconds since 1970 UTC; below 0 when no time is known.</param>
public delegate void ServerTimeReceivedDelegate(long serverTime);

public interface IServerTimeProvider
{
    void GetServerTime(ServerTimeReceivedDelegate receivedCallback);
}

using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>Takes the device's time for the server's, and answers within the call: the game clock is right from its first moment.</summary>
public sealed class OfflineServerTimeProvider(TimeProvider deviceTime) : ObjectUnderProfiler, IServerTimeProvider
{
    public void GetServerTime(ServerTimeReceivedDelegate receivedCallback) =>
        receivedCallback(deviceTime.GetUtcNow().ToUnixTimeMilliseconds());
}

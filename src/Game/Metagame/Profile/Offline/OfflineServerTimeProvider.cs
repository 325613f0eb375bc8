using Viruzurive.Game.Metagame.Profile.Server;

namespace Viruzurive.Game.Metagame.Profile.Offline;

/// <summary>Takes the device's time for the server's, and answers within the call: the game clock is right from its first moment.</summary>
public sealed class OfflineServerTimeProvider(TimeProvider deviceTime) : ObjectUnderProfiler, IServerTimeProvider
{
    public void GetServerTime(ServerTimeReceivedDelegate receivedCallback) => receivedCallback(deviceTime.GetUtcNow().ToUnixTimeMilliseconds());
}

using Viruzurive.Common.Stores;

namespace Viruzurive.Player.Online;

/// <summary>Asks the game server what time it is.</summary>
public sealed class ServerTimeProvider(IGameServerRequest request) : ObjectUnderProfiler, IServerTimeProvider
{
    private const int TimeoutSeconds = 5;
    private const long Unknown = -1;

    public void GetServerTime(ServerTimeReceivedDelegate receivedCallback) =>
        request.Send("get_server_time", "", TimeoutSeconds, true, (success, answer) =>
            receivedCallback(success && ServerAnswer.TryRead(answer, out Time? now) ? now.time : Unknown)
        );

    private sealed record Time(long time);
}

/// <summary>The player's id on the game server, as it was last time.</summary>
public sealed class CachedUserIdProvider(IPreferences preferences) : ObjectUnderProfiler, IGameServerUserIdProvider
{
    public const string UserId = "LULSID";

    public string gameServerUserId => preferences.GetText(UserId, "New user!!!");
    public bool profileJustCreated => !preferences.Has(UserId);
}

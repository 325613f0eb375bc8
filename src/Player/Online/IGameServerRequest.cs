namespace Viruzurive.Player.Online;

/// <param name="responseJson">What the server says; empty without success.</param>
public delegate void GameServerResponseReceivedDelegate(bool success, string responseJson);

/// <summary>Sends one call after another to the game server.</summary>
public interface IGameServerRequest
{
    /// <summary>Sends the session's id with all further calls.</summary>
    void ValidateSession(IGameServerSession session);

    /// <param name="requestArgsJson">The call's arguments as a JSON object; empty for a call without arguments.</param>
    /// <param name="checkMultipleLogin">Whether the server shall look for another device that plays the same profile.</param>
    void Send(
        string requestHandlerId,
        string requestArgsJson,
        int responseTimeoutInSeconds,
        bool checkMultipleLogin,
        GameServerResponseReceivedDelegate? receivedCallback
    );
}

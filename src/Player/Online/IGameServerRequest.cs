namespace Viruzurive.Player.Online;

public delegate void GameServerResponseReceivedDelegate(bool success, string responseJson);

/// <summary>Sends one call after another to the game server.</summary>
public interface IGameServerRequest
{
    /// <param name="rpcArgsJson">An object.</param>
    /// <param name="checkMultipleLogin">Whether the server shall look for another device that plays the same profile.</param>
    void Send(
        string requestHandlerId,
        string requestArgsJson,
        int responseTimeoutInSeconds,
        bool checkMultipleLogin,
        GameServerResponseReceivedDelegate? receivedCallback);
}

/*
 * Takes reports on connection, session and login; GameServerResponseProcessor reads
 * gameConnectToServer before reporting.
 */
namespace Viruzurive.Player.Online;

public interface IConnectionStateHandler
{
    void HandleConnection();
    bool gameConnectToServer { get; }
    void HandleDisconnect(string reason);
    void HandleMultipleLogin();
    void HandleSessionChange();
    void HandleLoginProfileChanged();
    void HandleServerUnavailable();
}

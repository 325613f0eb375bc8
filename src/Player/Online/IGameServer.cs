/*
 * Describes the game server to its callers. Authenticate and CallRpc return nothing and answer
 * through callbacks; CallRpc gives a status with the text that GameServerResponseProcessor then
 * interprets.
 */
namespace Viruzurive.Player.Online;

public delegate void ServerRpcResultReceivedDelegate(RpcRequestStatus status, string response);

public delegate void ServerAuthenticatedDelegate(bool authenticated, string notAuthenticatedErrorDescription);

public interface IGameServer
{
    void Authenticate(ServerAuthenticatedDelegate authenticationCallback);
    void CallRpc(string rpcName, string rpcArgsJson, int responseTimeoutInSeconds, ServerRpcResultReceivedDelegate? resultCallback);
    int maxRpcArgsJsonStringLength { get; }
    string userSystemId { get; }
    string previousSessionAuthId { get; }
    string gameServerUserId { get; }
}

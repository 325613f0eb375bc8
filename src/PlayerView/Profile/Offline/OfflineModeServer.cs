using Viruzurive.Player.Online;

namespace Viruzurive.PlayerView.Profile.Offline;

/// <summary>
/// Stands in for the game server: it accepts everybody and answers every call with success and nothing else, within the call.
/// </summary>
public sealed class OfflineModeServer : ObjectUnderProfiler, IGameServer, IGameServerAccountUpdater
{
    public int maxRpcArgsJsonStringLength => int.MaxValue;
    public string userSystemId => "";
    public string previousSessionAuthId => "";
    public string gameServerUserId => "";
    public bool profileJustCreated => false;

    public void Authenticate(ServerAuthenticatedDelegate authenticationCallback) => authenticationCallback(true, "");

    public void CallRpc(
        string rpcName,
        string rpcArgsJson,
        int responseTimeoutInSeconds,
        ServerRpcResultReceivedDelegate? resultCallback
    ) => resultCallback?.Invoke(RpcRequestStatus.Success, "");

    public void UpdateAccountLocation(string location, ServerAccountUpdatedCallback? updatedCallback) => updatedCallback?.Invoke(true, "");
}

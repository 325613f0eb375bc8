/*
 * Sends an already encoded envelope under the one procedure name and has the response processor
 * turn status and text into a result, which reaches the caller through its callback.
 */
namespace Viruzurive.Player.Online;

public delegate void GameServerRequestRpcResponseReceivedDelegate(IRequestResult result);

public interface IGameServerRequestRpcExecutor
{
    void ExecuteRpcWith(string args, int responseTimeoutInSeconds, GameServerRequestRpcResponseReceivedDelegate responseCallback);
}

/// <summary>Hands an envelope to the server.</summary>
public sealed class GameServerRequestRpcExecutor(IGameServer gameServer, IGameServerResponseProcessor responseProcessor)
    : ObjectUnderProfiler,
        IGameServerRequestRpcExecutor
{
    /// <summary>The one procedure through which the server answers all calls.</summary>
    public const string RpcName = "exec_rpc";

    /// <summary>
    /// The envelope also goes to Process, which reads the called method's name from it when it
    /// reports a disconnect.
    /// </summary>
    public void ExecuteRpcWith(string args, int responseTimeoutInSeconds, GameServerRequestRpcResponseReceivedDelegate responseCallback) =>
        gameServer.CallRpc(RpcName, args, responseTimeoutInSeconds, (status, response) =>
            responseCallback(responseProcessor.Process(status, response, args))
        );
}

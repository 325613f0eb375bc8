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

public interface IRequestInfo
{
    string id { get; }
    string args { get; }
    int responseTimeoutInSeconds { get; }
    bool checkMultipleLogin { get; }
}

/// <summary>
/// The queue of all calls: one is under way, the others wait. What goes wrong with a call ends that call alone. Only where the player has
/// to sign in anew nothing more is sent, and the connection's handler leads him there.
/// </summary>
public sealed class GameServerRequest(IGameServerRequestRpcExecutor rpcExecutor, IGameServerRequestArgumentsProvider argumentsProvider)
    : ObjectUnderProfiler,
        IGameServerRequest
{
    private readonly Queue<Request> requests = new();
    private bool waitingForResponse;

    public void ValidateSession(IGameServerSession session) => argumentsProvider.ValidateSession(session);

    public void Send(
        string requestHandlerId,
        string requestArgsJson,
        int responseTimeoutInSeconds,
        bool checkMultipleLogin,
        GameServerResponseReceivedDelegate? receivedCallback
    )
    {
        requests.Enqueue(new(requestHandlerId, requestArgsJson, checkMultipleLogin, responseTimeoutInSeconds, receivedCallback));
        if (!waitingForResponse)
            SendNextRequest();
    }

    private void SendNextRequest()
    {
        waitingForResponse = requests.TryDequeue(out Request? request);
        if (request is not null)
            SendChunk(request, argumentsProvider.Encode(request), 0);
    }

    private void SendChunk(Request request, IReadOnlyList<string> envelopes, int chunk) =>
        rpcExecutor.ExecuteRpcWith(envelopes[chunk], request.responseTimeoutInSeconds, result =>
            HandleResult(result, request, envelopes, chunk)
        );

    private void HandleResult(IRequestResult result, Request request, IReadOnlyList<string> envelopes, int chunk)
    {
        switch (result.code)
        {
            case ServerRequestResultCode.WaitingForNextChunk when chunk + 1 < envelopes.Count:
                SendChunk(request, envelopes, chunk + 1);
                break;
            case ServerRequestResultCode.RequestShouldBeRepeated:
                SendChunk(request, envelopes, 0);
                break;
            case ServerRequestResultCode.WaitingForNextChunk:
                Answer(request, true, result.json);
                SendNextRequest();
                break;
            case ServerRequestResultCode.Failed:
                Answer(request, false, "");
                SendNextRequest();
                break;
            default:
                Answer(request, false, "");
                break;
        }
    }

    /// <summary>
    /// Passes the answer to the caller. If the caller can't process it, he is told that the call has failed, and continues as he would
    /// without a server.
    /// </summary>
    private static void Answer(Request request, bool success, string json)
    {
        try
        {
            request.responseCallback?.Invoke(success, json);
        }
        catch (Exception fault)
        {
            Log.Error($"GameServerRequest.Answer ~ whoever asked for \"{request.id}\" has failed", fault);
            if (success)
                Answer(request, false, "");
        }
    }

    public sealed record Request(
        string id,
        string args,
        bool checkMultipleLogin,
        int responseTimeoutInSeconds,
        GameServerResponseReceivedDelegate? responseCallback
    ) : IRequestInfo;
}

/*
 * Turns the status and text of a server call into a result code with JSON, and tells the
 * connection's handler what they show on the way. Process first judges the status, then the
 * connection flag, and only then parses the text; ResultOf maps the error number of a readable
 * answer. No state is kept here, as the connection flag belongs to the handler.
 */
using System.Text.Json.Serialization;

namespace Viruzurive.Player.Online;

public interface IRequestResult
{
    ServerRequestResultCode code { get; }
    string json { get; }
}

public interface IGameServerResponseProcessor
{
    IRequestResult Process(RpcRequestStatus status, string serverResponse, string requestArgs);
}

/// <summary>
/// Reads an answer of the server. If the answer shows a problem with the connection or the session, the connection's handler is told.
/// </summary>
public sealed class GameServerResponseProcessor(IConnectionStateHandler connectionStateHandler)
    : ObjectUnderProfiler,
        IGameServerResponseProcessor
{
    public const int INTERNAL_SERVER_ERROR = -1;
    public const int NO_ERROR = 0;
    public const int MULTIPLE_LOGIN_DETECTED_ERROR = 1;
    public const int PREVIOUS_ARGS_CHUNK_NOT_FOUND_ERROR = 2;
    public const int ARGS_NOT_FOUND_ERROR = 3;
    public const int SESSION_CHANGED = 4;

    public IRequestResult Process(RpcRequestStatus status, string serverResponse, string requestArgs)
    {
        if (status == RpcRequestStatus.LoginProfileChanged)
        {
            connectionStateHandler.HandleLoginProfileChanged();
            return new RequestResult(ServerRequestResultCode.CriticalError);
        }
        // The text is not parsed here but goes into the reason as it came. While
        // gameConnectToServer is false, a further failure only returns Failed, without another
        // report.
        if (status != RpcRequestStatus.Success)
        {
            if (connectionStateHandler.gameConnectToServer)
                connectionStateHandler.HandleDisconnect($"RPC: {NameOf(requestArgs)}\n\n{serverResponse}");
            return new RequestResult(ServerRequestResultCode.Failed);
        }
        // Success shows that the server was reached, even if its text turns out to be unreadable.
        // In that case HandleConnection may be followed at once by HandleDisconnect.
        if (!connectionStateHandler.gameConnectToServer)
            connectionStateHandler.HandleConnection();
        if (ServerAnswer.TryRead(serverResponse, out Response? response, out string fault))
            return ResultOf(response);
        Log.Warning($"GameServerResponseProcessor.Process ~ the answer can't be read [{fault}]");
        connectionStateHandler.HandleDisconnect($"RPC: {NameOf(requestArgs)}\n\nResponse decoding error:\n{fault}");
        return new RequestResult(ServerRequestResultCode.Failed);
    }

    /// <summary>The name of the called method, for the log. The session and the arguments are left out.</summary>
    private static string NameOf(string envelope) =>
        ServerAnswer.TryRead(envelope, out GameServerRequestArgumentsProvider.Payload? payload) ? payload.name : "";

    private RequestResult ResultOf(Response response)
    {
        switch (response.errorNo)
        {
            // The envelope's piece number plays no part, so the last piece of a call gets
            // WaitingForNextChunk as well. A null result becomes an empty text.
            case NO_ERROR:
                return new(ServerRequestResultCode.WaitingForNextChunk) { json = response.rpcResultJson ?? "" };
            // Both errors concern the pieces of a call, not the connection, so the handler isn't
            // told and the caller is asked to repeat.
            case PREVIOUS_ARGS_CHUNK_NOT_FOUND_ERROR or ARGS_NOT_FOUND_ERROR:
                return new(ServerRequestResultCode.RequestShouldBeRepeated);
            case MULTIPLE_LOGIN_DETECTED_ERROR:
                connectionStateHandler.HandleMultipleLogin();
                return new(ServerRequestResultCode.CriticalError);
            case SESSION_CHANGED:
                connectionStateHandler.HandleSessionChange();
                return new(ServerRequestResultCode.CriticalError);
            // Other numbers end here, INTERNAL_SERVER_ERROR (-1) among them, and leave the
            // connection's state alone.
            default:
                return new(ServerRequestResultCode.Failed);
        }
    }

    public sealed record Response
    {
        [JsonPropertyName("error")]
        public int errorNo { get; init; }

        [JsonPropertyName("result")]
        public string? rpcResultJson { get; init; } = "";
    }

    public sealed record RequestResult(ServerRequestResultCode code) : IRequestResult
    {
        public string json { get; init; } = "";
    }
}

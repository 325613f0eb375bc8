using System.Text;
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Routines;
using Viruzurive.Player.Online;

namespace Viruzurive.Server;

/// <summary>
/// A game server that runs inside the game, behind the same interface as a real one. It answers at least a frame later, when its changes to
/// the profile have been saved.
/// </summary>
/// <param name="signIn">Gives the player's name; none where there are no accounts.</param>
public sealed class LocalGameServer(ICoroutineStarter routines, Func<string>? signIn = null)
    : ObjectUnderProfiler,
        IGameServer,
        IGameServerAccountUpdater,
        IReleasable
{
    private const string Unreachable = "The server can't be reached.";

    private readonly Dictionary<string, ServerCall> calls = new(StringComparer.Ordinal);
    private readonly StringBuilder received = new();
    private string receivedCall = "";
    private int receivedChunks;
    private bool isReleased;

    public int maxRpcArgsJsonStringLength => 1 << 16;
    public string userSystemId => "";
    public string previousSessionAuthId => "";
    public string gameServerUserId { get; private set; } = "";

    /// <summary>Whether the server can be reached. Testers switch this off to see the game without a connection.</summary>
    public bool isReachable { get; set; } = true;

    /// <summary>
    /// Checks each call before it is handled. Any result but <see cref="GameServerResponseProcessor.NO_ERROR"/> is sent back as the answer.
    /// </summary>
    public Func<GameServerRequestArgumentsProvider.Payload, int>? guard { get; set; }

    /// <summary>Adds calls to the server. A call that is added again under the same name replaces the earlier one.</summary>
    public void Add(IServerCalls group)
    {
        foreach ((string name, ServerCall call) in group.calls)
            calls[name] = call;
    }

    public ServerCall Find(string name) => calls[name];

    public void Authenticate(ServerAuthenticatedDelegate authenticationCallback) =>
        AnswerLater(() =>
        {
            if (isReachable && signIn is not null)
                gameServerUserId = signIn();
            authenticationCallback(isReachable, isReachable ? "" : Unreachable);
        });

    public void UpdateAccountLocation(string location, ServerAccountUpdatedCallback? updatedCallback) =>
        AnswerLater(() => updatedCallback?.Invoke(true, ""));

    public void CallRpc(string rpcName, string rpcArgsJson, int responseTimeoutInSeconds, ServerRpcResultReceivedDelegate? resultCallback)
    {
        if (!isReachable)
        {
            AnswerLater(() => resultCallback?.Invoke(RpcRequestStatus.Failed, Unreachable));
            return;
        }
        string answer = "";
        routines.StartCoroutine(Execute(rpcName, rpcArgsJson, result => answer = result), () => AnswerLater(() =>
            {
                // The connection may also fail on the way back, and then the answer is lost.
                if (isReachable)
                    resultCallback?.Invoke(RpcRequestStatus.Success, answer);
                else
                    resultCallback?.Invoke(RpcRequestStatus.Failed, Unreachable);
            }));
    }

    /// <summary>Stops all answers. The game is being loaded anew, and those who waited for them no longer exist.</summary>
    public void Release() => isReleased = true;

    private void AnswerLater(Action answer)
    {
        routines.StartCoroutine(Answer(), null);

        IEnumerator Answer()
        {
            yield return null;
            if (!isReleased)
                answer();
        }
    }

    private IEnumerator Execute(string rpcName, string envelope, Action<string> answered)
    {
        if (
            rpcName != GameServerRequestRpcExecutor.RpcName
            || !ServerAnswer.TryRead(envelope, out GameServerRequestArgumentsProvider.Payload? payload)
        )
        {
            answered(Wrap(GameServerResponseProcessor.INTERNAL_SERVER_ERROR));
            yield break;
        }
        if (guard?.Invoke(payload) is { } error and not GameServerResponseProcessor.NO_ERROR)
        {
            answered(Wrap(error));
            yield break;
        }
        if (!TryPutTogether(payload))
        {
            answered(Wrap(GameServerResponseProcessor.PREVIOUS_ARGS_CHUNK_NOT_FOUND_ERROR));
            yield break;
        }
        ServerReply reply = new();
        if (payload.f == 0)
            reply.Give();
        else if (!calls.TryGetValue(payload.name, out ServerCall? call))
            Log.Warning($"LocalGameServer.CallRpc ~ nobody answers [{payload.name}]");
        else
            yield return new Guarded(WhileNeeded(call(received.ToString(), reply)), fault =>
            {
                Log.Error($"LocalGameServer.CallRpc ~ a call has failed [{payload.name}]", fault);
                reply.Refuse();
            });
        answered(
            reply.isGiven ? Wrap(GameServerResponseProcessor.NO_ERROR, reply.json) : Wrap(GameServerResponseProcessor.INTERNAL_SERVER_ERROR)
        );
    }

    /// <summary>Stops a call's work once the server is released: the profile that it would change is no longer loaded.</summary>
    private IEnumerator WhileNeeded(IEnumerator work)
    {
        while (!isReleased && work.MoveNext())
            yield return work.Current;
    }

    /// <returns>Whether this piece of a call was added to the pieces before it. It isn't when one of them is missing.</returns>
    private bool TryPutTogether(GameServerRequestArgumentsProvider.Payload payload)
    {
        if (payload.n == 0)
        {
            received.Clear();
            (receivedCall, receivedChunks) = (payload.id, 0);
        }
        if (payload.id != receivedCall || payload.n != receivedChunks)
            return false;
        received.Append(payload.args);
        receivedChunks++;
        return true;
    }

    private static string Wrap(int error, string result = "") =>
        JsonSerializer.Serialize(new GameServerResponseProcessor.Response { errorNo = error, rpcResultJson = result });
}

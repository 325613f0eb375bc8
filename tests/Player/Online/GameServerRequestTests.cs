/*
 * Checks how calls to the game server are queued, cut into pieces, repeated and refused. The class
 * plays the server, the connection handler, the device and the session itself, and hands itself to
 * the real request objects. Send puts a call into the queue, CallRpc records the piece that
 * arrives and keeps its callback, and a test then answers with Answer, which lets the queue go on.
 * Nothing is answered by itself, so a test can look at the state between any two pieces.
 */
using System.Text.Json;
using Viruzurive.Core.Device;
using Viruzurive.Player.Online;
using static Viruzurive.Player.Online.GameServerRequestArgumentsProvider;

namespace Viruzurive.Tests.Player.Online;

/// <summary>The queue of calls before a server that does as it is told.</summary>
public sealed class GameServerRequestTests : IGameServer, IConnectionStateHandler, IDeviceIdProvider, IGameServerSession
{
    private const int ChunkLength = 8;

    private readonly List<Payload> received = [];
    /// <summary>
    /// What the connection handler was told, and what the callers got back, both in order.
    /// </summary>
    private readonly List<string> told = [],
        answers = [];
    private readonly GameServerRequest request;
    /// <summary>
    /// The callback of the latest piece. The next piece replaces it, so an answer goes to what was
    /// sent last.
    /// </summary>
    private ServerRpcResultReceivedDelegate? answer;

    public GameServerRequestTests() =>
        request = new(
            new GameServerRequestRpcExecutor(this, new GameServerResponseProcessor(this)),
            new GameServerRequestArgumentsProvider(maxRpcArgsJsonStringLength, this)
        );

    /// <summary>
    /// The 256 characters beyond the chunk are for the rest of the payload, so that pieces of 8
    /// characters of arguments remain.
    /// </summary>
    public int maxRpcArgsJsonStringLength => ChunkLength + 256;
    public string userSystemId => "";
    public string previousSessionAuthId => "";
    public string gameServerUserId => "";
    public string deviceId => "a device";
    public bool notNew => true;
    public string id => "a session";
    public bool gameConnectToServer => true;

    /// <summary>
    /// Arguments of 8 characters fit into one piece, and a ninth goes into a second. In the last
    /// case the soup would take places 8 and 9, so the first piece ends after 7 characters. Empty
    /// arguments still make one piece.
    /// </summary>
    [Theory]
    [InlineData("", "")]
    [InlineData("{\"a\":12}", "{\"a\":12}")]
    [InlineData("{\"a\":123}", "{\"a\":123|}")]
    [InlineData("{\"a\":\"1🥣\"}", "{\"a\":\"1|🥣\"}")] // the bowl of soup is one character of two halves
    public void A_long_call_goes_in_pieces_and_none_cuts_a_character(string arguments, string pieces)
    {
        Send("eat", arguments);
        // Answers all pieces but the last. The caller must hear nothing until the last one has its
        // answer.
        for (int i = 1; i < pieces.Split('|').Length; i++)
            Answer(0);
        Assert.Empty(answers);
        Answer(0, "tasty");
        Assert.Equal(["eat: tasty"], answers);
        Assert.Equal(pieces, string.Join('|', received.Select(piece => piece.args)));
        // Pieces are numbered from 0, and only the last one has f set to 1.
        Assert.Equal(received.Select((_, i) => (i, i == received.Count - 1 ? 1 : 0)), received.Select(piece => (piece.n, piece.f)));
        // All pieces of a call share one id, by which they belong together.
        Assert.Single(received.DistinctBy(piece => piece.id));
        Assert.All(received, piece =>
            Assert.Equal((true, "a device", false, "", "eat"), (piece.cml, piece.did, piece.cse, piece.sid, piece.name))
        );
    }

    [Fact]
    public void Calls_wait_for_each_other_and_the_server_knows_whose_they_are()
    {
        // Validate agrees at once, so the calls sent afterwards carry the session. Without this
        // step cse is false and sid is empty, as in the test above.
        request.ValidateSession(this);
        // When the first caller gets the answer, the second call must not have gone out yet.
        Send("first", "", () => Assert.Single(received));
        Send("second");
        Answer(0);
        Assert.Equal(["first", "second"], received.Select(call => call.name));
        Assert.All(received, call => Assert.Equal((true, "a session"), (call.cse, call.sid)));
    }

    [Fact]
    public void A_call_of_which_a_piece_was_lost_goes_again_from_the_beginning()
    {
        Send("eat", "0123456789");
        Answer(0);
        // The error hits the second piece, but the first is sent again too, under the same id. The
        // caller notices nothing of it.
        Answer(GameServerResponseProcessor.PREVIOUS_ARGS_CHUNK_NOT_FOUND_ERROR);
        Answer(0);
        Answer(0, "tasty");
        Assert.Equal(["01234567", "89", "01234567", "89"], received.Select(piece => piece.args));
        Assert.Single(received.DistinctBy(piece => piece.id));
        Assert.Equal(["eat: tasty"], answers);
    }

    /// <summary>
    /// The call is refused in all cases. What differs is whether the handler is told, and whether
    /// the waiting second call goes out, which makes 2 received calls, or stays back, which leaves
    /// 1. Plain errors such as -1 and 77 are told to nobody but the caller.
    /// </summary>
    [Theory]
    [InlineData(RpcRequestStatus.Failed, "no net", "disconnect: no net", true)]
    [InlineData(RpcRequestStatus.PacketTooBig, "", "disconnect: ", true)]
    [InlineData(RpcRequestStatus.Success, "<html>", "disconnect: Response decoding error:", true)]
    [InlineData(RpcRequestStatus.Success, "null", "disconnect: Response decoding error:", true)]
    [InlineData(RpcRequestStatus.Success, """{"error":-1,"result":""}""", "", true)]
    [InlineData(RpcRequestStatus.Success, """{"error":77,"result":""}""", "", true)]
    [InlineData(RpcRequestStatus.Success, """{"error":1,"result":""}""", "multiple login", false)]
    [InlineData(RpcRequestStatus.Success, """{"error":4,"result":""}""", "session change", false)]
    [InlineData(RpcRequestStatus.LoginProfileChanged, "", "profile change", false)]
    public void What_goes_wrong_with_a_call_ends_that_call_alone_unless_the_player_has_to_sign_in_anew(
        RpcRequestStatus status,
        string response,
        string heard,
        bool goesOn
    )
    {
        Send("eat");
        Send("sleep");
        answer!(status, response);
        Assert.Equal(["eat: refused"], answers);
        Assert.Equal(heard, string.Concat(told));
        Assert.Equal(goesOn ? 2 : 1, received.Count);
    }

    [Fact]
    public void Whoever_fails_at_an_answer_is_refused_and_holds_up_nobody_else()
    {
        Send("eat", "", () =>
        {
            // Throws only on the first answer. The caller is then called a second time with a
            // refusal, when the count is 2, and that call has to pass.
            if (answers.Count == 1)
                throw new InvalidOperationException("It's burnt.");
        });
        Send("sleep");
        Answer(0, "tasty");
        Answer(0, "well");
        Assert.Equal(["eat: tasty", "eat: refused", "sleep: well"], answers);
        Assert.Empty(told);
        Assert.Contains("It's burnt.", Assert.Single(LoggedErrors.Take()));
    }

    [Fact]
    public void What_is_null_in_a_list_is_left_out() =>
        Assert.Equal(["soup", "bread"], ServerAnswer.Read<string[]>("""["soup",null,"bread"]"""));

    [Fact]
    public void A_section_of_many_pages_is_read_to_its_end_although_some_of_it_is_null()
    {
        IReadOnlyDictionary<string, string>? read = null;
        new ServerStorageReader(request).Read("heroes", (_, data) => read = data);
        // The first page is full only if its null is counted. A reader that left nulls out before
        // counting would see one entry too few and stop without asking for the second page, whose
        // 2 entries end the section.
        foreach (string page in (string[])[Page(0, ServerStorageReader.PageLength), Page(ServerStorageReader.PageLength, 2)])
        {
            // The reader's own arguments go out in pieces as well, and the page is the answer to
            // the last of them.
            while (received[^1].f == 0)
                Answer(0);
            Answer(0, page);
        }
        // The first page has one entry less than its length and the second has one, which together
        // make exactly a page length.
        Assert.Equal(ServerStorageReader.PageLength, read?.Count);

        // Begins with a null in place of the first entry. Page(0, 4) would hold null and the keys
        // 1, 2 and 3.
        static string Page(int first, int length) =>
            $"[null{string.Concat(Enumerable.Range(first + 1, length - 1).Select(i => $$""",{"key":"{{i}}","value":""}"""))}]";
    }

    void IGameServer.CallRpc(
        string rpcName,
        string rpcArgsJson,
        int responseTimeoutInSeconds,
        ServerRpcResultReceivedDelegate? resultCallback
    )
    {
        // The server is called under one name for all calls, and the caller's name travels in the
        // payload.
        Assert.Equal("exec_rpc", rpcName);
        received.Add(JsonSerializer.Deserialize<Payload>(rpcArgsJson)!);
        answer = resultCallback;
    }

    void IGameServer.Authenticate(ServerAuthenticatedDelegate authenticationCallback) => authenticationCallback(true, "");

    void IGameServerSession.Validate(SessionValidationCompletedDelegate completedCallback) => completedCallback(true);

    void IConnectionStateHandler.HandleConnection() => told.Add("connection");

    /// <summary>
    /// Keeps only the first line of the second paragraph, so the reason must contain an empty line.
    /// </summary>
    void IConnectionStateHandler.HandleDisconnect(string reason) => told.Add($"disconnect: {reason.Split("\n\n")[1].Split('\n')[0]}");

    void IConnectionStateHandler.HandleMultipleLogin() => told.Add("multiple login");

    void IConnectionStateHandler.HandleSessionChange() => told.Add("session change");

    void IConnectionStateHandler.HandleLoginProfileChanged() => told.Add("profile change");

    void IConnectionStateHandler.HandleServerUnavailable() => told.Add("unavailable");

    private void Send(string name, string arguments = "", Action? meanwhile = null) =>
        request.Send(name, arguments, 60, true, (success, json) =>
        {
            // The answer is noted before the extra action runs, so an action that counts the
            // answers includes its own.
            answers.Add($"{name}: {(success ? json : "refused")}");
            meanwhile?.Invoke();
        });

    /// <summary>
    /// The names of the two values become the names of the fields in the JSON, so they must stay as
    /// the server's response has them.
    /// </summary>
    private void Answer(int error, string result = "") =>
        answer!(RpcRequestStatus.Success, JsonSerializer.Serialize(new { error, result }));
}

/*
 * Checks how the game finds its server, how it identifies the player and how it sends or clears
 * saved sections. The test object plays the web, the question dialog and the game server, and the
 * fields pages, answer, answersLater and isReachable decide how it replies, so a test sets them
 * before the call they are meant for. Most replies come within the call itself; with answersLater
 * the callbacks wait in a queue until the test answers them. Requests, questions and results go
 * into heard in order, and the tests compare that list.
 */
using System.Text.Json.Nodes;
using Viruzurive.Core.Device;
using Viruzurive.Engine.Stores;
using Viruzurive.Player.Online;
using Viruzurive.PlayerView.Profile.Online;

namespace Viruzurive.Tests.PlayerView.Profile;

/// <summary>What happens before the player's profile is read from a game server.</summary>
public sealed class ServerStartTests : IDisposable, IWebRequest, IQuestionDialog, IGameServerRequest
{
    /// <summary>
    /// Here is written without spaces because Page writes its JSON that way and the found address
    /// is compared as text. Usual differs from it, so a test can tell where an address came from.
    /// </summary>
    private const string Here = """{"scheme":"https","host":"one.example","port":7350,"key":"k"}""",
        Usual = """{"host":"usual"}""";

    private readonly FreshFolder folder = new();
    private readonly PreferenceStore preferences;
    private readonly List<string> heard = [];
    private Dictionary<string, string?> pages = [];
    /// <summary>
    /// Callbacks in the order of their requests. A caller may pass none, so entries can be null.
    /// </summary>
    private readonly Queue<GameServerResponseReceivedDelegate?> unanswered = [];
    /// <summary>
    /// isReachable is the success that an immediate answer reports. It has no effect while
    /// answersLater is set, because the test then supplies the success itself.
    /// </summary>
    private bool answer,
        answersLater,
        isReachable = true;

    public ServerStartTests() => preferences = new(folder.path);

    public void Dispose()
    {
        preferences.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// Two web pages can name the server's address. If neither does, the game uses the usual address and reports what was wrong.
    /// </summary>
    [Theory]
    [InlineData("works", "works", true, Here, 0)]
    [InlineData(null, "works", true, Here, 1)]
    [InlineData("<html>", null, true, Usual, 2)]
    [InlineData("rests", "works", false, Here, 0)]
    [InlineData("no date", "works", true, Here, 1)]
    public void The_server_is_found_or_rests(string? first, string? second, bool available, string address, int faults)
    {
        pages = new() { ["a"] = Page(first), ["b"] = Page(second) };
        (IServerInfo? Info, int Code, string Message) received = (null, -1, "");
        // Send replies within the call, so received is filled when this returns. Its initial code
        // of -1 would fail the comparison if no callback came.
        new ProductionServerInfoProvider(["a", "b"], Usual, this).RequestServerInfo(
            (info, code, message) => received = (info, code, message)
        );
        // Splitting at a text that occurs n times gives n + 1 pieces, so the count less one is the
        // number of faulty pages reported. With "<html>" and a missing page there are 2 faults in
        // 3 pieces.
        Assert.Equal<(bool?, string?, int, int)>(
            (available, address, 0, faults),
            (received.Info?.available, received.Info?.addressJson, received.Code, received.Message.Split("Url index").Length - 1)
        );
        // The message is meant for a report, so it must not carry the server's key along.
        Assert.DoesNotContain("\"key\"", received.Message, StringComparison.Ordinal);
        if (!available)
            Assert.Contains("2031", received.Info!.availableSinceTime, StringComparison.Ordinal);
        Assert.Equal(new("https", "one.example", 7350, "k"), new NakamaServerAddressParser().Decode(Here));
    }

    /// <summary>
    /// The columns: how the player was identified last time, whether his account answers now, and his answer to the question.
    /// </summary>
    [Theory]
    [InlineData(null, true, false, "account")]
    [InlineData(null, false, false, "device")]
    [InlineData("account", false, true, "asked device")]
    [InlineData("account", false, false, "asked quits")]
    [InlineData("device", true, true, "asked account with device")]
    [InlineData("device", true, false, "asked account")]
    public void Whoever_changes_his_account_is_asked(string? before, bool hasAccount, bool says, string expected)
    {
        // The stored flag tells how the player was identified last time: true for the device,
        // false for the account. Without it there is no last time, and the policy decides without
        // a question.
        if (before is not null)
            preferences.SetBool("DAPU", before == "device");
        answer = says;
        AccountPolicy policy = new(new DevicePolicy(), this, new Account(hasAccount), preferences, () => heard.Add("quits"));
        policy.AuthenticateSystemUserProfile(relogin: false, token => heard.Add(token!.Name));
        // The order counts too. For a player known by an account that no longer answers, "asked"
        // comes from the dialog, and then "device" from the token if he agrees or "quits" if he
        // doesn't.
        Assert.Equal(expected, string.Join(' ', heard));
        if (expected.EndsWith("quits", StringComparison.Ordinal))
            return;
        heard.Clear();
        // The first pass has settled the matter, so logging in again must give the same token
        // without a question. "asked account with device" becomes "account with device".
        policy.AuthenticateSystemUserProfile(relogin: true, token => heard.Add(token!.Name));
        Assert.Equal(expected.Replace("asked ", "", StringComparison.Ordinal), string.Join(' ', heard));
    }

    /// <summary>
    /// One section is cleared while the server can't be reached, and the game is closed. The next one clears the section, sends what waits
    /// of the others, and then what was written after the clearing.
    /// </summary>
    [Fact]
    public void Clearing_one_section_loses_nothing_of_the_others()
    {
        ServerDisk disk = Start();
        isReachable = false;
        disk.WriteToBuffer("purse", "res1", "5");
        disk.WriteToBuffer("heroes", "WREN", "1");
        disk.Flush();
        disk.WriteToBuffer("heroes", "WREN", "2");
        // Both WREN entries are dropped here, the one from the failed flush and the one still in
        // the buffer. The purse, which went out in the same failed flush, has to stay.
        disk.Clear(["heroes"], null);
        disk.WriteToBuffer("heroes", "ALDOUS", "3");
        disk.Flush();
        heard.Clear();
        isReachable = true;
        // Reader, writer and cache are all new, so what is still to be sent can only come from the
        // preferences, as after a real restart.
        disk = Start();
        // Three requests are expected and the server answers each at once, so three flushes are
        // enough. The clearing has to come before ALDOUS, or it would wipe out what was written
        // after it.
        for (int i = 0; i < 3; i++)
            disk.Flush();
        Assert.Equal(
            [
                """clear_progress_custom {"collections":["heroes"]}""",
                """write_progress_custom {"purse":{"res1":"5"}}""",
                """write_progress_custom {"heroes":{"ALDOUS":"3"}}""",
            ],
            heard
        );

        ServerDisk Start() =>
            new(
                new ServerCustomStorageReader(this),
                new ServerCustomStorageWriter(this, new FlushedServerDataCache(preferences)),
                preferences
            );
    }

    /// <summary>
    /// A section is cleared while a batch of it is under way, and then filled with the same again. The server has to get that once more.
    /// </summary>
    [Fact]
    public void What_reads_like_a_batch_from_before_the_clearing_is_sent_after_it()
    {
        ServerStorageWriter writer = new(this, new FlushedServerDataCache(preferences));
        answersLater = true;
        Write();
        writer.Clear(["purse"], null);
        Write();
        // An answer can make the writer send its next request, which joins the queue while the
        // loop runs. So the loop takes one at a time until none is left.
        while (unanswered.TryDequeue(out GameServerResponseReceivedDelegate? answered))
            answered!(true, "");
        // Only the part of the request's name before the first underscore is compared. The second
        // write has the same content as the first; if the writer took it for already sent, the
        // server would stay empty after the clearing.
        Assert.Equal(["write", "clear", "write"], heard.Select(static call => call.Split('_')[0]));

        void Write()
        {
            writer.WriteToBuffer("purse", "res1", "5");
            writer.Flush();
        }
    }

    /// <summary>
    /// Flush is work for each frame, so with an empty buffer it must not allocate any memory.
    /// </summary>
    [Fact]
    public void When_there_is_nothing_to_send_a_frame_leaves_no_garbage() =>
        Assert.Equal(0, Garbage.Of(new ServerStorageWriter(this, new FlushedServerDataCache(preferences)).Flush));

    /// <summary>
    /// Each request to clear sections gets its own answer. What is saved meanwhile is sent after them, and is reported too.
    /// </summary>
    [Fact]
    public void Sections_that_are_cleared_at_the_same_time_are_all_answered()
    {
        ServerStorageWriter writer = new(this, new FlushedServerDataCache(preferences));
        writer.OnDataFlushed += success => heard.Add($"saved: {success}");
        answersLater = true;
        writer.Clear(["purse"], success => heard.Add($"purse: {success}"));
        writer.WriteToBuffer("purse", "res1", "5");
        writer.Clear(["heroes"], success => heard.Add($"heroes: {success}"));
        writer.Clear(["quests"], null);
        // Three clearings are unanswered at this point, so this flush must hold the purse back.
        // The write goes out only after the last of them is answered.
        writer.Flush();
        Assert.Contains("res1", writer.GetCache(), StringComparison.Ordinal); // it would outlast the game's end
        // Drops the three clearing requests, which leaves only what the answers bring about.
        heard.Clear();
        // The first three answers go to the clearings of purse, heroes and quests, the fourth to
        // the write that follows them. The failure for heroes must reach its own callback only and
        // must not stop the write.
        foreach (bool success in (bool[])[true, false, true, true])
            unanswered.Dequeue()!(success, "");
        Assert.Equal(["purse: True", "heroes: False", """write_progress {"purse":{"res1":"5"}}""", "saved: True"], heard);
    }

    /// <summary>
    /// A page that is null counts as a failed request, while "&lt;html&gt;" arrives successfully
    /// with useless content. An address that is not in pages throws.
    /// </summary>
    void IWebRequest.Send(string url, WebRequestFinishedDelegate? finishedCallback) =>
        finishedCallback?.Invoke(pages[url] is not null, pages[url]);

    void IWebRequest.Post(
        string url,
        string json,
        IReadOnlyList<(string Name, string Value)> headers,
        WebRequestFinishedDelegate? answeredCallback
    ) => throw new NotSupportedException();

    void IQuestionDialog.ShowQuestionId(string questionId, Action<bool>? resultCallback) => Answer(resultCallback);

    void IQuestionDialog.ShowQuestion(string question, Action<bool>? resultCallback) => Answer(resultCallback);

    void IQuestionDialog.ShowWarningId(string questionId, Action<bool>? resultCallback) => Answer(resultCallback);

    void IGameServerRequest.ValidateSession(IGameServerSession session) { }

    void IGameServerRequest.Send(
        string requestHandlerId,
        string requestArgsJson,
        int responseTimeoutInSeconds,
        bool checkMultipleLogin,
        GameServerResponseReceivedDelegate? receivedCallback
    )
    {
        // Noted before the answer is given, so a request stands ahead of whatever its answer sets
        // off.
        heard.Add($"{requestHandlerId} {requestArgsJson}");
        if (answersLater)
            unanswered.Enqueue(receivedCallback);
        else
            receivedCallback?.Invoke(isReachable, "");
    }

    /// <summary>
    /// Null and "&lt;html&gt;" pass through unchanged, and the other kinds become a full page. Only
    /// "rests" marks the server as resting. "no date" gives month 13, which is no date, so the page
    /// counts as faulty although the server isn't resting.
    /// </summary>
    private static string? Page(string? kind) =>
        kind is null or "<html>"
            ? kind
            : new JsonObject
            {
                ["update"] = new JsonObject
                {
                    ["active"] = kind == "rests",
                    ["end_year"] = 2031,
                    ["end_month"] = kind == "no date" ? 13 : 5,
                    ["end_day"] = 4,
                    ["end_hour"] = 9,
                },
                ["server"] = JsonNode.Parse(Here),
            }.ToJsonString();

    /// <summary>
    /// Serves the three kinds of question alike, so the tests see that the player was asked, but
    /// not with which text.
    /// </summary>
    private void Answer(Action<bool>? resultCallback)
    {
        heard.Add("asked");
        resultCallback?.Invoke(answer);
    }

    private sealed record Token(string Name) : IAuthTokenProvider;

    private sealed record Account(bool exists) : IPhoneAccount
    {
        public void RequestServerSideAccess(Action<string> receivedCallback) => receivedCallback("code");

        public void Authenticate(Action<bool> authenticatedCallback) => authenticatedCallback(exists);
    }

    private sealed class DevicePolicy() : DeviceAuthenticationPolicy<Token>("device")
    {
        /// <summary>
        /// The token's name is the id it was made from, which lets the test read in heard who was
        /// identified.
        /// </summary>
        protected override Token CreateAuthTokenProvider(string deviceId) => new(deviceId);
    }

    private sealed class AccountPolicy(
        IAuthenticationPolicy<Token> device,
        IQuestionDialog questions,
        IPhoneAccount account,
        PreferenceStore preferences,
        Action quit
    ) : GooglePlayAuthenticationPolicy<Token>(device, questions, account, preferences, quit)
    {
        /// <summary>
        /// An old identifier comes along when the player takes his device's profile over into the
        /// account. The name then shows both, as in "account with device"; without one it is just
        /// "account".
        /// </summary>
        protected override Token CreateAuthTokenProvider(IPhoneAccount localUser, string? oldProfileAuthIdentifier) =>
            new(oldProfileAuthIdentifier is null ? "account" : $"account with {oldProfileAuthIdentifier}");
    }
}

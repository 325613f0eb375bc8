/*
 * Checks the search for an online opponent and the handling of the other player's commands, both
 * without a server. In the search test this class is the server itself: Send takes the next
 * scripted answer, moves the clock and calls back before it returns. The whole search is therefore
 * over when Perform returns, and its calls can be compared at once. The turn test uses no script
 * and feeds batches of commands straight to the processor.
 */
using Viruzurive.Battle.Ai;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Metagame.Duels.Multiplayer;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Online;

namespace Viruzurive.Tests.Metagame.Duels;

public sealed class MultiplayerSearchTests : IGameServerRequest
{
    /// <summary>
    /// The config is JSON inside a JSON string, and the hero lists are strings once more inside
    /// that. The seed is 3 * 2^32 + 2, so it is lost if anything on the way cuts it to 32 bits.
    /// </summary>
    private const string Battle =
        """{"status":0,"config":"{\"battle_id\":\"b\",\"seed\":12884901890,\"team\":2,\"player_heroes\":\"[]\",\"opponent_heroes\":\"[]\"}"}""";

    private readonly SetClock clock = new();
    /// <summary>
    /// Its count is also the index of the next answer. xUnit makes a new object for each case, so
    /// it starts empty.
    /// </summary>
    private readonly List<string> calls = [];
    private string[] answers = [];

    /// <summary>The script lists the server's answers, each with the seconds that it takes.</summary>
    [Theory]
    [InlineData("found", "0 S2", "25 S1", "30 S1", "30 S2", "0 B")]
    [InlineData("given up", "0 S2", "30 S2", "1 S2", "0 S2")]
    [InlineData("failed", "0 S0")]
    [InlineData("failed", "3 <html>")]
    [InlineData("failed", "60 -")]
    public void A_search_ends_with_a_battle_or_with_a_word(string end, params string[] script)
    {
        // The script that is given up ends its wait at 31 seconds, while the found one takes 85 in
        // all. The time before an S1 answer must therefore not count, and exactly 30 seconds after
        // it are still allowed.
        answers = script;
        WindowlessDialogs dialogs = new();
        IMultiplayerBattleData? found = null;
        MultiplayerBattleConfigParser parser = new(new PvpOpponentHeroDataParser(new PvpOpponentHeroInventoriesDataParser()));
        new MultiplayerOpponentFinder(
            new Heroes(),
            new MultiplayerOpponentSearchRequest(this, new MultiplayerOpponentsSearchResponseParser(parser), clock, dialogs),
            dialogs
        ).Perform(data => found = data);
        // A found battle comes without any message; the other ends give no battle and exactly one
        // message.
        Assert.Equal(
            (end == "found" ? ("b", 2) : null, end == "found" ? 0 : 1),
            (found is null ? ((string, int)?)null : (found.battleId, found.teamNo), dialogs.messages.Count)
        );
        // The first answer goes to the registration and, when the search is given up, the last to
        // the cancelling. Four answers then leave 4 - 2 = 2 questions for the battle, while a
        // failure at once leaves 1 - 1 = 0.
        Assert.Equal(
            [
                "register_multiplayer_battle_request [\"WREN\"]",
                .. Enumerable.Repeat("get_multiplayer_battle_config ", script.Length - (end == "given up" ? 2 : 1)),
                .. end == "given up" ? ["cancel_registered_multiplayer_request "] : Array.Empty<string>(),
            ],
            calls
        );
    }

    [Fact]
    public void A_turn_ends_where_the_other_player_has_ended_it()
    {
        RemoteUserCommandsProcessor processor = new();
        Moves moves = new();
        processor.AddCommandHandler(moves);
        List<bool> ended = [];
        foreach (string news in (string[])["7 x;1 a", "", "1 b;0 ;1 c", "0 "])
            processor.Process(
                [
                    .. news.Split(';', StringSplitOptions.RemoveEmptyEntries)
                        .Select(static one => new RemoteUserCommandsResponseParser.RemoteUserCommand(0, one[0] - '0', one[2..])),
                ],
                null!,
                null!,
                (turnFinished, _, _) => ended.Add(turnFinished)
            );
        // Type 7 has no handler and is passed over. In the third batch the 0 ends the turn, yet
        // the c behind it is still applied; the empty batch ends nothing.
        Assert.Equal(["a", "b", "c"], moves.applied);
        Assert.Equal([false, false, true, true], ended);
    }

    void IGameServerRequest.ValidateSession(IGameServerSession session) { }

    void IGameServerRequest.Send(
        string requestHandlerId,
        string requestArgsJson,
        int responseTimeoutInSeconds,
        bool checkMultipleLogin,
        GameServerResponseReceivedDelegate? receivedCallback
    )
    {
        // Read before the call is recorded, as the count would otherwise point to the answer after
        // this one.
        string[] answer = answers[calls.Count].Split(' ');
        calls.Add($"{requestHandlerId} {requestArgsJson}");
        // The clock moves before the callback, so that the search sees the time at which the
        // answer arrives.
        clock.Pass(int.Parse(answer[0], System.Globalization.CultureInfo.InvariantCulture));
        // A dash reports failure. S2 becomes a record with status 2 and an empty config, and text
        // that fits no pattern, such as markup, is passed on as it is.
        receivedCallback!(
            answer[1] != "-",
            answer[1] switch
            {
                "B" => Battle,
                ['S', var status] => $$"""{"status":{{status}},"config":""}""",
                var text => text,
            }
        );
    }

    private sealed class Heroes : IMultiplayerBattleHeroSelector
    {
        public void SelectHeroes(Action<IReadOnlyList<string>> selectedCallback) => selectedCallback(["WREN"]);
    }

    private sealed class Moves : IRemoteUserCommandHandler
    {
        public List<string> applied { get; } = [];
        public int commandType => RemoteUserCommandType.MOVE_UNIT;

        public void Process(string commandArgs, AiContext context, AiService service, Action appliedCallback)
        {
            applied.Add(commandArgs);
            // Called at once, so that a batch is through before Process returns.
            appliedCallback();
        }
    }
}

/*
 * Finds an opponent for a duel by asking the game server. The finder has
 * PvpOpponentSearchConditions write the arguments as JSON and hands them to
 * PvpOpponentsSearchRequest, which sends one request after another while the answer is
 * ContinueSearch. The final result travels back through the callbacks, and the finder turns it
 * into either an opponent or a message. Nothing about a running search is kept in fields: it lives
 * in the callback that is passed on from round to round.
 */
using System.Text.Json;
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Opponents;

/// <param name="opponent">The opponent; null when nobody was found.</param>
public delegate void PvpOpponentsSearchCompletedDelegate(OpponentsSearchRequestResult result, IPvpOpponentData? opponent);

public delegate void PvpOpponentFoundDelegate(IPvpOpponentData opponent);

public interface IPvpOpponentsSearchRequest
{
    void Perform(string requestArgsJson, PvpOpponentsSearchCompletedDelegate responseCallback);
}

/// <summary>
/// Asks the server until it has found somebody or given up. The server sets the pace by the time that it takes to answer.
/// </summary>
public sealed class PvpOpponentsSearchRequest(
    IGameServerRequest request,
    IPvpOpponentsSearchResponseParser responseParser,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, IPvpOpponentsSearchRequest
{
    private const int TimeoutSeconds = 60;
    /// <summary>
    /// Replaces the caller's arguments from the second round on, so the opponent and the reward are
    /// sent only once.
    /// </summary>
    private const string GoOn = """{"version":2}""";

    public void Perform(string requestArgsJson, PvpOpponentsSearchCompletedDelegate responseCallback)
    {
        // Each further round passes here again, while Close comes only after the last one.
        waitDialog.OpenWith("pvp/ID_SEARCHING_FOR_OPPONENT");
        request.Send("pvp_async_start_battle", requestArgsJson, TimeoutSeconds, true, (success, responseJson) =>
        {
            // A failed request leaves null here. That doesn't match ContinueSearch, so the search
            // ends and is reported below as NotFound without an opponent.
            IPvpOpponentsSearchResponse? response = success ? responseParser.Decode(responseJson) : null;
            if (response is { searchResult: OpponentsSearchRequestResult.ContinueSearch })
            {
                // Returning at once keeps the dialog open and the callback unused; the callback
                // runs only for the answer that ends the search.
                Perform(GoOn, responseCallback);
                return;
            }
            waitDialog.Close();
            responseCallback(response?.searchResult ?? OpponentsSearchRequestResult.NotFound, response?.opponent);
        });
    }
}

public interface IPvpOpponentSearchConditions
{
    /// <param name="opponentId">The opponent's id; empty for whomever the server finds.</param>
    string ToJson(string opponentId, bool opponentIsBot);
}

public sealed class PvpOpponentSearchConditions(IPvpModeGeneralConfig config, IPvpModeStorage modeStorage)
    : ObjectUnderProfiler,
        IPvpOpponentSearchConditions
{
    /// <summary>
    /// With the id "42" and a bot this gives {"bot":{"id":"42"},"reward":...}; for a player the
    /// first key is "opponent". The id goes through the serializer, so that quotes in it can't
    /// break the JSON.
    /// </summary>
    public string ToJson(string opponentId, bool opponentIsBot)
    {
        string reward = $"\"reward\":{config.rewardJson}";
        if (opponentId.Length > 0)
            return $$"""{"{{(opponentIsBot ? "bot" : "opponent")}}":{"id":{{JsonSerializer.Serialize(opponentId)}}},{{reward}}}""";
        // Without an id opponentIsBot plays no part. Until the start tutorial is completed,
        // "use_tutor_bot":1 is added to the reward.
        return modeStorage.startTutorialCompleted ? $"{{{reward}}}" : $"{{{reward},\"use_tutor_bot\":1}}";
    }
}

/// <summary>Calls back only with an opponent. Otherwise the player reads why there is none.</summary>
public interface IPvpOpponentFinder
{
    void SearchForOpponent(PvpOpponentFoundDelegate foundCallback);
    void RequestOpponentTeam(string opponentId, PvpOpponentFoundDelegate foundCallback);
    void RequestBotOpponentTeam(string opponentId, PvpOpponentFoundDelegate foundCallback);
}

public sealed class PvpOpponentFinder(
    IPvpOpponentsSearchRequest searchRequest,
    IPvpOpponentSearchConditions conditions,
    IMessageDialog messageDialog
) : ObjectUnderProfiler, IPvpOpponentFinder
{
    private const string NotFound = "pvp/ID_OPPONENT_NOT_FOUND";

    public void SearchForOpponent(PvpOpponentFoundDelegate foundCallback) => Search("", false, NotFound, foundCallback);

    public void RequestOpponentTeam(string opponentId, PvpOpponentFoundDelegate foundCallback) =>
        Search(opponentId, false, "pvp/ID_OPPONENT_IS_ONLINE", foundCallback);

    public void RequestBotOpponentTeam(string opponentId, PvpOpponentFoundDelegate foundCallback) =>
        Search(opponentId, true, NotFound, foundCallback);

    /// <summary>
    /// The failure text depends on the kind of request, not on the result: failureId is shown for
    /// every outcome but a success with an opponent.
    /// </summary>
    private void Search(string opponentId, bool opponentIsBot, string failureId, PvpOpponentFoundDelegate foundCallback) =>
        searchRequest.Perform(conditions.ToJson(opponentId, opponentIsBot), (result, opponent) =>
        {
            // Both checks are needed, because the response parser also fills in an opponent when
            // the status says nobody or online.
            if (result == OpponentsSearchRequestResult.Success && opponent is not null)
                foundCallback(opponent);
            else
                messageDialog.ShowMessageId(failureId, null);
        });
}

public interface IPvpOpponentSelector
{
    void SelectOpponent(PvpOpponentFoundDelegate selectedCallback);
}

/// <summary>
/// Leaves the choice to the server by searching without an id. On failure selectedCallback isn't
/// called.
/// </summary>
public sealed class PvpRandomOpponentSelector(IPvpOpponentFinder opponentFinder) : ObjectUnderProfiler, IPvpOpponentSelector
{
    public void SelectOpponent(PvpOpponentFoundDelegate selectedCallback) => opponentFinder.SearchForOpponent(selectedCallback);
}

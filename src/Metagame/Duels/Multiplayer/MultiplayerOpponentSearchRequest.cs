/*
 * Pairs the player with an opponent by polling the server. MultiplayerOpponentSearchRequest
 * registers the search, then sends each further question from inside the answer to the one before,
 * so a search has one request under way at a time. MultiplayerOpponentsSearchResponseParser turns
 * an answer into a status and perhaps a battle, and the status decides whether the search ends,
 * goes on or is cancelled. The wait dialog opens with the search and closes just before the caller
 * hears the result.
 */
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Multiplayer;

public interface IMultiplayerOpponentSearchRequest
{
    /// <param name="responseCallback">Called with whether there is a battle, and which.</param>
    void Perform(string requestArgsJson, Action<bool, IMultiplayerBattleData?> responseCallback);
}

/// <summary>
/// Asks the server again and again until it has put two players together, or has let this one wait for too long. The server sets the pace
/// by the time that it takes to answer.
/// </summary>
public sealed class MultiplayerOpponentSearchRequest(
    IGameServerRequest request,
    IMultiplayerOpponentsSearchResponseParser responseParser,
    IClock clock,
    IWaitDialog waitDialog
) : ObjectUnderProfiler, IMultiplayerOpponentSearchRequest
{
    private const int TimeoutSeconds = 60;
    private const int RESPONSE_TIMEOUT_SECONDS = 30;
    private const int OPPONENT_FOUND = 0;
    private const int BATTLE_IS_CONFIGURING = 1;

    /// <summary>
    /// The game time from which waiting is measured. Perform sets it, and an answer that the battle
    /// is being configured moves it forward.
    /// </summary>
    private int requestStartTime;

    public void Perform(string requestArgsJson, Action<bool, IMultiplayerBattleData?> responseCallback)
    {
        requestStartTime = clock.gameTime;
        waitDialog.Open();
        Ask("register_multiplayer_battle_request", requestArgsJson, responseCallback);
    }

    private void Ask(string call, string args, Action<bool, IMultiplayerBattleData?> responseCallback) =>
        request.Send(call, args, TimeoutSeconds, true, (success, json) =>
        {
            IMultiplayerOpponentsSearchResponse? response = success ? responseParser.Decode(json) : null;
            // A failed request and an unreadable answer end the search just as a found opponent
            // does. Only battle data makes it a success: status 0 without a battle gives the
            // caller false and null.
            if (response is null or { status: OPPONENT_FOUND })
            {
                waitDialog.Close();
                responseCallback(response?.battleData is not null, response?.battleData);
                return;
            }
            if (response.status == BATTLE_IS_CONFIGURING)
                requestStartTime = clock.gameTime;
            // With a start at 100, an answer at 130 still leads to another question, and one at
            // 131 to the cancellation. While the battle is being configured the difference is 0,
            // so the asking goes on.
            if (clock.gameTime - requestStartTime <= RESPONSE_TIMEOUT_SECONDS)
            {
                Ask("get_multiplayer_battle_config", "", responseCallback);
                return;
            }
            // Whether the cancellation succeeded makes no difference to the caller, who hears
            // false once this request is answered.
            request.Send("cancel_registered_multiplayer_request", "", TimeoutSeconds, true, (_, _) =>
            {
                waitDialog.Close();
                responseCallback(false, null);
            });
        });
}

public interface IMultiplayerOpponentsSearchResponse
{
    int status { get; }

    /// <summary>The battle; null while the server is still looking.</summary>
    IMultiplayerBattleData? battleData { get; }
}

public interface IMultiplayerOpponentsSearchResponseParser
{
    /// <returns>None for something unreadable.</returns>
    IMultiplayerOpponentsSearchResponse? Decode(string serverResponse);
}

public sealed class MultiplayerOpponentsSearchResponseParser(IMultiplayerBattleConfigParser configParser)
    : ObjectUnderProfiler,
        IMultiplayerOpponentsSearchResponseParser
{
    public IMultiplayerOpponentsSearchResponse? Decode(string serverResponse)
    {
        Log.Info($"MultiplayerOpponentsSearchResponseParser.Decode ~ {serverResponse}");
        try
        {
            SearchRecord record = ServerAnswer.Read<SearchRecord>(serverResponse);
            // The config may be null and is handed on as it is. A JsonException from configParser
            // is caught below too, and so makes the whole answer null.
            return new MultiplayerOpponentsSearchResponse(record.status, configParser.Decode(record.config));
        }
        catch (System.Text.Json.JsonException fault)
        {
            Log.Warning($"MultiplayerOpponentsSearchResponseParser.Decode ~ unreadable: {fault.Message}");
            return null;
        }
    }

    public sealed record SearchRecord(int status, string? config);

    public sealed record MultiplayerOpponentsSearchResponse(int status, IMultiplayerBattleData? battleData)
        : IMultiplayerOpponentsSearchResponse;
}

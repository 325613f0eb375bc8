using System.Text.Json;
using System.Text.Json.Nodes;
using Viruzurive.Player.Duels.Seasons;
using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Results;

/// <param name="result">The duel's result; none when no more results wait on the server.</param>
public delegate void PvpBattleResultRequestCompletedDelegate(bool success, IPvpBattleResult? result);

public interface IPvpBattleResultRequest
{
    void Perform(PvpBattleResultRequestCompletedDelegate responseCallback);
}

public interface IPvpBattleResultResponseParser
{
    /// <returns>None when no more results wait.</returns>
    /// <exception cref="JsonException"/>
    IPvpBattleResult? Decode(string serverResponse);
}

public sealed class PvpBattleResultResponseParser : ObjectUnderProfiler, IPvpBattleResultResponseParser
{
    private const int MillisecondsInSecond = 1000;

    public IPvpBattleResult? Decode(string serverResponse)
    {
        if (serverResponse.Length == 0)
            return null;
        Log.Info($"PvpBattleResultResponseParser.Decode ~ [{serverResponse}]");
        ResultRecord result = ServerAnswer.Read<ResultRecord>(serverResponse);
        return new PvpBattleResult(result.battle_id, (int)(result.last_update_ms / MillisecondsInSecond), result.glory, result.is_attack);
    }

    /// <summary>An answer of the server, member by member.</summary>
    public sealed record ResultRecord(string battle_id, long last_update_ms, int glory, bool is_attack);

    public sealed record PvpBattleResult(string battleId, int battleFinishedTimeUtcSeconds, int gloryPointsAmount, bool isAttack)
        : IPvpBattleResult;
}

/// <summary>
/// Fetches the earliest result that waits on the server. The server sends the same result until it knows that the player has it; only then
/// does it send the next.
/// </summary>
public sealed class PvpBattleResultRequest(
    IGameServerRequest request,
    IPvpBattleResultResponseParser responseParser,
    IUnconfirmedPvpBattleProvider unconfirmedBattleProvider
) : ObjectUnderProfiler, IPvpBattleResultRequest
{
    private const int TimeoutSeconds = 60;

    public void Perform(PvpBattleResultRequestCompletedDelegate responseCallback)
    {
        if (unconfirmedBattleProvider.unconfirmedBattleId is not { Length: > 0 } applied)
        {
            Fetch("", responseCallback);
            return;
        }
        request.Send(
            "pvp_async_archive_battle_result",
            new JsonObject { ["id"] = applied }.ToJsonString(),
            TimeoutSeconds,
            true,
            (success, _) =>
            {
                if (!success)
                {
                    responseCallback(false, null);
                    return;
                }
                unconfirmedBattleProvider.unconfirmedBattleId = "";
                Fetch(applied, responseCallback);
            }
        );
    }

    /// <param name="applied">The id of the result that the player already has. If the server sends it again it isn't applied twice.</param>
    private void Fetch(string applied, PvpBattleResultRequestCompletedDelegate responseCallback) =>
        request.Send("pvp_async_get_earliest_battle_result", "", TimeoutSeconds, true, (success, responseJson) =>
        {
            IPvpBattleResult? result = null;
            try
            {
                if (success)
                    result = responseParser.Decode(responseJson);
            }
            catch (JsonException wrong)
            {
                Log.Warning($"PvpBattleResultRequest.Perform ~ the answer can't be read [{wrong.Message}]");
                success = false;
            }
            if (result is not null && result.battleId == applied)
            {
                unconfirmedBattleProvider.unconfirmedBattleId = applied;
                (success, result) = (false, null);
            }
            responseCallback(success, result);
        });
}

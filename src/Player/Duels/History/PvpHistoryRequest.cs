using System.Text.Json;
using Viruzurive.Core.Dialogs;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.History;

/// <param name="response">The server's answer; null when it gave none.</param>
public delegate void PvpHistoryResponseReceivedDelegate(bool success, IPvpHistoryResponse? response);

/// <summary>Asks the server how the last battles against other players went.</summary>
public interface IPvpHistoryRequest
{
    event Action<IPvpHistoryRequest>? OnReleased;
    void Perform(PvpHistoryResponseReceivedDelegate responseCallback);
}

public interface IPvpHistoryResponse
{
    IEnumerable<IPvpHistoryResponseRecord> attacks { get; }
    IEnumerable<IPvpHistoryResponseRecord> defends { get; }
}

public interface IPvpHistoryResponseRecord
{
    /// <summary>The opponent's city, in the form in which the server sends names.</summary>
    string opponentCityName { get; }
    int opponentRank { get; }

    /// <summary>Whether the player has won. As a defender he has won when his heroes have held out.</summary>
    bool battleWon { get; }
    int gloryPointsReward { get; }

    /// <summary>When the duel took place, in seconds since 1970, UTC.</summary>
    int battleTime { get; }
    IReadOnlyList<IPvpOpponentHeroData> opponentHeroes { get; }
    IPvpDefendersBonusData? opponentDefendersBonus { get; }
}

/// <summary>Requests the history from the server. An answer that can't be read counts as no answer.</summary>
public sealed class PvpHistoryRequest(IGameServerRequest request, IPvpHistoryResponseParser responseParser, IWaitDialog waitDialog)
    : ObjectUnderProfiler,
        IPvpHistoryRequest,
        IReleasable
{
    private const int TimeoutSeconds = 60;

    public event Action<IPvpHistoryRequest>? OnReleased;

    public void Release() => OnReleased?.Invoke(this);

    public void Perform(PvpHistoryResponseReceivedDelegate responseCallback)
    {
        waitDialog.Open();
        request.Send("pvp_async_get_history", "", TimeoutSeconds, true, (success, json) =>
        {
            waitDialog.Close();
            IPvpHistoryResponse? response = success ? Read(json) : null;
            responseCallback(response is not null, response);
        });
    }

    private IPvpHistoryResponse? Read(string json)
    {
        try
        {
            return responseParser.Decode(json);
        }
        catch (JsonException wrong)
        {
            Log.Warning($"PvpHistoryRequest ~ the answer can't be read [{wrong.Message}]");
            return null;
        }
    }
}

public interface IPvpHistoryResponseParser
{
    /// <exception cref="JsonException"/>
    IPvpHistoryResponse Decode(string serverResponse);
}

public sealed class PvpHistoryResponseParser(IPvpOpponentHeroDataParser heroDataParser, IPvpOpponentDefendersBonusParser bonusParser)
    : ObjectUnderProfiler,
        IPvpHistoryResponseParser
{
    private const int MillisecondsInSecond = 1000;

    public IPvpHistoryResponse Decode(string serverResponse)
    {
        Log.Info($"PvpHistoryResponseParser.Decode ~ [{serverResponse}]");
        HistoryRecord history = ServerAnswer.Read<HistoryRecord>(serverResponse);
        return new PvpHistoryResponse(Decode(history.attacks), Decode(history.defends));

        IPvpHistoryResponseRecord[] Decode(string battles) => [.. ServerAnswer.Read<BattleRecord[]>(battles).Select(Read)];
    }

    private PvpHistoryResponseRecord Read(BattleRecord battle)
    {
        InfoRecord info = ServerAnswer.Read<InfoRecord>(battle.info);
        return new(
            info.city,
            info.rank,
            battle.victory,
            battle.points,
            (int)(battle.time / MillisecondsInSecond),
            heroDataParser.Decode(info.defenders),
            bonusParser.Decode(info.bonus)
        );
    }

    /// <param name="attacks">
    /// The duels in which the player attacked: a text that holds a list of <see cref="BattleRecord"/>. Those in which he defended come in
    /// the same form.
    /// </param>
    public sealed record HistoryRecord(string attacks, string defends);

    /// <param name="info">A text that holds an <see cref="InfoRecord"/>.</param>
    /// <param name="time">When the duel took place, in milliseconds since 1970, UTC.</param>
    public sealed record BattleRecord(string info, bool victory, int points, long time);

    /// <summary>The opponent in a duel.</summary>
    public sealed record InfoRecord(string city, int rank, string defenders, string bonus = "");

    public sealed record PvpHistoryResponse(IEnumerable<IPvpHistoryResponseRecord> attacks, IEnumerable<IPvpHistoryResponseRecord> defends)
        : IPvpHistoryResponse;

    public sealed record PvpHistoryResponseRecord(
        string opponentCityName,
        int opponentRank,
        bool battleWon,
        int gloryPointsReward,
        int battleTime,
        IReadOnlyList<IPvpOpponentHeroData> opponentHeroes,
        IPvpDefendersBonusData? opponentDefendersBonus
    ) : IPvpHistoryResponseRecord;
}

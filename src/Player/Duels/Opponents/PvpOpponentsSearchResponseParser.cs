/*
 * Translates the server's answer to an opponent search into a result and, where there is one, an
 * opponent. Decode looks at the status first, and only a finished search is read in full. The
 * hero, bonus and name parsers then decode the texts nested in the answer.
 * PvpOpponentsSearchRequest acts on the result: ContinueSearch makes it ask again, and everything
 * else ends the search.
 */
using System.Text.Json;
using Viruzurive.Player.Duels.Heroes;
using Viruzurive.Player.Online;

namespace Viruzurive.Player.Duels.Opponents;

/// <summary>
/// These numbers aren't the server's: there 1 means nobody, while here 1 is Success. A status must
/// therefore go through Decode and can't be cast.
/// </summary>
public enum OpponentsSearchRequestResult
{
    ContinueSearch = 0,
    Success = 1,
    NotFound = 2,
    UserOnline = 3,
}

/// <summary>The opponent whom the server has found.</summary>
public interface IPvpOpponentData
{
    string battleId { get; }
    string cityName { get; }

    /// <summary>The heroes of the opponent's gate; none when he has chosen none: then the player meets his own team.</summary>
    IReadOnlyList<IPvpOpponentHeroData>? defenders { get; }
    IPvpDefendersBonusData? bonus { get; }

    /// <summary>The glory points for a victory.</summary>
    int victoryPoints { get; }
    int losePoints { get; }
}

/// <summary>
/// The opponent is null while the search goes on and after an unreadable answer. It is set for
/// NotFound and UserOnline when the server has sent a full answer, so check the result before using
/// it.
/// </summary>
public interface IPvpOpponentsSearchResponse
{
    OpponentsSearchRequestResult searchResult { get; }
    IPvpOpponentData? opponent { get; }
}

public interface IPvpOpponentsSearchResponseParser
{
    IPvpOpponentsSearchResponse Decode(string serverResponse);
}

/// <summary>Reads the server's answer to a search for an opponent. An answer that can't be read counts as nobody found.</summary>
public sealed class PvpOpponentsSearchResponseParser(
    IPvpOpponentHeroDataParser heroDataParser,
    IPvpOpponentDefendersBonusParser bonusParser,
    IPvpOpponentNameBuilder nameBuilder
) : ObjectUnderProfiler, IPvpOpponentsSearchResponseParser
{
    /// <summary>
    /// The status numbers that the server sends; Decode maps them to OpponentsSearchRequestResult.
    /// </summary>
    public const int StillSearching = -1,
        Found = 0,
        Nobody = 1,
        FoundWithoutDefenders = 2,
        Online = 3;

    public IPvpOpponentsSearchResponse Decode(string serverResponse)
    {
        Log.Info($"PvpOpponentsSearchResponseParser.Decode ~ [{serverResponse}]");
        try
        {
            // Only the status is read at first, so an answer that says to go on needs none of the
            // opponent's fields.
            int status = ServerAnswer.Read<StatusRecord>(serverResponse).status;
            if (status == StillSearching)
                return new PvpOpponentsSearchResponse(OpponentsSearchRequestResult.ContinueSearch, null);
            OpponentRecord found = ServerAnswer.Read<OpponentRecord>(serverResponse);
            // Whatever isn't Nobody or Online counts as a success here, FoundWithoutDefenders
            // included; StillSearching has already returned above.
            OpponentsSearchRequestResult result = status switch
            {
                Nobody => OpponentsSearchRequestResult.NotFound,
                Online => OpponentsSearchRequestResult.UserOnline,
                _ => OpponentsSearchRequestResult.Success,
            };
            // With status 2 the result is Success and yet the defenders are null, so whoever
            // receives an opponent must be ready for that.
            IReadOnlyList<IPvpOpponentHeroData>? defenders = status is Nobody or Online or FoundWithoutDefenders
                ? null
                : heroDataParser.Decode(found.defenders ?? "");
            return new PvpOpponentsSearchResponse(
                result,
                new PvpOpponentData(
                    found.bid,
                    nameBuilder.BuildFrom(found.name),
                    defenders,
                    bonusParser.Decode(found.bonus),
                    found.vp,
                    found.lp
                )
            );
        }
        catch (JsonException wrong)
        {
            // Errors from the nested texts end up here too: one unreadable hero, name or bonus
            // discards the whole answer. The result is NotFound and not ContinueSearch, so the
            // search stops instead of asking again.
            Log.Warning($"PvpOpponentsSearchResponseParser.Decode ~ the answer can't be read [{wrong.Message}]");
            return new PvpOpponentsSearchResponse(OpponentsSearchRequestResult.NotFound, null);
        }
    }

    /// <summary>An answer in full. The three texts hold records of their own.</summary>
    public sealed record OpponentRecord(int status, string bid, string bonus, string name, int vp, int lp, string? defenders = null);

    public sealed record PvpOpponentsSearchResponse(OpponentsSearchRequestResult searchResult, IPvpOpponentData? opponent)
        : IPvpOpponentsSearchResponse;

    public sealed record PvpOpponentData(
        string battleId,
        string cityName,
        IReadOnlyList<IPvpOpponentHeroData>? defenders,
        IPvpDefendersBonusData? bonus,
        int victoryPoints,
        int losePoints
    ) : IPvpOpponentData;

    private sealed record StatusRecord(int status);
}

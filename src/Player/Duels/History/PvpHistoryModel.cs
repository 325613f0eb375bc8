/*
 * Fetches the last duels, turns them into what the screen shows and remembers the result.
 * RequestLastBattlesResults answers from memory if it can; otherwise it sends the request, and
 * Build passes the response to PvpHistoryProviderBuilder. The builder makes each duel's name,
 * heroes, bonus and age text with its helpers, the age coming from PvpHistoryDateStringFactory.
 * One of the two callbacks is called once an answer or a failure has come back.
 */
using System.Globalization;
using System.Text.Json;
using Viruzurive.Common.Texts;
using Viruzurive.Core.Device;
using Viruzurive.Player.Duels.Bonuses;
using Viruzurive.Player.Duels.Opponents;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Player.Duels.History;

/// <summary>The last duels as they are shown, the latest first.</summary>
public interface IPvpHistoryInfo
{
    /// <summary>The duels in which the player attacked.</summary>
    IReadOnlyList<IPvpBattleInfo> attacks { get; }

    /// <summary>The duels in which others attacked the player.</summary>
    IReadOnlyList<IPvpBattleInfo> defends { get; }
}

public interface IPvpBattleInfo
{
    string opponentCityName { get; }
    int opponentRank { get; }
    bool battleWon { get; }
    int gloryPointsReward { get; }

    /// <summary>How long ago the duel was, as a text.</summary>
    string battleTime { get; }
    IReadOnlyList<IHero> opponentHeroes { get; }
    IDefendersBonusInfo? opponentDefendersBonus { get; }
}

public delegate void LastPvpBattlesResultsReceivedDelegate(IPvpHistoryInfo info);

public interface IPvpHistoryModel
{
    /// <param name="resultsCallback">Not called when the server gave no answer.</param>
    void RequestLastBattlesResults(LastPvpBattlesResultsReceivedDelegate resultsCallback, Action failedCallback);
}

/// <summary>Asks the server for the last duels until it has answered once, and keeps the answer until the metagame is loaded anew.</summary>
public sealed class PvpHistoryModel(IPvpHistoryRequest historyRequest, IPvpHistoryProviderBuilder builder)
    : ObjectUnderProfiler,
        IPvpHistoryModel
{
    /// <summary>
    /// Null until an answer has been read and built. A failure leaves it null, so the next call
    /// asks the server again. The age texts inside are made once, when it is built.
    /// </summary>
    private IPvpHistoryInfo? history;

    public void RequestLastBattlesResults(LastPvpBattlesResultsReceivedDelegate resultsCallback, Action failedCallback)
    {
        // With a remembered answer the callback runs before this method returns; otherwise it runs
        // when the request reports back.
        if (history is not null)
        {
            resultsCallback(history);
            return;
        }
        historyRequest.Perform(
            (_, response) =>
            {
                // The success flag isn't needed, since a missing response already means failure. A
                // response that can't be built is treated the same way.
                history = response is null ? null : Build(response);
                if (history is not null)
                    resultsCallback(history);
                else
                    failedCallback();
            }
        );
    }

    private IPvpHistoryInfo? Build(IPvpHistoryResponse response)
    {
        // Only a JsonException is turned into a failure; others go on to the caller. One
        // unreadable name gives up the whole history, not just its duel.
        try
        {
            return builder.BuildFrom(response);
        }
        catch (JsonException wrong)
        {
            Log.Warning($"PvpHistoryModel ~ a town's name can't be read [{wrong.Message}]");
            return null;
        }
    }
}

public interface IPvpHistoryProviderBuilder
{
    /// <exception cref="JsonException"/>
    IPvpHistoryInfo BuildFrom(IPvpHistoryResponse response);
}

public sealed class PvpHistoryProviderBuilder(
    IPvpOpponentHeroesBuilder heroesBuilder,
    IDefendersBonusInfoRepository defendersBonusInfoRepository,
    IPvpHistoryDateStringFactory dateStringFactory,
    IPvpOpponentNameBuilder opponentNameBuilder
) : ObjectUnderProfiler, IPvpHistoryProviderBuilder
{
    /// <summary>
    /// The lists are filled here and not when first read, so a JsonException from a name arises
    /// inside the try block of PvpHistoryModel.Build.
    /// </summary>
    public IPvpHistoryInfo BuildFrom(IPvpHistoryResponse response) =>
        new PvpHistoryInfo([.. response.attacks.Select(Build)], [.. response.defends.Select(Build)]);

    /// <summary>
    /// OfType drops heroes that come back as null, so the list can be shorter than the one sent. A
    /// bonus with an empty id counts as none.
    /// </summary>
    private IPvpBattleInfo Build(IPvpHistoryResponseRecord battle) =>
        new PvpBattleInfo(
            opponentNameBuilder.BuildFrom(battle.opponentCityName),
            battle.opponentRank,
            battle.battleWon,
            battle.gloryPointsReward,
            dateStringFactory.CreateFrom(battle.battleTime),
            [.. battle.opponentHeroes.Select(heroesBuilder.BuildHeroFrom).OfType<IHero>()],
            battle.opponentDefendersBonus is { bonusId.Length: > 0 } bonus
                ? defendersBonusInfoRepository.GetInfoFor(bonus.bonusId, bonus.bonusLevel)
                : null
        );

    public sealed record PvpHistoryInfo(IReadOnlyList<IPvpBattleInfo> attacks, IReadOnlyList<IPvpBattleInfo> defends) : IPvpHistoryInfo;

    public sealed record PvpBattleInfo(
        string opponentCityName,
        int opponentRank,
        bool battleWon,
        int gloryPointsReward,
        string battleTime,
        IReadOnlyList<IHero> opponentHeroes,
        IDefendersBonusInfo? opponentDefendersBonus
    ) : IPvpBattleInfo;
}

public interface IPvpHistoryDateStringFactory
{
    string CreateFrom(int battleTimeInSeconds);
}

public sealed class PvpHistoryDateStringFactory(IClock clock, IInterpreter interpreter) : ObjectUnderProfiler, IPvpHistoryDateStringFactory
{
    /// <summary>
    /// All in seconds: an hour is 3600 and a day 86400.
    /// </summary>
    private const int Minute = 60,
        Hour = 60 * Minute,
        Day = 24 * Hour;

    /// <summary>
    /// Must stay ordered from longest to shortest, because CreateFrom takes the first unit that
    /// fits; with minutes first, an old duel would be told in minutes. A year counts as 360 days,
    /// which is twelve of the 30-day months.
    /// </summary>
    private static readonly (int Seconds, string Key)[] units =
    [
        (360 * Day, "pvp/ID_BATTLE_YEAR_AGO"),
        (30 * Day, "pvp/ID_BATTLE_MONTHS_AGO"),
        (7 * Day, "pvp/ID_BATTLE_WEEKS_AGO"),
        (Day, "pvp/ID_BATTLE_DAYS_AGO"),
        (Hour, "pvp/ID_BATTLE_HOURS_AGO"),
        (Minute, "pvp/ID_BATTLE_MINUTE_AGO"),
    ];

    public string CreateFrom(int battleTimeInSeconds)
    {
        // Widened to long first, so that the difference can't overflow an int.
        long age = (long)clock.gameTime - battleTimeInSeconds;
        // The division drops the remainder. An age of 200000 seconds is less than a week but more
        // than a day, and 200000 / 86400 gives 2 days.
        foreach ((int seconds, string key) in units)
            if (age >= seconds)
                return TextValues.Fill(interpreter.Translate(key), "{0}", (age / seconds).ToString(CultureInfo.InvariantCulture));
        // Reached for ages under a minute, and for negative ones, when the duel's time is ahead of
        // the game's clock.
        return interpreter.Translate("pvp/ID_BATTLE_JUST_HAPPENED");
    }
}

/*
 * Gathers a player's duel profile from four server requests and hands it over once complete.
 * UserPvpProfileDisplayModel sends the requests in a chain, each after the former has been
 * answered, and feeds the answers to the builder. The builder copies their fields into an
 * immutable record and falls back to null as soon as one can't be read. The model must clear the
 * builder before the chain and call Build after it, and a null result is reported as a failure.
 */
using System.Text.Json;
using Viruzurive.Player.Online;

namespace Viruzurive.Metagame.Duels.Diagnostics;

/// <summary>
/// Called with a complete profile. On failure the player sees a message instead and this isn't
/// called.
/// </summary>
public delegate void PvpProfileReceivedDelegate(IUserPvpProfile profile);

/// <summary>The server's data about a player's duels.</summary>
public interface IUserPvpProfile
{
    string userId { get; }
    bool unlocked { get; }
    bool test { get; }
    int cityLevel { get; }
    int pvpRank { get; }
    string defendersTeam { get; }
    int defendersTeamLevel { get; }
    string defendersBuff { get; }
    int defendersBuffLevel { get; }

    /// <summary>The share of defences that were won, in percent.</summary>
    int defendsRatio { get; }
    int lastActiveSeason { get; }
    string opponentsRange { get; }
    int battlesTotal { get; }
    int defendsBattlesTotal { get; }
    int defendsBattlesVictoriesTotal { get; }
    int attackBattlesTotal { get; }
    int attackBattlesVictoriesTotal { get; }
    bool victorySeriesActive { get; }
    int seriesLength { get; }
}

/// <summary>Builds the profile from four answers of the server. If one can't be read, there is no profile.</summary>
public interface IUserPvpProfileBuilder
{
    /// <summary>
    /// Starts a new profile and also lifts the null left by an unreadable answer. Call it before
    /// the first answer is added.
    /// </summary>
    void Clear();
    void WithUserProfileData(string response);
    void WithDefendersTeam(string response);
    void WithDefendersTeamBuff(string response);
    void WithUserPvpStatistics(string response);
    /// <summary>
    /// Null if an answer added since the last Clear couldn't be read. It doesn't check that all
    /// four were added: parts not added keep their defaults.
    /// </summary>
    IUserPvpProfile? Build();
}

public sealed class UserPvpProfileBuilder : ObjectUnderProfiler, IUserPvpProfileBuilder
{
    /// <summary>
    /// Null marks a failed build, not an empty one. An empty profile is a new record with default
    /// values.
    /// </summary>
    private UserPvpProfile? profile = new();

    public void Clear() => profile = new();

    /// <summary>
    /// The levels of the defending team and of its buff come with this answer, while the team and
    /// the buff themselves come with the next two.
    /// </summary>
    public void WithUserProfileData(string response) =>
        Add<ProfileRecord>(response, static (profile, read) =>
            profile with
            {
                userId = read.user_id,
                unlocked = read.unlocked,
                test = read.is_test,
                cityLevel = read.city_level,
                pvpRank = read.pvp_rank,
                defendersTeamLevel = read.team_level,
                defendersBuffLevel = read.team_buff_level,
                defendsRatio = read.defends_ratio,
                lastActiveSeason = read.season,
            }
        );

    public void WithDefendersTeam(string response) =>
        Add<TeamRecord>(response, static (profile, read) => profile with { defendersTeam = read.team });

    public void WithDefendersTeamBuff(string response) =>
        Add<BuffRecord>(response, static (profile, read) => profile with { defendersBuff = read.buff });

    public void WithUserPvpStatistics(string response) =>
        Add<StatisticsRecord>(response, static (profile, read) =>
            profile with
            {
                opponentsRange = read.range,
                battlesTotal = read.battles_total,
                defendsBattlesTotal = read.defends_total,
                defendsBattlesVictoriesTotal = read.defends_victories_total,
                attackBattlesTotal = read.attack_total,
                attackBattlesVictoriesTotal = read.attack_victories_total,
                victorySeriesActive = read.is_victory_series,
                seriesLength = read.series_length,
            }
        );

    /// <summary>
    /// Returns the record without resetting the builder. Later additions make a new record, so a
    /// profile already handed out doesn't change.
    /// </summary>
    public IUserPvpProfile? Build() => profile;

    /// <summary>
    /// Once null, the profile stays null until Clear: if the second of four answers is unreadable,
    /// the third and fourth aren't even parsed. Otherwise the add function returns a changed copy,
    /// which replaces the former one.
    /// </summary>
    private void Add<TRecord>(string response, Func<UserPvpProfile, TRecord, UserPvpProfile> add)
        where TRecord : class =>
        profile = profile is not null && ServerAnswer.TryRead(response, out TRecord? read) ? add(profile, read) : null;

    /// <summary>
    /// Immutable, so the builder changes it by copying. The empty strings keep the interface's
    /// texts from being null before their answers arrive.
    /// </summary>
    private sealed record UserPvpProfile : IUserPvpProfile
    {
        public string userId { get; init; } = "";
        public bool unlocked { get; init; }
        public bool test { get; init; }
        public int cityLevel { get; init; }
        public int pvpRank { get; init; }
        public string defendersTeam { get; init; } = "";
        public int defendersTeamLevel { get; init; }
        public string defendersBuff { get; init; } = "";
        public int defendersBuffLevel { get; init; }
        /// <summary>
        /// Taken from the first answer as it is, not worked out from the defence totals, which come
        /// with the fourth.
        /// </summary>
        public int defendsRatio { get; init; }
        public int lastActiveSeason { get; init; }
        public string opponentsRange { get; init; } = "";
        public int battlesTotal { get; init; }
        public int defendsBattlesTotal { get; init; }
        public int defendsBattlesVictoriesTotal { get; init; }
        public int attackBattlesTotal { get; init; }
        public int attackBattlesVictoriesTotal { get; init; }
        public bool victorySeriesActive { get; init; }
        public int seriesLength { get; init; }
    }

    /// <summary>
    /// These records carry the server's field names and the profile has its own, for example season
    /// becomes lastActiveSeason. The With methods do the mapping, so a new field needs an entry in
    /// the record, the profile and the mapping.
    /// </summary>
    private sealed record ProfileRecord(
        string user_id,
        bool unlocked,
        bool is_test,
        int city_level,
        int pvp_rank,
        int team_level,
        int team_buff_level,
        int defends_ratio,
        int season
    );

    /// <summary>
    /// The default applies when the record is created without a team. It differs from the profile's
    /// empty string, which stands until this answer is read.
    /// </summary>
    private sealed record TeamRecord(string team = "No specified");

    private sealed record BuffRecord(string buff = "Not selected");

    private sealed record StatisticsRecord(
        string range,
        int battles_total,
        int defends_total,
        int defends_victories_total,
        int attack_total,
        int attack_victories_total,
        bool is_victory_series,
        int series_length
    );
}

/// <summary>Asks the server for a player's duels, one thing after the other.</summary>
public sealed class UserPvpProfileDisplayModel(
    IUserPvpProfileBuilder profileBuilder,
    IGameServerRequest request,
    IWaitDialog waitDialog,
    IMessageDialog messageDialog
) : ObjectUnderProfiler
{
    private const int TimeoutSeconds = 60;

    /// <param name="userServerId">The player's id on the server; empty for the player himself.</param>
    public void RequestPvpProfile(string userServerId, PvpProfileReceivedDelegate receivedCallback)
    {
        // Serialized once and sent with all four requests. For the id 42 it is {"user_id":"42"}.
        string args = JsonSerializer.Serialize(new { user_id = userServerId });
        waitDialog.Open();
        // Without this a profile that failed earlier would stay null and make this request fail as
        // well.
        profileBuilder.Clear();
        // Nested so that each request waits for the one before. An unreadable answer doesn't break
        // the chain: the remaining requests are still sent, and the failure shows at Build.
        Ask("pvp_async_get_user_profile", profileBuilder.WithUserProfileData, () =>
            Ask("pvp_async_get_user_defenders_team", profileBuilder.WithDefendersTeam, () =>
                Ask("pvp_async_get_user_defenders_team_buff", profileBuilder.WithDefendersTeamBuff, () =>
                    Ask("pvp_async_get_user_statistics", profileBuilder.WithUserPvpStatistics, () =>
                    {
                        if (profileBuilder.Build() is not { } profile)
                        {
                            Fail();
                            return;
                        }
                        // Closed before the callback, so whatever the receiver opens doesn't meet
                        // the wait dialog.
                        waitDialog.Close();
                        receivedCallback(profile);
                    })
                )
            )
        );

        // Sends one request, passes the answer to the builder and then goes on. It captures args,
        // so the four requests ask about the same player.
        void Ask(string method, Action<string> read, Action next) => request.Send(method, args, TimeoutSeconds, true, (success, response) =>
            {
                // A failed request ends the chain here: next isn't called, so the later requests
                // aren't sent.
                if (!success)
                {
                    Fail();
                    return;
                }
                read(response);
                next();
            });

        // The common end for a failed request and an unreadable answer. It closes the wait dialog,
        // which stays open throughout the chain, before showing the message.
        void Fail()
        {
            waitDialog.Close();
            messageDialog.ShowMessage("Cannot receive the user pvp profile.", null);
        }
    }
}

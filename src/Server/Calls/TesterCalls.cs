/*
 * Answers questions about the player and the other towns in a single step each, by turning a
 * record or a list of ids into JSON. Calls about one user first look up the town whose id the
 * arguments hold; if they can't be read or no town has that id, the answer describes the player.
 * Towns' places hold for the current day, while the player's place comes from his standing and his
 * duel counts from the world's memory.
 */
using Viruzurive.Player.City;
using Viruzurive.Player.Online;
using Viruzurive.Server.Towns;

namespace Viruzurive.Server.Calls;

/// <summary>Server calls for testers: which opponents can be asked for by name, and what the server knows of a player.</summary>
public sealed class TesterCalls(OtherTowns towns, WorldMemory memory, PlayersTown player, ICityLevelProvider cityLevelProvider)
    : ObjectUnderProfiler,
        IServerCalls
{
    /// <summary>The id of an opponent who is always online, and so can't be attacked.</summary>
    public const string AtHome = "AT_HOME";

    /// <summary>
    /// How many places above and below count as near, so that a full range spans 13 places.
    /// </summary>
    private const int Range = 6;

    public IEnumerable<(string name, ServerCall call)> calls =>
        [
            ("pvp_async_get_range_opponents", (_, reply) => Answer(reply, NamesInRange())),
            ("pvp_async_get_test_opponents", (_, reply) => Answer(reply, towns.all.Select(static town => town.id).Append(AtHome))),
            ("pvp_async_get_true_bots_opponents", static (_, reply) => Answer(reply, new[] { TownsConfigLoader.First })),
            ("pvp_async_get_user_profile", (args, reply) => Answer(reply, ProfileOf(TownIn(args)))),
            ("pvp_async_get_user_defenders_team", (args, reply) =>
                Answer(reply, new TeamRecord(string.Join(", ", TownIn(args)?.heroesIds ?? player.guards.Select(static hero => hero.id))))
            ),
            ("pvp_async_get_user_defenders_team_buff", (args, reply) =>
                Answer(reply, new BuffRecord(TownIn(args)?.bonus ?? player.bonusId))
            ),
            ("pvp_async_get_user_statistics", (args, reply) => Answer(reply, StatisticsOf(TownIn(args)))),
        ];

    /// <summary>
    /// The record is worked out when the call is made, but the reply is filled only once the
    /// routine takes its first step.
    /// </summary>
    private static IEnumerator Answer<T>(ServerReply reply, T record)
    {
        reply.Give(ServerText.Write(record));
        yield break;
    }

    /// <summary>
    /// The index is the place less one, and the value is the number of the town in the list of all
    /// towns.
    /// </summary>
    private int[] PlacesToday() => Places.On(OtherTowns.DayOf(towns.now), towns.all.Count);

    private IEnumerable<string> NamesInRange()
    {
        int place = player.standing.rank;
        // The range is cut off at both ends of the table: a player in place 3 gets the towns in
        // places 1 to 9.
        return PlacesToday().Where((_, i) => Math.Abs(i + 1 - place) <= Range).Select(town => towns.all[town].id);
    }

    /// <returns>The town that the call names; none for the player himself.</returns>
    private Town? TownIn(string args) =>
        ServerAnswer.TryRead(args, out UserRecord? wanted) && towns.NumberOf(wanted.user_id) is >= 0 and int number
            ? towns.all[number]
            : null;

    private ProfileRecord ProfileOf(Town? town)
    {
        if (town is null)
        {
            DuelCounters counters = memory.counters;
            // Average fails on an empty sequence, hence the 0 for a player without guards.
            // Fractions are dropped: levels 10 and 11 give 10, and 2 visits held out of 3 give 66.
            // Without visits the share is 0, which avoids dividing by zero.
            return new(
                "",
                player.isModeUnlocked,
                false,
                cityLevelProvider.currentCityLevel,
                player.standing.rank,
                (int)player.guards.Select(static hero => (double)hero.currentLevel).DefaultIfEmpty(0).Average(),
                player.bonusLevel,
                counters.visits == 0 ? 0 : 100 * counters.visitsHeld / counters.visits,
                player.season
            );
        }
        // Look also brings the stored world up to today, or begins it, so asking for a town's
        // profile can change the memory.
        int place = towns.PlaceOf(towns.NumberOf(town.id)),
            strength = OtherTowns.StrengthAt(place, towns.Look().level);
        return new(town.id, true, true, 0, place, strength, Places.BonusLevel(place), 0, player.season);
    }

    private StatisticsRecord StatisticsOf(Town? town)
    {
        int place = town is null ? player.standing.rank : towns.PlaceOf(towns.NumberOf(town.id));
        string range = $"{Math.Max(1, place - Range)}-{Math.Min(towns.all.Count, place + Range)}";
        // Duels are counted only for the player, so a town shows its own range of places but zero
        // counts.
        DuelCounters counters = town is null ? memory.counters : DuelCounters.Zero;
        return new(
            range,
            counters.attacks + counters.visits,
            counters.visits,
            counters.visitsHeld,
            counters.attacks,
            counters.attacksWon,
            counters.isSeriesWon,
            counters.series
        );
    }

    private sealed record UserRecord(string user_id);

    private sealed record TeamRecord(string team);

    private sealed record BuffRecord(string buff);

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

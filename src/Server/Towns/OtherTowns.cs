using Viruzurive.Core.Device;
using Viruzurive.Core.Time;

namespace Viruzurive.Server.Towns;

/// <summary>The other towns as they are today. Their heroes grow with the player's, a day or two behind.</summary>
public sealed class OtherTowns(ITownsConfig config, WorldMemory memory, PlayersTown player, IClock clock, IRandom<int> random)
{
    private const int SecondsInDay = 86_400,
        Recent = 5,
        LostBeforeAnEasyOne = 2,
        EasyOne = 6;

    /// <summary>
    /// The number of nights after which the other towns have practically caught up, so that further nights needn't be counted.
    /// </summary>
    private const int NightsToLearn = 60;

    public int now => clock.gameTime;

    /// <summary>By how many seconds the game's time differs from the calendar's, by which months and weeks go.</summary>
    public int aheadOfCalendar => clock.gameTime - clock.date;
    public IReadOnlyList<Town> all => config.towns;

    public static int DayOf(int time) => time / SecondsInDay;

    /// <summary>
    /// The other towns' level on a day. Each night they make up half of what they lack to the player's level; they never fall back.
    /// </summary>
    public static double LevelOn(WorldState world, int day, double playersLevel)
    {
        double level = world.level;
        for (int night = Math.Min(day - world.day, NightsToLearn); night > 0; night--)
            level += Math.Max(0, playersLevel - level) / 2;
        return level;
    }

    public static int StrengthAt(int place, double level) => (int)Math.Round(level + Places.Lead(place));

    /// <summary>The state of the world now. The world begins when the player first asks for it.</summary>
    public WorldState Look()
    {
        WorldState world = Recall() ?? Begin(random.Range(0, int.MaxValue));
        int today = DayOf(now);
        if (today > world.day)
            world = world with { level = LevelOn(world, today, player.level), day = today };
        memory.world = world;
        return world;
    }

    /// <summary>The state of the world when the player last asked for it; none before the first time.</summary>
    public WorldState? Recall() => memory.world;

    /// <returns>
    /// The next opponent, as the number of the town and its place: one that the player hasn't met lately, as close as possible to the
    /// wanted place.
    /// </returns>
    public (int town, int place) FindOpponent()
    {
        Acquaintances met = memory.met;
        bool isEasy = met.lostInARow >= LostBeforeAnEasyOne;
        int wanted = Math.Clamp(player.standing.rank + (isEasy ? EasyOne : Places.Kinds[met.searches % Places.Kinds.Length]), 1, all.Count);
        int[] places = Places.On(DayOf(now), all.Count);
        int place = Enumerable
            .Range(1, places.Length)
            .Where(one => !met.towns.Contains(places[one - 1]))
            .MinBy(one => Math.Abs(one - wanted));
        int town = places[place - 1];
        memory.met = met with { towns = [.. met.towns.TakeLast(Recent - 1), town], searches = met.searches + (isEasy ? 0 : 1) };
        return (town, place);
    }

    public int PlaceOf(int town) => Array.IndexOf(Places.On(DayOf(now), all.Count), town) + 1;

    /// <returns>The number of the town with this id; -1 when there is no such town.</returns>
    public int NumberOf(string id)
    {
        for (int town = 0; town < all.Count; town++)
            if (all[town].id == id)
                return town;
        return -1;
    }

    private WorldState Begin(int seed) => new(seed, player.level, DayOf(now), Visits.LastSlot(seed, now), now);
}

/*
 * Reads the evenings and diaries of finished simulations and turns whatever breaks a limit into a
 * line of text. ListOwn holds the checks that look at one player at a time, List adds those that
 * need the whole group or the measured provinces, and Few compares two groups. Runs does the
 * shared work for shortages and piles: it joins evenings in a row for which a condition holds. The
 * game is asked only for its currencies, houses and things, and the players must each have at
 * least one evening.
 */
using System.Globalization;
using Viruzurive.Game.Start.Windowless;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes.Equipment;
using Viruzurive.Player.Money;

namespace Viruzurive.Bench.Campaign;

/// <summary>Finds faults in the game's numbers, such as costs or strengths, from the diaries of several players.</summary>
internal sealed class Complaints(WindowlessGame game, IReadOnlyList<Mayor> players)
{
    private const int Week = 7,
        MostDaysOfIncome = 5,
        MostDaysWithout = 3,
        FirstFights = 4,
        LeastPile = 250;
    /// <summary>
    /// LeastMoreDays is a factor, and Rounding is the slack for inexact products. If the others
    /// need 30 days, three heroes are fine with 33, although 30 * 1.1 can come out a hair above
    /// that; with 32.9 there is a complaint.
    /// </summary>
    private const double LeastWins = .45,
        MostWins = .98,
        LeastMinutesOfWall = 45,
        LeastMoreDays = 1.1,
        Rounding = .001;

    private readonly ICurrencyRepository purse = game.Get<ICurrencyRepository>();

    /// <summary>
    /// The spread into an array runs all checks at once, not while the caller reads the lines.
    /// </summary>
    public IEnumerable<string> List(IReadOnlyList<ProvinceResult> provinces) =>
        [.. ListOwn(), .. Houses(), .. Things(), .. Armies(), .. Provinces(provinces), .. Strangers()];

    /// <summary>The complaints that concern a single player each.</summary>
    public IEnumerable<string> ListOwn() => [.. Unfinished(), .. Walls(), .. Droughts(), .. Piles()];

    /// <summary>Complains of each habit in which players who raise only three heroes aren't clearly slower than the others.</summary>
    public static IEnumerable<string> Few(IReadOnlyList<Mayor> stubborn, IReadOnlyList<Mayor> players) =>
        from few in stubborn.GroupBy(player => player.habit.Minutes)
        let days = few.Average(Days)
        let usual = players.Where(player => player.habit.Minutes == few.Key).Average(Days)
        where days < usual * LeastMoreDays - Rounding
        select string.Create(
            CultureInfo.InvariantCulture,
            $"three heroes are enough: {days:0.0} days with them, {usual:0.0} with the others ({few.First().habit.Description})"
        );

    /// <summary>
    /// The day of the last evening stands for the length of the whole campaign.
    /// </summary>
    private static double Days(Mayor player) => player.diary.Evenings[^1].Day;

    private IEnumerable<string> Unfinished() =>
        from player in players
        where !player.isDone
        select $"{Name(player)} hasn't come to the end: chapter {player.diary.Evenings[^1].Chapter} on day {player.diary.Evenings[^1].Day}";

    /// <summary>Finds times in which a player goes on playing but wins no new land.</summary>
    private IEnumerable<string> Walls()
    {
        foreach (Mayor player in players.Where(player => player.habit.DaysAfter == 0))
        {
            // Holds the evening on which the number of provinces last changed; the wall is
            // measured from there.
            EveningReport last = player.diary.Evenings[0];
            foreach (EveningReport evening in player.diary.Evenings.Skip(1))
            {
                // Evenings without a change are passed over, except the very last one: it has to
                // be looked at, or a wall that lasts to the end would go unseen.
                if (evening.Lands == last.Lands && evening != player.diary.Evenings[^1])
                    continue;
                // Counts only the evenings in between: from index 4 to index 9 there are 4.
                int days = player.diary.Evenings.IndexOf(evening) - player.diary.Evenings.IndexOf(last) - 1;
                // The minutes are a running total, so their difference is the time really played.
                // A few short evenings without a new province are therefore no wall.
                if (days > 1 && evening.Minutes - last.Minutes > LeastMinutesOfWall)
                    yield return $"wall: {Name(player)} wins nothing new for {days} days before day {evening.Day}, chapter {evening.Chapter}, {evening.Lands} provinces";
                last = evening;
            }
        }
    }

    /// <summary>
    /// Finds currencies that were lacking on more than three evenings in a row. Glory is left out,
    /// as it is for piles.
    /// </summary>
    private IEnumerable<string> Droughts()
    {
        foreach (Mayor player in players)
        foreach (string currency in purse.GetSupportedCurrencies().Where(id => id != CurrencyIds.Glory))
        foreach ((EveningReport from, EveningReport to, int days) in Runs(player, evening => evening.Lacking.Contains(currency)))
            if (days > MostDaysWithout)
                yield return $"{purse.GetCurrencyName(currency)} runs dry: {Name(player)}, days {from.Day} to {to.Day}";
    }

    /// <summary>
    /// Unlike a shortage, a pile is measured by the calendar and not by the number of evenings:
    /// from day 10 to day 17 is long enough, to day 16 isn't.
    /// </summary>
    private IEnumerable<string> Piles()
    {
        foreach (Mayor player in players)
        foreach (string currency in purse.GetSupportedCurrencies().Where(id => id != CurrencyIds.Glory))
        foreach ((EveningReport from, EveningReport to, int days) in Runs(player, evening => IsPile(player, evening, currency)))
            if (to.Day - from.Day >= Week)
                yield return $"{purse.GetCurrencyName(currency)} piles up: {Name(player)}, days {from.Day} to {to.Day}, {to.Purse[currency]}";
    }

    private static bool IsPile(Mayor player, EveningReport evening, string currency)
    {
        // The window is seven days and includes this one: for day 10, days 4 to 10. It is divided
        // by the whole week, so days without an evening count as days without income.
        double daily =
            player
                .diary.Evenings.Where(other => other.Day > evening.Day - Week && other.Day <= evening.Day)
                .Sum(other => other.Income.GetValueOrDefault(currency)) / (double)Week;
        // In the first week the window isn't full, so nothing is a pile yet. After that both
        // limits have to be passed: at 60 a day a pile begins above 300, but at 20 a day above 250
        // and not above 100.
        return evening.Day > Week && evening.Purse[currency] > MostDaysOfIncome * daily && evening.Purse[currency] > LeastPile;
    }

    private IEnumerable<string> Houses()
    {
        ICityBuildingStructure houses = game.Get<ICityBuildingStructure>();
        // Only tells the reader how far the towns got; it doesn't decide whether there is a
        // complaint.
        int city = players.Max(player => player.diary.Evenings[^1].City);
        foreach (string name in houses.buildingsNames)
        {
            // A house that a player never built counts as 0, so one that nobody has is reported
            // with grade 1.
            int best = players.Max(player => player.diary.Houses.GetValueOrDefault(name));
            if (best < houses.GetBuildingBy(name)!.maximumGradeLevel)
                yield return $"nobody builds {name} {best + 1}, in towns up to level {city}";
        }
    }

    /// <summary>
    /// One player who wore the thing is enough to clear it.
    /// </summary>
    private IEnumerable<string> Things() =>
        from id in game.Get<IInventoryRepository>().availableInventories
        where players.All(player => !player.diary.Worn.Contains(id))
        select $"nobody wears {id}";

    /// <summary>
    /// Finds chapters in which most players never meet an army, such as when their towns have outgrown all that come there. The first
    /// chapter is over too soon for that.
    /// </summary>
    private IEnumerable<string> Armies() =>
        from chapter in Enumerable.Range(1, players.Max(player => player.diary.Evenings[^1].Chapter) - 1)
        let passed = players.Where(player => player.isDone || player.diary.Evenings[^1].Chapter > chapter + 1).ToArray()
        let without = passed.Count(player => !player.diary.Armies.Contains(chapter))
        where without * 2 > passed.Length
        select $"{without} of {passed.Length} players meet no army in chapter {chapter + 1}";

    /// <summary>
    /// Skips the first four results by their place in the list, so the order in which they come
    /// matters. Both limits are allowed values themselves: exactly .45 or .98 brings no complaint.
    /// </summary>
    private static IEnumerable<string> Provinces(IReadOnlyList<ProvinceResult> provinces) =>
        from province in provinces.Where((_, i) => i >= FirstFights)
        where province.Wins is < LeastWins or > MostWins
        select string.Create(
            CultureInfo.InvariantCulture,
            $"{province.Name} (chapter {province.Chapter + 1}, {province.Id}) is won {100 * province.Wins:0} times in 100"
        );

    /// <summary>Finds notes for beaten players that recommend a hero whom most players don't have yet.</summary>
    private IEnumerable<string> Strangers() =>
        from attempt in players.SelectMany(player => player.diary.Attempts)
        from advised in attempt.Advised
        group attempt.Heroes.Any(hero => hero.id == advised) by (attempt.Chapter, attempt.Province, attempt.Name, advised) into known
        orderby known.Key
        where known.Count(isKnown => isKnown) * 2 < known.Count()
        select $"the note on {known.Key.Name} names {known.Key.advised}, who hasn't come by then";

    /// <summary>
    /// Returns the first and last evening of each unbroken run and the number of evenings in it.
    /// For no, yes, yes, no, yes there are two runs, of 2 and 1.
    /// </summary>
    private static IEnumerable<(EveningReport From, EveningReport To, int Days)> Runs(Mayor player, Func<EveningReport, bool> isSo)
    {
        EveningReport? from = null,
            to = null;
        int days = 0;
        // The first evening of a run is kept while the last one moves on. An evening that doesn't
        // fit closes the run, and only an empty start says that none is open.
        foreach (EveningReport evening in player.evenings)
            if (isSo(evening))
                (from, to, days) = (from ?? evening, evening, days + 1);
            else
            {
                if (from is not null)
                    yield return (from, to!, days);
                (from, days) = (null, 0);
            }
        // A run that is still open on the last evening has nothing after it to close it, so it is
        // returned here.
        if (from is not null)
            yield return (from, to!, days);
    }

    /// <summary>
    /// Numbers the players of a habit from 1 by their order in this object's list, such as 45/2.
    /// The same player may have another number in another list.
    /// </summary>
    private string Name(Mayor player) =>
        $"{player.habit.Name}/{players.Where(other => other.habit == player.habit).ToList().IndexOf(player) + 1}";
}

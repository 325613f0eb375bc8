/*
 * Checks the houses' configuration against their pictures, the town's map, the heroes' levels and
 * the build order. Run reads the four configurations, reports what Find yields, and then looks at
 * construction times and at houses missing from the build order. Find needs only the houses and
 * the highest city level. It joins the tests for pictures and touch bounds, for places, for houses
 * that stand from the start, and for grades that can't be reached, the last by playing through the
 * building of the town.
 */
using System.Globalization;
using Viruzurive.Art.City;
using Viruzurive.Common.Content;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;
using Viruzurive.Player.Numbers;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>Checks that every house can be seen, touched, and one day built.</summary>
public sealed class HousesCheck : IContentCheck
{
    private const string Houses = "Metagame/CityBuilder/BuildingsConfig.json",
        Order = "Metagame/CityBuilder/BuildingsBuildOrder.json",
        Levels = "Metagame/Heroes/HeroLevels.json",
        Numbers = "Metagame/GameConfig.json";
    private const string GivenAway =
        "stands in every town from the first day, and nobody pays for it, since grade 1 has no \"blockingBuildings\". [{\"buildingName\": \"TownHall\", \"gradeLevel\": 1}] lets players build it.";
    /// <summary>
    /// Allowed distance between the configured and the measured middle, and likewise between the
    /// two sizes.
    /// </summary>
    private const float Loose = .3f; // units of the world
    private const int MostHammering = 5; // seconds, for a house that costs nothing to finish
    private const float MostHidden = .15f; // of the smaller of two houses

    /// <summary>
    /// Where a free place is looked for: x from -29 to 29 and y from -9.5 to 1.5.
    /// </summary>
    private static readonly Rectangle land = new(-29, -9.5f, 58, 11);

    public void Run(ContentReport report)
    {
        if (
            report.Read<BuildingParametersConfig>(Houses) is not { } config
            || report.Read<BuildingsBuildOrderParametersConfig>(Order) is not { } order
            || report.Read<HeroLevelsParametersConfig>(Levels) is not { } levels
            || report.Read<GameParametersConfig>(Numbers) is not { } numbers
        )
            return;
        report.Count("houses", config.cityBuildingConfigs.Length);
        // The highest city level is the sum of each hero's last maximum, so each hero needs at
        // least one entry in maxLevels.
        foreach ((string field, string reason) in Find(config, levels.maxLevels.Sum(hero => hero.maxLevels[^1])))
            report.Fault(Houses, field, reason);
        // Reports times between the two limits, with both limits themselves allowed. If finishing
        // is free below 300 seconds, 5 and 300 pass, but 60 is reported.
        foreach (SerializableCityBuildingConfig house in config.cityBuildingConfigs)
        foreach ((int index, SerializableCityBuildingGrade grade) in house.grades.Index())
            if (grade.constructionTime > MostHammering && grade.constructionTime < numbers.buildingUpgradeSpeedUpInterval)
                report.Fault(
                    Houses,
                    house.name,
                    $"grade {index + 1} may be finished for nothing, so its {grade.constructionTime} seconds only cost two clicks. {MostHammering} are enough."
                );
        foreach (SerializableCityBuildingConfig house in config.cityBuildingConfigs)
            if (!order.buildingsOrder.Contains(house.name))
                report.Fault(Order, "buildingsOrder", $"lacks {house.name}, which is never offered then.");
    }

    /// <param name="highestCityLevel">The city's level when all heroes have come as far as they can.</param>
    public static IEnumerable<(string Field, string Reason)> Find(BuildingParametersConfig config, int highestCityLevel) =>
        [
            .. config.cityBuildingConfigs.SelectMany(FindLooks),
            .. FindMisplaced(config.cityBuildingConfigs),
            .. config.cityBuildingConfigs.Where(IsGivenAway).Select(static house => (house.name, GivenAway)),
            .. FindNeverBuilt(config.cityBuildingConfigs, highestCityLevel),
        ];

    /// <summary>
    /// A first grade without blocking buildings is reported only if it also has a price, a
    /// construction time or a city level. One with none of these is taken as meant to stand from
    /// the start.
    /// </summary>
    private static bool IsGivenAway(SerializableCityBuildingConfig house) =>
        house.grades is [{ blockingBuildings: [] } first, ..]
        && (first.price.Length > 0 || first.constructionTime > 0 || first.cityLevelUnlock > 0);

    private static IEnumerable<(string Field, string Reason)> FindLooks(SerializableCityBuildingConfig house)
    {
        string[] pictures =
        [
            .. house.grades.Select(grade => grade.resourceName),
            .. house.ruinsResourceName is { Length: > 0 } ruins ? [ruins] : (string[])[],
        ];
        string[] missing = [.. pictures.Where(picture => !TownPictures.HouseNames.Contains(picture))];
        foreach (string picture in missing)
            yield return (house.name, $"there is no picture \"{picture}\" of it.");
        // Measuring needs known pictures, and Aggregate fails on an empty list, so the bounds are
        // looked at only when there are pictures and none is missing.
        if (missing.Length > 0 || pictures.Length == 0)
            yield break;
        // One set of bounds serves all grades and the ruins, so it has to fit the box around all
        // their pictures together. Boxes from x 0 to 4 and from -1 to 3 make one from -1 to 4.
        Rectangle all = pictures
            .Select(TownPictures.MeasureCover)
            .Aggregate((a, b) => Rectangle.Between(Vector2.Min(a.Lower, b.Lower), Vector2.Max(a.Upper, b.Upper)));
        Vector2 middle = new(house.boundsX, house.boundsY),
            size = new(house.boundsWidth, house.boundsHeight);
        // Measured as a straight distance: a middle that is off by .2 both ways is .28 away and
        // passes, one off by .3 and .1 is .32 away and doesn't. The proposed numbers are written
        // with a decimal point in any culture, so they can go into the JSON as they are.
        if ((all.Middle - middle).Length() > Loose || (all.Size - size).Length() > Loose)
            yield return (
                house.name,
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"it can't be touched where it is seen. \"boundsX\": {all.Middle.X:0.##}, \"boundsY\": {all.Middle.Y:0.##}, \"boundsWidth\": {all.Width:0.##}, \"boundsHeight\": {all.Height:0.##} would fit."
                )
            );
        if (house.sortingOrder is <= 0)
            yield return (house.name, "\"sortingOrder\" has to be more than 0, or nobody can touch it.");
    }

    /// <summary>
    /// Finds houses that stand in the river or hide one another. For two that hide one another it proposes a free place for each, since
    /// either may be the new one.
    /// </summary>
    private static IEnumerable<(string Field, string Reason)> FindMisplaced(SerializableCityBuildingConfig[] houses)
    {
        for (int i = 0; i < houses.Length; i++)
        {
            SerializableCityBuildingConfig house = houses[i];
            Vector2 foot = PlaceOf(house);
            Rectangle cover = CoverAt(foot, house);
            // Looking only at earlier houses reports a pair once, under the later name. The river
            // is asked about only when no earlier house is in the way.
            if (houses.Take(i).FirstOrDefault(other => Hides(cover, CoverAt(PlaceOf(other), other))) is { } before)
                yield return (house.name, $"it stands in the way of {before.name}. {RoomFor(house)} {RoomFor(before)}");
            else if (TownPlan.IsInRiver(foot, house.boundsWidth))
                yield return (house.name, $"it stands in the river. {RoomFor(house)}");
        }

        string RoomFor(SerializableCityBuildingConfig house)
        {
            // The house itself is left out, or it would block the places around its present one.
            // The others count where they stand now, so each proposal holds for moving one house
            // alone.
            Rectangle[] taken = [.. houses.Where(other => other != house).Select(other => CoverAt(PlaceOf(other), other))];
            // Stricter than the test that reports a house: a proposed place may not touch another
            // house at all, and has to be meadow. The nearest one to the present place wins.
            return AllPlaces()
                .Where(place => !Array.Exists(taken, CoverAt(place, house).Touches) && TownPlan.IsMeadow(place, house.boundsWidth))
                .OrderBy(place => (place - PlaceOf(house)).Length())
                .Select(place =>
                    string.Create(
                        CultureInfo.InvariantCulture,
                        $"There is room for {house.name} at \"xPosition\": {place.X}, \"yPosition\": {place.Y}."
                    )
                )
                .FirstOrDefault($"There is no room for {house.name}.");
        }
        static Vector2 PlaceOf(SerializableCityBuildingConfig house) => new(house.xPosition, house.yPosition);
        // Turns the configured middle into a corner, just as CityBuildingView.Contains does, so
        // what is checked here is the area that players touch.
        static Rectangle CoverAt(Vector2 foot, SerializableCityBuildingConfig house)
        {
            Vector2 size = new(house.boundsWidth, house.boundsHeight);
            return new(foot + new Vector2(house.boundsX, house.boundsY) - size / 2, size);
        }
        // Measured against the smaller house, so that a small one behind a large one is noticed.
        // For areas of 12 and 4 the limit is .6: a common area of .5 passes, and one of 1 doesn't.
        static bool Hides(Rectangle one, Rectangle other) => AreaOf(one.Common(other)) > MostHidden * MathF.Min(AreaOf(one), AreaOf(other));
        static float AreaOf(Rectangle place) => place.Width * place.Height;
        static IEnumerable<Vector2> AllPlaces()
        {
            // Half units are exact in a float, so both loops reach their upper edge: 117 columns
            // by 23 rows, 2691 places.
            for (float x = land.Left; x <= land.Right; x += .5f)
            for (float y = land.Bottom; y <= land.Top; y += .5f)
                yield return new(x, y);
        }
    }

    /// <summary>Builds whatever can be built until nothing is left that can.</summary>
    private static IEnumerable<(string Field, string Reason)> FindNeverBuilt(SerializableCityBuildingConfig[] houses, int highestCityLevel)
    {
        houses = [.. houses.DistinctBy(house => house.name)]; // their loader tells which one comes twice
        // The number of grades built so far, which is also the index of the next grade; the
        // messages add 1 to it. ToDictionary would fail on a name that comes twice, so the line
        // above has to run first.
        Dictionary<string, int> built = houses.ToDictionary(house => house.name, _ => 0);
        // Each round builds one grade, so the loop ends at the latest when all are built. The
        // order doesn't matter, since a built grade can only open others. If A 2 needs B 1 and B 1
        // needs A 1, then A 1, B 1 and A 2 follow. If B 1 needs A 2 instead, both wait.
        while (
            houses.FirstOrDefault(house => NextOf(house) is { } next && next.cityLevelUnlock <= highestCityLevel && !IsBlocked(next))
                is { } grows
        )
            built[grows.name]++;
        // What still has a next grade is stuck. The city level is named first; if that is high
        // enough, a missing building must be the reason, or the loop would have gone on.
        foreach (SerializableCityBuildingConfig house in houses)
            if (NextOf(house) is { } next)
                yield return (
                    house.name,
                    next.cityLevelUnlock > highestCityLevel
                        ? $"grade {built[house.name] + 1} wants city level {next.cityLevelUnlock}, and none is higher than {highestCityLevel}."
                        : $"grade {built[house.name] + 1} waits for ever: {string.Join(", ", next.blockingBuildings.Where(IsMissing).Select(NameOf))} can't come before it."
                );

        // Null when all grades are built or the next one isn't available in the game. Such a grade
        // ends its house without a fault, but others that need it are reported as waiting.
        SerializableCityBuildingGrade? NextOf(SerializableCityBuildingConfig house) =>
            house.grades.ElementAtOrDefault(built[house.name]) is { availableInGame: true } next ? next : null;
        bool IsBlocked(SerializableCityBuildingGrade grade) => grade.blockingBuildings.Any(IsMissing);
        // Adds how many grades the needed house has, so a lock on grade 4 of 3, or on an unknown
        // house with 0, shows its mistake in the message.
        string NameOf(SerializableCityBuildingGradeLock needed) =>
            $"{needed.buildingName} {needed.gradeLevel} (of {Array.Find(houses, house => house.name == needed.buildingName)?.grades.Length ?? 0})";
        // An unknown house counts as 0 grades built, so a lock on grade 1 or higher of it never
        // opens.
        bool IsMissing(SerializableCityBuildingGradeLock needed) => built.GetValueOrDefault(needed.buildingName) < needed.gradeLevel;
    }
}

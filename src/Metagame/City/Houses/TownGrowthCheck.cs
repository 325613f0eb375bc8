/*
 * Plays the growth of a town through on paper. It starts with no house built and keeps building
 * whatever the present city level allows; then, unless the first heroes have reached their top
 * levels, it reports the open grade with the lowest unlock level. The local functions read the
 * same two dictionaries, built and arrived, so each grade built changes what the next pass finds.
 */
using System.Text.Json.Nodes;
using Viruzurive.Battle.Rules.Config;
using Viruzurive.Common.Content;
using Viruzurive.Player.City;
using Viruzurive.Player.Heroes;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>
/// Checks that nobody gets stuck who always fights with his first heroes: their monuments want a town level, which is the sum of all
/// heroes' levels, and those who stay at home add nothing to it but the level with which they came.
/// </summary>
public sealed class TownGrowthCheck : IContentCheck
{
    private const string Houses = "Metagame/CityBuilder/BuildingsConfig.json";

    public void Run(ContentReport report)
    {
        if (
            report.Read<BuildingParametersConfig>(Houses) is not { } config
            || report.Read<PostBuildActionsParametersConfig>("Metagame/CityBuilder/PostBuildActionsConfig.json") is not { } actions
            || report.Read<HeroPropertiesConfig>("Configs/Heroes.json") is not { } heroes
            || report.Read<HeroLevelsParametersConfig>("Metagame/Heroes/HeroLevels.json") is not { } levels
        )
            return;
        // Only the first entry of a name is kept, since ToDictionary throws on a repeated key.
        SerializableCityBuildingConfig[] houses = [.. config.cityBuildingConfigs.DistinctBy(house => house.name)];
        Dictionary<string, int> built = houses.ToDictionary(house => house.name, _ => 0),
            arrived = [];
        (string Statue, int[] Highest)[] first =
        [
            .. from hero in heroes.heroes
            where hero is { initialLevel: > 0, statue.Length: > 0 }
            join known in levels.maxLevels on hero.id equals known.heroId
            select (hero.statue, known.maxLevels),
        ];
        // Each pass builds one grade, and the grades run out, so the loop ends.
        while (
            houses.FirstOrDefault(house => NextOf(house) is { } next && next.cityLevelUnlock <= CityLevel() && !IsBlocked(next))
                is { } grows
        )
        {
            // The counter rises before the name is made: a house at 0 becomes 1, and its actions
            // are sought under name_1.
            string grade = $"{grows.name}_{++built[grows.name]}";
            foreach (PostBuildActionParams action in actions.actionsParams.Where(action => action.buildingGradeId == grade))
                if (JsonNode.Parse(action.postActionSettings) is { } settings && (string?)settings["type"] == "unlock_hero")
                    arrived[(string)settings["heroId"]!] = (int)settings["level"]!;
        }
        if (first.All(hero => LevelOf(hero) == hero.Highest[^1]))
            return;
        // The loop has stopped, so each unblocked next grade wants more than the present city
        // level.
        if (
            houses.Where(house => NextOf(house) is { } next && !IsBlocked(next)).MinBy(house => NextOf(house)!.cityLevelUnlock) is { } waits
        )
            report.Fault(
                Houses,
                waits.name,
                $"grade {built[waits.name] + 1} wants city level {NextOf(waits)!.cityLevelUnlock}, and whoever fights with his first heroes alone is stuck at {CityLevel()}."
            );

        // The number of grades built is also the index of the next one: after 2, grades[2] is the
        // third.
        SerializableCityBuildingGrade? NextOf(SerializableCityBuildingConfig house) =>
            house.grades.ElementAtOrDefault(built[house.name]) is { availableInGame: true } next ? next : null;
        bool IsBlocked(SerializableCityBuildingGrade grade) =>
            grade.blockingBuildings.Any(needed => built.GetValueOrDefault(needed.buildingName) < needed.gradeLevel);
        int CityLevel() => first.Sum(LevelOf) + arrived.Values.Sum();
        // Highest is indexed by the statue's grade, and its last entry holds beyond its end: with
        // [3, 5, 8], no statue gives 3, grade 1 gives 5 and grade 4 gives 8.
        int LevelOf((string Statue, int[] Highest) hero) =>
            hero.Highest[Math.Min(built.GetValueOrDefault(hero.Statue), hero.Highest.Length - 1)];
    }
}

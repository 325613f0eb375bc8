/*
 * Compares the price of each house grade with the most the town can store by the time that grade
 * is open. The room is the starting capacity of the currency plus the bonuses of the best
 * storehouse that can stand by then. Storehouses are found among the actions that follow a
 * finished building, and a price above the room is reported as a fault.
 */
using System.Text.Json.Nodes;
using Viruzurive.Common.Content;
using Viruzurive.Player.City;
using Viruzurive.Player.Money;
using Viruzurive.Player.Storehouse;

namespace Viruzurive.Metagame.City.Houses;

/// <summary>Checks that the town can hold what a house costs when it is offered: nobody saves up more than there is room for.</summary>
public sealed class HousePricesCheck : IContentCheck
{
    private const string Houses = "Metagame/CityBuilder/BuildingsConfig.json";

    public void Run(ContentReport report)
    {
        if (
            report.Read<BuildingParametersConfig>(Houses) is not { } config
            || report.Read<PostBuildActionsParametersConfig>("Metagame/CityBuilder/PostBuildActionsConfig.json") is not { } actions
            || report.Read<EconomicsParametersConfig>("Metagame/EconomicsConfig.json") is not { } economics
            || report.Read<CurrenciesParametersConfig>("Metagame/Currencies.json") is not { } currencies
        )
            return;
        Store[] stores = [.. actions.actionsParams.Select(ReadStore).OfType<Store>()];
        // A price that just fills the room passes. So does one whose currency has no starting
        // capacity, since RoomFor then gives null and there is nothing to compare.
        foreach (SerializableCityBuildingConfig house in config.cityBuildingConfigs)
        foreach ((int index, SerializableCityBuildingGrade grade) in house.grades.Index())
        foreach (SerializableCityBuildingCost cost in grade.price)
            if (RoomFor(cost.currencyName, house, index + 1) is { } room && room < cost.currencyAmount)
                report.Fault(
                    Houses,
                    house.name,
                    $"grade {index + 1} costs {cost.currencyAmount} {cost.currencyName} at city level {grade.cityLevelUnlock}, when the town has room for {room}."
                );

        int? RoomFor(string currency, SerializableCityBuildingConfig house, int number)
        {
            string? id = Array.Find(currencies.records, record => record.name == currency)?.id;
            if (Array.Find(economics.initialGlobalStorageCapacity, bonus => bonus.currencyId == id) is not { } first)
                return null;
            SerializableCityBuildingGrade grade = house.grades[number - 1];
            // A grade can't come before those that block it, so the highest level among them
            // counts. If it opens at level 3 but needs a grade that opens at 5, the town is judged
            // at 5.
            int cityLevel = grade
                .blockingBuildings.Select(needed => LevelOf(needed.buildingName, needed.gradeLevel))
                .Append(grade.cityLevelUnlock)
                .Max();
            // Of the same house only lower grades count, since a grade can't make room for its own
            // price. Without a fitting store the level is 0, and no bonus is added.
            int storeLevel = stores
                .Where(store => store.Currencies.Contains(currency) && LevelOf(store.House, store.Grade) <= cityLevel)
                .Where(store => store.House != house.name || store.Grade < number)
                .Select(store => store.Level)
                .DefaultIfEmpty()
                .Max();
            // The bonuses add up over the levels: with 100 at the start and 50, 70 and 90 for the
            // levels, a store of level 2 gives 220.
            return first.bonusValue
                + economics
                    .globalStorageCapacityBonuses.Take(storeLevel)
                    .SelectMany(level => level.resourcesBonuses)
                    .Where(bonus => bonus.currencyId == id)
                    .Sum(bonus => bonus.bonusValue);
        }

        // Grades count from 1. A house or grade that isn't in the configuration has level 0, so it
        // holds nothing back.
        int LevelOf(string house, int grade) =>
            Array.Find(config.cityBuildingConfigs, one => one.name == house)?.grades.ElementAtOrDefault(grade - 1)?.cityLevelUnlock ?? 0;
    }

    private static Store? ReadStore(PostBuildActionParams action)
    {
        // Settings of another type are passed over with null. Those of type "res_capacity" must
        // have "res", a list of currency names parted by semicolons, and "level".
        JsonNode settings = JsonNode.Parse(action.postActionSettings)!;
        if (settings["type"]?.GetValue<string>() != "res_capacity")
            return null;
        (string house, int grade) = BuildingGradeAttribute.Split(action.buildingGradeId);
        return new(house, grade, settings["res"]!.GetValue<string>().Split(';'), settings["level"]!.GetValue<int>());
    }

    /// <summary>A grade of a house with which the town has more room.</summary>
    private sealed record Store(string House, int Grade, string[] Currencies, int Level);
}

/*
 * Builds small cities for tests from a few house descriptions. Build passes them through the
 * game's own config class and gives each house the storage that holds its grade. With uses it for
 * one finished house, whose storage, Built, gives a fixed answer.
 */
using Viruzurive.Player.City;
using Viruzurive.PlayerView.Analytics;
using Viruzurive.Tests.Metagame;

namespace Viruzurive.Tests.Player.City;

/// <summary>Cities of a few houses, built by the game's own rules.</summary>
internal static class SmallCity
{
    /// <summary>
    /// The city is returned before Activate, which a caller who wants constructions to go on must
    /// call after adding listeners, as BuildingsTests does.
    /// </summary>
    public static BuildingsStructure Build(ICityBuildingsStateStorage storage, IClock clock, params SerializableCityBuildingConfig[] houses)
    {
        BuildingsStructure city = new(new CityLevel(), clock, new DefaultAnalyticsTracker());
        CityBuildingsConfigLoader.CityBuildingsConfig config = new(new() { cityBuildingConfigs = houses });
        for (int i = 0; i < config.buildingsTotal; i++)
            city.AddCityBuilding(new CityBuilding(config.GetCityBuildingConfigAt(i), storage));
        return city;
    }

    /// <summary>A city with a single house, which has the given number of grades and is built up to the last one.</summary>
    public static ICityBuildingStructure With(string name, int grades) =>
        Build(
            new Built(grades),
            new SetClock(),
            new SerializableCityBuildingConfig
            {
                name = name,
                grades = [.. Enumerable.Range(0, grades).Select(_ => new SerializableCityBuildingGrade { availableInGame = true })],
            }
        );

    /// <summary>
    /// Gives the same grade for any name, which is enough for a city with a single house. What is
    /// written is dropped, so the house stays at its grade and is never under construction.
    /// </summary>
    private sealed class Built(int grade) : ICityBuildingsStateStorage
    {
        public int GetGradeFor(string buildingName) => grade;

        public void SetGradeFor(string buildingName, int gradeLevel) { }

        public bool GetInConstruction(string buildingName) => false;

        public void SetInConstruction(string buildingName, bool inConstruction) { }

        public int GetConstructionEnd(string buildingName) => 0;

        public void SetConstructionEnd(string buildingName, int gameTime) { }
    }

    /// <summary>
    /// The level stays at 1, so there is no change to tell and subscribers are not kept.
    /// </summary>
    private sealed class CityLevel : ICityLevelProvider
    {
        public event Action<int> OnCityLevelChanged
        {
            add { }
            remove { }
        }

        public int currentCityLevel => 1;
    }
}

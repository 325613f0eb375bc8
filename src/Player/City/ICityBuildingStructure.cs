namespace Viruzurive.Player.City;

/// <summary>All buildings of the player's city. Nobody pays here: whoever starts a construction has asked and paid before.</summary>
public interface ICityBuildingStructure
{
    event Action<ICityBuilding> OnBuildingUpgradeStarted;

    /// <summary>Raised each second while a building is under construction.</summary>
    event Action<ICityBuilding> OnBuildingConstructionTimeChanged;
    event Action<ICityBuilding> OnBuildingUpgradeFinished;

    /// <summary>Starts to follow the clock, so that constructions go on.</summary>
    void Activate();
    IReadOnlyCollection<string> buildingsNames { get; }

    /// <returns>None when no building has that name.</returns>
    ICityBuilding? GetBuildingBy(string buildingName);
    IEnumerable<ICityBuilding> FindBuildingsForAction(CityBuilderAction action);
    void UpgradeBuildingLevel(string buildingName);

    /// <summary>Finishes a running construction at once.</summary>
    void InterruptBuildingUpgrade(string buildingName);
    bool CanUpgradeBuilding(string buildingName);
    bool hasActiveUpgradeProcess { get; }
    bool IsBuildingBlocked(string buildingName);
    bool IsBuildingBuilt(string buildingName, int gradeLevel);
    bool HasEnoughCityLevelFor(string buildingName);

    /// <summary>How many buildings can grow now, whatever they cost.</summary>
    int availableUpgradesTotal { get; }
}

public static class HouseErrands
{
    /// <summary>Whether the city has a building that opens this part of the game.</summary>
    public static bool Offers(this ICityBuildingStructure houses, CityBuilderAction action) =>
        houses.FindBuildingsForAction(action).Any(static house => house.currentGradeLevel > 0);
}

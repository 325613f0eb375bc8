namespace Viruzurive.Player.City;

/// <summary>All buildings of the player's city. Nobody pays here: whoever starts a construction has asked and paid before.</summary>
public interface ICityBuildingStructure
{
    event Action<ICityBuilding> OnBuildingUpgradeStarted;

    /// <summary>Comes with the clock while it is being built.</summary>
    event Action<ICityBuilding> OnBuildingConstructionTimeChanged;
    event Action<ICityBuilding> OnBuildingUpgradeFinished;

    /// <summary>Constructions go on.</summary>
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

    /// <summary>Whether the player can pay for them or not.</summary>
    int availableUpgradesTotal { get; }
}

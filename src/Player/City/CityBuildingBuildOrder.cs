namespace Viruzurive.Player.City;

/// <summary>The buildings as the build menu names them.</summary>
public interface ICityBuildingOrder
{
    int buildingsTotal { get; }
    string GetBuildingNameWith(int priority);

    /// <summary>Sorts the houses anew, so that those for which the city is large enough come first.</summary>
    void UpgradeOrder();
}

public sealed class CityBuildingBuildOrder(string[] buildingsNames, ICityBuildingStructure buildingStructure)
    : ObjectUnderProfiler,
        ICityBuildingOrder
{
    private string[]? orderedBuildings;

    public int buildingsTotal => buildingsNames.Length;

    public string GetBuildingNameWith(int priority) => (orderedBuildings ?? buildingsNames)[priority];

    // Sorting by the required city level also puts all available houses before the locked ones.
    public void UpgradeOrder() =>
        orderedBuildings = [
            .. buildingsNames.OrderBy(name => buildingStructure.GetBuildingBy(name)?.nextGradeLevelUnlockCityLevel ?? int.MaxValue),
        ];
}

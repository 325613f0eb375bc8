namespace Viruzurive.Player.City;

/// <summary>The buildings as the build menu names them.</summary>
public interface ICityBuildingOrder
{
    int buildingsTotal { get; }
    string GetBuildingNameWith(int priority);

    /// <summary>What the city is large enough for comes first from now on.</summary>
    void UpgradeOrder();
}

public sealed class CityBuildingBuildOrder(string[] buildingsNames, ICityBuildingStructure buildingStructure)
    : ObjectUnderProfiler,
        ICityBuildingOrder
{
    private string[]? orderedBuildings;

    public int buildingsTotal => buildingsNames.Length;

    public string GetBuildingNameWith(int priority) => (orderedBuildings ?? buildingsNames)[priority];

    // Whatever needs a higher level than the city has needs more than all that it has reached: one order does for both groups.
    public void UpgradeOrder() =>
        orderedBuildings = [
            .. buildingsNames.OrderBy(name => buildingStructure.GetBuildingBy(name)?.nextGradeLevelUnlockCityLevel ?? int.MaxValue),
        ];
}

/*
 * Keeps the houses of the city by name, starts and finishes their construction and answers what
 * can be upgraded. After Activate the game clock drives them: at an accepted tick GameTimeChanged
 * either reports that a building site's time has moved on or finishes it through
 * InterruptBuildingUpgrade. The state of a house lies in its ICityBuilding, and listeners learn of
 * upgrades through the three events. Questions about an unknown house get null or false, and
 * orders for it do nothing.
 */
namespace Viruzurive.Player.City;

/// <summary>Lives while the city or war mode is loaded: houses are finished wherever the player is, and also while he is away.</summary>
public sealed class BuildingsStructure(ICityLevelProvider cityLevelProvider, IClock clock, IAnalyticsTracker analyticsTracker)
    : ListeningObject,
        ICityBuildingStructure
{
    private readonly OrderedDictionary<string, ICityBuilding> cityBuildings = new(StringComparer.Ordinal);
    private SecondHand secondHand;

    public event Action<ICityBuilding>? OnBuildingUpgradeStarted;
    public event Action<ICityBuilding>? OnBuildingConstructionTimeChanged;
    public event Action<ICityBuilding>? OnBuildingUpgradeFinished;

    public IReadOnlyCollection<string> buildingsNames => cityBuildings.Keys;
    public bool hasActiveUpgradeProcess => cityBuildings.Values.Any(building => building.inConstruction);

    public void AddCityBuilding(ICityBuilding building)
    {
        cityBuildings.Add(building.name, building);
        // Houses that no other house has to precede are there from the first day.
        if (building.currentGradeLevel == 0 && !building.nextGradeLevelBlockingBuildings.Any())
            building.MoveToNextGradeLevel();
    }

    public void Activate()
    {
        // Drops an earlier subscription, so that a second call doesn't handle each tick twice.
        StopListening();
        Listen(() => clock.OnGameTimeChanged += GameTimeChanged, () => clock.OnGameTimeChanged -= GameTimeChanged);
    }

    public ICityBuilding? GetBuildingBy(string buildingName) => cityBuildings.GetValueOrDefault(buildingName);

    public IEnumerable<ICityBuilding> FindBuildingsForAction(CityBuilderAction action) =>
        cityBuildings.Values.Where(building => building.action == action);

    /// <summary>
    /// Checks only that the house exists; its highest grade, the blocking houses and the city level
    /// are for the caller to ask about beforehand.
    /// </summary>
    public void UpgradeBuildingLevel(string buildingName)
    {
        if (GetBuildingBy(buildingName) is not { } building)
            return;
        building.MoveToConstructionState(clock.gameTime);
        OnBuildingUpgradeStarted?.Invoke(building);
    }

    /// <summary>
    /// Completes the construction at once rather than cancelling it. The grade goes up before the
    /// event and the analytics, so both see the new one.
    /// </summary>
    public void InterruptBuildingUpgrade(string buildingName)
    {
        if (GetBuildingBy(buildingName) is not { inConstruction: true } building)
            return;
        building.MoveToNextGradeLevel();
        OnBuildingUpgradeFinished?.Invoke(building);
        analyticsTracker.TrackEvent(
            "Building",
            new Dictionary<string, object> { ["buildingName"] = buildingName, ["grade"] = building.currentGradeLevel }
        );
    }

    public bool CanUpgradeBuilding(string buildingName) =>
        GetBuildingBy(buildingName) is { inConstruction: false } building && building.currentGradeLevel < building.maximumGradeLevel;

    /// <summary>
    /// One required house that is missing or below its lockLevel is enough to block the upgrade.
    /// </summary>
    public bool IsBuildingBlocked(string buildingName) =>
        GetBuildingBy(buildingName)
            ?.nextGradeLevelBlockingBuildings.Any(blocking => !IsBuildingBuilt(blocking.buildingName, blocking.lockLevel))
        ?? false;

    public bool IsBuildingBuilt(string buildingName, int gradeLevel) =>
        GetBuildingBy(buildingName) is { } building && building.currentGradeLevel >= gradeLevel;

    /// <summary>
    /// For an unknown house the required level becomes int.MaxValue, which no real city reaches.
    /// </summary>
    public bool HasEnoughCityLevelFor(string buildingName) =>
        cityLevelProvider.currentCityLevel >= (GetBuildingBy(buildingName)?.nextGradeLevelUnlockCityLevel ?? int.MaxValue);

    public int availableUpgradesTotal =>
        buildingsNames.Count(name => CanUpgradeBuilding(name) && !IsBuildingBlocked(name) && HasEnoughCityLevelFor(name));

    private void GameTimeChanged(int newTime)
    {
        if (!secondHand.MovesTo(newTime))
            return;
        // Listeners run inside this loop, so they must not add a house: changing the dictionary
        // while it is walked makes the next step throw.
        foreach (ICityBuilding building in cityBuildings.Values)
        {
            if (!building.inConstruction)
                continue;
            // With an end of 100, time 99 still reports and 100 finishes. An end that passed while
            // the player was away is caught at the next accepted tick.
            if (newTime < building.lastConstructionEnd)
                OnBuildingConstructionTimeChanged?.Invoke(building);
            else
                InterruptBuildingUpgrade(building.name);
        }
    }
}

using Viruzurive.Player.Money;

namespace Viruzurive.Player.City;

public sealed class CityBuilding : ObjectUnderProfiler, ICityBuilding
{
    private readonly IBuildingConfig config;
    private readonly ICityBuildingsStateStorage stateStorage;

    public CityBuilding(IBuildingConfig config, ICityBuildingsStateStorage stateStorage)
    {
        (this.config, this.stateStorage) = (config, stateStorage);
        name = config.GetName();
        // The first grade that isn't there yet ends the list, whatever follows.
        while (maximumGradeLevel < config.maxGradeLevel && config.IsGradeAvailableInGame(maximumGradeLevel))
            maximumGradeLevel++;
        inConstruction = stateStorage.GetInConstruction(name);
        lastConstructionEnd = stateStorage.GetConstructionEnd(name);
        currentGradeLevel = Math.Max(0, stateStorage.GetGradeFor(name));
    }

    public string name { get; }
    public string tag => config.GetTag();
    public CityBuilderAction action => config.GetAction();
    public bool hasRuins => config.GetRuinsResourceName() is { Length: > 0 };
    public int maximumGradeLevel { get; }
    public int currentGradeLevel { get; private set; }
    public bool inConstruction { get; private set; }
    public int lastConstructionEnd { get; private set; }

    public string renderResource => config.GetGradeLevelResourceName(inConstruction && canGrow ? currentGradeLevel : lastReached);
    public string avatarResourceName =>
        config.GetGradeLevelAvatarResourceName(canGrow ? currentGradeLevel : Math.Max(0, maximumGradeLevel - 1));
    public string localizationId => currentGradeLevel == 0 ? "" : config.GetGradeLevelLocalizationId(lastReached);
    public string descriptionId => config.GetGradeLevelDescriptionLocalizationId(lastReached);
    public int constructionDuration => canGrow ? config.GetGradeConstructionTime(currentGradeLevel) : 0;
    public IEnumerable<CityBuildingLock> nextGradeLevelBlockingBuildings =>
        canGrow ? config.GetGradeLevelBlockingBuildings(currentGradeLevel) : [];
    public IBill nextGradeLevelUnlockPrice => canGrow ? config.GetGradeLevelPrice(currentGradeLevel) : new UniversalBill();
    public int nextGradeLevelUnlockCityLevel => canGrow ? config.GetGradeCityLevelUnlock(currentGradeLevel) : int.MaxValue;

    private bool canGrow => currentGradeLevel < maximumGradeLevel;

    // A saved grade may be higher than what an update has left of the building.
    private int lastReached => Math.Max(0, Math.Min(currentGradeLevel, maximumGradeLevel) - 1);

    public string GetGradeLocalizationId(int gradeLevel) => config.GetGradeLevelLocalizationId(gradeLevel - 1);

    public string GetGradeDescriptionLocalizationId(int gradeLevel) => config.GetGradeLevelDescriptionLocalizationId(gradeLevel - 1);

    public void MoveToNextGradeLevel()
    {
        inConstruction = false;
        stateStorage.SetInConstruction(name, false);
        if (!canGrow)
            return;
        stateStorage.SetGradeFor(name, ++currentGradeLevel);
    }

    public int MoveToConstructionState(int gameTime)
    {
        inConstruction = true;
        lastConstructionEnd = gameTime + constructionDuration;
        stateStorage.SetInConstruction(name, true);
        stateStorage.SetConstructionEnd(name, lastConstructionEnd);
        return constructionDuration;
    }
}

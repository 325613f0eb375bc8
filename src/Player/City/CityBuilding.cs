using Viruzurive.Player.Money;

namespace Viruzurive.Player.City;

/// <summary>One building of the player's city.</summary>
public interface ICityBuilding
{
    string name { get; }

    /// <summary>The name by which lessons find the building; may be empty.</summary>
    string tag { get; }
    string renderResource { get; }

    /// <summary>The small picture of the house's next grade, or of its last one.</summary>
    string avatarResourceName { get; }
    string localizationId { get; }
    string descriptionId { get; }
    CityBuilderAction action { get; }
    bool hasRuins { get; }

    /// <summary>The house's current grade; 0 while it isn't built.</summary>
    int currentGradeLevel { get; }
    int maximumGradeLevel { get; }
    IEnumerable<CityBuildingLock> nextGradeLevelBlockingBuildings { get; }
    IBill nextGradeLevelUnlockPrice { get; }
    int nextGradeLevelUnlockCityLevel { get; }
    void MoveToNextGradeLevel();

    /// <summary>The key of the grade's name, in the sheet "city". Grades are counted from 1.</summary>
    string GetGradeLocalizationId(int gradeLevel);
    string GetGradeDescriptionLocalizationId(int gradeLevel);

    /// <returns>How many seconds the construction takes.</returns>
    int MoveToConstructionState(int gameTime);
    bool inConstruction { get; }

    /// <summary>When the last construction ends or ended, in seconds of the game clock.</summary>
    int lastConstructionEnd { get; }

    /// <summary>How many seconds the construction of the next grade takes.</summary>
    int constructionDuration { get; }
}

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

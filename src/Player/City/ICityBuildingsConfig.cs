using Viruzurive.Player.Money;

namespace Viruzurive.Player.City;

public interface ICityBuildingsConfig
{
    int buildingsTotal { get; }
    IBuildingConfig GetCityBuildingConfigAt(int index);

    /// <returns>None when there is no such house.</returns>
    IBuildingConfig? GetCityBuildingConfigBy(string buildingName);
}

/// <summary>A house with all its grades. A grade level is counted from 0 here: 0 is grade 1.</summary>
public interface IBuildingConfig
{
    string GetName();
    string GetTag();
    CityBuilderAction GetAction();
    string? GetConstructionResourceName();
    float GetPositionX();
    float GetPositionY();
    float GetConstructionTimerPositionX();
    float GetConstructionTimerPositionY();
    float GetConstructionAnimationPositionX();
    float GetConstructionAnimationPositionY();
    float GetConstructionAnimationScale();
    float GetScale();
    int GetSortingOrder();
    Rectangle GetBounds();

    /// <returns>What is shown in the house's place before it is built; null or empty for nothing.</returns>
    string? GetRuinsResourceName();
    int maxGradeLevel { get; }
    string GetGradeLevelResourceName(int gradeLevel);
    string GetGradeLevelAvatarResourceName(int gradeLevel);
    string GetGradeLevelLocalizationId(int gradeLevel);
    string GetGradeLevelDescriptionLocalizationId(int gradeLevel);
    CityBuildingLock[] GetGradeLevelBlockingBuildings(int gradeLevel);
    IBill GetGradeLevelPrice(int gradeLevel);
    int GetGradeCityLevelUnlock(int gradeLevel);
    int GetGradeConstructionTime(int gradeLevel);
    bool IsGradeAvailableInGame(int gradeLevel);
    float GetGradeAvatarScale(int gradeLevel);
    int animationsTotal { get; }
    IBuildingAnimationConfig GetBuildingAnimationConfig(int animationIndex);
}

/// <summary>Another house, and the grade that it must have reached first.</summary>
public readonly record struct CityBuildingLock(string buildingName, int lockLevel);

public interface IBuildingAnimationConfig
{
    int GetId();
    string GetResourcePath();
    int gradesConnectedTotal { get; }
    IBuildingGradeAnimationSettings GetGradeSettings(int gradeIndex);
}

public interface IBuildingGradeAnimationSettings
{
    int gradeNumber { get; }
    Vector2 position { get; }
    float scale { get; }
    int sortingOrder { get; }
}

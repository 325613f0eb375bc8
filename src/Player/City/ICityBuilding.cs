using Viruzurive.Player.Money;

namespace Viruzurive.Player.City;

/// <summary>One building of the player's city.</summary>
public interface ICityBuilding
{
    string name { get; }

    /// <summary>The name by which lessons find the building; may be empty.</summary>
    string tag { get; }
    string renderResource { get; }

    /// <summary>The small picture of what comes next, or of the last grade.</summary>
    string avatarResourceName { get; }
    string localizationId { get; }
    string descriptionId { get; }
    CityBuilderAction action { get; }
    bool hasRuins { get; }

    /// <summary>0 while it isn't built.</summary>
    int currentGradeLevel { get; }
    int maximumGradeLevel { get; }
    IEnumerable<CityBuildingLock> nextGradeLevelBlockingBuildings { get; }
    IBill nextGradeLevelUnlockPrice { get; }
    int nextGradeLevelUnlockCityLevel { get; }
    void MoveToNextGradeLevel(int gameTime);

    /// <summary>The key of the grade's name, in the sheet "city". Grades are counted from 1.</summary>
    string GetGradeLocalizationId(int gradeLevel);
    string GetGradeDescriptionLocalizationId(int gradeLevel);

    /// <returns>Seconds that it takes.</returns>
    int MoveToConstructionState(int gameTime);
    bool inConstruction { get; }

    /// <summary>When the last construction ends or ended, in seconds of the game clock.</summary>
    int lastConstructionEnd { get; }

    /// <summary>Of the next grade, in seconds.</summary>
    int constructionDuration { get; }
}

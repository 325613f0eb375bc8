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

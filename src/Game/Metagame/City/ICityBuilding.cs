namespace Viruzurive.Game.Metagame.City;

/// <summary>One building of the player's city.</summary>
public interface ICityBuilding
{
    /// <summary>0 while it isn't built.</summary>
    int currentGradeLevel { get; }
    int maximumGradeLevel { get; }

    /// <summary>The name of that grade, in the sheet "city".</summary>
    string GetGradeLocalizationId(int gradeLevel);
}

namespace Viruzurive.Player.City;

public interface ICityBuildingsStateStorage
{
    int GetGradeFor(string buildingName);
    void SetGradeFor(string buildingName, int gradeLevel);
    bool GetInConstruction(string buildingName);
    void SetInConstruction(string buildingName, bool inConstruction);

    /// <returns>When the house's construction ends, in seconds of the game clock.</returns>
    int GetConstructionEnd(string buildingName);
    void SetConstructionEnd(string buildingName, int gameTime);
}

/*
 * Saves three things for each house: its grade, whether it is under construction and when the
 * construction ends. Each is a separate entry whose key is the house's name with a suffix, such as
 * "tower_GL", so a renamed house loses its saved state. A setter writes one entry and leaves the
 * other two alone, so the caller has to keep them consistent.
 */
using Viruzurive.Player.Storage;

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

public sealed class BuildingsStateStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : UserDataStorage(data, disk, STORAGE_ID),
        ICityBuildingsStateStorage
{
    public const string STORAGE_ID = "buildings";

    /// <summary>
    /// The pattern covers the keys of SetConstructionEnd, the entries here that hold a time; if
    /// that suffix changes, this one must too.
    /// </summary>
    protected override IReadOnlyList<string> moments => ["*_CE"];

    public int GetGradeFor(string buildingName) => GetInt(buildingName + "_GL");

    public void SetGradeFor(string buildingName, int gradeLevel) => SetInt(buildingName + "_GL", gradeLevel);

    public bool GetInConstruction(string buildingName) => GetNumericFlag(buildingName + "_IC");

    public void SetInConstruction(string buildingName, bool inConstruction) => SetFlag(buildingName + "_IC", inConstruction);

    public int GetConstructionEnd(string buildingName) => GetInt(buildingName + "_CE");

    public void SetConstructionEnd(string buildingName, int gameTime) => SetInt(buildingName + "_CE", gameTime);
}

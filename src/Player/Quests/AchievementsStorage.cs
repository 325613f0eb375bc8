/*
 * Keeps the stages of achievements and a few related values under their own storage id, on top of
 * the task state from TasksStorage. Values are found by short text keys, so a changed key no
 * longer finds what was saved under the old one.
 */
using Viruzurive.Player.Storage;

namespace Viruzurive.Player.Quests;

public interface IAchievementsStorage : ITasksStorage
{
    string adAchievementReward { get; set; }
    void SetAchievementStage(string achievementId, int stage);

    /// <returns>The stage that the achievement has reached; 1 when none was stored.</returns>
    int GetAchievementStage(string achievementId);
    bool obeliskInfoWatched { get; set; }
}

public sealed class AchievementsStorage(IReadOnlyDictionary<string, string> data, IDeviceDisk disk)
    : TasksStorage(data, disk, STORAGE_ID),
        IAchievementsStorage
{
    public const string STORAGE_ID = "achievements";

    public string adAchievementReward
    {
        get => GetKey("AAR", "");
        set => SetKey("AAR", value);
    }
    public bool obeliskInfoWatched
    {
        // The default is true, so the info counts as watched until the flag is set to false.
        get => GetFlag("OUIW", true);
        set => SetFlag("OUIW", value);
    }

    /// <summary>
    /// Each achievement has its own key: the stage of "X" is kept under "AS_X".
    /// </summary>
    public void SetAchievementStage(string achievementId, int stage) => SetInt("AS_" + achievementId, stage);

    public int GetAchievementStage(string achievementId) => GetInt("AS_" + achievementId, 1);
}

/*
 * Adds to the storage of tasks what achievements have to remember: a stage for each id, an ad
 * reward and whether the obelisk's info was watched.
 */
using Viruzurive.Game.Metagame.Quests;

namespace Viruzurive.Game.Metagame.Ads;

public interface IAchievementsStorage : ITasksStorage
{
    string adAchievementReward { get; set; }
    void SetAchievementStage(string achievementId, int stage);

    /// <returns>1 for one never stored.</returns>
    int GetAchievementStage(string achievementId);
    bool obeliskInfoWatched { get; set; }
}

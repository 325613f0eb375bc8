/*
 * Adds to the state of tasks what quests need: which quest is in a slot, its times, its pending
 * reward and whether its info was watched, each found by quest type and slot number. Other data
 * has a type and id of its own, while the reward multiplier and the tavern flag exist once.
 */
namespace Viruzurive.Player.Quests;

/// <summary>The quest in each slot of each kind ("D", "T" or "L").</summary>
public interface IQuestsStorage : ITasksStorage
{
    string GetActiveQuest(string questType, int slotNo);
    void SetActiveQuest(string questType, int slotNo, string id);
    int GetQuestStartTime(string questType, int slotNo);
    void SetQuestStartTime(string questType, int slotNo, int time);
    int GetQuestEndTime(string questType, int slotNo);
    void SetQuestEndTime(string questType, int slotNo, int time);
    /// <summary>
    /// No slot is given, so the slots of one type share a reject time.
    /// </summary>
    void SetQuestRejectTime(string questType, int time);
    int GetQuestRejectTime(string questType);
    void SetQuestData(string dataType, string dataId, string data);
    string GetQuestData(string dataType, string dataId);
    bool IsQuestInfoWatched(string questType, int slotNo);
    void SetQuestInfoWatched(string questType, int slotNo, bool watched);
    int rewardMultiplier { get; set; }
    string GetQuestPendingReward(string questType, int slotNo);
    void SetQuestPendingReward(string questType, int slotNo, string reward);
    bool tavernInfoWatched { get; set; }
}
